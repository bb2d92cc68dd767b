namespace BrakmorTolvin.Core;

/// <summary>Stores values that are lists, each as the object it is.</summary>
public class SerializableDictionaryReferenceOfList<K, V> : SerializableDictionaryOfList<K, V>
    where K : notnull;
