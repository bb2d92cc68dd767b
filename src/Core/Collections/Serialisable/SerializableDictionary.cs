namespace BrakmorTolvin.Core;

/// <summary>Stores plain values. Those that the stored data lacks are restored as default values.</summary>
public class SerializableDictionary<K, V> : AStoredDictionary<K, V, V>
    where K : notnull
{
    protected sealed override V Pack(V value) => value;

    protected sealed override V Unpack(V stored) => stored;

    protected sealed override void FillUp(List<V> values, int keyCount) =>
        values.Resize(Math.Max(values.Count, keyCount));
}
