using System.Text.Json;

namespace BrakmorTolvin.Engine;

/// <summary>Small settings of this machine, such as whether sound is on. Progress of the player never lives here.</summary>
public static class Preferences
{
    private static readonly JsonSerializerOptions s_layout = new() { WriteIndented = true };
    private static SortedDictionary<string, JsonElement> s_values = new(StringComparer.Ordinal);
    private static string? s_file;
    private static bool s_changed;

    /// <summary>Reads the settings from a file, to which they will be saved. Without one they live in memory.</summary>
    public static void Open(string? file)
    {
        s_file = file;
        s_changed = false;
        s_values = new SortedDictionary<string, JsonElement>(StringComparer.Ordinal);
        if (!File.Exists(file))
        {
            return;
        }

        try
        {
            string text = FileSwap.ReadText(file);
            foreach ((string key, JsonElement value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? [])
            {
                s_values[key] = value;
            }
        }
        catch (JsonException exception)
        {
            Faults.Report(exception, "Damaged preferences are put aside, and start afresh");
            PutAside(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // They may be sound, and come back at the next start.
            s_file = null;
            Faults.Report(exception, "Preferences can't be read, and changes to them aren't kept");
        }
    }

    public static bool Has(string key) => s_values.ContainsKey(key);

    public static int GetInt(string key, int otherwise = 0) =>
        s_values.TryGetValue(key, out JsonElement value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out int number)
            ? number : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        s_values.TryGetValue(key, out JsonElement value) && value.ValueKind == JsonValueKind.Number ? value.GetSingle() : otherwise;

    public static string GetText(string key, string otherwise = "") =>
        s_values.TryGetValue(key, out JsonElement value) && value.ValueKind == JsonValueKind.String ? value.GetString()! : otherwise;

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

    public static void SetText(string key, string value) => Set(key, value);

    public static void Remove(string key) => s_changed |= s_values.Remove(key);

    public static void Clear()
    {
        s_changed |= s_values.Count > 0;
        s_values.Clear();
    }

    /// <summary>Writes what has changed. The program does so when it ends; call it for a setting that must survive a crash.</summary>
    public static void Save()
    {
        if (!s_changed || s_file is null)
        {
            return;
        }

        try
        {
            string temporary = s_file + ".tmp";
            using (FileStream stream = File.Create(temporary))
            {
                // Otherwise the file can be there after a power failure, and its content not.
                JsonSerializer.Serialize(stream, s_values, s_layout);
                stream.Flush(flushToDisk: true);
            }

            FileSwap.Replace(temporary, s_file);
            s_changed = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Faults.Report(exception, "Preferences can't be saved");
        }
    }

    private static void PutAside(string file)
    {
        try
        {
            FileSwap.Replace(file, DamagedFiles.NameFor(file));
            DamagedFiles.Prune(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Faults.Report(exception, "Damaged preferences can't be kept");
        }
    }

    private static void Set<T>(string key, T value)
    {
        JsonElement element = JsonSerializer.SerializeToElement(value);
        if (s_values.TryGetValue(key, out JsonElement old) && JsonElement.DeepEquals(old, element))
        {
            return;
        }

        s_values[key] = element;
        s_changed = true;
    }
}
