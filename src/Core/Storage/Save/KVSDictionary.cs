/*
 * Holds one level of a save as a map from text keys to value objects. The typed getters and
 * setters are thin fronts for GetValue and SetValue, those for dictionaries and lists for
 * GetObject and SetObject, and lookups go through Find, which checks the stored type. Changes
 * raise a flag here, and IsModified also asks nested containers, so KVSChunk can tell from the
 * root whether it must serialize again. KVSDictionaryFormatter works on Values directly, which
 * leaves the flag alone.
 */
namespace BrakmorTolvin.Core;

/// <summary>
/// Typed values under text keys, as the library save store keeps them. A key that holds one type is neither read nor
/// set as another, and every change marks the dictionary and those around it as modified.
/// </summary>
public sealed class KVSDictionary : IKVSValue, IKVSTrackModifications
{
    private bool m_hasModifications;

    /// <summary>
    /// A live view of the keys, not a copy: adding a key while going through it makes the
    /// enumeration throw.
    /// </summary>
    public ICollection<string> Keys => Values.Keys;

    public bool IsModified
    {
        get
        {
            if (m_hasModifications)
            {
                return true;
            }

            // A nested container doesn't tell its parent of a change, so the parent has to ask,
            // and the question goes down level by level until one says yes.
            foreach (IKVSValue? value in Values.Values)
            {
                if (value is IKVSTrackModifications { IsModified: true })
                {
                    return true;
                }
            }

            return false;
        }
        set
        {
            m_hasModifications = value;
            // Nested containers get the value too: were only this flag cleared after a save, a
            // changed child would keep the root modified.
            foreach (IKVSTrackModifications nested in Values.Values.OfType<IKVSTrackModifications>())
            {
                nested.IsModified = value;
            }
        }
    }

    internal Dictionary<string, IKVSValue?> Values { get; } = [];

    public void Clear()
    {
        // Clearing an empty dictionary is no change, and the "or" keeps an earlier change from
        // being forgotten.
        m_hasModifications |= Values.Count > 0;
        Values.Clear();
    }

    public void RemoveKey(string key) => m_hasModifications |= Values.Remove(key);

    public bool ContainsKey(string key) => Values.ContainsKey(key);

    public bool GetBool(string key, bool defaultValue = false) => GetValue<KVSValueBool, bool>(key, defaultValue);

    public void SetBool(string key, bool value) => SetValue<KVSValueBool, bool>(key, value);

    public byte GetByte(string key, byte defaultValue = 0) => GetValue<KVSValueByte, byte>(key, defaultValue);

    public void SetByte(string key, byte value) => SetValue<KVSValueByte, byte>(key, value);

    public short GetShort(string key, short defaultValue = 0) => GetValue<KVSValueShort, short>(key, defaultValue);

    public void SetShort(string key, short value) => SetValue<KVSValueShort, short>(key, value);

    public ushort GetUShort(string key, ushort defaultValue = 0) => GetValue<KVSValueUShort, ushort>(key, defaultValue);

    public void SetUShort(string key, ushort value) => SetValue<KVSValueUShort, ushort>(key, value);

    public int GetInt(string key, int defaultValue = 0) => GetValue<KVSValueInt, int>(key, defaultValue);

    public void SetInt(string key, int value) => SetValue<KVSValueInt, int>(key, value);

    public uint GetUInt(string key, uint defaultValue = 0) => GetValue<KVSValueUInt, uint>(key, defaultValue);

    public void SetUInt(string key, uint value) => SetValue<KVSValueUInt, uint>(key, value);

    public long GetLong(string key, long defaultValue = 0) => GetValue<KVSValueLong, long>(key, defaultValue);

    public void SetLong(string key, long value) => SetValue<KVSValueLong, long>(key, value);

    public ulong GetULong(string key, ulong defaultValue = 0) => GetValue<KVSValueULong, ulong>(key, defaultValue);

    public void SetULong(string key, ulong value) => SetValue<KVSValueULong, ulong>(key, value);

    public float GetFloat(string key, float defaultValue = 0) => GetValue<KVSValueFloat, float>(key, defaultValue);

    public void SetFloat(string key, float value) => SetValue<KVSValueFloat, float>(key, value);

    public double GetDouble(string key, double defaultValue = 0) => GetValue<KVSValueDouble, double>(key, defaultValue);

    public void SetDouble(string key, double value) => SetValue<KVSValueDouble, double>(key, value);

    public decimal GetDecimal(string key, decimal defaultValue) =>
        GetValue<KVSValueDecimal, decimal>(key, defaultValue);

    public void SetDecimal(string key, decimal value) => SetValue<KVSValueDecimal, decimal>(key, value);

    public string? GetString(string key, string? defaultValue = null) =>
        GetValue<KVSValueString, string?>(key, defaultValue);

    public void SetString(string key, string? value) => SetValue<KVSValueString, string?>(key, value);

    public DateTime GetDateTime(string key, DateTime defaultValue = default) =>
        GetValue<KVSValueDateTime, DateTime>(key, defaultValue);

    public void SetDateTime(string key, DateTime value) => SetValue<KVSValueDateTime, DateTime>(key, value);

    /// <summary>The stored dictionary itself: changing it changes this one.</summary>
    public KVSDictionary? GetDictionary(string key, bool createIfDoesntExist = false) =>
        GetObject<KVSDictionary>(key, createIfDoesntExist);

    public KVSDictionary SetDictionary(string key, KVSDictionary dictionary) => SetObject(key, dictionary);

    public KVSList? GetList(string key, bool createIfDoesntExist = false) =>
        GetObject<KVSList>(key, createIfDoesntExist);

    public KVSList SetList(string key, KVSList list) => SetObject(key, list);

    /// <summary>
    /// An absent key gives the default without storing it. A stored string that holds null comes
    /// back as null, not as the default.
    /// </summary>
    private TReturn GetValue<TKvsValue, TReturn>(string key, TReturn defaultValue)
        where TKvsValue : AKVSValueType<TReturn> =>
        Find<TKvsValue>(key) is { } present ? present.Value : defaultValue;

    private void SetValue<TKvsValue, TReturn>(string key, TReturn value)
        where TKvsValue : AKVSValueType<TReturn>, new()
    {
        if (Find<TKvsValue>(key) is { } present)
        {
            // The value object stays in place, and the flag rises only if Update returns true.
            m_hasModifications |= present.Update(value);
            return;
        }

        var added = new TKvsValue();
        // The result of Update isn't needed here, because SetObject raises the flag itself: even a
        // 0 under a new key is a change.
        added.Update(value);
        SetObject(key, added);
    }

    /// <summary>
    /// With createIfDoesntExist, a mere get changes the dictionary when the key is absent or holds
    /// null: the new container is stored and the flag rises.
    /// </summary>
    private TKvsValue? GetObject<TKvsValue>(string key, bool createIfDoesntExist)
        where TKvsValue : class, IKVSValue, new() =>
        Find<TKvsValue>(key) ?? (createIfDoesntExist ? SetObject(key, new TKvsValue()) : null);

    private TKvsValue SetObject<TKvsValue>(string key, TKvsValue value)
        where TKvsValue : IKVSValue
    {
        // Whatever the key held is replaced without a type check. The caller's own object is kept,
        // so later changes to it show here.
        Values[key] = value;
        m_hasModifications = true;
        return value;
    }

    /// <summary>The value under the key; a key without a value counts as absent.</summary>
    private TKvsValue? Find<TKvsValue>(string key)
        where TKvsValue : class, IKVSValue =>
        Values.GetValueOrDefault(key) switch
        {
            // Null entries come from reading a nil or an unknown type code; counting them as
            // absent lets a setter of any type replace them.
            null => null,
            TKvsValue value => value,
            var other => throw new KVSTypeException(typeof(TKvsValue), other.GetType()),
        };
}
