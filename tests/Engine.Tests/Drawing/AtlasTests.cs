/*
 * Checks how pictures are painted into atlas pages, packed, repainted at a new scale and freed.
 * DrawFrame makes the sprites ask for their pictures, and the tests then read the quads of the
 * frame or the textures and writes that the memory card has noted. The base class has pictures
 * painted at once; tests of background painting switch that off and use RunUntil, which keeps
 * frames going until a task ends.
 */
using SkiaSharp;

namespace BrakmorTolvin.Engine.Tests;

public class AtlasTests : DrawingTest
{
    [Fact]
    public async Task Pictures_are_painted_in_the_background()
    {
        Atlas.PaintsAtOnce = false;
        Add(Top, 0, 0, Square("square"));
        DrawFrame();
        Assert.Empty(DrawnCorners());

        // The sprite's own picture was not ready in the first frame and was left out. Once the
        // preload is done, the next frame shows it.
        await RunUntil(Atlas.Preload([Square("square"), Square("other")]));
        DrawFrame();

        Assert.Single(DrawnCorners());
    }

    [Fact]
    public async Task Picture_that_fails_is_reported_once_and_holds_up_nothing()
    {
        Atlas.PaintsAtOnce = false;
        var faulty = new Picture("faulty", new Box(0, 0, 9, 9), static _ => throw new InvalidOperationException());
        Add(Top, 0, 0, faulty);

        await RunUntil(Atlas.Preload([faulty, Square("square")]));
        DrawFrame();

        // Both the sprite and the preload ask for the faulty picture, yet one error is expected,
        // and the preload still completes.
        Assert.Single(Errors);
        Assert.Empty(DrawnCorners());
    }

    [Fact]
    public void Empty_edges_of_a_picture_are_not_drawn()
    {
        using var paint = new SKPaint { Color = SKColors.Red };
        Add(Top, 0, 0, new Picture("dot", new Box(0, 0, 100, 100), canvas => canvas.DrawRect(10, 20, 30, 40, paint)));
        DrawFrame();

        // One texel more at each side, for smoothing.
        Assert.Equal(32, Vertices[2].Position.X - Vertices[0].Position.X, 0.01f);
        Assert.Equal(42, Vertices[2].Position.Y - Vertices[0].Position.Y, 0.01f);
    }

    [Fact]
    public void New_window_scale_repaints_and_frees_the_old_page()
    {
        Add(Top, 0, 0, Square("square", 100));
        DrawFrame();
        Screen.SetSize(1440, 2560);
        DrawFrame();

        // Doubling the window doubles the scale: 100 + 2 texels at first, then 200 + 2. Writes
        // keeps both, while Textures holds only the page still in use.
        Assert.Equal([102, 202], Card.Writes.Select(write => write.Width));
        Assert.Single(Card.Textures);
    }

    [Fact]
    public async Task Old_picture_is_shown_scaled_until_the_new_one_is_ready()
    {
        Add(Top, 0, 0, Square("square", 100));
        DrawFrame();
        Atlas.PaintsAtOnce = false;
        Screen.SetSize(1440, 2560);
        DrawFrame(0.1);
        // Nothing is queued 0.1 s after the resize. Meanwhile the old 102 texels are drawn at
        // twice their size, margin included, hence 204 and not the 202 of a fresh painting.
        Assert.Equal(0, Atlas.Waiting);
        Assert.Equal(204, Vertices[2].Position.X - Vertices[0].Position.X);

        DrawFrame(0.3);
        Assert.Single(DrawnCorners());
        await RunUntil(Wait.Until(static () => Atlas.Waiting == 0));
        DrawFrame();
        Assert.Equal(202, Vertices[2].Position.X - Vertices[0].Position.X);
    }

    [Fact]
    public void Groups_have_pages_of_their_own_and_are_freed_together()
    {
        Add(Top, 0, 0, Square("common"));
        SceneObject shop = Add(Top, 0, 0, Square("goods", page: "shop"));
        DrawFrame();
        Assert.Equal(2, Card.Textures.Count);

        // The sprite is hidden before its group is freed, and showing it again has the picture
        // painted anew.
        shop.Active = false;
        Atlas.Free("shop");
        Assert.Single(Card.Textures);

        shop.Active = true;
        DrawFrame();
        Assert.Equal(2, DrawnCorners().Count);
    }

    [Fact]
    public void What_nobody_has_seen_for_long_makes_room_and_comes_back_at_once()
    {
        Atlas.AddBitmap(1, 1, [255]);
        SceneObject[] pictures = [.. Enumerable.Range(0, 40).Select(index => Add(Top, 0, 0, Square($"large {index}", 1000)))];
        DrawFrame();
        int most = Card.Textures.Count;
        foreach (SceneObject picture in pictures[1..])
        {
            picture.Active = false;
        }

        for (int seconds = 0; seconds < 150; seconds++)
        {
            DrawFrame(1);
            Assert.Single(DrawnCorners());
            // A picture in use must survive the clearing of pages around it: each frame has to
            // draw it from a texture that is still on the card.
            Assert.Contains(Graphics.Frame.Commands[0].Texture, Card.Textures);
        }

        // The bounds are fractions of the page count at the start, so some pages must go, but not
        // nearly all of them.
        Assert.InRange(Card.Textures.Count, most / 4, most * 2 / 3);

        pictures[^1].Active = true;
        pictures[1].Active = true;
        // Pictures are painted at once here, so both return in this very frame, whether or not
        // their pages were freed.
        DrawFrame();
        Assert.Equal(3, DrawnCorners().Count);
    }

    [Fact]
    public void Regions_never_overlap()
    {
        // The fixed seed gives the same sizes in each run, which the narrow range of page counts
        // at the end relies on.
        var random = new RandomSource(3);
        for (int index = 0; index < 600; index++)
        {
            int width = random.Next(1, 400);
            int height = random.Next(1, 400);
            Atlas.AddBitmap(width, height, new byte[width * height]);
        }

        foreach (IGrouping<Texture,
            (Texture Texture, int X, int Y, int Width, int Height, byte[] Pixels)> page in Card.Writes.GroupBy(write => write.Texture))
        {
            Box[] boxes = [.. page.Select(write => new Box(write.X, write.Y, write.X + write.Width, write.Y + write.Height))];
            Assert.All(boxes, box => Assert.Equal(box, box.Intersect(new Box(0, 0, page.Key.Width, page.Key.Height))));
            // Skipping to index + 1 compares each pair once and no box with itself.
            Assert.False(boxes.Where((box, index) => boxes.Skip(index + 1).Any(other => box.Overlaps(other))).Any());
        }

        Assert.InRange(Card.Textures.Count, 12, 14);
    }

    [Theory]
    [InlineData(false, 255)]
    [InlineData(true, 0)]
    public void Light_adds_its_colour_without_covering(bool isLight, byte alpha)
    {
        var picture = new Picture("lamp", new Box(0, 0, 1, 1), static canvas => canvas.Clear(SKColors.Red)) { IsLight = isLight };
        Add(Top, 0, 0, picture);
        DrawFrame();

        // The pixel in the middle of 3 x 3, the rest being margin.
        Assert.Equal([255, 0, 0, alpha], Card.Writes[0].Pixels[16..20]);
        Assert.Equal([0, 0, 0, 0], Card.Writes[0].Pixels[12..16]);
    }

    [Fact]
    public void Slanted_light_is_drawn_in_a_slim_quad_with_its_texels_in_place()
    {
        using var paint = new SKPaint { Color = SKColors.White };
        // The beam is 20 wide and leans from 70 at the top to 10 at the bottom. An upright
        // rectangle around it would be 80 wide.
        using var beam = SKPath.ParseSvgPathData("M70 0 H90 L30 100 H10 Z");
        Add(Top, 0, 0, new Picture("beam", new Box(0, 0, 100, 100), canvas => canvas.DrawPath(beam, paint)) { IsLight = true });
        DrawFrame();

        DrawVertex[] corners = Vertices[..4].ToArray();
        Assert.InRange(corners[1].Position.X - corners[0].Position.X, 20, 40);
        Assert.InRange(corners[3].Position.X, 0, 11);
        Assert.InRange(corners[2].Position.X, 30, 50);
        // The distance between a corner's texel column and its place on screen. If it is the same
        // at all four corners, the quad is slanted but the image in it is neither sheared nor
        // stretched.
        float Start(DrawVertex corner) => corner.Uv.X * Card.Writes[0].Texture.Width - corner.Position.X;
        Assert.All(corners, corner => Assert.Equal(Start(corners[0]), Start(corner), 0.01f));
    }

    [Fact]
    public void Alpha_bitmap_becomes_white()
    {
        Region region = Atlas.AddBitmap(2, 1, [0, 128]);

        Assert.Equal((2, 1), (region.Width, region.Height));
        // With the margin the write is 4 x 3 pixels. The second row starts at byte 16 and its
        // first real pixel at 20. An alpha of 128 becomes 128 in all four channels, which is
        // premultiplied white.
        Assert.Equal([0, 0, 0, 0, 128, 128, 128, 128], Card.Writes[0].Pixels[20..28]);
    }

    [Fact]
    public void Picture_larger_than_a_page_is_painted_smaller()
    {
        Add(Top, 0, 0, Square("sky", 5000));
        DrawFrame();

        Assert.InRange(Card.Writes[0].Width, 2000, 2064);
        // The margin is enlarged along with the picture, to about 2.5 at each side, which the
        // tolerance of 10 allows for.
        Assert.Equal(5000, Vertices[2].Position.X - Vertices[0].Position.X, 10.0);
    }

    /// <summary>
    /// Draws frames until the task has ended, as both preloading and waiting may need the main loop
    /// to go on. The sleep gives background painting real time, since the clock here moves only by
    /// hand. The limit turns a hang into a failure, and the final await passes on the task's own
    /// exception.
    /// </summary>
    private async Task RunUntil(Task task)
    {
        for (int frame = 0; frame < 20_000 && !task.IsCompleted; frame++)
        {
            DrawFrame();
            Thread.Sleep(1);
        }

        Assert.True(task.IsCompleted);
        await task;
    }
}
