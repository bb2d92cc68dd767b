namespace BrakmorTolvin.Core;

/// <summary>Stores each value as the object it is, whose class may derive from V.</summary>
public class SerializableDictionaryReference<K, V> : AStoredDictionary<K, V, V>
    where K : notnull
{
    protected sealed override V Pack(V value) => value;

    protected sealed override V Unpack(V stored) => stored;
}
