namespace BrakmorTolvin.Rules;

/// <summary>Knows when missions of a kind make sense for the player, and makes them.</summary>
public abstract class MissionType(MissionCategory category)
{
    public MissionCategory Category => category;

    /// <summary>Two slots never have missions of the same class.</summary>
    public abstract Type ConcreteType { get; }

    /// <summary>The player can do such a mission now.</summary>
    public abstract bool IsAvailable();

    /// <summary>Makes a mission that counts from now on. Only for a kind that is available.</summary>
    public abstract Mission CreateNewMission();

    /// <exception cref="FormatException">The record asks for something that the game doesn't have.</exception>
    internal abstract Mission Restore(ValueMap record);
}

/// <summary>Makes missions of one class.</summary>
public abstract class MissionType<T>(MissionCategory category) : MissionType(category) where T : Mission, new()
{
    /// <summary>Gold for the smallest reward: a mission pays at least for one oddball.</summary>
    private const int GoldPerStep = 5;

    public override Type ConcreteType => typeof(T);

    public override Mission CreateNewMission()
    {
        var mission = new T();
        mission.Begin(Category, Draw(mission) * GoldPerStep);
        return mission;
    }

    internal override Mission Restore(ValueMap record)
    {
        var mission = new T();
        mission.Restore(record);
        return mission;
    }

    /// <summary>Sets the goal of a new mission.</summary>
    /// <returns>The reward, from 1 for some minutes to 5 for what takes a day.</returns>
    protected abstract int Draw(T mission);

    protected static TItem Pick<TItem>(params ReadOnlySpan<TItem> items) => items[RandomSource.Shared.Next(items.Length)];

    /// <summary>More of something than a number that the player has reached before.</summary>
    protected static int Multiply(int count, double factor) => (int)Math.Min(count * factor, int.MaxValue);
}

/// <summary>A mission that every player is offered once.</summary>
public abstract class OneTimeMissionType<T>() : MissionType<T>(MissionCategory.TUTORIAL) where T : Mission, new()
{
    private const int Reward = 1;

    public override bool IsAvailable() => !MissionManager.Instance.CompletedOneTimeMissions.Contains(GetType().Name) && IsPossible();

    protected abstract bool IsPossible();

    protected override int Draw(T mission)
    {
        MissionManager.Instance.CompletedOneTimeMissions.Add(GetType().Name);
        return Reward;
    }
}
