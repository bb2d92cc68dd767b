using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Core;

/// <summary>
/// The game's own save store, which holds the player's profile: entries under text keys, each change of which is in
/// the journal file "Shared.storage" before the call returns. The first use opens the store.
/// </summary>
public sealed partial class KeyValueStorage
{
    private static KeyValueStorage? s_instance;

    private readonly Dictionary<string, KeyValue> m_collection = [];
    private readonly Journal m_journal;

    private KeyValueStorage(string folder)
    {
        m_journal = new Journal(
            Path.Combine(folder, FileNameOverride ?? "Shared.storage"), JournalKey.LoadOrCreate(Path.Combine(folder, "Shared.key")));
        JournalContent content = m_journal.Load();
        for (int i = 0; i < content.Commands.Count; i++)
        {
            if (i == content.FailurePoint)
            {
                DebugJournal.WentPastFailurePoint();
            }

            DebugJournal.AddReadKey(content.Commands[i].Key, TryReplay(content.Commands[i]));
        }

        DebugJournal.FinishedLoadingJournal();
        DebugJournal.FinishedReadingCommands();
        m_journal.Open(content, m_collection.Values);
    }

    /// <summary>Adds a listener's last changes before the store is flushed.</summary>
    public delegate void BeforeFlushDelegate();

    /// <summary>Raised at the start of every flush; a listener may still change the store.</summary>
    public static event BeforeFlushDelegate? OnBeforeFlushed;

    /// <summary>Another name for the journal file, set before the store is opened. The game itself doesn't use it.</summary>
    public static string? FileNameOverride { get; set; }

    /// <summary>Whether the newest changes are not in the file, because it can't be written. Each flush tries again.</summary>
    public static bool IsBehind => s_instance is { m_journal.IsBehind: true };

    private static KeyValueStorage Instance => s_instance ??= new KeyValueStorage(DataFolder.Path);

    /// <summary>Opens the store, as its first use would.</summary>
    /// <exception cref="IOException">A file of the store can't be read now. All stay as they are.</exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public static void Open() => _ = Instance;

    public static SingleValue SetValue(string key, Value value) => Instance.Set(new SingleValue(key, Instance, value));

    public static ListValue SetList(string key, IEnumerable<Value> values) =>
        Instance.Set(new ListValue(key, Instance, values));

    public static DictionaryValue SetDictionary(string key, IEnumerable<KeyValuePair<string, Value>> pairs) =>
        Instance.Set(new DictionaryValue(key, Instance, pairs));

    /// <summary>Sets a dictionary from item keys and item values that take turns.</summary>
    public static DictionaryValue SetDictionary(string key, Value[] keysAndValues) =>
        SetDictionary(key, ToPairs(keysAndValues));

    public static DictionaryValue SetDictionary<T>(string key, IReadOnlyDictionary<string, T> items) =>
        SetDictionary(key, items.Select(i => KeyValuePair.Create(i.Key, i.Value as Value ?? Value.Create(i.Value))));

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static Value? GetValue(string key, Value? defaultValue) =>
        TryGetKeyValue<SingleValue>(key, out SingleValue? entry) ? entry.Get() : defaultValue;

    /// <summary>True when the key holds a single value that is a <typeparamref name="T"/> as it stands.</summary>
    public static bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        bool found = TryGetKeyValue<SingleValue>(key, out SingleValue? entry) && entry.Get().Is<T>();
        value = found ? entry!.Get().ToType<T>() : default;
        return found;
    }

    public static bool TryGetKeyValue<T>(string key, [MaybeNullWhen(false)] out T entry)
        where T : KeyValue
    {
        entry = Instance.m_collection.GetValueOrDefault(key) as T;
        return entry is not null;
    }

    public static bool Contains(string key) => Instance.m_collection.ContainsKey(key);

    public static void Remove(string key) => Instance.RemoveKey(key);

    public static void Clear()
    {
        Instance.AddCommand(Command.Generic.Clear, "", []);
        Instance.m_collection.Clear();
    }

    /// <summary>Lets the listeners add their last changes, and mends the file if a write had failed.</summary>
    public static void Flush()
    {
        foreach (BeforeFlushDelegate listener in Delegate.EnumerateInvocationList(OnBeforeFlushed))
        {
            try
            {
                listener();
            }
            catch (Exception e)
            {
                Log.Exception(DebugJournal.JournalCategory, $"A listener before the flush failed: {e}");
            }
        }

        if (Instance.m_journal.IsBehind)
        {
            Instance.Compact();
        }
    }

    /// <summary>
    /// Flushes, and has the whole state written anew and forced to the storage device in the background;
    /// <see cref="Close"/> waits for that.
    /// </summary>
    public static void TempForceSave()
    {
        Flush();
        Instance.Compact();
    }

    /// <summary>Flushes and returns when all is on the storage device. A later use opens the store anew.</summary>
    public static void Close()
    {
        if (s_instance is null)
        {
            return;
        }

        Flush();
        s_instance.m_journal.Close();
        s_instance = null;
    }

    /// <summary>Forgets the store as if the process had been killed: nothing more is written.</summary>
    public static void Abandon()
    {
        s_instance?.m_journal.Abandon();
        s_instance = null;
    }

    internal void AddCommand(string name, string key, ReadOnlySpan<Value> arguments) =>
        m_journal.AddCommand(name, key, arguments);

    internal bool RemoveKey(string key)
    {
        if (!m_collection.Remove(key))
        {
            return false;
        }

        AddCommand(Command.Generic.Remove, key, []);
        return true;
    }

    private static IEnumerable<KeyValuePair<string, Value>> ToPairs(Value[] keysAndValues) =>
        keysAndValues.Chunk(2).Select(pair => KeyValuePair.Create(pair[0].ToString(null), pair[1]));

    private void Compact() => m_journal.Compact(m_collection.Values, "Not Init");

    private T Set<T>(T entry)
        where T : KeyValue
    {
        m_collection[entry.Key] = entry;
        m_journal.CompactWhenLong(m_collection.Values);
        return entry;
    }
}
