namespace BrakmorTolvin.Engine;

/// <summary>Sounds that get louder and softer together.</summary>
public sealed class SoundGroup
{
    private const float Silence = -80;

    private readonly SoundGroup? m_parent;
    private Tween m_fade;

    private SoundGroup(SoundGroup? parent) => m_parent = parent;

    public static SoundGroup Master { get; } = new(null);

    public static SoundGroup Music { get; } = new(Master);

    public static SoundGroup Effects { get; } = new(Master);

    /// <summary>The big moments, apart from the everyday effects.</summary>
    public static SoundGroup ShowcaseEffects { get; } = new(Master);

    /// <summary>A factor; 1 leaves the sounds as they are.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The player doesn't want to hear it. Apart from the volume, so that fades run their course.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The volume in decibels: 0 leaves the sounds as they are, -80 and less is silence.</summary>
    public float Decibels
    {
        get => Volume <= 0 ? Silence : MathF.Max(20 * MathF.Log10(Volume), Silence);
        set => Volume = value <= Silence ? 0 : MathF.Pow(10, value / 20);
    }

    /// <summary>Changes the volume evenly over some seconds of real time; a fade under way gives way.</summary>
    public Tween FadeTo(float volume, float seconds)
    {
        m_fade.Stop();
        m_fade = Tween.Run(null, (Group: this, From: Volume, To: volume), seconds,
            static (fade, progress) => fade.Group.Volume = float.Lerp(fade.From, fade.To, progress), Ease.Linear, isUnscaled: true);
        return m_fade;
    }

    /// <summary>The volume with that of the groups around this one.</summary>
    internal float Gain => IsMuted ? 0 : m_parent is null ? Volume : Volume * m_parent.Gain;

    internal static void ResetAll()
    {
        foreach (SoundGroup group in new[] { Master, Music, Effects, ShowcaseEffects })
        {
            group.m_fade = default;
            group.Volume = 1;
            group.IsMuted = false;
        }
    }
}
