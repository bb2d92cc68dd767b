namespace BrakmorTolvin.Engine;

/// <summary>The five looks of a control.</summary>
public enum SelectionState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>The base of all controls: it follows the pointer and tells its class which of five looks to show.</summary>
public abstract class Selectable : Touchable, IPressListener, IHoverListener, ISelectListener
{
    private bool m_interactable = true;

    [NotStored]
    private bool m_isInside;

    [NotStored]
    private bool m_isPressed;

    /// <summary>The control's own switch.</summary>
    public bool Interactable
    {
        get => m_interactable;
        set
        {
            if (m_interactable != value)
            {
                m_interactable = value;
                RefreshState();
            }
        }
    }

    /// <summary>The look that was last shown.</summary>
    [field: NotStored]
    public SelectionState CurrentState { get; private set; }

    /// <summary>False as well when a <see cref="CanvasGroup"/> above switches its controls off.</summary>
    public bool IsInteractable()
    {
        if (!m_interactable)
        {
            return false;
        }

        for (SceneObject? item = Object; item is not null; item = item.Parent)
        {
            if (item.Get<CanvasGroup>() is { Interactable: false })
            {
                return false;
            }
        }

        return true;
    }

    public virtual void OnPointerDown()
    {
        m_isPressed = true;
        RefreshState();
    }

    public virtual void OnPointerUp()
    {
        m_isPressed = false;
        RefreshState();
    }

    public virtual void OnPointerEnter()
    {
        m_isInside = true;
        RefreshState();
    }

    public virtual void OnPointerExit()
    {
        m_isInside = false;
        RefreshState();
    }

    public virtual void OnSelect() => RefreshState();

    public virtual void OnDeselect() => RefreshState();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        CurrentState = FindState();
        DoStateTransition(CurrentState, true);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        m_isInside = false;
        m_isPressed = false;
        if (Selection.Current == Object)
        {
            Selection.Select(null);
        }
    }

    /// <summary>Shows a look; called when the state changes, and at once (without a transition) when the control is switched on.</summary>
    protected virtual void DoStateTransition(SelectionState state, bool instant) { }

    internal void RefreshState()
    {
        if (!IsActiveAndEnabled || FindState() is var state && state == CurrentState)
        {
            return;
        }

        CurrentState = state;
        DoStateTransition(state, false);
    }

    private SelectionState FindState() =>
        !IsInteractable() ? SelectionState.Disabled
        : m_isPressed && m_isInside ? SelectionState.Pressed
        : m_isInside ? SelectionState.Highlighted
        : Selection.Current == Object ? SelectionState.Selected
        : SelectionState.Normal;
}
