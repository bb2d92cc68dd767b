using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Shakes its object, less and less, and puts it back to where it was. The game itself doesn't use it.</summary>
public sealed class ShakeProgrammatic : Component
{
    // At strength 1.
    private const float Reach = 40;
    private const float Turn = 24;
    private const float FramesPerSecond = 60;

    private Placement m_originalPlacement;

    private float m_currShakeIntensity;

    /// <summary>The strength at the beginning.</summary>
    public float ShakeIntensity { get; set; } = .3f;

    /// <summary>The strength that is lost in a sixtieth of a second.</summary>
    public float ShakeDecay { get; set; } = .02f;

    public bool useRotation { get; set; } = true;

    /// <summary>Only turns the object.</summary>
    public bool justZ { get; set; }

    public bool Shaking { get; private set; }

    public void DoShake()
    {
        if (!Shaking)
        {
            m_originalPlacement = Object.Placement;
        }

        Shaking = true;
        m_currShakeIntensity = ShakeIntensity;
    }

    protected override void OnFrame()
    {
        if (!Shaking)
        {
            return;
        }

        if (m_currShakeIntensity <= 0)
        {
            Stop();
            return;
        }

        Vector2 move = justZ ? Vector2.Zero : new Vector2(Next(), Next()) * Reach;
        float turn = justZ || useRotation ? Next() * Turn : 0;
        Object.Placement = m_originalPlacement with
        {
            Position = m_originalPlacement.Position + move,
            Angle = m_originalPlacement.Angle + turn
        };
        m_currShakeIntensity -= ShakeDecay * Time.Delta * FramesPerSecond;
    }

    protected override void OnDisabled()
    {
        if (Shaking)
        {
            Stop();
        }
    }

    private void Stop()
    {
        Shaking = false;
        Object.Placement = m_originalPlacement;
    }

    private float Next() => RandomSource.Shared.Next(-m_currShakeIntensity, m_currShakeIntensity);
}
