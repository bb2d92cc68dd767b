using System.Globalization;

namespace BrakmorTolvin.Art;

/// <summary>
/// Makes pictures of painting functions. A recipe depends on nothing but its arguments: pictures are painted side by side on many threads.
/// </summary>
public static class Recipes
{
    private const float Saturation = 1.24f;
    private const float Brightness = 1.03f;
    private static readonly float[] s_vivid = Vivid();

    public static Picture Picture(string name, Box bounds, Action<Brush> paint, float sharpness = 1, string page = "") =>
        new(name, bounds, canvas => PaintVivid(canvas, paint)) { Sharpness = sharpness, Page = page };

    /// <summary>A picture that adds light to what is behind it.</summary>
    public static Picture Light(string name, Box bounds, Action<Brush> paint, float sharpness = 1, string page = "") =>
        new(name, bounds, canvas => PaintInvariant(canvas, paint)) { IsLight = true, Sharpness = sharpness, Page = page };

    /// <summary>A picture as large as its paint. Measuring costs about as much as painting it, so make it only when it is needed.</summary>
    public static Picture Fitted(string name, Action<Brush> paint, float sharpness = 1, string page = "")
    {
        const float margin = 1.5f;
        using var recorder = new SKPictureRecorder();
        PaintInvariant(recorder.BeginRecording(new SKRect(-500, -500, 500, 500), true), paint);
        using SKPicture recorded = recorder.EndRecording();
        SKRect painted = recorded.CullRect;
        var bounds = new Box(MathF.Floor(painted.Left - margin), MathF.Floor(painted.Top - margin),
            MathF.Ceiling(painted.Right + margin), MathF.Ceiling(painted.Bottom + margin));
        return Picture(name, bounds, paint, sharpness, page);
    }

    private static void PaintVivid(SKCanvas canvas, Action<Brush> paint)
    {
        using var filter = SKColorFilter.CreateColorMatrix(s_vivid);
        using var layer = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(layer);
        PaintInvariant(canvas, paint);
        canvas.Restore();
    }

    // Shapes are written as texts with numbers, and the thread may have inherited the player's culture.
    private static void PaintInvariant(SKCanvas canvas, Action<Brush> paint)
    {
        CultureInfo culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        try
        {
            paint(new Brush(canvas));
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    private static float[] Vivid()
    {
        float red = .2126f * (1 - Saturation) * Brightness;
        float green = .7152f * (1 - Saturation) * Brightness;
        float blue = .0722f * (1 - Saturation) * Brightness;
        const float own = Saturation * Brightness;
        return
        [
            red + own, green, blue, 0, 0,
            red, green + own, blue, 0, 0,
            red, green, blue + own, 0, 0,
            0, 0, 0, 1, 0,
        ];
    }
}
