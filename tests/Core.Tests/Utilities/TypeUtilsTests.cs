/*
 * Checks two walks up a chain of base types, here from Leaf through Middle to List<int>.
 */
namespace BrakmorTolvin.Core.Tests;

public class TypeUtilsTests
{
    [Fact]
    public void Main_subclass_derives_directly_from_the_root()
    {
        // Middle is the last type before the root, and the next line shows that such a type is its
        // own answer.
        Assert.Equal(typeof(Middle), TypeUtils.GetMainSubclassType(typeof(Leaf), typeof(List<int>)));
        Assert.Equal(typeof(Middle), TypeUtils.GetMainSubclassType(typeof(Middle), typeof(List<int>)));
        // The root is not in the chain, so the result is null.
        Assert.Null(TypeUtils.GetMainSubclassType(typeof(Leaf), typeof(string)));
    }

    [Fact]
    public void Generic_definitions_are_found_up_the_chain()
    {
        Assert.True(TypeUtils.IsSubclassOfRawGeneric(typeof(Leaf), typeof(List<>)));
        Assert.False(TypeUtils.IsSubclassOfRawGeneric(typeof(Leaf), typeof(HashSet<>)));
    }

    private class Middle : List<int>;

    private sealed class Leaf : Middle;
}
