namespace BrakmorTolvin.Engine;

/// <summary>Keeps at most one of its toggles on and, unless all may be off, the last one from being switched off.</summary>
public sealed class ToggleGroup : Component
{
    [NotStored]
    private readonly List<Toggle> m_toggles = [];

    public bool AllowSwitchOff { get; set; }

    internal void Add(Toggle toggle)
    {
        m_toggles.Add(toggle);
        if (toggle.IsOn)
        {
            SwitchOffOthers(toggle);
        }
    }

    internal void Remove(Toggle toggle) => m_toggles.Remove(toggle);

    internal bool MustStayOn(Toggle toggle) => !AllowSwitchOff && !m_toggles.Exists(other => other != toggle && other.IsOn);

    internal void SwitchOffOthers(Toggle toggle)
    {
        foreach (Toggle other in m_toggles.ToArray())
        {
            if (other != toggle)
            {
                other.IsOn = false;
            }
        }
    }
}
