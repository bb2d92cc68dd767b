/*
 * Tests small components that change how something looks or where it lies: scaling, shaking,
 * rarity colours, clip events, rows and figures. The tests are independent of each other. Each
 * puts its component on an object in the layer, drives it by a call or by frames of a fixed
 * length, and compares the result.
 */
using System.Numerics;

namespace BrakmorTolvin.Game.Tests;

public sealed class VisualTests : ScreenTest
{
    /// <summary>
    /// The scale goes by width over height, and in steps: .5625 gives 1, both .75 and .79 give .75,
    /// and .82 gives .7.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 1)]
    [InlineData(900, 1200, .75f)]
    [InlineData(790, 1000, .75f)]
    [InlineData(820, 1000, .7f)]
    public void Scales_by_the_proportions_of_the_window(int width, int height, float scale)
    {
        SceneObject item = Layer.AddRect("Item");
        item.Add<AspectRatioScaling>();
        Screen.SetSize(width, height);
        Assert.Equal(new Vector2(scale), item.Scale);
    }

    [Fact]
    public void A_shaken_object_comes_to_rest_where_it_was()
    {
        SceneObject item = Layer.AddRect("Item", 10, 20, 30, 40);
        Placement before = item.Placement;
        ShakeProgrammatic shake = item.Add<ShakeProgrammatic>();
        shake.DoShake();
        RunFrame(1 / 60.0);
        Assert.NotEqual(before, item.Placement);
        // With the frame before, that makes 18 frames or .3 second, after which the shake is over
        // and the placement is exactly the old one.
        RunFrames(17, 1 / 60.0);
        Assert.False(shake.Shaking);
        Assert.Equal(before, item.Placement);
    }

    [Fact]
    public void Rarity_changes_the_look()
    {
        UI.Label label = Layer.Text(0, 0, 100, 20, "", TextStyle.Body);
        RarityTextColourSwap swap = label.Object.Add<RarityTextColourSwap>(static swap => swap.Looks = [1, 2, 3, 4]);
        // Before a rarity is known the first look applies. Gold then picks the third.
        Assert.Equal((Colour)1, label.Colour);
        swap.RefreshRarity(new GeneratorLevel { Rarity = Rarity.Gold });
        Assert.Equal((Colour)3, label.Colour);
    }

    [Fact]
    public void Events_of_clips_and_states_reach_the_scene()
    {
        List<string> heard = [];
        SceneObject item = Layer.AddRect("Item");
        item.Add<ClipPlayer>(static player => player.Main = new Clip("hop", .25f).Event(.1f, "Land"));
        // Both listeners wait for the same event, the first of them with a delay of .5 second. The
        // event comes at .1, so after .4 second only "now" has been heard, and after a full second
        // "late" as well.
        item.Add<AnimEvent>(events => events.Events = [new("Land", () => heard.Add("late"), .5f), new("Land", () => heard.Add("now"))]);
        item.Get<ClipPlayer>()!.Play();
        RunFrames(4, .1);
        Assert.Equal(["now"], heard);
        RunFrames(6, .1);
        Assert.Equal(["now", "late"], heard);
    }

    [Fact]
    public void Rows_are_placed_with_the_whole_padding_around_each()
    {
        SceneObject row = Layer.AddRect("Rows", 0, 0, 200, 10);
        SceneObject first = row.AddRect("First", 0, 0, 200, 100);
        // Lies between the two rows in the list of children but takes no part in the layout, so it
        // must not push the second one down.
        row.AddRect("Elsewhere", 0, 300, 200, 10).Add<LayoutElement>(static element => element.IgnoresLayout = true);
        SceneObject second = row.AddRect("Second", 0, 0, 200, 50);
        row.Add<StaticLinearLayout>(static layout =>
            (layout.Direction, layout.Padding) = (GridLayoutDirection.TopToBottom, new Padding(0, 10, 0, 5))).Layout(true);

        Assert.Equal(10, first.Rect!.BoxIn(row).Top - row.Rect!.Box.Top);
        // The padding counts for each row: 10 + 100 + 5 for the first, and 10 above the second,
        // makes 125. Another 50 + 5 gives the height of 180.
        Assert.Equal(125, second.Rect!.BoxIn(row).Top - row.Rect.Box.Top);
        Assert.Equal(180, row.Rect.Height);
    }

    [Fact]
    public void Figures_move_without_leaving_garbage()
    {
        SceneObject figure = Layer.Figure(0, 0, Art.Raccoon.Figure(Art.RaccoonPose.Greeting));
        SceneObject head = figure.Children[0].Children[^1];
        // Lets the figure get going first, so that one-time allocations don't count against the
        // frames measured below.
        RunFrames(3, .1);
        Placement before = head.Placement;
        Garbage.AssertNone(() => RunFrames(100, .1));
        // Without movement the check for garbage would prove nothing.
        Assert.NotEqual(before, head.Placement);
    }
}
