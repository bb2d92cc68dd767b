namespace BrakmorTolvin.Tests;

/// <summary>How a <see cref="Person"/> plays.</summary>
public sealed record Habits
{
    /// <summary>Buys twice a second, and always the best.</summary>
    public static Habits Quick { get; } = new();

    /// <summary>Looks, thinks and buys one thing every three seconds.</summary>
    public static Habits Slow { get; } = new() { SecondsBetweenPurchases = 3, TapsPerSecond = 2, SecondsBetweenCritters = 12 };

    public double SecondsBetweenPurchases { get; init; } = 0.5;

    /// <summary>On an incident.</summary>
    public int TapsPerSecond { get; init; } = 5;

    public int SecondsBetweenCritters { get; init; } = 4;

    /// <summary>Watches every video that is offered.</summary>
    public bool WatchesVideos { get; init; }

    /// <summary>Ends the world as soon as that pays a single mutant, and not when the game advises it.</summary>
    public bool IsImpatient { get; init; }
}
