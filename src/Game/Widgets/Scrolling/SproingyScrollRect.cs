namespace BrakmorTolvin.Game;

/// <summary>
/// The game's scroll view: how far its content can be pulled past an edge is a setting, and it works together with scroll bars,
/// which can hide and leave their room to the view while there is nothing to scroll.
/// </summary>
public sealed partial class SproingyScrollRect : ScrollView
{
    /// <summary>A factor on how far the content follows a pull past its edge; with 0 it stops there.</summary>
    public float sproinginess { get; set; } = 1;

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
