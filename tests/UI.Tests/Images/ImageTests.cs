/*
 * Checks how images are cut, filled, coloured and loaded, by reading the vertices and commands of
 * a composed frame. Most tests put a graphic on a rect under Top, compose, and compare edges or
 * corner colours with worked numbers. The loading test uses SlowImage instead, whose loads end
 * only when the test completes them, so it decides in which order they finish.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.UI.Tests;

public sealed class ImageTests : CanvasTest
{
    /// <summary>Opaque but for its left fifth.</summary>
    private static readonly Picture s_picture = new("Image test", new Box(0, 0, 100, 20), static canvas =>
    {
        // The clip keeps the first 20 of 100 units clear, which the hit test on a bar relies on.
        canvas.ClipRect(new SKRect(20, 0, 100, 20));
        canvas.Clear(SKColors.White);
    });

    public ImageTests() => Atlas.PaintsAtOnce = true;

    [Fact]
    public void The_middle_keeps_its_size()
    {
        SceneObject item = Top.AddRect("Image", 0, 0, 200, 20);
        item.Add<ImageSlicedExtended>(static image =>
        {
            (image.Picture, image.Border) = (s_picture, new Box(10, 5, 30, 5));
            (image.KeepCenterSize, image.KeepCenterPositionX) = (ImageSlicedExtended.SlicedKeepCenterSize.KeepHorizontal, .25f);
        });
        // The borders of 10 and 30 leave a middle of 60, which isn't stretched to fill the wider
        // image. Of the 140 that remain, a quarter lies to its left, so it runs from 35 to 95.
        Assert.Equal([35f, 95f], Edges().Skip(1).Take(2));
    }

    /// <summary>
    /// The share is measured from the side where filling starts: a quarter towards the left covers
    /// 150 to 200 of 200. A tiny share draws next to nothing, and 7 is held to the full width.
    /// </summary>
    [Theory]
    [InlineData(ImageSlicedFilled.FillDirection.Right, .5f, 0, 100)]
    [InlineData(ImageSlicedFilled.FillDirection.Left, .25f, 150, 200)]
    [InlineData(ImageSlicedFilled.FillDirection.Right, .0005f, 0, 0)]
    [InlineData(ImageSlicedFilled.FillDirection.Right, 7, 0, 200)]
    public void A_bar_shows_its_share(ImageSlicedFilled.FillDirection direction, float amount, float left, float right)
    {
        SceneObject item = Top.AddRect("Image", 0, 0, 200, 20);
        ImageSlicedFilled bar = item.Add<ImageSlicedFilled>(bar =>
        {
            (bar.Picture, bar.Border, bar.Direction, bar.FillAmount) = (s_picture, new Box(10, 5, 10, 5), direction, amount);
            bar.AlphaHitTestMinimumThreshold = .5f;
        });
        float[] edges = [.. Edges()];
        // A bar that draws nothing has no edges, and the default of 0 then stands for both ends.
        Assert.Equal(left, edges.FirstOrDefault(), 1.1f);
        Assert.Equal(right, edges.LastOrDefault(), 1.1f);
        // True for the two cases that cover x = 60, namely 0 to 100 and 0 to 200. The picture is
        // opaque there.
        Assert.Equal(right - left > 60 && left < 60, bar.LetsThrough(new Vector2(60, 10)));
        // With the border of 10 kept and the middle stretched, 12 on the bar is about 11 in the
        // picture, inside its clear fifth.
        Assert.False(bar.LetsThrough(new Vector2(12, 10)));
    }

    [Fact]
    public void A_gradient_runs_along_its_angle()
    {
        SceneObject item = Top.AddRect("Image", 0, 0, 100, 20);
        item.Add<NineSlice>(static sprite => sprite.Picture = s_picture);
        UIGradient gradient = item.Add<UIGradient>(static gradient => (gradient.StartColour, gradient.EndColour) = (0xFF0000, 0x0000FF));
        // The masks drop the low four bits of the other two channels, so a slight blend at the
        // corners is allowed.
        Assert.Equal((0xFFu, 0xFF0000u), (LeftAndRight().Left & 0xF0F0FF, LeftAndRight().Right & 0xFFF0F0));
        // 540 is one full circle and a half, so the two ends change places.
        gradient.Angle = 540;
        Assert.Equal(0xFF0000u, LeftAndRight().Left & 0xFFF0F0);
        gradient.Angle = -45;
        Top.Add<FadeGroup>(static group => group.Alpha = .5f);
        // The top byte is the alpha; half of 255 is 127.5 and may be rounded either way.
        Assert.InRange(LeftAndRight().Left >> 24, 127u, 128u);

        (uint Left, uint Right) LeftAndRight()
        {
            Graphics.Compose();
            return (Graphics.Frame.Vertices[0].Colour, Graphics.Frame.Vertices[^2].Colour);
        }
    }

    [Fact]
    public void Effects_reach_their_own_graphic_alone()
    {
        SceneObject item = Top.AddRect("Image", 0, 0, 100, 20);
        item.Add<NineSlice>(static sprite => sprite.Picture = s_picture);
        item.AddRect("Child").Add<Sprite>(static sprite => sprite.Picture = s_picture);
        UISheen sheen = item.Add<UISheen>(static sheen => sheen.SheenValue = 2);
        UIDesaturate grey = item.Add<UIDesaturate>(static grey => grey.Desaturate = .25f);
        Graphics.Compose();
        // The image and its child need separate commands, as the child is drawn without the
        // material of its parent.
        Assert.Equal(["desaturate", null], Graphics.Frame.Commands.ToArray().Select(static command => command.State.Material?.Shader));
        // The sheen of 2 was held to 1, and the material carries what is left of the colour, 1 -
        // .25.
        Assert.Equal((1, .75f), (sheen.SheenValue, grey.GetModifiedMaterial(null)!.Get("_Color").W));
        grey.Enabled = false;
        Graphics.Compose();
        Assert.Equal(1, Graphics.Frame.Vertices.ToArray().Max(static corner => corner.Extra.X), .02f);
    }

    [Fact]
    public void The_last_image_that_was_set_wins()
    {
        FadeGroup group = Top.Add<FadeGroup>();
        SlowImage image = Top.Add<SlowImage>(image => image.FadeGroup = group);
        image.Set("a", false);
        image.Set("b", false);
        // Asking again for the image that is already on its way leaves no second "show b" behind.
        image.Set("b", false);
        image.Loads["a"].SetResult();
        image.Loads["b"].SetResult();
        RunFrame();
        // The load of "a" ends after "b" was asked for, so its result is given back without being
        // shown.
        Assert.Equal(["unload a", "show b"], image.Events);
        Assert.Equal(1, group.Alpha);

        // One that failed is tried again.
        image.Set("c", false);
        image.Loads["c"].SetException(new IOException());
        RunFrame();
        Assert.Equal((0, 1), (group.Alpha, Errors.Count));
        // Setting "c" must call Load again, which puts a new source in Loads; the old one has
        // already failed, and completing it would throw.
        image.Set("c", false);
        image.Loads["c"].SetResult();
        RunFrame();
        Assert.Equal("show c", image.Events[^1]);
        image.Set(null, false);
        // Clearing the image and fading with a callback both finish within the call here, so no
        // frame is run between these checks.
        Assert.Equal(("unload c", 0f), (image.Events[^1], group.Alpha));
        image.FadeOutAndIn(() => image.Events.Add("changed"));
        Assert.Equal(("changed", 1f), (image.Events[^1], group.Alpha));
    }

    /// <summary>Left edges of the quads in the first row, and the last right edge.</summary>
    private static IEnumerable<float> Edges()
    {
        Graphics.Compose();
        float[] all = [.. Graphics.Frame.Vertices.ToArray().Select(static corner => corner.Position.X).Distinct().Order()];
        return all;
    }

    private sealed class SlowImage : AAsyncImage<string>
    {
        public Dictionary<string, TaskCompletionSource> Loads { get; } = [];

        public List<string> Events { get; } = [];

        /// <summary>
        /// Hands out a task that stays open until the test completes it; a later load of the same
        /// asset replaces the entry.
        /// </summary>
        protected override Task Load(string asset, CancellationToken cancellationToken) => (Loads[asset] = new TaskCompletionSource()).Task;

        protected override void UpdateImage(string asset) => Events.Add("show " + asset);

        protected override void Unload(string asset) => Events.Add("unload " + asset);
    }
}
