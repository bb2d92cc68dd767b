/*
 * Builds a chain of three scene objects and checks the paths, the layer and the destruction that
 * the helpers carry through it.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public class TransformUtilsTests
{
    [Fact]
    public void Paths_lead_from_the_top_or_from_a_root()
    {
        var top = new SceneObject("Top");
        var middle = new SceneObject("Middle", top);
        var leaf = new SceneObject("Leaf", middle);

        Assert.Equal("Top/Middle/Leaf", TransformUtils.GetFullPath(leaf));
        Assert.Equal("Middle/Leaf", TransformUtils.GetFullPathToRoot(leaf, top));
        // Leaf is not above Top, so the path runs from the very top instead.
        Assert.Equal("Top", TransformUtils.GetFullPathToRoot(top, leaf));

        TransformUtils.SetLayerRecusively(top, 7);
        Assert.Equal(7, leaf.Layer);
        TransformUtils.DestroyChildren(top, immediate: true);
        // Immediate destruction shows without a frame in between.
        Assert.False(leaf.IsAlive());
        Assert.Empty(top.Children);
    }
}
