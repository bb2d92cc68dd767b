/*
 * Checks the sizes and places that layout elements, fitters, safe areas and the canvas scaler work
 * out. The tests build rects below Top, which CanvasTest provides, set up a component and compare
 * exact numbers. Some results can be read as soon as a property is set, others only after
 * RunFrame. Rects are added by left, top, width and height, while a Box holds left, top, right and
 * bottom.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class LayoutHelperTests : CanvasTest
{
    /// <summary>
    /// A negative width means that an element has no answer, and a disabled element is passed over.
    /// So priority 1 with its 100 wins here, although priorities 2 and 3 are in the list.
    /// </summary>
    [Fact]
    public void The_most_important_answer_counts()
    {
        LayoutElement Element(int priority, float preferred, float min = -1) => Top.AddRect("Element").Add<LayoutElement>(element =>
            (element.LayoutPriority, element.PreferredWidth, element.MinWidth) = (priority, preferred, min));
        LayoutElement off = Element(3, 10);
        off.Enabled = false;
        Assert.Equal(100, LayoutUtils.GetPreferredWidth([Element(1, 100), Element(2, -1), off]));
        // Priority goes before size: 50 at priority 2 beats both 100 and 150 at priority 1.
        Assert.Equal(50, LayoutUtils.GetPreferredWidth([Element(1, 100), Element(1, 150), Element(2, 50)]));
        // The minimum lifts the preferred width, here from 80 to 120.
        Assert.Equal(120, LayoutUtils.GetPreferredWidth([Element(1, 80, 120)]));
    }

    /// <summary>
    /// Both components take their size from the child plus padding: 10 + 100 + 20 = 130 wide and 5
    /// + 40 + 5 = 50 high. The fitter resizes its own rect, while the layout element only reports
    /// 130 and needs the row, which controls widths, to apply it.
    /// </summary>
    [Fact]
    public void Rectangles_follow_their_first_child()
    {
        var padding = new Padding(10, 5, 20, 5);
        CanvasRect fitted = Top.AddRect("Fitted", 0, 0, 1, 1).Rect!;
        CanvasRect child = AddChild(fitted.Object);
        fitted.Object.Add<ChildContentSizeFitter>(fitter =>
            (fitter.Padding, fitter.HorizontalFit, fitter.VerticalFit) = (padding, FitMode.PreferredSize, FitMode.PreferredSize));
        SceneObject row = Top.AddRect("Row", 0, 0, 500, 100);
        row.Add<HorizontalLayout>(static layout => layout.ControlsWidth = true);
        CanvasRect told = row.AddRect("Told", 0, 0, 1, 60).Rect!;
        CanvasRect filled = AddChild(told.Object);
        told.Object.Add<ChildContentSizeLayoutElement>(element =>
            (element.Padding, element.HorizontalFit) = (padding, FitMode.PreferredSize));
        RunFrame();
        Assert.Equal((new Vector2(130, 50), new Vector2(10, 5), new Vector2(100, 40)), (fitted.Size, child.OffsetMin, child.Size));
        Assert.Equal((130f, 100f), (told.Width, filled.Width));
    }

    /// <summary>
    /// The content is 100 by 100 in a parent of 200 by 100, so the ratios are 2 across and 1 down.
    /// FitWidth takes the ratio across, Shrink the larger one and Expand the smaller one. The
    /// position is half the content times the scale, negated, which puts the middle of the content
    /// on that of the parent.
    /// </summary>
    [Theory]
    [InlineData(ImageContentFitter.FitMode.FitWidth, 2)]
    [InlineData(ImageContentFitter.FitMode.Shrink, 2)]
    [InlineData(ImageContentFitter.FitMode.Expand, 1)]
    public void Content_fills_its_parent(ImageContentFitter.FitMode mode, float scale)
    {
        SceneObject image = Top.AddRect("Parent", 0, 0, 200, 100).AddRect("Image", static rect => rect.Centre(0, 0));
        image.Add<ImageContentFitter>(fitter => (fitter.ContentFitMode, fitter.ContentRect) = (mode, new Box(0, 0, 100, 100)));
        Assert.Equal((new Vector2(scale), new Vector2(-50 * scale)), (image.Scale, image.Rect!.AnchoredPosition));
        // A parent without height must not lead to an infinite scale or NaN.
        Top.Children[^1].Rect!.SetHeight(0);
        RunFrame();
        Assert.True(float.IsFinite(image.Scale.X));
    }

    [Fact]
    public void An_element_asks_for_no_more_than_its_limit()
    {
        SceneObject item = Top.AddRect("Text");
        item.Add<LayoutElement>(static element => (element.PreferredWidth, element.LayoutPriority) = (500, 0));
        MaxSizeLayoutElement limit = item.Add<MaxSizeLayoutElement>();
        // Without a maximum the limit answers -1, so it has no say. Once MaxWidth is 300, it holds
        // back the 500 of the other element on the same object.
        Assert.Equal(-1, limit.PreferredWidth);
        limit.MaxWidth = 300;
        Assert.Equal(300, LayoutSize.Of(item, Axis.Horizontal).Preferred);
    }

    [Fact]
    public void A_rich_text_that_is_emptied_gives_its_room_back()
    {
        SceneObject item = Top.AddRect("Text", 0, 0, 300, 40);
        SmartText text = item.Add<SmartText>(static text => text.text = "long");
        item.Add<ContentSizeFitter>(static fitter => fitter.Horizontal = FitMode.PreferredSize);
        RunFrame();
        // A width below the initial 300 proves that the fitter has run, so the 0 further down
        // can't be a value it never touched.
        Assert.InRange(item.Rect!.Width, 1, 299);
        text.text = "";
        RunFrame();
        Assert.Equal(0, item.Rect.Width);
    }

    /// <summary>
    /// The safe area leaves out 36 units on the left, 64 at the top and 128 at the bottom.
    /// Horizontal centre padding repeats the 36 on the right, so the right edge is 720 - 36 = 684.
    /// The custom padding adds .32 inches * 200 dots = 64 at the top, giving 128. The background
    /// undoes the bottom inset only and reaches 1280 again.
    /// </summary>
    [Fact]
    public void Notches_push_everything_but_backgrounds_inwards()
    {
        Screen.SetSize(720, 1280, 200);
        SceneObject safe = Top.AddRect("Safe");
        TitleSafeArea area = safe.Add<TitleSafeArea>(static area => area.CentrePadding = TitleSafeArea.EdgeCentrePadding.Horizontal);
        CanvasRect background = safe.AddRect("Background").Rect!;
        background.Object.Add<InverseTitleSafeArea>(static inverse => inverse.Edges = InverseTitleSafeArea.Edge.Bottom);
        Assert.False(area.HaveSafeArea);
        ScreenSafeAreaChecker.UpdateSafeAreaRatio(new Box(36, 64, 720, 1152));
        area.AddCustomPadding("Bar", new TitleSafeArea.CustomPadding(0, 0, .32f, 0, TitleSafeArea.CustomPaddingUnit.Inches));
        Assert.Equal(new Box(36, 128, 684, 1152), Round(safe.Rect!.WorldBox));
        Assert.Equal(new Box(36, 128, 684, 1280), Round(background.WorldBox));
        // With the whole screen safe, just the custom padding of 64 is left.
        ScreenSafeAreaChecker.UpdateSafeAreaRatio(new Box(0, 0, 720, 1280));
        Assert.Equal(64, safe.Rect.WorldBox.Top, .01f);
    }

    /// <summary>
    /// At 320 dots per inch a millimetre is 320 / 25.4 = 12.6 pixels, and the canvas is 85.7
    /// millimetres wide. That is less than the minimum of 100 set later, so the factor falls to
    /// 1080 / 100 = 10.8.
    /// </summary>
    [Fact]
    public void Inches_decide_about_sizes_and_clicks()
    {
        Screen.SetSize(1080, 1920, 320);
        DPICanvasScaler scaler = Top.Add<DPICanvasScaler>(static scaler => scaler.PhysicalUnit = DPICanvasScaler.Unit.Millimeters);
        Assert.Equal(320 / 25.4f, scaler.ScaleFactor, 1e-3f);
        Assert.Equal(1080 * 25.4f / 320, Top.Rect!.Width, 1e-2f);
        scaler.MinPhysicalLength = 100;
        Assert.Equal(10.8f, scaler.ScaleFactor, 1e-3f);
        Assert.Equal(40, Pointer.DragThreshold);
    }

    [Fact]
    public void Places_are_found_across_canvases()
    {
        // The rect spans 72 to 432 of 720 and 128 to 768 of 1280, hence .1 to .6 both ways.
        CanvasRect rect = Top.AddRect("Rect", 72, 128, 360, 640).Rect!;
        Assert.Equal(new Box(.1f, .1f, .6f, .6f), UIRectUtils.GetViewportRect(rect));
        // The right distance counts inwards, so it ends up negated in OffsetMax. A rect outside a
        // canvas gives the default box.
        UIRectUtils.SetRight(rect, 10);
        Assert.Equal(-10, rect.OffsetMax.X);
        Assert.Equal(default, UIRectUtils.GetCanvasSpaceRect(new SceneObject("Loose").Add<CanvasRect>()));
    }

    private static Box Round(Box box) => box.Rounded();

    private static CanvasRect AddChild(SceneObject parent)
    {
        // It starts at 1 by 1, so a size of 100 by 40 can only come from the layout.
        SceneObject child = parent.AddRect("Child", 0, 0, 1, 1);
        child.Add<LayoutElement>(static element => (element.PreferredWidth, element.PreferredHeight) = (100, 40));
        return child.Rect!;
    }
}
