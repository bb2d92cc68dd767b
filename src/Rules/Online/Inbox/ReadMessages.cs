using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Remembers which messages have paid. The list is part of the profile, so that a payment and its mark are saved together or not at all;
/// the backend's own mark may come late or never.
/// </summary>
public sealed class ReadMessages
{
    /// <summary>A message that is over may still be delivered for a while.</summary>
    private const long SecondsToRetain = 24 * 60 * 60;

    private readonly Dictionary<string, long> m_expiryByGuid = [];

    public bool Contains(Message message) => m_expiryByGuid.ContainsKey(message.GUID);

    public void Add(Message message) => m_expiryByGuid[message.GUID] = message.ExpiryTime;

    /// <summary>Forgets what was over long ago and isn't delivered any more.</summary>
    /// <param name="now">The backend's time, in seconds since 1970.</param>
    public void Purge(IReadOnlyList<Message> delivered, long now)
    {
        foreach ((string guid, long expiry) in m_expiryByGuid)
        {
            if (expiry > 0 && expiry + SecondsToRetain < now && delivered.All(message => message.GUID != guid))
            {
                m_expiryByGuid.Remove(guid);
            }
        }
    }

    public List<object?> Save() => [.. m_expiryByGuid.Select(static entry =>
        string.Create(CultureInfo.InvariantCulture, $"{entry.Key},{entry.Value}"))];

    public void Load(List<object?> saved)
    {
        m_expiryByGuid.Clear();
        foreach (string entry in saved.OfType<string>())
        {
            int comma = entry.LastIndexOf(',');
            if (comma < 0)
            {
                m_expiryByGuid[entry] = 0;
                continue;
            }

            // A date that can't be read keeps its message for good, which is safe.
            _ = long.TryParse(entry.AsSpan(comma + 1), CultureInfo.InvariantCulture, out long expiry);
            m_expiryByGuid[entry[..comma]] = expiry;
        }
    }
}
