namespace BrakmorTolvin.Art;

/// <summary>
/// What a survivor does with the arms: degrees, 0 hangs down and negative points forward. Phase keeps neighbours out of step.
/// </summary>
public sealed record FolkGesture(Func<double, float> FrontArm, Func<double, float> BackArm, float Phase = 0)
{
    public FolkGesture(float frontArm, float backArm, float phase = 0) : this(_ => frontArm, _ => backArm, phase)
    {
    }

    /// <summary>Degrees that the front leg swings; the back leg does the opposite.</summary>
    public Func<double, float>? Stride { get; init; }

    public static FolkGesture Idle(float phase = 0) => new(time => -22 + Wave(time, 3, 7), _ => 24, phase);

    public static FolkGesture Cheer(float phase = 0) => new(time => -62 + Wave(time, 7, 10), _ => 40, phase);

    public static FolkGesture Stroll(float phase = 0) =>
        new(time => Wave(time, 6, 22, phase), time => Wave(time, 6, -22, phase), phase) { Stride = time => Wave(time, 6, 24, phase) };

    /// <summary>Runs for life, arms in the air.</summary>
    public static FolkGesture Panic(float phase = 0) =>
        new(time => -56 + Wave(time, 17, 6, phase), time => 118 + Wave(time, 15, 22, phase), phase)
        {
            Stride = time => Wave(time, 16, 42, phase),
        };
}
