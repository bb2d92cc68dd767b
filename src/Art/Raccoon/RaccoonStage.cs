namespace BrakmorTolvin.Art;

/// <summary>What the ends of the world have done to the mascot so far.</summary>
/// <param name="Resets">Ends of the world from which it looks like this.</param>
public sealed record RaccoonStage(int Resets, uint Fur, uint DarkFur)
{
    public static IReadOnlyList<RaccoonStage> All { get; } =
    [
        new(0, 0xA198C4, 0x44336A),
        new(1, 0x9CA2C4, 0x44336A) { Antennae = .9f },
        new(3, 0x8FB4B8, 0x3A3A6E) { Antennae = 1.1f },
        new(10, 0x86C49A, 0x2F4A6A) { Antennae = 1.1f, HasOpenBrain = true },
        new(25, 0x9AD46A, 0x3A4A5A) { Antennae = 1.2f, HasOpenBrain = true, HasThirdEye = true },
        new(60, 0xF09AD8, 0x5A2A8A) { Antennae = 1.3f, HasOpenBrain = true, HasThirdEye = true, Glows = true },
    ];

    /// <summary>Size of the antennae; 0 for none.</summary>
    public float Antennae { get; init; }

    /// <summary>Under a glass dome, where the hair was.</summary>
    public bool HasOpenBrain { get; init; }

    public bool HasThirdEye { get; init; }
    public bool Glows { get; init; }

    public static RaccoonStage After(int resets) => All.Last(stage => stage.Resets <= Math.Max(0, resets));
}
