namespace BrakmorTolvin.Rules;

/// <summary>
/// Single values of the player's progress, each declared once with its key, and saved in the order in which they were declared. A
/// value that a profile lacks stays as it is.
/// <code>
/// values.Count("PestsSquished", () => PestsSquished, count => PestsSquished = count);
/// </code>
/// <see cref="Save"/> and <see cref="Load"/> fit <see cref="ProfileSections.Register"/>.
/// </summary>
public sealed class SavedValues
{
    private readonly List<(string Key, Func<object?> Get, Action<ValueMap> Load)> m_values = [];

    /// <summary>A whole number, never negative.</summary>
    public void Count(string key, Func<int> get, Action<int> set) =>
        Add(key, () => get(), profile => set(Math.Max(profile.GetInt(key, get()), 0)));

    /// <summary>A finite number, never negative.</summary>
    public void Amount(string key, Func<double> get, Action<double> set) =>
        Add(key, () => get(), profile => set(Math.Max(profile.GetDouble(key, get()), 0)));

    public void Flag(string key, Func<bool> get, Action<bool> set) => Add(key, () => get(), profile => set(profile.GetBool(key, get())));

    /// <summary>
    /// A moment in universal time. The key holds it as local time; a second one with "Utc" at its end, in seconds since 1970, holds where
    /// it is sound, because local time repeats an hour when the clocks change. A moment that is missing or bad is now.
    /// </summary>
    /// <param name="contextId">Tells in the log which date was bad.</param>
    public void Moment(string key, int contextId, Func<DateTime> get, Action<DateTime> set)
    {
        string universalKey = key + "Utc";
        Add(key, () => ProfileDates.ToText(ProfileDates.ToLocal(get())), profile => set(Read(profile)));
        Add(universalKey, () => ProfileDates.ToSeconds(get()), static _ => { });

        DateTime Read(ValueMap profile) => ProfileDates.FromSeconds(profile.GetDouble(universalKey)) ?? ReadLocal(profile);

        DateTime ReadLocal(ValueMap profile) => profile.ContainsKey(key)
            ? ProfileDates.ToUtc(ProfileDates.ToDateTimeSafe(profile.GetText(key), Time.UtcNow, contextId))
            : Time.UtcNow;
    }

    /// <summary>A value with a rule of its own for loading.</summary>
    public void Add(string key, Func<object?> get, Action<ValueMap> load) => m_values.Add((key, get, load));

    public ValueMap Save()
    {
        ValueMap saved = [];
        foreach ((string key, Func<object?> get, _) in m_values)
        {
            saved.Add(key, get());
        }

        return saved;
    }

    public void Load(ValueMap saved)
    {
        foreach ((_, _, Action<ValueMap> load) in m_values)
        {
            load(saved);
        }
    }
}
