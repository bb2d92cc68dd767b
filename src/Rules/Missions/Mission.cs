namespace BrakmorTolvin.Rules;

/// <summary>
/// A small goal with a reward in gold. From its beginning to its end it listens to the game by itself. The name of its class is saved.
/// </summary>
public abstract class Mission
{
    protected Mission()
    {
        Values.Add("Category", () => (int)Category, record => Category = (MissionCategory)record.GetInt("Category"));
        Values.Flag("Complete", () => Complete, flag => Complete = flag);
        Values.Count("GoldReward", () => GoldReward, gold => GoldReward = gold);
        Values.Add("Type", () => GetType().Name, static _ => { });
        Values.Flag("NewMission", () => NewMission, flag => NewMission = flag);
    }

    public MissionCategory Category { get; private set; }

    /// <summary>The goal has been reached.</summary>
    public bool Complete { get; private set; }

    /// <summary>The player has asked for the reward, and gets it with the next frame.</summary>
    public bool Collected { get; private set; }

    /// <summary>The player hasn't seen it yet.</summary>
    public bool NewMission { get; set; }

    public int GoldReward { get; private set; }

    /// <summary>How far the player has come, from 0 to 1.</summary>
    public float Share => Complete ? 1 : Math.Clamp(MeasureShare(), 0, 1);

    /// <summary>What the kind saves.</summary>
    protected SavedValues Values { get; } = new();

    public abstract string GetTitle();

    public virtual object? GetTitleParam() => null;

    public abstract string GetDescription();

    public virtual object? GetDescriptionParam() => null;

    public virtual string GetProgress() => Complete ? "1 / 1" : "0 / 1";

    /// <summary>Reaches the goal at once.</summary>
    public void Skip() => SetCompleted();

    public void Collect() => Collected |= Complete;

    public ValueMap ToDictionary() => Values.Save();

    internal void Begin(MissionCategory category, int goldReward)
    {
        (Category, GoldReward, NewMission) = (category, goldReward, true);
        Listen();
    }

    /// <exception cref="FormatException">The record asks for something that the game doesn't have.</exception>
    internal void Restore(ValueMap record)
    {
        Values.Load(record);
        if (!Complete)
        {
            Listen();
        }
    }

    /// <summary>Another mission takes its place.</summary>
    internal void Discard()
    {
        if (!Complete)
        {
            StopListening();
        }
    }

    protected abstract void Listen();

    protected abstract void StopListening();

    protected abstract float MeasureShare();

    protected void SetCompleted()
    {
        if (!Complete)
        {
            StopListening();
            Complete = true;
            MissionManager.Instance.OnMissionCompleted();
        }
    }

    /// <summary>Saves a number that stands for one of the game's things.</summary>
    protected void SaveChoice(string key, int least, int most, Func<int> get, Action<int> set) => Values.Add(key, () => get(), record =>
    {
        int value = record.GetInt(key, get());
        set(value >= least && value <= most ? value : throw new FormatException($"There is no {key} {value}."));
    });
}
