/*
 * Tests scrolling lists: the pull past the edge, the bar, and the room the bar takes. Fill builds
 * a list 200 high with one row, whose height decides whether there is anything to scroll. Layout
 * needs frames to catch up, so sizes are read only after some have run.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class ScrollTests : ScreenTest
{
    private const float ViewHeight = 200;

    [Theory]
    [InlineData(1, 21.7f)]
    [InlineData(2, 43.4f)]
    [InlineData(0, 0)]
    public void Follows_a_pull_past_the_edge_as_far_as_it_is_springy(float sproinginess, float overshoot)
    {
        SproingyScrollRect list = Fill(1000);
        list.sproinginess = sproinginess;
        float top = list.Content!.AnchoredPosition.Y;

        Point(50, 20, true);
        // The pointer moves 64.25 - 20 = 44.25 while pressed. At a springiness of 1 the content
        // follows by only 21.7, at 2 by twice that, and at 0 it stays.
        Point(50, 64.25f, true);
        Assert.Equal(top + overshoot, list.Content.AnchoredPosition.Y, .1f);

        // Without the last argument the pointer is up, and the content has 64 frames to spring
        // back.
        Point(50, 64.25f);
        RunFrames(64);
        Assert.Equal(top, list.Content.AnchoredPosition.Y, .1f);
    }

    [Fact]
    public void The_bar_goes_with_the_content_and_hides_when_all_is_in_view()
    {
        SproingyScrollRect list = Fill(1000);
        Scrollbar bar = list.verticalScrollbar!;
        list.VerticalNormalizedPosition = .5f;
        RunFrame();
        Assert.Equal(.5f, bar.Value, 2);
        // The view shows 200 of 1000, so the handle should be near .2 of the bar.
        Assert.InRange(bar.HandleSize, .15f, .25f);

        // This is the other direction: the bar moves the list, and at once.
        bar.Value = 0;
        Assert.Equal(0, list.VerticalNormalizedPosition, 3);

        // A row of 50 fits into the view of 200, which leaves nothing to scroll.
        list.Content!.Object.Children[0].Rect!.SetHeight(50);
        RunFrames(2);
        Assert.False(bar.Object.Active);
    }

    [Fact]
    public void The_view_takes_the_room_of_a_hidden_bar()
    {
        SceneObject item = Layer.AddRect("List", 0, 0, 300, ViewHeight);
        SceneObject view = item.AddRect("View");
        SceneObject content = view.AddRect("Content", 0, 0, 300, 500);
        Scrollbar bar = item.AddRect("Bar", 280, 0, 20, ViewHeight).Add<Scrollbar>();
        item.Add<SproingyScrollRect>(list =>
        {
            (list.Content, list.Viewport, list.Horizontal) = (content.Rect, view.Rect, false);
            (list.verticalScrollbar, list.verticalScrollbarVisibility) = (bar, ScrollbarVisibility.AutoHideAndExpandViewport);
            list.verticalScrollbarSpacing = 5;
        });
        RunFrames(2);
        // The width of 300 less 20 for the bar and 5 for the spacing.
        Assert.Equal(275, view.Rect!.Width);

        content.Rect!.SetHeight(100);
        RunFrames(2);
        Assert.Equal(300, view.Rect.Width);
    }

    private SproingyScrollRect Fill(float height)
    {
        SproingyScrollRect list = Layer.ScrollList(0, 0, 300, ViewHeight);
        list.Content!.Object.AddRect("Row", 0, 0, 200, height);
        RunFrames(2);
        return list;
    }
}
