namespace BrakmorTolvin.Game;

/// <summary>
/// The game's scroll view: how far its content can be pulled past an edge is a setting, and it works together with scroll bars,
/// which can hide and leave their room to the view while there is nothing to scroll.
/// </summary>
public sealed partial class SproingyScrollRect : ScrollView
{
    private const float GlideSeconds = .5f;

    private Tween m_glide;

    /// <summary>A factor on how far the content follows a pull past its edge; with 0 it stops there.</summary>
    public float sproinginess { get; set; } = 1;

    /// <summary>Brings the content to a vertical normalised position within a moment, unless the player moves it meanwhile.</summary>
    public void GlideTo(float position)
    {
        StopMovement();
        m_glide = Tween.Run(this, (View: this, From: VerticalNormalizedPosition, To: Math.Clamp(position, 0, 1)), GlideSeconds,
            static (glide, progress) => glide.View.VerticalNormalizedPosition = float.Lerp(glide.From, glide.To, progress),
            isUnscaled: true);
    }

    public override void StopMovement()
    {
        m_glide.Stop();
        base.StopMovement();
    }

    public override void OnScroll()
    {
        m_glide.Stop();
        base.OnScroll();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ConnectBars();
    }

    protected override void OnDisabled()
    {
        DisconnectBars();
        base.OnDisabled();
    }

    protected override void OnLateFrame()
    {
        ShowBars();
        base.OnLateFrame();
    }

    protected override float RubberDelta(float overStretching, float viewSize) => base.RubberDelta(overStretching, viewSize) * sproinginess;
}
