/*
 * Checks where rectangles land when they are placed, stretched, resized, cloned or given a new
 * parent. Each test builds a small tree under the inherited Top canvas, changes it, and reads
 * boxes at once without running a frame. WorldBox is in screen pixels, whereas Size is in canvas
 * units, and the two agree only while the canvas scale is 1.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class CanvasRectTests : CanvasTest
{
    [Fact]
    public void A_window_shows_the_whole_page_and_more_beside_it()
    {
        SceneObject page = Top.AddRect("Page", static rect => rect.Centre(720, 1280));
        SceneObject scenery = Top.AddRect("Scenery");

        // The canvas scale is the smaller of 1920 / 720 and 640 / 1280, thus 0.5. The page becomes
        // 360 pixels wide and starts at (1920 - 360) / 2 = 780, while the scenery fills the
        // window, which is 1920 / 0.5 = 3840 units wide.
        Screen.SetSize(1920, 640);

        Assert.Equal(new Box(780, 0, 1140, 640), page.Rect!.WorldBox);
        Assert.Equal(new Box(0, 0, 1920, 640), scenery.Rect!.WorldBox);
        Assert.Equal(new Vector2(3840, 1280), scenery.Rect.Size);
    }

    [Fact]
    public void Rectangles_follow_the_anchors_in_their_parent()
    {
        SceneObject parent = Top.AddRect("Parent", 100, 200, 400, 300);
        SceneObject placed = parent.AddRect("Placed", 10, 20, 50, 60);
        SceneObject margin = parent.AddRect("Margin", static rect => rect.Stretch(10, 20, 30, 40));
        SceneObject bar = parent.AddRect("Bar", static rect => rect.Stretch().InsetFromEdge(Edge.Bottom, 5, 50));
        // The parent spans 100 to 500 and 200 to 500. Stretch takes margins as left, top, right,
        // bottom, so the second box ends at 500 - 30 and 500 - 40. The bar ends 5 above the bottom
        // and is 50 high: 445 to 495.
        AssertBoxes(new Box(110, 220, 160, 280), new Box(110, 220, 470, 460), new Box(100, 445, 500, 495));

        parent.Rect!.Place(0, 0, 200, 100);
        AssertBoxes(new Box(10, 20, 60, 80), new Box(10, 20, 170, 60), new Box(0, 45, 200, 95));

        void AssertBoxes(params Box[] expected) =>
            Assert.Equal(expected, new[] { placed, margin, bar }.Select(static item => item.Rect!.WorldBox));
    }

    [Fact]
    public void Size_and_place_can_be_set_whatever_the_anchors_are()
    {
        CanvasRect rect = Top.AddRect("Item", static rect => rect.Stretch(10)).Rect!;
        // The height changes around the pivot in the middle: the centre stays at 640, giving 540
        // to 740.
        rect.SetHeight(200);
        Assert.Equal(new Box(10, 540, 710, 740), rect.WorldBox);

        rect.Object.Position += new Vector2(5, 0);
        Assert.Equal(new Vector2(5, 0), rect.AnchoredPosition);

        // Only the upper left corner moves, to that of the parent. The right edge stays at 715,
        // where the shift by 5 had put it.
        rect.OffsetMin = Vector2.Zero;
        Assert.Equal(new Box(0, 0, 715, 740), rect.WorldBox);
    }

    [Fact]
    public void A_listener_hears_of_new_sizes_only()
    {
        SceneObject parent = Top.AddRect("Parent", 0, 0, 100, 100);
        // The item stretches with its parent, so a wider parent resizes it while a moved parent
        // does not.
        Witness witness = parent.AddRect("Item").Add<Witness>();

        parent.Rect!.AnchoredPosition += Vector2.One;
        Assert.Equal(0, witness.Changes);
        parent.Rect.SetWidth(200);
        Assert.Equal(1, witness.Changes);
    }

    [Fact]
    public void A_clone_fits_itself_to_its_new_parent()
    {
        SceneObject template = Top.AddRect("Template", static rect => rect.Stretch(10));
        template.AddRect("Child", static rect => rect.InsetFromEdge(Edge.Right, 0, 20).InsetFromEdge(Edge.Top, 0, 20));
        SceneObject copy = template.Clone(Top.AddRect("Other", 100, 100, 100, 100));

        Assert.Equal(new Box(110, 110, 190, 190), copy.Rect!.WorldBox);
        Assert.Equal(new Box(170, 110, 190, 130), copy.Children[0].Rect!.WorldBox);

        copy.SetParent(Top, keepWorldPlacement: true);
        Assert.Equal(new Vector2(150, 150), copy.WorldPosition);
        copy.SetParent(null);
        copy.SetParent(Top);
        // The margins of 10 outlast the time without a parent, which gives 720 - 20 by 1280 - 20.
        Assert.Equal(new Vector2(700, 1260), copy.Rect.Size);
    }

    private sealed class Witness : Component, IRectListener
    {
        public int Changes { get; private set; }

        public void OnRectChanged() => Changes++;
    }
}
