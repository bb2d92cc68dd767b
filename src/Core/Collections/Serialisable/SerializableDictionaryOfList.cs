namespace BrakmorTolvin.Core;

/// <summary>Stores values that are lists, each in a record, for stores that know no list of lists.</summary>
public class SerializableDictionaryOfList<K, V> : AStoredDictionary<K, V, SerializableDictionaryOfList<K, V>.Wrapper>
    where K : notnull
{
    protected sealed override Wrapper Pack(V value) => new(value);

    protected sealed override V Unpack(Wrapper stored) => stored.Value;

    /// <summary>One list in its stored form.</summary>
    public readonly record struct Wrapper(V Value);
}
