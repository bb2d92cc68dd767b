/*
 * Describes a raccoon as an immutable value: face, arms, head turn, stage and what it holds. The
 * ready-made poses set just what differs from the defaults.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// RaccoonFace gives a new member its default open eyes and shorter teeth until it has cases of its
/// own.
/// </summary>
public enum Face
{
    Grin,
    Happy,
    Sly,
    Shocked,
    Asleep,
}

public enum ArmPose
{
    Down,
    OnHip,
    PointUp,
    PointSide,
    ThrownUp,
    Wave,
    Hold,
}

/// <summary>What the raccoon does in a picture.</summary>
public sealed record RaccoonPose
{
    public static readonly RaccoonPose Lecture = new() { RightArm = ArmPose.PointUp };
    public static readonly RaccoonPose Triumph = new()
    {
        Face = Face.Happy,
        LeftArm = ArmPose.ThrownUp,
        RightArm = ArmPose.ThrownUp,
        HeadTurn = 0
    };
    public static readonly RaccoonPose Greeting = new() { Face = Face.Happy, LeftArm = ArmPose.OnHip, RightArm = ArmPose.Wave };
    public static readonly RaccoonPose Scheming = new() { Face = Face.Sly, LeftArm = ArmPose.OnHip, RightArm = ArmPose.PointUp };

    public Face Face { get; init; } = Face.Grin;
    public ArmPose LeftArm { get; init; } = ArmPose.Down;
    public ArmPose RightArm { get; init; } = ArmPose.Down;
    public float HeadTurn { get; init; } = -3;

    /// <summary>
    /// The ready-made poses keep this first stage; use a with expression to show one at a later
    /// stage.
    /// </summary>
    public RaccoonStage Stage { get; init; } = RaccoonStage.All[0];

    /// <summary>For when something stands to the right.</summary>
    public bool TailLeft { get; init; }

    /// <summary>What the right paw holds; its origin is the paw.</summary>
    public Joint? Held { get; init; }
}
