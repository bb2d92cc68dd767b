/*
 * Checks how SceneObject converts places between an object's own space and the world when it hangs
 * below others, compared within 0.001 to allow for rounding.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class PlacementTests : EngineTest
{
    [Fact]
    public void A_new_parent_keeps_the_local_or_the_world_place()
    {
        var parent = new SceneObject("parent") { Position = new Vector2(100, 50), Angle = 90, Scale = new Vector2(2) };
        var item = new SceneObject("item") { Position = new Vector2(100, 70) };

        // In the world the item lies (0, 20) from the parent. Turning back by 90 degrees gives
        // (20, 0), and dividing by the scale of 2 gives the local (10, 0).
        item.SetParent(parent, keepWorldPlacement: true);
        AssertNear(new Vector2(10, 0), item.Position);
        AssertNear(new Vector2(100, 70), item.WorldPosition);

        // Without keepWorldPlacement the local (10, 0) stays, and with no parent it is the world
        // place too.
        item.SetParent(null);
        AssertNear(new Vector2(10, 0), item.WorldPosition);
        Assert.Throws<ArgumentException>(() => parent.SetParent(new SceneObject("below", parent)));
    }

    [Fact]
    public void Moving_a_parent_moves_what_hangs_below()
    {
        var parent = new SceneObject("parent");
        var item = new SceneObject("item", new SceneObject("middle", parent)) { Position = new Vector2(5, 0) };
        AssertNear(new Vector2(5, 0), item.WorldPosition);
        parent.Angle = 90;
        AssertNear(new Vector2(0, 5), item.WorldPosition);
        AssertNear(new Vector2(5, 0), item.ToLocal(new Vector2(0, 10)));
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.InRange(Vector2.Distance(expected, actual), 0, 0.001f);
}
