namespace BrakmorTolvin.Game;

/// <summary>
/// The game's toggle. Like <see cref="QVButton"/> it has a scene object for each look, here a set for off and one for on, and can
/// call the player to action or show that there is something to do.
/// </summary>
public class QVToggle : Toggle
{
    /// <summary>Raised after every click, also one on a toggle that is switched off.</summary>
    public event Action? Clicked;

    public SceneObject? NormalOff { get; set; }
    public SceneObject? HighlightedOff { get; set; }
    public SceneObject? PressedOff { get; set; }
    public SceneObject? DisabledOff { get; set; }
    public SceneObject? NormalOn { get; set; }
    public SceneObject? HighlightedOn { get; set; }
    public SceneObject? PressedOn { get; set; }
    public SceneObject? DisabledOn { get; set; }
    public SceneObject? NormalOffCTA { get; set; }
    public SceneObject? HighlightedOffCTA { get; set; }
    public SceneObject? PressedOffCTA { get; set; }
    public SceneObject? NormalOnCTA { get; set; }
    public SceneObject? HighlightedOnCTA { get; set; }
    public SceneObject? PressedOnCTA { get; set; }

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

    private IEnumerable<SceneObject?> Looks =>
    [
        NormalOff, HighlightedOff, PressedOff, DisabledOff, NormalOn, HighlightedOn, PressedOn, DisabledOn,
        NormalOffCTA, HighlightedOffCTA, PressedOffCTA, NormalOnCTA, HighlightedOnCTA, PressedOnCTA,
    ];

    /// <summary>Changes the value and the look, without doing what the scene has bound to the toggle.</summary>
    public void SetIsOnStateSilently(bool isOn) => SetQuietly(isOn);

    public override void OnPointerClick()
    {
        base.OnPointerClick();
        Clicked?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ValueChanged += _ => DoStateTransition(CurrentState, true);
    }

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        SceneObject? shown = FindLook(state);
        foreach (SceneObject? look in Looks)
        {
            look?.Active = look == shown;
        }

        Face?.Show(state);
        if (ReadyEnabled)
        {
            ReadyAnimation?.Play();
        }
    }

    private SceneObject? FindLook(SelectionState state) => (state, IsOn, CallToActionEnabled) switch
    {
        (SelectionState.Disabled, false, _) => DisabledOff,
        (SelectionState.Disabled, true, _) => DisabledOn ?? DisabledOff,
        (SelectionState.Pressed, false, false) => PressedOff,
        (SelectionState.Pressed, false, true) => PressedOffCTA,
        (SelectionState.Pressed, true, false) => PressedOn,
        (SelectionState.Pressed, true, true) => PressedOnCTA,
        (SelectionState.Highlighted or SelectionState.Selected, false, false) => HighlightedOff ?? NormalOff,
        (SelectionState.Highlighted or SelectionState.Selected, false, true) => HighlightedOffCTA ?? NormalOffCTA,
        (SelectionState.Highlighted or SelectionState.Selected, true, false) => HighlightedOn ?? NormalOn,
        (SelectionState.Highlighted or SelectionState.Selected, true, true) => HighlightedOnCTA ?? NormalOnCTA,
        (_, false, false) => NormalOff,
        (_, false, true) => NormalOffCTA,
        (_, true, false) => NormalOn,
        (_, true, true) => NormalOnCTA,
    };
}
