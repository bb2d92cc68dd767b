using System.Collections.Concurrent;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Things that the game finds by name and kind: files of the assets folder, and objects that code puts under a name.
/// The same name may stand for several kinds.
/// </summary>
public static class Resources
{
    private static readonly ConcurrentDictionary<(string Name, Type Kind), object> s_loaded = new();
    private static readonly Dictionary<Type, (string Extension, Func<byte[], object> Read)> s_readers = new()
    {
        [typeof(string)] = (".txt", static bytes =>
            System.Text.Encoding.UTF8.GetString(bytes.AsSpan(bytes.AsSpan().StartsWith("\uFEFF"u8) ? 3 : 0))),
        [typeof(byte[])] = ("", static bytes => bytes),
    };

    /// <summary>The assets folder, by default the one beside the program.</summary>
    public static string Folder { get; set; } = FindFolder();

    /// <summary>Tells how files of a kind are read; names given without an ending get <paramref name="extension"/>.</summary>
    public static void Register<T>(string extension, Func<byte[], T> read) where T : class => s_readers[typeof(T)] = (extension, read);

    /// <summary>Puts an object under a name, in place of what a file would give.</summary>
    public static void Put<T>(string name, T resource) where T : class => s_loaded[(name, typeof(T))] = resource;

    /// <summary>The resource, or null when there is none or it can't be read.</summary>
    public static T? Load<T>(string name) where T : class
    {
        if (s_loaded.TryGetValue((name, typeof(T)), out object? known))
        {
            return (T)known;
        }

        if (!s_readers.TryGetValue(typeof(T), out (string Extension, Func<byte[], object> Read) reader))
        {
            return null;
        }

        string file = Path.Combine(Folder, Path.HasExtension(name) ? name : name + reader.Extension);
        if (!File.Exists(file))
        {
            return null;
        }

        try
        {
            return (T)s_loaded.GetOrAdd((name, typeof(T)), reader.Read(File.ReadAllBytes(file)));
        }
        catch (Exception exception)
        {
            Faults.Report(exception, $"Resource \"{name}\"");
            return null;
        }
    }

    /// <summary>The resource; where there is none, a new one that stays under the name.</summary>
    public static T LoadOrPut<T>(string name) where T : class, new() =>
        Load<T>(name) ?? (T)s_loaded.GetOrAdd((name, typeof(T)), static _ => new T());

    /// <summary>Reads the resource on a worker thread.</summary>
    public static Task<T?> LoadAsync<T>(string name) where T : class => Task.Run(() => Load<T>(name));

    public static void Unload<T>(string name) where T : class => s_loaded.TryRemove((name, typeof(T)), out _);

    /// <summary>In an application of macOS only code lies beside the program.</summary>
    private static string FindFolder()
    {
        string inApplication = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "Resources", "assets"));
        return Directory.Exists(inApplication) ? inApplication : Path.Combine(AppContext.BaseDirectory, "assets");
    }
}
