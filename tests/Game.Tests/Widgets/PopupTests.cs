/*
 * Tests the life of a popup: opening, closing, reopening, and what it does to the rest of the
 * screen meanwhile. Watch writes the start and end of each animation into m_events, with a plus
 * sign for a start, and Settle runs frames until the animations are over. The input block, the
 * order in the layer, the main screen, the frozen game and the swipes are shared between popups,
 * so several tests open two at once. Some effects are checked right after the call and others only
 * after Settle, and that difference is part of what is tested.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class PopupTests : ScreenTest
{
    /// <summary>
    /// Seconds given to an animation to finish. Settle splits them into 32 frames of 1/64 second.
    /// </summary>
    private const double LongEnough = .5;

    private readonly List<string> m_events = [];
    private readonly Popup m_popup;

    public PopupTests()
    {
        m_popup = Watch(Layer.Popup("Settings"));
        RunFrame();
    }

    [Fact]
    public void Comes_in_front_and_goes_with_the_shield_up()
    {
        Popup other = Layer.Popup("Other");
        RunFrame();
        Assert.False(m_popup.Object.Active);

        m_popup.OpenPopup();
        // The block is up within the call, before a frame has run, so no press can slip in
        // between.
        Assert.True(IsBlocked);
        Assert.Same(m_popup.Object, Layer.Children[^1]);
        Assert.NotSame(other.Object, Layer.Children[^1]);
        Settle();

        m_popup.ClosePopup();
        // A second close during the animation changes nothing: "+out" and "out" are each heard
        // once.
        m_popup.ClosePopup();
        Assert.True(IsBlocked);
        Assert.True(m_popup.Object.Active);
        Settle();
        Assert.False(m_popup.Object.Active);
        Assert.Equal(["+in", "in", "+out", "out"], m_events);
    }

    /// <summary>
    /// The delays are seconds into the closing animation. None of them lets it finish, so "out" is
    /// missing from the events and the popup reports a reopening instead of a fresh entry.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(.05)]
    [InlineData(.17)]
    public void Opened_while_it_closes_it_stays(double after)
    {
        m_popup.OpenPopup();
        Settle();
        m_popup.ClosePopup();
        RunFrame(after);

        m_popup.OpenPopup();
        Settle();

        Assert.True(m_popup.Object.Active);
        Assert.Equal(["+in", "in", "+out", "+again", "again"], m_events);
    }

    [Fact]
    public void An_animator_may_be_interrupted_at_any_moment()
    {
        string[] states = ["In", "Out", "Again"];
        Popup popup = Layer.AddRect("Animated").Add<Popup>(popup =>
        {
            popup.Animator = popup.Object.Add<Animator>(animator => animator.Definition = new AnimatorDefinition(
                [new("Idle"), .. states.Select(static name => new AnimatorState(name, new Clip(name, .25f)))],
                [.. states.Select(static name => new AnimatorTransition("Idle", name, AtEnd: true))]));
            (popup.OnEnterAnimation, popup.OnExitAnimation, popup.OnReopenAnimation) = ("In", "Out", "Again");
        });
        RunFrame();

        // Steps of .1 second are shorter than the clips of .25, so calls arrive while a clip is
        // playing. The sequence has repeated opens and closes as well as changes of mind, and
        // input must stay blocked throughout. The last call opens, so the popup has to end up
        // active.
        foreach (bool opens in (bool[])[true, true, true, false, true, false, false, true, true])
        {
            if (opens)
            {
                popup.OpenPopup();
            }
            else
            {
                popup.ClosePopup();
            }

            RunFrame(.1);
            Assert.True(IsBlocked);
        }

        Settle();
        Assert.True(popup.Object.Active);
        popup.ClosePopup();
        Settle();
        Assert.False(popup.Object.Active);
    }

    [Fact]
    public void Without_animations_all_is_done_inside_the_call()
    {
        // This popup has no animation to wait for, so start and end are both heard before the call
        // returns, and the block is gone by then.
        Popup plain = Watch(Layer.AddRect("Plain").Add<Popup>());
        RunFrame();
        plain.OpenPopup();
        Assert.Equal(["+in", "in"], m_events);
        plain.ClosePopup();
        Assert.Equal(["+in", "in", "+out", "out"], m_events);
        Assert.False(IsBlocked);
    }

    [Fact]
    public void A_failing_listener_and_a_popup_switched_off_by_others_leave_no_block()
    {
        m_popup.OnEnterAnimationStart += static () => throw new InvalidOperationException();
        // The exception reaches the caller, but the popup has already begun to open and holds the
        // block. Switching the object off has to release it, since no closing animation will.
        Assert.Throws<InvalidOperationException>(m_popup.OpenPopup);
        Assert.True(IsBlocked);
        m_popup.Object.Active = false;
        Assert.False(IsBlocked);

        Assert.Throws<InvalidOperationException>(m_popup.OpenPopup);
        // The listener threw again, yet the popup still finishes opening; Settle itself checks
        // that the block is gone.
        Settle();
        Assert.True(m_popup.Object.Active);
    }

    [Fact]
    public void The_main_screen_returns_with_the_last_popup_that_hides_it()
    {
        SceneObject screen = Top.AddRect("Main");
        SceneObject content = screen.AddRect("Content");
        TolvinUIController.Instance.MainScreenAnimation =
            screen.Add<MainScreenAnimation>(animation => (animation.Content, animation.Distance) = (content, 720));
        Popup other = Layer.Popup("Other");
        m_popup.HideMainScreen = other.HideMainScreen = true;
        RunFrame();

        m_popup.OpenPopup();
        other.OpenPopup();
        Settle();
        // The popup is already open, so this must not count as one more. Counting calls would give
        // three opens against two closes, and the main screen would stay away for good.
        m_popup.OpenPopup();
        m_popup.ClosePopup();
        Settle();
        Assert.False(content.Active);
        // The screen has moved by its full Distance of 720, and its content is switched off while
        // it is out there.
        Assert.Equal(720, screen.Rect!.AnchoredPosition.X);

        other.ClosePopup();
        Settle();
        Assert.True(content.Active);
        Assert.Equal(0, screen.Rect.AnchoredPosition.X);
    }

    [Fact]
    public void The_game_stands_still_only_under_an_open_popup()
    {
        FrozenView view = TolvinUIController.Instance.GameView = Top.Add<FrozenView>();
        m_popup.OpenPopup();
        // The game still moves while the popup comes in, stands still once it has arrived, and
        // moves again as soon as closing begins.
        Assert.False(view.IsFrozen);
        Settle();
        Assert.True(view.IsFrozen);
        m_popup.ClosePopup();
        Assert.False(view.IsFrozen);
    }

    [Fact]
    public void A_launcher_follows_its_popup_and_closes_its_companions()
    {
        Popup companion = Layer.Popup("Companion");
        QVToggle button = Layer.Switch(0, 0, false);
        // "Settings" is the popup from the constructor. No popup here is called "Nobody", and the
        // launcher has to pass over such a name.
        PopupLauncher launcher = Layer.AddRect("Launcher").Add<PopupLauncher>(launcher =>
            (launcher.PopupName, launcher.Button, launcher.OtherPopsToClose) = ("Settings", button, ["Companion", "Nobody"]));
        RunFrame();

        launcher.TogglePopup();
        companion.OpenPopup();
        Settle();
        Assert.True(button.IsOn);

        // The companion was opened without the launcher, and still goes when the launcher closes
        // its own popup.
        launcher.TogglePopup();
        Settle();
        Assert.False(button.IsOn);
        Assert.False(m_popup.Object.Active || companion.Object.Active);
    }

    [Fact]
    public void Escape_closes_the_popup_in_front()
    {
        (Popup below, _) = Layer.Popup("Below", 600, 600, "Misc_Ok", Art.Icon.Gear);
        (Popup above, _) = Layer.Popup("Above", 600, 600, "Misc_Ok", Art.Icon.Gear);
        RunFrame();
        above.OpenPopup();
        below.OpenPopup();
        above.ClosePopup();
        Settle();
        // Opened again after the other one, this popup is in front. The latest opening decides,
        // not the order of creation.
        above.OpenPopup();
        Settle();

        Assert.True(TolvinUIController.Instance.PressBackButton());
        Settle();
        Assert.True(below.Object.Active);
        Assert.False(above.Object.Active);
    }

    [Fact]
    public void Swipes_stay_off_until_the_last_popup_closes()
    {
        Popup other = Layer.Popup("Other");
        RunFrame();
        m_popup.OpenPopup();
        other.OpenPopup();
        other.ClosePopup();
        // One popup is still open here. Neither check waits for an animation, so the switch
        // follows the calls themselves.
        Assert.False(SwipeController.GlobalSwipeEnabled);
        m_popup.ClosePopup();
        Assert.True(SwipeController.GlobalSwipeEnabled);
    }

    /// <summary>
    /// Returns the popup it was given, so that it can wrap the creation. It has to be called before
    /// the first opening, or events are missed.
    /// </summary>
    private Popup Watch(Popup popup)
    {
        popup.OnEnterAnimationStart += () => m_events.Add("+in");
        popup.OnEnterAnimationEnd += () => m_events.Add("in");
        popup.OnExitAnimationStart += () => m_events.Add("+out");
        popup.OnExitAnimationEnd += () => m_events.Add("out");
        popup.OnReopenAnimationStart += () => m_events.Add("+again");
        popup.OnReopenAnimationEnd += () => m_events.Add("again");
        return popup;
    }

    private void Settle()
    {
        RunFrames(32, LongEnough / 32);
        Assert.False(IsBlocked);
    }
}
