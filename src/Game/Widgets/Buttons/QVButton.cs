using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The game's button. Each of its looks is a scene object, of which one is on. It has a second set of looks that calls the player
/// to action, and a looping animation for when there is something to do.
/// </summary>
public class QVButton : Button
{
    /// <summary>Raised for a click while the button is off.</summary>
    public event Action? Refused;

    public SceneObject? Normal { get; set; }
    public SceneObject? Highlighted { get; set; }
    public SceneObject? Pressed { get; set; }
    public SceneObject? Disabled { get; set; }
    public SceneObject? NormalCTA { get; set; }
    public SceneObject? HighlightedCTA { get; set; }
    public SceneObject? PressedCTA { get; set; }

    /// <summary>Stands on all looks alike.</summary>
    public ButtonFace? Face { get; set; }

    public ReadyAnimation? ReadyAnimation { get; set; }

    public bool CallToActionEnabled
    {
        get;
        set
        {
            field = value;
            DoStateTransition(CurrentState, true);
        }
    }

    public bool ReadyEnabled
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                ReadyAnimation?.Show(value);
            }
        }
    }

    /// <summary>Writes a text on every layer of the button that is on.</summary>
    public void SetText(string text)
    {
        foreach (TextGraphic graphic in Object.GetAllBelow<TextGraphic>())
        {
            if (graphic.Content != text)
            {
                graphic.Content = text;
            }
        }
    }

    public override void OnPointerClick()
    {
        if (IsInteractable())
        {
            base.OnPointerClick();
        }
        else
        {
            Refused?.Invoke();
        }
    }

    public override void OnPointerExit()
    {
        base.OnPointerExit();
        DoStateTransition(SelectionState.Normal, false);
    }

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        if (!IsInteractable())
        {
            state = SelectionState.Disabled;
        }

        SceneObject? shown = (state, CallToActionEnabled) switch
        {
            (SelectionState.Disabled, _) => Disabled,
            (SelectionState.Pressed, false) => Pressed,
            (SelectionState.Pressed, true) => PressedCTA,
            (SelectionState.Highlighted, false) => Highlighted ?? Normal,
            (SelectionState.Highlighted, true) => HighlightedCTA ?? NormalCTA,
            (_, false) => Normal,
            (_, true) => NormalCTA,
        };
        foreach (SceneObject? look in (ReadOnlySpan<SceneObject?>)[Normal, Highlighted, Pressed, Disabled, NormalCTA, HighlightedCTA,
            PressedCTA])
        {
            look?.Active = look == shown;
        }

        Face?.Show(state);
        if (ReadyEnabled)
        {
            ReadyAnimation?.Play();
        }
    }
}
