/*
 * Checks the looks and behaviour of buttons, toggles and the widgets built on them. Controls are
 * placed on the Layer of ScreenTest, moved over or pressed with Point, and judged by which of
 * their child objects are active. MovePointer turns words such as "press release leave" into
 * pointer positions, and Shown returns the names of the visible parts.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class ButtonTests : ScreenTest
{
    /// <summary>
    /// The states have an order of rank: a button that isn't interactable shows Disabled even when
    /// pressed and calling, and a press outranks hovering. The call to action only picks the
    /// variant.
    /// </summary>
    [Theory]
    [InlineData("", false, true, "Normal")]
    [InlineData("over", false, true, "Highlighted")]
    [InlineData("over", true, true, "NormalCTA")]
    [InlineData("press", false, true, "Pressed")]
    [InlineData("press", true, true, "PressedCTA")]
    [InlineData("press release leave", false, true, "Normal")]
    [InlineData("press", true, false, "Disabled")]
    public void A_button_shows_one_look(string pointer, bool calls, bool isInteractable, string look)
    {
        QVButton button = Layer.Button(0, 0, 200, 60, 0x4CC93F, "Misc_Ok").WithCallToAction();
        button.Interactable = isInteractable;
        MovePointer(pointer);
        // Switched on after the pointer has moved, so the look must change at once and not wait
        // for the next pointer event.
        button.CallToActionEnabled = calls;
        Assert.Equal([look], Shown(button.Object, "Face"));
    }

    [Theory]
    [InlineData("", false, true, "NormalOff")]
    [InlineData("", true, true, "NormalOn")]
    [InlineData("over", true, true, "HighlightedOn")]
    [InlineData("over", false, true, "NormalOff")]
    [InlineData("press release leave", true, true, "NormalOff")]
    [InlineData("", true, false, "DisabledOff")]
    public void A_toggle_shows_one_look(string pointer, bool isOn, bool isInteractable, string look)
    {
        // Only four looks are given, so missing ones must be replaced. Hovering while off shows
        // NormalOff, and a toggle that is on but disabled shows DisabledOff.
        QVToggle toggle = Layer.AddRect("Toggle", 0, 0, 200, 60).Add<QVToggle>(toggle =>
        {
            toggle.NormalOff = toggle.Object.AddRect("NormalOff");
            toggle.DisabledOff = toggle.Object.AddRect("DisabledOff");
            toggle.NormalOn = toggle.Object.AddRect("NormalOn");
            toggle.HighlightedOn = toggle.Object.AddRect("HighlightedOn");
        });
        toggle.IsOn = isOn;
        toggle.Interactable = isInteractable;
        MovePointer(pointer);
        Assert.Equal([look], Shown(toggle.Object));
    }

    [Fact]
    public void A_toggle_set_silently_changes_its_look_and_does_nothing()
    {
        bool wasToggled = false;
        QVToggle toggle = Layer.Switch(0, 0, false, _ => wasToggled = true);
        toggle.SetIsOnStateSilently(true);
        // The switch shows its knob in either state, so it is left out of the comparison.
        Assert.Equal(["On"], Shown(toggle.Object, "switchknob"));
        Assert.False(wasToggled);
    }

    [Fact]
    public void What_stands_on_a_button_sinks_and_comes_back()
    {
        QVButton button = Layer.Button(0, 0, 200, 60, 0x4CC93F, "Misc_Ok");
        // Kept to compare with after the release, so that the face comes back exactly and doesn't
        // creep down by 4 with each press.
        float top = button.Face!.Object.Position.Y;
        Point(50, 30, true);
        Assert.Equal(top + 4, button.Face.Object.Position.Y);
        Point(50, 30);
        Assert.Equal(top, button.Face.Object.Position.Y);
    }

    [Fact]
    public void A_ready_button_moves_until_it_is_not_ready()
    {
        SceneObject glow = Layer.AddRect("Glow");
        QVButton button = Layer.Button(0, 0, 200, 60, 0x4CC93F, "Misc_Ok").WithReadyAnimation();
        button.ReadyAnimation!.ReadyOnlyObjects.Add(glow);
        button.ReadyEnabled = true;
        RunFrame(.2);
        RunFrame(.1);
        Assert.NotEqual(1, button.Object.Scale.X);

        button.ReadyEnabled = false;
        // No frame runs after switching off: the size must jump back at once, wherever the
        // movement was.
        Assert.Equal(1, button.Object.Scale.X);
        Assert.False(glow.Active);
    }

    [Fact]
    public void A_setting_and_its_toggle_stay_in_step()
    {
        bool isSoundOn = false;
        QVToggle toggle = Layer.Switch(0, 0, true);
        // The toggle starts on and the setting off. Adding AudioToggle must bring the toggle in
        // line with the setting without flipping the setting; clicks then change both.
        toggle.Object.Add<AudioToggle>(audio => (audio.IsEnabled, audio.ToggleSetting) = (() => isSoundOn, () => isSoundOn = !isSoundOn));
        Assert.False(toggle.IsOn);
        toggle.OnPointerClick();
        Assert.True(isSoundOn);
        toggle.OnPointerClick();
        Assert.False(isSoundOn);
    }

    [Fact]
    public void Home_closes_screens_and_goes_to_the_top()
    {
        QVToggle open = Layer.Switch(0, 0, true);
        PopupLauncher launcher = Layer.AddRect("Launcher").Add<PopupLauncher>(launcher => launcher.Button = open);
        SproingyScrollRect list = Layer.ScrollList(0, 0, 300, 200);
        // At 900 the row is far taller than the list of 200, so there is something to scroll.
        list.Content!.Object.AddRect("Row", 0, 0, 100, 900);
        RunFrame();
        // 0 is the bottom and 1 the top, so the list starts as far from home as it can.
        list.VerticalNormalizedPosition = 0;

        Layer.Button(0, 0, 10, 10, 0, null).Object.Add<HomeButton>(home =>
            (home.Launchers, home.scroll) = ([launcher], list)).OnHomePressed();

        // The screen closes at once, while the list needs frames to glide up; after 64 it must be
        // at the top to three decimals.
        Assert.False(open.IsOn);
        RunFrames(64);
        Assert.Equal(1, list.VerticalNormalizedPosition, 3);
    }

    /// <summary>
    /// Names of the active children, in order, without those that are always there. Except also
    /// drops repeated names, so two visible children of the same name count as one.
    /// </summary>
    private static string[] Shown(SceneObject control, params string[] alwaysThere) =>
        [.. control.Children.Where(static child => child.Active).Select(static child => child.Name).Except(alwaysThere)];

    /// <summary>
    /// "press" holds the pointer down over the control, "over" and "release" are the same point
    /// without pressing, and "leave" goes to x = 600, outside the 200 wide control. An empty text
    /// doesn't move the pointer at all.
    /// </summary>
    private void MovePointer(string steps)
    {
        foreach (string step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            Point(step == "leave" ? 600 : 50, 30, step == "press");
        }
    }
}
