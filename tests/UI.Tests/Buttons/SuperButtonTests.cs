/*
 * Checks that buttons and toggles build their layers from a shared config, tell those layers of
 * each state, and obey their group. The constructor fills the config with three inactive
 * templates, and Make hands that same config to each button, so a button's children can be traced
 * back to the templates by mask. A test changes type, content or pointer state, lets a frame pass
 * where the layers have to be rebuilt, and then reads the button's children or the recorded
 * states. The last test calls two visuals directly, without a button.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using State = BrakmorTolvin.UI.SuperButtonVisual.SelectionState;

namespace BrakmorTolvin.UI.Tests;

public sealed class SuperButtonTests : CanvasTest
{
    private readonly SuperButtonConfig m_config = new();

    public SuperButtonTests()
    {
        new SceneObject("Pools").Add<ObjectPoolManager>();
        // A mask has one bit for each type: 3 covers types 0 and 1, -1 has all bits set and so
        // fits whatever the type is, and the last one fits CTA alone.
        AddLayer("Plate", 3).Object.Add<Watcher>();
        AddLayer("Words", -1).Object.AddRect("Text").Add<SuperButtonTextHandler>(static handler => handler.Object.Add<Label>());
        AddLayer("Calls", 1 << SuperButtonType.CTA);
    }

    [Fact]
    public void Layers_follow_type_and_content()
    {
        SuperButton button = Make<SuperButton>();
        Assert.Equal(["Plate"], Layers(button));
        button.SetContent(new SuperButtonText("a"));
        button.SetContent(new SuperButtonText("b"));
        button.Type = SuperButtonType.CTA;
        // Taken before the frame that rebuilds the layers, so the later check proves that a layer
        // which still fits is kept and not made anew.
        SceneObject plate = button.Object.Children[0];
        RunFrame();
        Assert.Equal(["Plate", "Words", "Calls"], Layers(button));
        Assert.Same(plate, button.Object.Children[0]);
        Assert.Equal("b", button.Object.GetBelow<Label>()!.Text);
        // The mask of Words fits Social too, so only the missing content can remove it; Plate and
        // Calls go because their masks lack that type's bit.
        button.UnsetContent<SuperButtonText>();
        button.Type = SuperButtonType.Social;
        RunFrame();
        Assert.Empty(Layers(button));
    }

    [Fact]
    public void Layers_hear_of_every_state()
    {
        SuperToggle toggle = Make<SuperToggle>();
        RunFrame();
        Point(50, 20);
        Click(50, 20);
        Assert.True(toggle.IsOn);
        // The first state is given at once (true), the later ones are not. Letting go after the
        // click leaves the pointer on the toggle, hence Highlighted together with ToggleOn.
        Assert.Equal(
            [(State.Normal, true), (State.Highlighted, false), (State.Pressed, false), (State.Highlighted | State.ToggleOn, false)],
            toggle.Object.GetBelow<Watcher>()!.Seen);
    }

    [Fact]
    public void A_group_keeps_one_toggle_on()
    {
        SuperToggleGroup group = Top.Add<SuperToggleGroup>();
        SuperToggle[] toggles = [Make<SuperToggle>(), Make<SuperToggle>()];
        List<string> events = [];
        for (int index = 0; index < 2; index++)
        {
            // The handler needs its own copy, since a for loop has one variable for all turns and
            // it would read 2 by the time events come.
            int own = index;
            toggles[own].Group = group;
            toggles[own].OnValueChanged += isOn => events.Add($"{own} {isOn}");
        }

        RunFrame();
        toggles[1].IsOn = true;
        toggles[1].IsOn = false;
        // Toggle 0 is on before any is set by hand. Setting toggle 1 turns 0 off first, and
        // turning 1 off again is refused, which is reported as a second "1 True".
        Assert.Equal(["0 True", "0 False", "1 True", "1 True"], events);
        toggles[0].SetIsOnWithoutNotify(true);
        // The silent change adds no fifth event, yet the group still turns the other toggle off.
        Assert.Equal((4, false), (events.Count, toggles[1].IsOn));
        // While inactive, toggle 0 doesn't stop toggle 1 from going on; when it returns, still on,
        // it takes the place back.
        toggles[0].Object.Active = false;
        toggles[1].IsOn = true;
        toggles[0].Object.Active = true;
        Assert.False(toggles[1].IsOn);
        group.SetAllTogglesOff(false);
        Assert.False(group.AnyTogglesOn());
        // The new toggle was never given this group, so the group rejects it.
        Assert.Throws<ArgumentException>(() => group.NotifyToggleOn(Make<SuperToggle>(), true));
    }

    [Fact]
    public void Things_on_a_layer_are_switched_and_tinted()
    {
        SceneObject item = Top.AddRect("Layer");
        SceneObject light = item.AddRect("Light");
        Sprite sprite = light.Add<Sprite>();
        // One shared flag is enough to switch the object on, but a flag in ExplicitOff wins:
        // Pressed alone shows it, Pressed with ToggleOn hides it.
        ButtonStateToggleVisual toggling = light.Add<ButtonStateToggleVisual>(static visual =>
            (visual.State, visual.ExplicitOff) = (State.Pressed | State.Highlighted, State.ToggleOn));
        ButtonTypeGraphicTintVisual tinting = item.Add<ButtonTypeGraphicTintVisual>(static visual =>
            (visual.ButtonTypeColours, visual.DisabledColour) = (new Dictionary<int, Colour> { [1] = 0xFF0000 }, 0x808080));
        toggling.OnSelectionStateChanged(State.Pressed, 0, true);
        Assert.True(light.Active);
        toggling.OnSelectionStateChanged(State.Pressed | State.ToggleOn, 0, true);
        Assert.False(light.Active);
        // Type 2 has no colour of its own, so it gets white, or grey when disabled. Type 1 gets
        // its red here even with Disabled set. The sprite sits on a child that is inactive by now
        // and is tinted all the same.
        foreach ((State state, int type, Colour expected) in new (State, int, Colour)[]
            { (State.Normal, 2, Colour.White), (State.Disabled | State.ToggleOn, 1, 0xFF0000), (State.Disabled, 2, 0x808080) })
        {
            tinting.OnSelectionStateChanged(state, type, true);
            Assert.Equal(expected, sprite.Colour);
        }
    }

    /// <summary>
    /// Names are read back from the masks, so a further template with another mask would also be
    /// called "Calls".
    /// </summary>
    private static IEnumerable<string> Layers(SuperButton button) => button.Object.Children
        .Select(static layer => layer.Get<SuperButtonVisual>()!.ButtonTypeMask switch { 3 => "Plate", -1 => "Words", _ => "Calls" });

    /// <summary>
    /// Templates are added in the order in which the layers are expected under a button.
    /// </summary>
    private SuperButtonVisual AddLayer(string name, int mask)
    {
        SceneObject template = Top.AddRect(name);
        template.Active = false;
        m_config.SortedVisuals.Add(template.Add<SuperButtonVisual>(layer => layer.ButtonTypeMask = mask));
        return m_config.SortedVisuals[^1];
    }

    private T Make<T>() where T : SuperButton, new() => Top.AddRect("Button", 0, 0, 100, 40).Add<T>(button => button.Config = m_config);

    private sealed class Watcher : SuperButtonVisualHandler
    {
        public List<(State, bool)> Seen { get; } = [];

        public override void OnSelectionStateChanged(State selectionState, int buttonType, bool immediate) =>
            Seen.Add((selectionState, immediate));
    }
}
