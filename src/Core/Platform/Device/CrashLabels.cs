namespace BrakmorTolvin.Core;

/// <summary>What a crash report tells beside the crash. It stays on this machine unless the player sends it.</summary>
public static class CrashLabels
{
    private static readonly OrderedDictionary<string, string> s_labels = [];

    public static void Set(string key, string value)
    {
        lock (s_labels)
        {
            s_labels[key] = value;
        }
    }

    /// <summary>A line for each label, in the order in which they were first set.</summary>
    public static string Describe()
    {
        lock (s_labels)
        {
            return string.Concat(s_labels.Select(static label => $"{label.Key}: {label.Value}\n"));
        }
    }
}
