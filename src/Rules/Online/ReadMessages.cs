using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Remembers on this machine which messages were dealt with, so that none pays twice: what the backend is told may get lost, and for a
/// message to everybody it doesn't even know who has read it.
/// </summary>
public static class ReadMessages
{
    private const string AppMessagesStorageKey = "QVI_AppMsgs";

    public static bool IsMarkedRead(this Message message) =>
        message.IsRead || Entries().Any(entry => entry.StartsWith(message.GUID + ",", StringComparison.Ordinal));

    /// <summary>
    /// Notes the message without writing the file yet. Whoever pays for one calls this first and saves the profile then: both reach the
    /// file together or not at all.
    /// </summary>
    public static void Remember(this Message message)
    {
        if (message.IsMarkedRead())
        {
            return;
        }

        string entry = string.Create(CultureInfo.InvariantCulture, $"{message.GUID},{message.ExpiryTime}");
        if (KeyValueStorage.TryGetKeyValue<ListValue>(AppMessagesStorageKey, out ListValue? list))
        {
            list.Add(entry);
        }
        else
        {
            KeyValueStorage.SetList(AppMessagesStorageKey, [entry]);
        }
    }

    /// <summary>Remembers the message for good, and tells the backend.</summary>
    public static void MarkAsRead(this Message message)
    {
        message.Remember();
        KeyValueStorage.Flush();
        message.MarkMessageRead().Forget();
    }

    /// <summary>Forgets messages that have been over for more than a day. Those that never end are kept.</summary>
    public static void Purge(DateTime serverTime)
    {
        double yesterday = (serverTime.AddDays(-1) - DateTime.UnixEpoch).TotalSeconds;
        string[] kept = [.. Entries().Where(entry => !double.TryParse(entry.Split(',')[^1], CultureInfo.InvariantCulture, out double expiry)
            || expiry <= 0 || expiry >= yesterday)];
        if (kept.Length < Entries().Count())
        {
            KeyValueStorage.SetList(AppMessagesStorageKey, kept.Select(static entry => new Value(entry)));
            KeyValueStorage.Flush();
        }
    }

    private static IEnumerable<string> Entries() =>
        KeyValueStorage.TryGetKeyValue<ListValue>(AppMessagesStorageKey, out ListValue? list)
            ? list.Select(static value => value.ToString()).OfType<string>() : [];
}
