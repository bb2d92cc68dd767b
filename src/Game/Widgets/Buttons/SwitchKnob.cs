using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The knob of a switch: it slides to the side that its toggle is on.</summary>
public sealed class SwitchKnob : Component
{
    private const float SlideSeconds = .14f;
    private const float Middle = 19;

    public QVToggle? Toggle { get; set; }

    protected override void OnEnabled()
    {
        Toggle!.ValueChanged += Slide;
        Object.Rect!.Place(PlaceOf(Toggle.IsOn), Middle, 0, 0);
    }

    protected override void OnDisabled() => Toggle!.ValueChanged -= Slide;

    private void Slide(bool isOn) => Object.MoveTo(new(PlaceOf(isOn), Middle), SlideSeconds, Ease.Out);

    private static float PlaceOf(bool isOn) => isOn ? Switches.Width - Switches.KnobInset : Switches.KnobInset;
}
