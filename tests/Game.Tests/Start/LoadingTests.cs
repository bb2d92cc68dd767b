
/*
 * Checks how resources are loaded, copied and let go, how the preloader warms up templates, and
 * how deep links are kept. Tests put their own objects into Resources and then run frames by hand,
 * because loading and removal progress with them. Resources, the sound volume and DeepLinks are
 * reached through static members, so what one test leaves there can matter to another.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class LoadingTests : EngineTest
{
    [Fact]
    public void A_reference_loads_once_and_lets_go()
    {
        Resources.Put("greeting", "hello");
        var greeting = new ResourcesObject("greeting");
        Task load = greeting.LoadAsync<string>();
        // The load may need frames to finish, so waiting for the task without running them could
        // go on for ever.
        while (!load.IsCompleted)
        {
            RunFrame();
        }

        Assert.Equal("hello", greeting.GetLoadedObject<string>());
        // Asking for the wrong type gives null and doesn't disturb the loaded text, which goes
        // only with Unload.
        Assert.Null(greeting.LoadAs<byte[]>(true));
        greeting.Unload();
        Assert.Null(greeting.LoadAs<string>(true));
    }

    [Fact]
    public void Copies_share_one_template()
    {
        var template = new SceneObject("template") { Active = false };
        Resources.Put("template", template);
        var reference = new ResourcesObject("template");
        var parent = new SceneObject("parent");
        Assert.Same(parent, GameResourcesObject.CreateCopy(reference, parent)?.Parent);
        Assert.NotSame(template, GameResourcesObject.CreateCopy(reference));
        reference.Unload();
        // Unload drops the hold of this reference only; the template itself stays available for
        // others.
        Assert.Same(template, Resources.Load<SceneObject>("template"));
        Assert.Null(GameResourcesObject.CreateCopy(new ResourcesObject("")));
    }

    [Fact]
    public void Preloading_shows_everything_once_in_silence()
    {
        // Neither 0 nor 1, so the check at the end can tell a restored volume from one that was
        // reset.
        SoundGroup.Effects.Volume = 0.5f;
        Preloader preloader = new SceneObject("preloader").Add<Preloader>();
        preloader.Add(new SceneObject("template") { Active = false });
        preloader.Load();
        // The template is inactive, yet its copy has to be active in the hierarchy, or it wouldn't
        // be shown.
        Assert.True(Assert.Single(preloader.Object.Children).ActiveInHierarchy);
        Assert.Equal(0, SoundGroup.Effects.Volume);
        RunFrames(3);
        Assert.Empty(preloader.Object.Children);
        Assert.False(preloader.IsAlive());
        Assert.Equal(0.5f, SoundGroup.Effects.Volume);
        // The effects volume outlasts this test, so it is set to full again by hand.
        SoundGroup.Effects.Volume = 1;
    }

    [Fact]
    public void Keeps_the_address_that_opened_the_game()
    {
        // Comes before a manager exists; the manager has to pick the address up when it is added.
        DeepLinks.Activate("brakmor://room/3?token=secret");
        DeepLinkManager manager = new SceneObject("links").Add<DeepLinkManager>();
        DeepLinkManager second = new SceneObject("more links").Add<DeepLinkManager>();
        Assert.Equal("brakmor://room/3?token=secret", manager.DeeplinkURL);
        DeepLinks.Activate("brakmor://gold");
        RunFrame();
        Assert.Equal("brakmor://gold", DeepLinkManager.Instance?.DeeplinkURL);
        // Of two managers the first stays. The second is gone after the frame, and the new address
        // reaches the one that is left.
        Assert.False(second.IsAlive());
    }
}
