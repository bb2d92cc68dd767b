/*
 * Checks controls and key handling by feeding pointer and keyboard input and looking at what was
 * recorded. Control notes each state it is told to show, and Field notes each key it receives.
 * Input takes effect when a frame runs, so the order of the steps is what the expected lists spell
 * out.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class ControlTests : CanvasTest
{
    [Fact]
    public void A_control_shows_what_the_pointer_does_with_it()
    {
        Control control = Top.AddRect("Control", 0, 0, 100, 100).Add<Control>();
        Point(50, 50);
        Point(50, 50, true);
        // Dragged off while pressed, the control falls back to Selected, since the press has
        // selected it. Coming back makes it Pressed again.
        Point(150, 50, true);
        Point(50, 50, true);
        Point(50, 50);
        Point(150, 50);
        control.Interactable = false;
        // A press elsewhere adds no state while the control is disabled. The list ends with
        // Normal, so the selection is gone once it is enabled again.
        Point(150, 150, true);
        control.Interactable = true;

        Assert.Equal(
            [
                SelectionState.Normal, SelectionState.Highlighted, SelectionState.Pressed, SelectionState.Selected, SelectionState.Pressed,
                SelectionState.Highlighted, SelectionState.Selected, SelectionState.Disabled, SelectionState.Normal,
            ],
            control.States);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        ToggleGroup group = Top.Add<ToggleGroup>();
        Toggle one = AddToggle(0);
        Toggle two = AddToggle(100);
        Click(50, 50);
        // Turning the second toggle on turns the first one off through their group.
        Click(150, 50);
        Assert.Equal((false, true), (one.IsOn, two.IsOn));

        // A click on the toggle that is on changes nothing until AllowSwitchOff permits a group
        // without any.
        Click(150, 50);
        Assert.True(two.IsOn);
        group.AllowSwitchOff = true;
        Click(150, 50);
        Assert.False(two.IsOn);

        Toggle AddToggle(float x) => Top.AddRect("Toggle", x, 0, 100, 100).Add<Toggle>(toggle => toggle.Group = group);
    }

    [Fact]
    public void A_toggle_set_quietly_shows_it_but_does_nothing()
    {
        Toggle toggle = Top.AddRect("Toggle").Add<Toggle>();
        List<string> heard = [];
        toggle.ValueChanged += isOn => heard.Add($"look {isOn}");
        toggle.Toggled += isOn => heard.Add($"action {isOn}");
        toggle.SetQuietly(true);
        toggle.OnPointerClick();
        // SetQuietly raises only ValueChanged. The click raises ValueChanged first and then
        // Toggled.
        Assert.Equal(["look True", "look False", "action False"], heard);
    }

    [Fact]
    public void Escape_goes_back_one_step_and_a_text_field_keeps_its_keys()
    {
        List<string> heard = [];
        Keyboard.AddBackHandler(() => Hear("first", true));
        Keyboard.AddBackHandler(() => Hear("second", true));
        Keyboard.AddBackHandler(() => Hear("third", false));
        PressEscape();
        // The handler added last is asked first. The third returns false and passes the key on,
        // the second returns true and ends the search, so the first hears nothing.
        Assert.Equal(["third", "second"], heard);

        SceneObject field = Top.AddRect("Field");
        field.Add<Field>(item => item.Heard = heard);
        Selection.Select(field);
        PressEscape();
        // The selected field comes last in the list, so no back handler was called after it.
        Assert.Equal("field", heard[^1]);
        Assert.True(Keyboard.WasPressed(Key.Escape));
        // A key counts as pressed for one frame only, so the next frame clears it.
        RunFrame();
        Assert.False(Keyboard.WasPressed(Key.Escape));

        void PressEscape()
        {
            Keyboard.Feed(new KeyEvent(Key.Escape));
            RunFrame();
        }

        bool Hear(string who, bool wentBack)
        {
            heard.Add(who);
            return wentBack;
        }
    }

    private sealed class Control : Selectable
    {
        public List<SelectionState> States { get; } = [];

        protected override void DoStateTransition(SelectionState state, bool instant) => States.Add(state);
    }

    private sealed class Field : Component, IKeyListener
    {
        public List<string> Heard { get; set; } = [];

        public void OnKey(in KeyEvent key) => Heard.Add("field");
    }
}
