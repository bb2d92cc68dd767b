namespace BrakmorTolvin.Rules;

/// <summary>When critters come and how long they stay, in seconds.</summary>
public sealed class SpawnConfig
{
    /// <summary>From the first room of a run to the first critters.</summary>
    public float InitialWaitTime { get; set; } = 30;

    /// <summary>From one wave of an environment to its next.</summary>
    public float RepeatWaitTime { get; set; } = 30;

    /// <summary>The critters of a wave appear one by one between this time and <see cref="MaxSpawnTime"/>.</summary>
    public float MinSpawnTime { get; set; }

    public float MaxSpawnTime { get; set; } = 20;

    public float AliveTime { get; set; } = 20;

    /// <summary>Counts those that are on their way.</summary>
    public int MaxEnemiesPerSector { get; set; } = 5;

    /// <summary>
    /// How much faster waves follow each other in an environment with a single room; each further room takes a tenth off.
    /// </summary>
    public float MaxSpawnTimeMultiplier { get; set; } = 1.5f;

    public float MinSpawnTimeMultiplier { get; set; } = 1;

    public float DeltaSpawnTimeMultiplier { get; set; } = .1f;

    public float GetSpawnTimeMultiplier(int roomsBought) =>
        roomsBought < 1 ? 1 : MathF.Max(MinSpawnTimeMultiplier, MaxSpawnTimeMultiplier - DeltaSpawnTimeMultiplier * (roomsBought - 1));
}

/// <summary>What the video drone offers, and when it comes.</summary>
public sealed class DroneConfig
{
    public event Action? MultiplierBonusChanged;

    /// <summary>What watching the video multiplies all income by.</summary>
    public int IVIDroneMultiplierValue { get; set; } = 15;

    /// <summary>What collectible characters add to that; their manager keeps it up to date.</summary>
    public int MultiplierBonus
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MultiplierBonusChanged?.Invoke();
            }
        }
    }

    /// <summary>Seconds that the multiplier lasts.</summary>
    public int IVIDroneMultiplierDuration { get; set; } = 60;

    /// <summary>Seconds from an answer of the player to the next drone.</summary>
    public int IVIDroneCooldownSeconds { get; set; } = 14400;

    /// <summary>Rooms that the player needs before one comes.</summary>
    public int IVIMinGeneratorsToUnlock { get; set; } = 5;
}

/// <summary>When the special visitor comes, and where it is.</summary>
public sealed class SpecialEnemyConfig
{
    /// <summary>Minutes from one visit to the next.</summary>
    public double SpecialEnemySpawnFrequency { get; set; } = 180;

    /// <summary>For developers: it comes whenever it isn't there.</summary>
    public bool OnlySpawnSpecialEnemy { get; set; }

    public bool IsSpecialEnemyOnScreen { get; set; }

    /// <summary>The environment of the last visit.</summary>
    public int SpecialEnemySector { get; set; }

    /// <summary>Who may come; nobody at first.</summary>
    public IReadOnlyList<PresentTemplate> Templates { get; set; } = [];
}
