namespace BrakmorTolvin.Art;

public enum Hat
{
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
    public bool Scared { get; init; }
}

/// <summary>What a survivor does with the arms: degrees, 0 hangs down and negative points forward. Phase keeps neighbours out of step.</summary>
public sealed record FolkGesture(Func<double, float> FrontArm, Func<double, float> BackArm, float Phase = 0)
{
    public FolkGesture(float frontArm, float backArm, float phase = 0) : this(_ => frontArm, _ => backArm, phase)
    {
    }

    public static FolkGesture Idle(float phase = 0) => new(time => -22 + Wave(time, 3, 7), _ => 24, phase);

    public static FolkGesture Cheer(float phase = 0) => new(time => -62 + Wave(time, 7, 10), _ => 40, phase);
}
