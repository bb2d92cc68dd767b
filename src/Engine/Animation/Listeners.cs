namespace BrakmorTolvin.Engine;

/// <summary>Who wants to hear of something by its name: of a clip's event, of a state that begins or ends.</summary>
public sealed class Listeners
{
    private readonly Dictionary<string, Action> m_byName = [];

    public void Add(string name, Action listener) => m_byName[name] = m_byName.GetValueOrDefault(name) + listener;

    public void Remove(string name, Action listener)
    {
        if (m_byName.GetValueOrDefault(name) - listener is { } rest)
        {
            m_byName[name] = rest;
        }
        else
        {
            m_byName.Remove(name);
        }
    }

    /// <summary>An error in a listener is reported, so that whoever plays the animation can bring it to its end.</summary>
    internal void Raise(string name, Component source)
    {
        try
        {
            m_byName.GetValueOrDefault(name)?.Invoke();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, source);
        }
    }
}
