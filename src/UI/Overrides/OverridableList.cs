using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

/// <summary>Things by name, and sets that stand in for some of them while they are active.</summary>
public abstract class OverridableList<T> : DataAsset
{
    private readonly Dictionary<string, T> m_defaults = [];

    /// <summary>Raised after every switch, also to the set that was active before.</summary>
    public event Action? OverrideSetChanged;

    /// <summary>-1 when no set is active.</summary>
    public int ActiveOverrideIndex { get; private set; } = -1;

    public int OverrideSetsCount => Sets.Count;

    protected abstract IReadOnlyList<T> Defaults { get; }

    protected abstract IReadOnlyList<OverrideSet<T>> Sets { get; }

    public void SetActiveOverride(int index)
    {
        if (index < 0 || index >= OverrideSetsCount)
        {
            Log.Warning(LogID.UI, "Requested colour set override outside bounds.");
            return;
        }

        Activate(index);
    }

    public void SetActiveOverride(string overrideName)
    {
        for (int index = 0; index < OverrideSetsCount; index++)
        {
            if (Sets[index].Name == overrideName)
            {
                Activate(index);
                return;
            }
        }

        Log.Warning(LogID.UI, "Couldn't find colour override set with name '{0}'", overrideName);
    }

    public void UnsetActiveOverride() => Activate(-1);

    /// <summary>Reads the lists; needed by hand only when they have changed after the first look-up.</summary>
    public void InitDictionaryCache(bool forced)
    {
        if (!forced && m_defaults.Count > 0)
        {
            return;
        }

        Fill(m_defaults, Defaults);
        foreach (OverrideSet<T> set in Sets)
        {
            Fill(set.ByKey, set.Items);
        }
    }

    protected abstract string KeyOf(T item);

    protected virtual void OnSwitched() { }

    protected bool TryFind(string key, out T? item)
    {
        InitDictionaryCache(false);
        return ActiveOverrideIndex >= 0 && Sets[ActiveOverrideIndex].ByKey.TryGetValue(key, out item)
            || m_defaults.TryGetValue(key, out item);
    }

    private void Fill(Dictionary<string, T> lookup, IReadOnlyList<T> items)
    {
        lookup.Clear();
        foreach (T item in items)
        {
            if (!lookup.TryAdd(KeyOf(item), item))
            {
                Log.Warning(LogID.UI, "The key '{0}' is given twice; the first one counts.", KeyOf(item));
            }
        }
    }

    private void Activate(int index)
    {
        ActiveOverrideIndex = index;
        OnSwitched();
        OverrideSetChanged?.Invoke();
    }
}

/// <summary>What a set puts in the place of the things with the same names.</summary>
public sealed class OverrideSet<T>
{
    public string Name { get; init; } = "";

    public List<T> Items { get; init; } = [];

    internal Dictionary<string, T> ByKey { get; } = [];
}
