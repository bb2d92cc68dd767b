using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// Notices presses on its rectangle and takes none, so that what lies there still gets them. It tells the
/// <see cref="ForceTouchTrigger"/> beside it.
/// </summary>
public sealed class ForceTouchable : Touchable
{
    private int m_lastHit = -1;

    /// <summary>What takes presses there without keeping them to itself, such as people.</summary>
    public IReadOnlyList<SceneObject> Shared { get; set; } = [];

    public bool Touched { get; private set; }

    public override bool Raycast(Vector2 point)
    {
        m_lastHit = Time.FrameCount;
        return false;
    }

    public void FinishTouches()
    {
        Touched = false;
        Get<ForceTouchTrigger>()?.OnPointerUp();
    }

    protected override void OnFrame()
    {
        if (Pointer.WasPressed && m_lastHit == Time.FrameCount && IsUncovered())
        {
            Touched = true;
            Get<ForceTouchTrigger>()?.OnPointerDown();
        }

        if (Touched && !Pointer.IsDown)
        {
            FinishTouches();
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (Touched)
        {
            FinishTouches();
        }
    }

    /// <summary>Nothing else takes the press but the ground that the object stands on.</summary>
    private bool IsUncovered() => Pointer.Target?.Object is { } target
        && (Object.IsBelow(target) || Shared.Any(item => item == target || target.IsBelow(item)));
}
