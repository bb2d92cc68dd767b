using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Turns the wheel to the field that was drawn. Its needle bends at each peg and snaps back with a tick.</summary>
public sealed class PressureGauge : Component
{
    private const float AnimationTime = 6.2f;
    private const int AnimationNumSpins = 6;

    /// <summary>A slow frame slows the wheel, and skips nothing.</summary>
    private const float LongestFrame = .05f;

    /// <summary>The wheel is first drawn back by this many degrees.</summary>
    private const float WindUp = 14;
    private const float WindUpShare = .07f;

    /// <summary>A higher power creeps longer at the end.</summary>
    private const float Slowness = 2.6f;

    // A peg touches the needle from a little before the top until a little behind it.
    private const float Touch = -3;
    private const float Release = 7;
    private const float MostBend = 27;
    private const float BendPerSecond = 320;
    private const float TickVolume = .2f;

    private SpinWheelData? m_chosen;

    private float m_elapsed = -1;
    private float m_start;
    private float m_distance;
    private float m_angle = -WheelZones.All[0].GetMiddleOfZone();
    private float m_bend;
    private int m_shownMultiplier;

    public Sprite Disc { get; set; } = null!;

    public SceneObject Needle { get; set; } = null!;

    /// <summary>Lights the field that has won. It turns with the disc.</summary>
    public Sprite Beam { get; set; } = null!;

    /// <summary>A wheel that nobody sees stands still.</summary>
    public bool IsAnimating => m_elapsed >= 0 && IsActiveAndEnabled;

    /// <summary>Begins to turn; <see cref="IsAnimating"/> tells when the wheel stands still.</summary>
    public void StartAnimation(SpinWheelData zone)
    {
        m_chosen = zone;
        m_elapsed = 0;
        m_start = m_angle;
        m_distance = AnimationNumSpins * 360 + Normalise(-FindEnd(zone) - m_start);
        Beam.Alpha = 0;
    }

    /// <summary>Paints what each field brings now: more on the better wheel, and the drone's boost everywhere while that runs.</summary>
    public void RefreshFields()
    {
        AdBoostManager boosts = AdBoostManager.Instance;
        int shown = boosts.ExtraInProgress ? boosts.ExtraMultiplier : -WheelZones.Best.GetRealValue();
        if (m_shownMultiplier == shown)
        {
            return;
        }

        m_shownMultiplier = shown;
        Disc.Picture = LuckyWheel.Disc([.. WheelZones.All.Select(zone => new WheelField(zone.MinAngle, zone.MaxAngle,
            shown > 0 ? shown : zone.GetRealValue(), zone.Value == WheelZones.Best.Value))]);
    }

    /// <summary>The needle stands on what the player has won.</summary>
    protected override void OnEnabled()
    {
        int multiplier = AdBoostManager.Instance.CurrentMultiplier;
        SpinWheelData? won = m_chosen?.GetRealValue() == multiplier ? m_chosen
            : WheelZones.All.FirstOrDefault(zone => zone.GetRealValue() == multiplier);
        if (won != m_chosen)
        {
            Beam.Alpha = 0;
        }

        if (won is not null && won != m_chosen)
        {
            m_chosen = won;
            m_angle = -won.GetMiddleOfZone();
        }

        Disc.Object.Angle = m_angle;
    }

    protected override void OnFrame()
    {
        float seconds = MathF.Min(Time.Delta, LongestFrame);
        float before = m_angle;
        if (IsAnimating)
        {
            m_elapsed += seconds;
            Turn(MathF.Min(m_elapsed / AnimationTime, 1));
        }

        Bend(before, seconds);
    }

    /// <summary>A wheel that is no longer seen stands still at its end.</summary>
    protected override void OnDisabled()
    {
        if (IsAnimating)
        {
            Turn(1);
        }
    }

    /// <summary>Mostly just behind a peg, so that the last one slips by when the wheel has almost stopped.</summary>
    private static float FindEnd(SpinWheelData zone)
    {
        float nearest = zone.MaxAngle - Release - 1;
        float chance = (float)RandomSource.Shared.NextDouble();
        return float.Lerp(nearest, zone.MinAngle - Touch + 1, chance * chance);
    }

    private static float Normalise(float angle) => (angle % 360 + 360) % 360;

    private void Turn(float progress)
    {
        float back = WindUp * MathF.Sin(MathF.Min(progress / WindUpShare, 1) * MathF.PI / 2);
        float way = MathF.Max(progress - WindUpShare, 0) / (1 - WindUpShare);
        m_angle = m_start - back + (m_distance + WindUp) * (1 - MathF.Pow(1 - way, Slowness));
        if (progress >= 1)
        {
            m_elapsed = -1;
            m_angle = Normalise(m_start + m_distance);
            LightWinner();
        }

        Disc.Object.Angle = m_angle;
    }

    private void LightWinner()
    {
        SpinWheelData zone = m_chosen!;
        Beam.Picture = LuckyWheel.Beam(zone.MaxAngle - zone.MinAngle);
        Beam.Object.Angle = zone.GetMiddleOfZone();
        Beam.Alpha = 1;
    }

    private void Bend(float before, float seconds)
    {
        m_bend = MathF.Max(m_bend - BendPerSecond * seconds, 0);
        float moved = MathF.Abs(m_angle - before);
        bool ticks = false;
        for (int index = 0; index < WheelZones.All.Count; index++)
        {
            float behindTop = Normalise(WheelZones.All[index].MinAngle + m_angle + 180) - 180;
            if (behindTop is >= Touch and <= Release)
            {
                m_bend = MathF.Max(m_bend, (behindTop - Touch) / (Release - Touch) * MostBend);
            }

            ticks |= IsAnimating && behindTop > Release && behindTop - moved <= Release;
        }

        if (ticks)
        {
            m_bend = MostBend;
            WorldSounds.Play("wheelTick", TickVolume);
        }

        Needle.Angle = -m_bend;
    }
}
