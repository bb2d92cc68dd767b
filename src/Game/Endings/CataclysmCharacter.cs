using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>One of the strolling people. They stand for a while, and then walk towards the middle.</summary>
public sealed class CataclysmCharacter
{
    private const float SecondsToChangePace = .3f;

    // From standing, 0, to walking, 1.
    private float m_pace;

    public SceneObject Object { get; set; } = null!;

    /// <summary>Seconds of the walk.</summary>
    public float WalkingTime { get; private set; }

    public float WalkingSpeed { get; private set; }

    /// <summary>1 to the right, -1 to the left.</summary>
    public int Direction { get; private set; }

    /// <summary>Seconds into the walk; it counts up to 0 while the person stands.</summary>
    public float ElapsedTime { get; private set; }

    public void Rest(float standingTime, float walkingTime, float walkingSpeed, float middle)
    {
        (ElapsedTime, WalkingTime, WalkingSpeed) = (-standingTime, walkingTime, walkingSpeed);
        Direction = Object.Position.X < middle ? 1 : -1;
    }

    /// <summary>True when the walk is over.</summary>
    public bool Walk(float seconds)
    {
        ElapsedTime += seconds;
        bool isWalking = ElapsedTime >= 0;
        m_pace = Math.Clamp(m_pace + (isWalking ? seconds : -seconds) / SecondsToChangePace, 0, 1);
        if (isWalking)
        {
            Object.Scale = new Vector2(Direction, 1);
            Object.Position += new Vector2(WalkingSpeed * seconds * Direction, 0);
        }

        return ElapsedTime >= WalkingTime;
    }

    /// <summary>Blends standing and walking by the person's pace.</summary>
    public FolkGesture CreateGesture(float phase)
    {
        var idle = FolkGesture.Idle(phase);
        var stroll = FolkGesture.Stroll(phase);
        return new FolkGesture(
            time => float.Lerp(idle.FrontArm(time), stroll.FrontArm(time), m_pace),
            time => float.Lerp(idle.BackArm(time), stroll.BackArm(time), m_pace),
            phase)
        { Stride = time => stroll.Stride!(time) * m_pace };
    }
}
