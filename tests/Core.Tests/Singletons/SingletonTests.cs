/*
 * Checks three kinds of singleton through small private subclasses: Found lives across scenes,
 * Placed belongs to an object that the test places, and Plain is no component. The tests drive the
 * engine by hand, loading scenes, stopping and starting the main loop or running a frame, and then
 * look at Exists and Instance. Exists has to be read first where absence is the point, since
 * Instance creates Found or Plain on demand.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class SingletonTests : EngineTest
{
    [Fact]
    public void A_singleton_is_created_on_demand_and_outlives_scenes_but_not_the_engine()
    {
        // The first access happens inside the load. The mark of 1 read after the second load then
        // shows that it is still the same instance, as a fresh one would have 0.
        Scenes.Register("first", static () => Found.Instance.Mark = 1);
        Scenes.Register("second", static () => { });
        Scenes.Load("first");
        Scenes.Load("second");
        Assert.Equal(("Found", 1), (Found.Instance.Object.Name, Found.Instance.Mark));

        MainLoop.Stop();
        MainLoop.Start();
        Assert.False(Found.Exists);
        Assert.Equal(0, Found.Instance.Mark);
    }

    [Fact]
    public void A_sleeping_singleton_of_the_scene_is_adopted_and_then_wakes_without_complaint()
    {
        Found? placed = null;
        Scenes.Register("scene", () =>
        {
            // During the load the component still sleeps, so Instance has to find it rather than
            // create another. Its object starts below "group"; adoption moves it to the persistent
            // scene and takes it from its parent.
            placed = new SceneObject("holder", new SceneObject("group")).Add<Found>();
            Assert.Same(placed, Found.Instance);
        });
        Scenes.Load("scene");
        Assert.Same(placed, Found.Instance);
        Assert.Equal((Scenes.Persistent, null), (placed!.Object.Scene, placed.Object.Parent));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_second_component_is_refused_and_the_first_stays()
    {
        Found first = Found.Instance;
        Found other = new SceneObject("other").Add<Found>();
        Assert.IsType<AccessViolationException>(Assert.Single(Errors));
        // The error is there at once, but whether the refused component is gone is checked after a
        // frame has run.
        RunFrame();
        Assert.False(other.IsAlive());
        Assert.Same(first, Found.Instance);
    }

    [Fact]
    public void Two_sleeping_components_can_not_be_told_apart()
    {
        // Within the composition both components stay asleep, so neither has become the instance
        // before Instance is asked.
        using (Composition.Begin())
        {
            new SceneObject("one").Add<Found>();
            new SceneObject("two").Add<Found>();
            Exception error = Assert.Throws<AccessViolationException>(static () => Found.Instance);
            Assert.Equal("Multiple instances of Found attached to one, two objects: ", error.Message);
        }
    }

    [Fact]
    public void A_scene_singleton_has_to_be_placed_and_ends_with_its_object()
    {
        Assert.Throws<AccessViolationException>(static () => Placed.Instance);
        Placed placed = new SceneObject("holder").Add<Placed>();
        Assert.Same(placed, Placed.Instance);
        placed.Object.DestroyNow();
        Assert.False(Placed.Exists);
    }

    [Fact]
    public void A_plain_singleton_is_disposed_with_the_engine()
    {
        Plain first = Plain.Instance;
        Assert.Throws<InvalidOperationException>(static () => new Plain());
        MainLoop.Stop();
        Assert.True(first.IsDisposed);
        Assert.False(Plain.Exists);
        MainLoop.Start();
        Assert.NotSame(first, Plain.Instance);
        Plain.Destroy();
        Assert.False(Plain.Exists);
    }

    private sealed class Found : Singleton<Found>
    {
        public int Mark { get; set; }
    }

    private sealed class Placed : SceneSingleton<Placed>;

    private sealed class Plain : SimpleSingleton<Plain>
    {
        public bool IsDisposed { get; private set; }

        public override void Dispose()
        {
            IsDisposed = true;
            base.Dispose();
        }
    }
}
