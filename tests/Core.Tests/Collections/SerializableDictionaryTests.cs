/*
 * Covers dictionaries that are stored as two parallel lists, m_keys and m_values. OnBeforeStored
 * fills the lists from the dictionary and OnAfterRestored does the reverse. The tests play the
 * serializer: Stored reaches the private lists by reflection, and Restore fills them and calls the
 * hook. The last test reads the same content from the JSON forms that assets may use.
 */
using System.Reflection;
using System.Text.Json;

namespace BrakmorTolvin.Core.Tests;

public class SerializableDictionaryTests
{
    [Fact]
    public void Stores_parallel_lists_only_after_a_change()
    {
        var dictionary = new SerializableDictionary<string, int> { ["a"] = 1, ["b"] = 2 };
        dictionary.OnBeforeStored();
        Assert.Equal(["a", "b"], Stored<string>(dictionary, "m_keys"));
        Assert.Equal([1, 2], Stored<int>(dictionary, "m_values"));

        // The 7 is a marker that rebuilding the lists would wipe out. The failed Remove and Add
        // change nothing, so it must still be there after the next store.
        Stored<int>(dictionary, "m_values").Add(7);
        Assert.False(dictionary.Remove("c"));
        Assert.Throws<ArgumentException>(() => dictionary.Add("a", 3));
        dictionary.OnBeforeStored();
        Assert.Equal([1, 2, 7], Stored<int>(dictionary, "m_values"));

        dictionary.Clear();
        dictionary.OnBeforeStored();
        Assert.Empty(Stored<int>(dictionary, "m_values"));
    }

    [Fact]
    public void Restores_the_last_value_of_each_key()
    {
        var dictionary = new SerializableDictionary<string, string?>();
        // There are four keys and three values: the second "a" replaces "1" with "3" but keeps its
        // first place, and "c" has no value left and gets null.
        Restore(dictionary, ["a", "b", "a", "c"], ["1", "2", "3"]);

        Assert.Equal([new("a", "3"), new("b", "2"), new("c", null)], dictionary);
        // The lists are released after restoring, so the next store has to fill them again
        // although nothing was changed.
        Assert.Equal(0, Stored<string>(dictionary, "m_keys").Capacity);
        dictionary.OnBeforeStored();
        Assert.Equal(["3", "2", null], Stored<string?>(dictionary, "m_values"));
    }

    [Fact]
    public void References_must_all_be_there()
    {
        var dictionary = new SerializableDictionaryReference<string, object>();
        // This kind does not fill in null for a missing value: it throws at "b", when "a" has
        // already been added.
        Assert.ThrowsAny<ArgumentException>(() => Restore(dictionary, ["a", "b"], [1]));
        Assert.Equal(["a"], dictionary.Keys);
    }

    [Fact]
    public void Lists_survive_being_stored()
    {
        var dictionary = new SerializableDictionaryReferenceOfList<string, int[]> { ["a"] = [1, 2] };
        dictionary.OnBeforeStored();
        dictionary.OnAfterRestored();
        Assert.Equal([1, 2], dictionary["a"]);
    }

    /// <summary>
    /// One plain object, then two spellings of the list names, in which each value is wrapped in an
    /// object with a Value.
    /// </summary>
    [Theory]
    [InlineData("""{ "a": [1, 2], "b": [3] }""")]
    [InlineData("""{ "m_keys": ["a", "b"], "m_values": [{ "Value": [1, 2] }, { "Value": [3] }] }""")]
    [InlineData("""{ "m_Keys": ["a", "b"], "m_Values": [{ "Value": [1, 2] }, { "Value": [3] }] }""")]
    public void Assets_hold_it_as_an_object_or_as_two_lists(string text)
    {
        var options = new JsonSerializerOptions { Converters = { new StoredDictionaryConverter() } };
        SerializableDictionaryOfList<string, int[]> dictionary =
            JsonSerializer.Deserialize<SerializableDictionaryOfList<string, int[]>>(text, options)!;
        Assert.Equal(["a", "b"], dictionary.Keys);
        Assert.Equal([1, 2], dictionary["a"]);
    }

    private static void Restore<V>(AStoredDictionary<string, V, V> dictionary, string[] keys, V[] values)
    {
        Stored<string>(dictionary, "m_keys").AddRange(keys);
        Stored<V>(dictionary, "m_values").AddRange(values);
        dictionary.OnAfterRestored();
    }

    /// <summary>Reaches a stored field by its name, as a serializer does.</summary>
    private static List<T> Stored<T>(object dictionary, string field)
    {
        // GetField does not return private fields of base classes, so each class up the chain is
        // asked in turn.
        for (Type? type = dictionary.GetType(); type is not null; type = type.BaseType)
        {
            if (type.GetField(field, BindingFlags.Instance | BindingFlags.NonPublic) is { } found)
            {
                // This is the list itself, not a copy, so what a test adds to it is seen by the
                // dictionary.
                return (List<T>)found.GetValue(dictionary)!;
            }
        }

        throw new MissingFieldException(field);
    }
}
