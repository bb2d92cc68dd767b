/*
 * Turns a tree of joints into pixels in two steps. Bake walks the tree, paints each picture it has
 * no image for yet and stores the image under the picture's name. Draw then walks the same tree at
 * one fixed time and places those images, so it needs Bake to have run on the tree. The counts,
 * timings and edge check read the same store.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Composes figures as the game's scenes do: bakes each picture once, then places, turns and scales the baked image.</summary>
public sealed class Stage(float scale, double time)
{
    /// <summary>
    /// Keyed by name alone: two different pictures that share a name end up as one image.
    /// </summary>
    private readonly Dictionary<string, Baked> m_baked = [];

    private sealed record Baked(SKImage Image, double Milliseconds);

    public int PictureCount => m_baked.Count;
    /// <summary>
    /// The cast comes before the product, so large images are multiplied as long.
    /// </summary>
    public long Pixels => m_baked.Values.Sum(baked => (long)baked.Image.Width * baked.Image.Height);

    public IEnumerable<(string Name, double Milliseconds)> Slowest =>
        m_baked.OrderByDescending(entry => entry.Value.Milliseconds).Select(entry => (entry.Key, entry.Value.Milliseconds));

    /// <summary>Pictures with paint at their edge. Strips and backgrounds mean it; others are cut off.</summary>
    public IEnumerable<string> Cut =>
        m_baked.Where(entry => !entry.Key.Contains('|') && HasPaintAtEdge(entry.Value.Image)).Select(entry => entry.Key).Order();

    /// <summary>
    /// Looks at the outermost rows and columns. Alpha up to 12 of 255 passes as unpainted, so a
    /// faint fringe is not reported.
    /// </summary>
    private static bool HasPaintAtEdge(SKImage image)
    {
        using var bitmap = SKBitmap.FromImage(image);
        return Enumerable.Range(0, bitmap.Width).Any(x => IsPainted(x, 0) || IsPainted(x, bitmap.Height - 1))
            || Enumerable.Range(0, bitmap.Height).Any(y => IsPainted(0, y) || IsPainted(bitmap.Width - 1, y));

        bool IsPainted(int x, int y) => bitmap.GetPixel(x, y).Alpha > 12;
    }

    /// <summary>
    /// Names that are already baked are skipped, so a second call adds just what is new. Pictures
    /// are painted on several threads at once, so their paint code must not share changing state.
    /// </summary>
    public void Bake(Joint root)
    {
        var pictures = new Dictionary<string, Picture>();
        Collect(root, pictures);
        Parallel.ForEach(pictures.Values, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, picture =>
        {
            var watch = System.Diagnostics.Stopwatch.StartNew();
            SKImage image = Paint(picture);
            // A Dictionary can't take writes from several threads. The painting stays outside the
            // lock, or the threads would wait for one another.
            lock (m_baked)
            {
                m_baked[picture.Name] = new(image, watch.Elapsed.TotalMilliseconds);
            }
        });
    }

    private void Collect(Joint joint, Dictionary<string, Picture> pictures)
    {
        if (joint.Picture is { } picture && !m_baked.ContainsKey(picture.Name))
        {
            // A stretched plate is small in the atlas.
            bool isStretched = picture.Name.Contains('|');
            // Measured in the picture's own units, before scale and sharpness.
            if (!isStretched && (picture.Bounds.Width > 1000 || picture.Bounds.Height > 1000))
            {
                throw new InvalidOperationException($"{picture.Name} is too large for an atlas page");
            }
            pictures[picture.Name] = picture;
        }
        foreach (Joint child in joint.Children)
        {
            Collect(child, pictures);
        }
    }

    /// <summary>
    /// Rounds the size up so that a fraction of a pixel at the right or bottom isn't lost. Scaling
    /// is set before the shift, so the shift counts in picture units and the top left of the bounds
    /// lands on pixel 0, 0.
    /// </summary>
    private SKImage Paint(Picture picture)
    {
        float density = scale * picture.Sharpness;
        var size = new SKImageInfo((int)MathF.Ceiling(picture.Bounds.Width * density), (int)MathF.Ceiling(picture.Bounds.Height * density),
            SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(size);
        surface.Canvas.Scale(density);
        surface.Canvas.Translate(-picture.Bounds.Left, -picture.Bounds.Top);
        picture.Paint(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>
    /// A joint is scaled, then turned, then moved, and its children inherit that through the
    /// canvas. Its own picture lies beneath them. Alpha isn't handed down: it fades the joint's own
    /// picture, not its children.
    /// </summary>
    public void Draw(SKCanvas canvas, Joint joint)
    {
        Stance place = joint.At(time);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.RotateDegrees(place.Turn);
        canvas.Scale(place.ScaleX, place.ScaleY);
        if (joint.Picture is { } picture)
        {
            DrawPicture(canvas, picture, joint.Tint, place.Alpha);
        }
        foreach (Joint child in joint.Children)
        {
            Draw(canvas, child);
        }
        canvas.Restore();
    }

    /// <summary>
    /// The tint multiplies the colours, so white leaves them as they are. Light pictures are added
    /// to what lies below instead of covering it. Alpha is clamped because a value beyond 1 would
    /// overflow the byte.
    /// </summary>
    private void DrawPicture(SKCanvas canvas, Picture picture, uint tint, float alpha)
    {
        SKImage image = m_baked[picture.Name].Image;
        float density = scale * picture.Sharpness;
        using var filter = SKColorFilter.CreateBlendMode(Colours.Skia(tint), SKBlendMode.Modulate);
        using var paint = new SKPaint
        {
            Color = SKColors.White.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255)),
            ColorFilter = filter,
            BlendMode = picture.IsLight ? SKBlendMode.Plus : SKBlendMode.SrcOver,
        };
        // Uses the image's size, not the bounds, because Paint rounded up. A width of 101 at
        // density 1.5 gives 152 pixels, drawn 101.33 wide; squeezing them into 101 would blur
        // them.
        var target = SKRect.Create(picture.Bounds.Left, picture.Bounds.Top, image.Width / density, image.Height / density);
        canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }
}
