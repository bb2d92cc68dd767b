/*
 * Checks that the wrapper is a live view of its source and refuses changes.
 */
namespace BrakmorTolvin.Core.Tests;

public class ReadOnlyDictionaryTests
{
    [Fact]
    public void Shows_changes_but_takes_none()
    {
        Dictionary<string, int> source = [];
        var view = new ReadOnlyDictionary<string, int>(source);
        source["a"] = 1;
        Assert.Equal(1, view["a"]);
        Assert.Equal(source, view);

        // The changing members are reached through the interface. Removing a key that is absent
        // must throw too, not just return false.
        IDictionary<string, int> changeable = view;
        Assert.Equal(
            "This dictionary is read-only",
            Assert.Throws<NotSupportedException>(() => changeable.Remove("absent")).Message);
        Assert.Throws<NotSupportedException>(() => changeable["a"] = 2);
        Assert.Throws<NotSupportedException>(changeable.Clear);
        Assert.Empty(new ReadOnlyDictionary<string, int>());
    }
}
