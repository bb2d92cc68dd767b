namespace BrakmorTolvin.Engine;

/// <summary>A control that is on or off.</summary>
public class Toggle : Selectable, IClickListener, ISubmitListener
{
    private bool m_isOn;
    private ToggleGroup? m_group;

    /// <summary>Raised for every change, so that looks follow the value whoever sets it.</summary>
    public event Action<bool>? ValueChanged;

    /// <summary>What the scene lets the toggle do, such as opening a screen. Left out by <see cref="SetQuietly"/>.</summary>
    public event Action<bool>? Toggled;

    public bool IsOn
    {
        get => m_isOn;
        set => Set(value, false);
    }

    /// <summary>Of the running toggles of a group at most one is on.</summary>
    public ToggleGroup? Group
    {
        get => m_group;
        set
        {
            m_group?.Remove(this);
            m_group = value;
            if (IsActiveAndEnabled)
            {
                m_group?.Add(this);
            }
        }
    }

    /// <summary>Changes the value without doing what the scene has bound to it.</summary>
    public void SetQuietly(bool isOn) => Set(isOn, true);

    /// <summary>Does what a click does, also when code calls it for the player.</summary>
    public virtual void OnPointerClick()
    {
        if (IsActiveAndEnabled && IsInteractable())
        {
            IsOn = !IsOn;
        }
    }

    public virtual void OnSubmit() => OnPointerClick();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        m_group?.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        m_group?.Remove(this);
    }

    private void Set(bool isOn, bool quietly)
    {
        if (m_isOn == isOn || (!isOn && IsActiveAndEnabled && m_group?.MustStayOn(this) == true))
        {
            return;
        }

        m_isOn = isOn;
        if (isOn && IsActiveAndEnabled)
        {
            m_group?.SwitchOffOthers(this);
        }

        ValueChanged?.Invoke(isOn);
        if (!quietly)
        {
            Toggled?.Invoke(isOn);
        }
    }
}
