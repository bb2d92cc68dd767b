/*
 * Caches each value on first use and writes back only what was set. Getters go through GetValue,
 * which calls LoadValue when the key isn't cached yet; setters and increments go through SetValue,
 * which also marks the key in m_changed. Flush hands the marked values to StoreValue and then
 * calls Save, so nothing is written before it.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>Keeps the values in memory. What derives from it knows where they come from and where they go.</summary>
public abstract class AAnalyticsStorage : IAnalyticsStorage
{
    private readonly Dictionary<string, IConvertible> m_cachedValues = [];
    private readonly HashSet<string> m_changed = [];

    public int GetInt(string key, int defaultValue) => GetValue(key, defaultValue).ToInt32(CultureInfo.InvariantCulture);

    public float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue).ToSingle(CultureInfo.InvariantCulture);

    public double GetDouble(string key, double defaultValue) => GetValue(key, defaultValue).ToDouble(CultureInfo.InvariantCulture);

    /// <summary>
    /// Loads with "" instead of the caller's default, so that the default isn't cached and an empty
    /// text counts as absent.
    /// </summary>
    public string? GetString(string key, string? defaultValue) =>
        GetValue(key, "").ToString(CultureInfo.InvariantCulture) is { Length: > 0 } value ? value : defaultValue;

    public void SetInt(string key, int value) => SetValue(key, value);

    public void SetFloat(string key, float value) => SetValue(key, value);

    public void SetDouble(string key, double value) => SetValue(key, value);

    public void SetString(string key, string value) => SetValue(key, value);

    /// <summary>
    /// The cast unboxes and so needs the exact type: int plus int goes in as an int and comes back
    /// as one.
    /// </summary>
    public int IncrementInt(string key, int value) => (int)SetValue(key, GetInt(key, 0) + value);

    public float IncrementFloat(string key, float value) => (float)SetValue(key, GetFloat(key, 0) + value);

    public double IncrementDouble(string key, double value) => (double)SetValue(key, GetDouble(key, 0) + value);

    public void Flush()
    {
        if (m_changed.Count == 0)
        {
            return;
        }

        foreach (string key in m_changed)
        {
            StoreValue(key, m_cachedValues[key]);
        }

        // Cleared only after the loop, so if StoreValue throws, the keys stay marked for the next
        // Flush.
        m_changed.Clear();
        Save();
    }

    /// <summary>The stored value, of the default's kind.</summary>
    protected abstract IConvertible LoadValue(string key, IConvertible defaultValue);

    protected abstract void StoreValue(string key, IConvertible value);

    protected abstract void Save();

    /// <summary>
    /// A loaded value is cached without being marked, so reading alone never leads to a write.
    /// </summary>
    private IConvertible GetValue(string key, IConvertible defaultValue) =>
        m_cachedValues.TryGetValue(key, out IConvertible? value) ? value : m_cachedValues[key] = LoadValue(key, defaultValue);

    private IConvertible SetValue(string key, IConvertible value)
    {
        m_changed.Add(key);
        return m_cachedValues[key] = value;
    }
}
