/*
 * Checks which object hears the pointer, depending on order, canvas, dragging, filters and the
 * shield. Buttons and the Draggable write to one shared list. AssertHeard compares that list and
 * empties it, so each check covers only what happened since the one before. Point and Click come
 * from the base class, while direct calls of Feed need a RunFrame before anything is heard.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class PointerTests : CanvasTest
{
    private readonly List<string> m_heard = [];

    [Fact]
    public void The_target_on_top_is_clicked()
    {
        AddButton(Top, "below", 0, 0);
        // The buttons are 100 wide and overlap from 50 to 100, so a click at 75 hits both.
        Button above = AddButton(Top, "above", 50, 0);
        Click(75, 50);
        AssertHeard("above");

        // The first sibling lies at the bottom, which brings the other button to the top.
        above.Object.SiblingIndex = 0;
        Click(75, 50);
        AssertHeard("below");

        // Priority outweighs the order of siblings, but the overlay canvas below still wins
        // against a priority of 10.
        above.InputPriority = 10;
        Click(75, 50);
        AssertHeard("above");

        AddButton(Canvas.Create("Overlay", 1), "overlay", 50, 0);
        Click(75, 50);
        AssertHeard("overlay");
    }

    [Fact]
    public void A_click_ends_where_it_began()
    {
        AddButton(Top, "one", 0, 0);
        AddButton(Top, "two", 200, 0);
        Point(50, 50, true);
        // Pressed on one button and released on another, so neither is clicked.
        Point(250, 50);
        AssertHeard();

        // Press and release arrive before the same frame. Both must be seen, or a quick tap would
        // be lost.
        Pointer.Feed(new PointerInput(new Vector2(50, 50), true));
        Pointer.Feed(new PointerInput(new Vector2(50, 50)));
        RunFrame();
        AssertHeard("one");
        Assert.True(Pointer.WasPressed && Pointer.WasReleased);
    }

    [Fact]
    public void The_wheel_may_turn_in_each_frame()
    {
        var turn = new PointerInput(default, false, Vector2.UnitY);
        for (int frame = 0; frame < 3; frame++)
        {
            Pointer.Feed(turn);
            RunFrame();
            // Equal turns in successive frames must each show up as they are, neither summed nor
            // dropped as repeats.
            Assert.Equal(turn.Wheel, Pointer.Wheel);
        }
    }

    [Fact]
    public void A_press_that_moves_goes_to_what_can_be_dragged()
    {
        SceneObject list = Top.AddRect("List", 0, 0, 400, 400);
        list.Add<Draggable>(item => item.Heard = m_heard);
        Button button = AddButton(list, "button", 0, 0);

        Point(50, 50, true);
        // Ten pixels from the start is still a press. At 15 the drag begins, and the button loses
        // its pressed look.
        Point(50, 60, true);
        AssertHeard("potential");
        Assert.Equal(SelectionState.Pressed, button.CurrentState);

        Point(50, 65, true);
        // Far outside the 400 pixel list, the drag still goes to the object that began it.
        Point(50, 700, true);
        Assert.NotEqual(SelectionState.Pressed, button.CurrentState);
        Point(50, 50, true);
        Point(50, 50);
        // The first drag follows in the same frame as the begin. The release over the button ends
        // the drag and clicks nothing.
        AssertHeard("begin", "drag", "drag", "drag", "end");
    }

    [Fact]
    public void What_lies_outside_of_a_filter_or_behind_the_shield_is_out_of_reach()
    {
        SceneObject part = Top.AddRect("Part");
        CanvasGroup group = part.Add<CanvasGroup>();
        Button button = AddButton(part, "button", 0, 0);
        group.IsTouchable = false;
        Click(50, 50);
        AssertHeard();

        group.IsTouchable = true;
        FadeGroup fade = part.Add<FadeGroup>(static fade => fade.Alpha = 0);
        Click(50, 50);
        // Half transparent can be touched again, so from here only the clip stands in the way: 50
        // lies inside the button but outside the 40 pixel part.
        fade.Alpha = 0.5f;
        part.Rect!.Place(0, 0, 40, 40);
        ClipRect clip = part.Add<ClipRect>();
        Click(50, 50);
        AssertHeard();

        clip.Enabled = false;
        InputShield shield = Canvas.Create("Shield", 100).AddRect("Shield").Add<InputShield>();
        // Blocks are counted. Two blocks and one unblock leave the shield closed, for the Return
        // key on the selected button as well.
        shield.Block();
        shield.Block();
        shield.Unblock();
        Click(50, 50);
        Selection.Select(button.Object);
        Keyboard.Feed(new KeyEvent(Key.Return));
        RunFrame();
        AssertHeard();

        // The first call opens the shield, and the surplus one must not upset it.
        shield.Unblock();
        shield.Unblock();
        Click(50, 50);
        Keyboard.Feed(new KeyEvent(Key.Return));
        RunFrame();
        AssertHeard("button", "button");

        group.Interactable = false;
        Click(50, 50);
        Assert.Equal(SelectionState.Disabled, button.CurrentState);
        AssertHeard();
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        SceneObject view = Top.AddRect("View");
        SceneObject column = view.AddRect("Column");
        column.Add<VerticalLayout>();
        view.Add<ScrollView>(scroll => scroll.Content = column.Rect);
        AddButton(column, "button", 0, 0);
        // This click runs outside the measurement, so allocations on first use do not count.
        Click(50, 50);
        Garbage.AssertNone(static () =>
        {
            for (int frame = 0; frame < 100; frame++)
            {
                Pointer.Feed(new PointerInput(new Vector2(50, 50)));
                MainLoop.RunFrame();
                MainLoop.EndFrame();
            }
        });
    }

    private Button AddButton(SceneObject parent, string name, float x, float y)
    {
        Button button = parent.AddRect(name, x, y, 100, 100).Add<Button>();
        button.Clicked += () => m_heard.Add(name);
        return button;
    }

    private void AssertHeard(params string[] expected)
    {
        Assert.Equal(expected, m_heard);
        m_heard.Clear();
    }

    private sealed class Draggable : Touchable, IDragListener
    {
        public List<string> Heard { get; set; } = [];

        public void OnPotentialDrag() => Heard.Add("potential");

        public void OnBeginDrag() => Heard.Add("begin");

        public void OnDrag() => Heard.Add("drag");

        public void OnEndDrag() => Heard.Add("end");
    }
}
