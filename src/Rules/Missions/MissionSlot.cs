namespace BrakmorTolvin.Rules;

/// <summary>A place for a mission. After a mission was paid, the next one takes some hours to come.</summary>
public sealed class MissionSlot
{
    /// <summary>The longest wait for a new mission.</summary>
    private static readonly TimeSpan s_longestWait = TimeSpan.FromHours(MissionManager.LongestWaitHours);

    private readonly SavedValues m_values = new();

    public MissionSlot() => m_values.Moment("NextAvailable", 9, () => NextAvailable, moment => NextAvailable = moment);

    public Mission? Mission { get; internal set; }

    /// <summary>When the empty slot gets a mission, in universal time.</summary>
    public DateTime NextAvailable { get; internal set; } = Time.UtcNow;

    /// <summary>Seconds.</summary>
    public double TimeToNext => Math.Max((NextAvailable - Time.UtcNow).TotalSeconds, 0);

    public string TimeToNextText => TolvinHelpers.DoubleToTime(TimeToNext);

    internal ValueMap ToDictionary()
    {
        ValueMap record = [];
        if (Mission is { } mission)
        {
            record["Mission"] = mission.ToDictionary();
        }

        foreach ((string key, object? value) in m_values.Save())
        {
            record[key] = value;
        }

        return record;
    }

    /// <summary>A mission that can't be restored is left out, and another comes in its place.</summary>
    internal void LoadSlot(ValueMap record, IReadOnlyList<MissionType> kinds)
    {
        m_values.Load(record);
        DateTime latest = Time.UtcNow + s_longestWait;
        NextAvailable = NextAvailable < latest ? NextAvailable : latest;

        // What another machine has collected isn't there any more.
        Mission?.Discard();
        Mission = null;
        if (record.GetMap("Mission") is not { } saved)
        {
            return;
        }

        string name = saved.GetText("Type");
        MissionType? kind = kinds.FirstOrDefault(kind => kind.ConcreteType.Name == name);
        if (kind is null)
        {
            Log.Warning(GameLog.SAVE_DATA, "There are no missions of the kind \"{0}\".", name);
            return;
        }

        try
        {
            Mission = kind.Restore(saved);
        }
        catch (FormatException exception)
        {
            Log.Error(GameLog.SAVE_DATA, "Invoking mission constructor failed: \n{0}", exception.Message);
        }
    }
}
