/*
 * Checks the life cycle of components and the cloning of scene objects. Witness writes each
 * callback with its label to a static list, and AssertCalls compares that list and empties it, so
 * each check covers only the calls since the last one. RunFrame brings the start, frame and late
 * steps, while destruction waits for EndFrame. Holder has no callbacks and only carries
 * collections for cloning.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class ComponentTests : EngineTest
{
    /// <summary>
    /// Static, so that clones and children write to it without knowing the test. The constructor
    /// empties it, since it outlives each test.
    /// </summary>
    private static readonly List<string> s_calls = [];

    public ComponentTests() => s_calls.Clear();

    [Fact]
    public void A_component_hears_of_its_life_in_order()
    {
        var item = new SceneObject("item") { Active = false };
        // On an inactive object the component is added but hears nothing until the object is
        // activated.
        item.Add<Witness>();
        AssertCalls();

        item.Active = true;
        AssertCalls("a created", "a enabled");

        RunFrame();
        AssertCalls("a started", "a frame", "a late");

        item.Active = false;
        item.Active = true;
        RunFrame();
        // Switching off and on repeats neither created nor started, which come once in a life.
        AssertCalls("a disabled", "a enabled", "a frame", "a late");

        // Only marks the object. The callbacks come at the end of the frame, so the rest of the
        // frame can still use it.
        item.Destroy();
        AssertCalls();
        MainLoop.EndFrame();
        AssertCalls("a disabled", "a destroyed");
        Assert.False(item.IsAlive());
    }

    [Fact]
    public void Composed_components_wake_together_in_execution_order()
    {
        // Within the scope nothing wakes. Leaving it wakes all components, ordered by execution
        // order and not by when they were added.
        using (Composition.Begin())
        {
            var item = new SceneObject("item");
            item.Add<Witness>(witness => witness.Label = "late");
            item.Add<EarlyWitness>(witness => witness.Label = "early");
            AssertCalls();
        }

        // Each component is created and enabled before the next one is created.
        AssertCalls("early created", "early enabled", "late created", "late enabled");
        RunFrame();
        AssertCalls("early started", "late started", "early frame", "late frame", "early late", "late late");
    }

    [Fact]
    public void A_component_made_in_a_frame_step_starts_before_its_own_first_step()
    {
        var item = new SceneObject("item");
        // The child wakes at once and starts before the late step of the same frame, but gets its
        // first frame step only in the next one. Its label is set before it wakes, as the entry "b
        // created" shows.
        item.Add<Witness>(witness => witness.InFrame = () => new SceneObject("child", item).Add<Witness>(child => child.Label = "b"));
        RunFrame();
        AssertCalls("a created", "a enabled", "a started", "a frame", "b created", "b enabled", "b started", "a late", "b late");
        // Without this each frame would add another child.
        item.Get<Witness>()!.InFrame = null;
        RunFrame();
        AssertCalls("a frame", "b frame", "a late", "b late");
    }

    [Fact]
    public void An_error_in_one_component_leaves_the_others_running()
    {
        // The failing component is added first, so the other must get its frame step after the
        // error.
        new SceneObject("bad").Add<Witness>(witness => witness.InFrame = () => throw new InvalidOperationException("bad"));
        new SceneObject("good").Add<Witness>(witness => witness.Label = "b");
        s_calls.Clear();
        RunFrame();
        Assert.Contains("b frame", s_calls);
        Assert.IsType<InvalidOperationException>(Assert.Single(Errors));
    }

    [Fact]
    public void A_clone_is_whole_and_points_to_its_own_parts()
    {
        var template = new SceneObject("template") { Active = false };
        var child = new SceneObject("child", template);
        template.Add<Witness>(witness =>
        {
            witness.Label = "copy";
            witness.Friend = child;
            witness.Friends = [child, template];
            // Subscribes to the template only. Ringing the copy must stay silent, because a clone
            // does not take over the listeners.
            witness.Rang += () => s_calls.Add("rang");
        });

        SceneObject copy = template.Clone();
        // Template and copy are both inactive, so nothing has woken yet.
        AssertCalls();
        copy.Active = true;
        AssertCalls("copy created", "copy enabled");

        Witness twin = copy.Get<Witness>()!;
        // References to objects inside the template are turned to their counterparts in the copy,
        // both in properties and in lists.
        Assert.Same(copy.Children[0], twin.Friend);
        Assert.Equal([copy.Children[0], copy], twin.Friends);
        twin.Ring();
        AssertCalls();
    }

    [Fact]
    public void A_clone_shares_no_collection_with_its_template()
    {
        var template = new SceneObject("template");
        Holder holder = template.Add<Holder>();
        // The comparer must survive cloning, or the lookup of "SELF" below would fail.
        holder.Names = new Dictionary<string, SceneObject>(StringComparer.OrdinalIgnoreCase) { ["self"] = template };
        holder.Marked.Add(template);
        holder.Rows.Add([1]);

        SceneObject copy = template.Clone();
        Holder twin = copy.Get<Holder>()!;
        Assert.Same(copy, twin.Names["SELF"]);
        Assert.Equal([copy], twin.Marked);
        twin.Names.Clear();
        twin.Marked.Clear();
        twin.Rows[0].Clear();
        // Emptying the copy's collections leaves one entry in each of the template's, down to the
        // inner list.
        Assert.Equal((1, 1, 1), (holder.Names.Count, holder.Marked.Count, holder.Rows[0].Count));
    }

    private static void AssertCalls(params string[] expected)
    {
        Assert.Equal(expected, s_calls);
        s_calls.Clear();
    }

    private sealed class Holder : Component
    {
        public Dictionary<string, SceneObject> Names { get; set; } = [];

        public HashSet<SceneObject> Marked { get; set; } = [];

        public List<List<int>> Rows { get; set; } = [];
    }

    private class Witness : Component
    {
        public string Label { get; set; } = "a";

        public SceneObject? Friend { get; set; }

        public List<SceneObject> Friends { get; set; } = [];

        public Action? InFrame { get; set; }

        public event Action? Rang;

        public void Ring() => Rang?.Invoke();

        protected override void OnCreated() => Note("created");

        protected override void OnEnabled() => Note("enabled");

        protected override void OnStarted() => Note("started");

        protected override void OnFrame()
        {
            // Noted before InFrame runs, so the entry is there even if that throws.
            Note("frame");
            InFrame?.Invoke();
        }

        protected override void OnLateFrame() => Note("late");

        protected override void OnDisabled() => Note("disabled");

        protected override void OnDestroyed() => Note("destroyed");

        private void Note(string what) => s_calls.Add($"{Label} {what}");
    }

    /// <summary>
    /// The lower number puts it ahead of the plain Witness, which declares no order.
    /// </summary>
    [ExecutionOrder(-10)]
    private sealed class EarlyWitness : Witness;
}
