/*
 * Checks how data reaches the views that show it: composites, named colours, a texture cache and a
 * portrait manager. The first two tests read components right after a call, without a frame. The
 * cache test records what the cache creates and frees, and the portrait test runs frames, because
 * portraits are rendered a few at a time. The small types at the end give the generic classes
 * plain integers to work on.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class InformationTests : CanvasTest
{
    [Fact]
    public void Views_belong_to_the_nearest_composite()
    {
        Numbers outer = Top.Add<Numbers>();
        NumberView own = Top.AddRect("Own").Add<NumberView>();
        // An inactive view must be found and told as well.
        own.Object.Active = false;
        SceneObject inside = Top.AddRect("Inside");
        Numbers inner = inside.Add<Numbers>();
        NumberView other = inside.AddRect("View").Add<NumberView>();
        outer.Show(1);
        inner.Show(2);
        Assert.Equal((1, 2), (own.Shown, other.Shown));
        NumberView late = Top.AddRect("Late").Add<NumberView>();
        // The composite keeps the views it found at its first Show, so one added later is missed
        // until true is passed to look again.
        outer.Show(3);
        Assert.Equal(0, late.Shown);
        outer.Show(4, true);
        Assert.Equal(4, late.Shown);
    }

    [Fact]
    public void Colours_come_by_name()
    {
        var colours = new MasterColourList
        {
            MasterColours = { new("Sky", 0x0000FF), new("Glass", 0x00FF00, false) },
            OverrideColourSets = { new() { Name = "Night", Items = { new("Sky", 0x000010) } } },
        };
        // The configs live in one shared instance, so the finally block has to clear them or later
        // tests would see these colours.
        ConfigManager.Instance.SetConfig(colours);
        try
        {
            Sprite sprite = Top.Add<Sprite>();
            MasterColourUIGraphic sky = Top.Add<MasterColourUIGraphic>(static item => item.MasterColourKey = "Sky");
            Assert.Equal((Colour)0x0000FF, sprite.Colour);
            // Switching the override set repaints graphics that already use the name, with no call
            // on them.
            colours.SetActiveOverride("Night");
            Assert.Equal((Colour)0x000010, sprite.Colour);
            // Here the new name and alpha are only stored, and the sprite keeps its colour until
            // UpdateColour; .5 then becomes 128 of 255.
            sky.SetColour("Glass", .5f);
            Assert.Equal((Colour)0x000010, sprite.Colour);
            sky.UpdateColour();
            Assert.Equal(new Colour(0, 255, 0, 128), sprite.Colour);

            var shared = new Material("text");
            Label label = Top.AddRect("Text").Add<Label>(label => label.Material = shared);
            label.Object.Add<MasterColourRenderer>(static item => (item.MasterColourKey, item.PropertyName) = ("Sky", "_Glow"));
            // The label must get a material of its own, or the shared one would change for other
            // users. 16 is the blue of 0x000010, as the Night set is still active.
            Assert.Equal((0f, 16 / 255f), (shared.Get("_Glow").Z, label.Material!.Get("_Glow").Z));
        }
        finally
        {
            ConfigManager.Instance.Clear();
        }
    }

    [Fact]
    public void Textures_are_shared_kept_and_recycled()
    {
        List<string> events = [];
        // At most one unused texture is kept. The factory gets an old texture to reuse, or null,
        // and the last function tells whether a texture is still fit for use.
        var cache = new TextureCacheManager<string, string, int>(1, (old, data) =>
        {
            events.Add($"{old}>{data}");
            return data;
        }, released => events.Add("free " + released), static texture => texture != "spoilt");
        Assert.Same(cache.GetOrCreateTexture(1, "a"), cache.GetOrCreateTexture(1, "a"));
        cache.GetOrCreateTexture(2, "b");
        cache.Release(1);
        cache.Release(1);
        // Key 1 was taken twice, so this third release is one too many and must do no harm.
        cache.Release(1);
        // The one free place is held by "a", so "b" is freed at once.
        cache.Release(2);
        Assert.Equal("a", cache.GetOrCreateTexture(1, "a"));
        cache.Release(1);
        // The key is new, so the unused "a" is recycled for it.
        cache.GetOrCreateTexture(3, "spoilt");
        cache.Release(3);
        // The key is known, but its texture is no longer fit, so it is made again from the old
        // one.
        cache.GetOrCreateTexture(3, "c");
        cache.Release(3);
        // Flushing forgets the key but keeps the texture for reuse: the next request makes "c"
        // again out of "c" and nothing is freed.
        cache.FlushUnused();
        cache.GetOrCreateTexture(3, "c");
        Assert.Equal([">a", ">b", "free b", "a>spoilt", "spoilt>c", "c>c"], events);
    }

    [Fact]
    public void Portraits_come_one_by_one_in_their_order()
    {
        var scene = new SceneObject("Stage");
        Portraits manager = scene.Add<Portraits>(manager =>
        {
            (manager.Camera, manager.MaxPortraitRenderPerFrame) = (scene.Add<PortraitCamera>(), 1);
            manager.SizeProfiles.PortraitSizes.Add(new("Small", 32, 32));
        });
        List<int> ready = [];
        // A size without a profile gives null.
        Assert.Null(manager.GetPortraitTexture(new Face(1), "Huge", false));
        // Asked for from 4 down to 0, to show that the order of rendering comes from CompareTo and
        // not from the requests.
        foreach (int face in new[] { 4, 3, 2, 1, 0 })
        {
            manager.GetPortraitTexture(new Face(face), "Small", true)!.OnPortraitReady += () => ready.Add(face);
        }

        Assert.Same(manager.GetPortraitTexture(new Face(1), "Small", true), manager.GetPortraitTexture(new Face(1), "Small", true));
        // Face 2 was asked for once, so this return ends its last use and it is dropped before it
        // is rendered.
        manager.ReturnPortraitTexture(new Face(2), "Small");
        RunFrame();
        Assert.Equal([0], ready);
        // Preparation isn't held to one per frame: the four that are left are all prepared, though
        // only face 0 is ready.
        Assert.Equal([0, 1, 3, 4], manager.Backgrounds.Distinct().Order());
        RunFrames(5);

        // The third one can't be shown, which is reported and keeps nobody waiting.
        Assert.Equal([0, 1, 4], ready);
        Assert.Single(Errors);
    }

    private sealed class Numbers : AInformationComposite<int>;

    private sealed class NumberView : Component, IInformationView<int>
    {
        public int Shown { get; private set; }

        public void Show(int data) => Shown = data;
    }

    private readonly record struct Face(int Number) : IPortraitVisualData<Face, int>
    {
        public int GetHash() => Number;

        public int CompareTo(Face other) => Number.CompareTo(other.Number);
    }

    private sealed class Portraits : APortraitManager<Portraits, Face, int>
    {
        public List<int> Backgrounds { get; } = [];

        /// <summary>
        /// Throws straight from the call instead of returning a failed task.
        /// </summary>
        protected override Task OnPreparePortrait(Face visualData) =>
            visualData.Number == 3 ? throw new IOException() : Task.CompletedTask;

        protected override void OnPrepareAndShowBackground(Face visualData) => Backgrounds.Add(visualData.Number);
    }
}
