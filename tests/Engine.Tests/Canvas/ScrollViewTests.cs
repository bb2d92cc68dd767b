/*
 * Checks scrolling by position, drag, wheel and scrollbar. The constructor puts content 1500 high
 * into a view 500 high, so the content's top runs from 0 down to -1000. Point feeds the pointer's
 * place and whether it is pressed; a call without the last argument lets go.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class ScrollViewTests : CanvasTest
{
    private readonly ScrollView m_view;
    private readonly CanvasRect m_content;
    private readonly List<Vector2> m_values = [];

    public ScrollViewTests()
    {
        SceneObject view = Top.AddRect("View", 0, 0, 400, 500);
        m_content = view.AddRect("Content", 0, 0, 400, 1500).Rect!;
        m_view = view.Add<ScrollView>(scroll =>
        {
            scroll.Content = m_content;
            scroll.Horizontal = false;
        });
        // The first frame settles the view before the handler is attached, so m_values holds only
        // changes made by the tests.
        RunFrame();
        m_view.ValueChanged += m_values.Add;
    }

    [Fact]
    public void The_normalised_position_is_1_at_the_top()
    {
        Assert.Equal(1, m_view.VerticalNormalizedPosition);
        m_view.VerticalNormalizedPosition = 0.25f;
        // At 0.25, three quarters of the 1000 that can be scrolled lie above the view.
        Assert.Equal(-750, m_content.WorldBox.Top);
        RunFrames(3);
        Assert.Equal([new Vector2(0, 0.25f)], m_values);
    }

    [Fact]
    public void A_flick_goes_on_and_comes_to_rest()
    {
        for (float y = 400; y >= 300; y -= 20)
        {
            Point(50, y, true);
        }

        Assert.Equal(-100, m_content.WorldBox.Top, 0.01f);
        Point(50, 300);
        RunFrames(30);
        // The content must coast at least as far again as it was dragged, without passing its end
        // at -1000.
        Assert.InRange(m_content.WorldBox.Top, -1000, -200);
        RunFrames(600);
        Assert.Equal(Vector2.Zero, m_view.Velocity);
    }

    [Fact]
    public void A_pull_past_the_edge_stretches_and_springs_back()
    {
        Point(50, 100, true);
        Point(50, 300, true);
        // The pointer pulls 200 past the edge, but the content follows by only (1 - 1 / 1.22) *
        // 500, about 90. The further the pull, the weaker its effect, and it stays below the
        // view's height of 500.
        Assert.Equal((1 - 1 / (0.55f * 200 / 500 + 1)) * 500, m_content.WorldBox.Top, 0.01f);
        Point(50, 300);
        RunFrames(100);
        Assert.Equal(0, m_content.WorldBox.Top);

        m_view.Movement = MovementType.Clamped;
        Point(50, 100, true);
        Point(50, 300, true);
        Assert.Equal(0, m_content.WorldBox.Top);
    }

    [Fact]
    public void The_wheel_scrolls_over_a_button_too()
    {
        m_content.Object.AddRect("Button", 0, 0, 400, 400).Add<Button>();
        Pointer.Feed(new PointerInput(new Vector2(50, 50), false, new Vector2(0, -2)));
        RunFrame();
        // The button fills the place under the pointer but must let the wheel through. Two steps
        // move the content by 120, and later frames report no further change.
        Assert.Equal(-120, m_content.WorldBox.Top);
        RunFrames(3);
        Assert.Single(m_values);
    }

    [Fact]
    public void A_scrollbar_is_dragged_by_its_handle()
    {
        SceneObject track = Top.AddRect("Bar", 500, 0, 20, 400);
        Scrollbar bar = track.Add<Scrollbar>(bar =>
        {
            bar.Handle = track.AddRect("Handle").Rect;
            bar.HandleSize = 0.25f;
        });
        Point(510, 10, true);
        Point(510, 160, true);
        Point(510, 160);
        Assert.Equal(0.5f, bar.Value);
        // The handle is a quarter of 400, so it has 300 to travel, and a drag by 150 gives 0.5.
        // The press at 10 must not make it jump, or it would not end at 150.
        Assert.Equal(new Box(500, 150, 520, 250), bar.Handle!.WorldBox);
    }
}
