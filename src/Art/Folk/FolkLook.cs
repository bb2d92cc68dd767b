/*
 * Describes a survivor by plain values, from which FolkHead, FolkBody and Folk.Figure choose what
 * to paint and which pieces to add.
 */
namespace BrakmorTolvin.Art;

public enum Hat
{
    /// <summary>
    /// Stays first: a look that sets no hat gets the enum's zero value, as it does with Calm for
    /// the mood.
    /// </summary>
    None,
    Chef,
    Straw,
    Headphones,
    Headband,
    HardHat,
    Beanie,
    Sprout,
    Goggles,
    Mushroom,
    HeadLamp,
    Clover,
    Plume,
    Crown,
}

public enum Mood
{
    Calm,
    Scared,
    Cheering,
}

/// <summary>How a survivor looks: colours, head wear and mutations.</summary>
public sealed record FolkLook(uint Suit)
{
    public const uint MutantSkin = 0x9BE05A;

    public uint Skin { get; init; } = 0xF6C49A;
    public Hat Hat { get; init; }
    public bool Mask { get; init; }
    public bool Antennae { get; init; }
    public bool SecondNose { get; init; }
    public bool ExtraArms { get; init; }
    public bool Glows { get; init; }
    public Mood Mood { get; init; }
}
