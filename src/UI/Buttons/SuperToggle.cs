/*
 * Holds a button's on or off value and lets a group keep its toggles from being on together. The
 * value changes only in Set, which asks the group whether the toggle may go off and, when it is
 * on, has the group switch off the others through their own Set. A toggle joins its group only
 * while it is active and enabled, and leaves when disabled. Joining has to come before
 * NotifyToggleOn, which throws for a toggle that is not registered.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A layered button that stays on or off. The game itself doesn't use it: its switches are <c>QVToggle</c>.</summary>
public sealed class SuperToggle : SuperButton
{
    private bool m_isOn;
    private SuperToggleGroup? m_group;

    public event Action<bool>? OnValueChanged;

    public bool IsOn
    {
        get => m_isOn;
        set => Set(value, true);
    }

    /// <summary>Of the running toggles of a group at most one is on.</summary>
    public SuperToggleGroup? Group
    {
        get => m_group;
        // An inactive toggle only stores the group here; OnEnabled joins it later.
        set
        {
            m_group?.UnregisterToggle(this);
            m_group = value;
            Join();
        }
    }

    protected override SuperButtonVisual.SelectionState OwnState =>
        m_isOn ? SuperButtonVisual.SelectionState.ToggleOn : SuperButtonVisual.SelectionState.None;

    public void SetIsOnWithoutNotify(bool value) => Set(value, false);

    public void Set(bool value, bool sendCallback)
    {
        if (m_isOn == value)
        {
            return;
        }

        // Stored before the group is asked, so that the others, when switched off, find this one
        // on and may stay off.
        m_isOn = value;
        if (m_group is not null && IsActiveAndEnabled)
        {
            // When the only toggle that is on goes off and AllowSwitchOff is false, none is on, so
            // m_isOn becomes true again. Listeners are still called, with true.
            m_isOn |= !m_group.AllowSwitchOff && !m_group.AnyTogglesOn();
            if (m_isOn)
            {
                m_group.NotifyToggleOn(this, sendCallback);
            }
        }

        RefreshNextState(CurrentState);
        if (sendCallback)
        {
            OnValueChanged?.Invoke(m_isOn);
        }
    }

    public override void OnPointerClick()
    {
        base.OnPointerClick();
        if (IsActiveAndEnabled && IsInteractable())
        {
            IsOn = !IsOn;
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Join();
    }

    protected override void OnDisabled()
    {
        // m_isOn is kept, so a toggle that was on switches off the others when it is enabled
        // again.
        m_group?.UnregisterToggle(this);
        base.OnDisabled();
    }

    protected override void OnDestroyed()
    {
        m_group?.EnsureValidState();
        base.OnDestroyed();
    }

    private void Join()
    {
        if (m_group is null || !IsActiveAndEnabled)
        {
            return;
        }

        m_group.RegisterToggle(this);
        if (m_isOn)
        {
            m_group.NotifyToggleOn(this, true);
        }
    }
}

/// <summary>Keeps exactly one of its toggles on, or at most one where all may be off.</summary>
public sealed class SuperToggleGroup : Component
{
    [NotStored]
    private readonly List<SuperToggle> m_toggles = [];

    public bool AllowSwitchOff { get; set; }

    public IReadOnlyList<SuperToggle> RegisteredToggles => m_toggles;

    public bool AnyTogglesOn() => m_toggles.Exists(static toggle => toggle.IsOn);

    public void NotifyToggleOn(SuperToggle toggle, bool sendCallback)
    {
        if (!m_toggles.Contains(toggle))
        {
            throw new ArgumentException($"Toggle {toggle.Object} is not part of ToggleGroup {Object}");
        }

        // Loops over a copy, as listeners called from Set may change the list. Toggles already off
        // return from Set without an event.
        foreach (SuperToggle other in m_toggles.ToArray())
        {
            if (other != toggle)
            {
                other.Set(false, sendCallback);
            }
        }
    }

    public void SetAllTogglesOff(bool sendCallback)
    {
        bool before = AllowSwitchOff;
        // Without this, Set would turn the last toggle on again.
        AllowSwitchOff = true;
        foreach (SuperToggle toggle in m_toggles.ToArray())
        {
            toggle.Set(false, sendCallback);
        }

        AllowSwitchOff = before;
    }

    public void EnsureValidState()
    {
        if (!AllowSwitchOff && m_toggles.Count > 0 && !AnyTogglesOn())
        {
            // Takes the toggle that registered first, and tells listeners.
            m_toggles[0].IsOn = true;
        }
    }

    internal void RegisterToggle(SuperToggle toggle)
    {
        if (!m_toggles.Contains(toggle))
        {
            m_toggles.Add(toggle);
        }
    }

    internal void UnregisterToggle(SuperToggle toggle) => m_toggles.Remove(toggle);

    protected override void OnStarted() => EnsureValidState();
}
