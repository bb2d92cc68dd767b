using System.Globalization;

namespace BrakmorTolvin.Art;

/// <summary>Makes pictures of painting functions. A recipe depends on nothing but its arguments: pictures are painted side by side on many threads.</summary>
public static class Recipes
{
    private const float Saturation = 1.24f;
    private const float Brightness = 1.03f;

    public static Picture Picture(string name, Box bounds, Action<Brush> paint, float sharpness = 1, string page = "") =>
        new(name, bounds, canvas => PaintVivid(canvas, paint)) { Sharpness = sharpness, Page = page };

    /// <summary>A picture that adds light to what is behind it.</summary>
    public static Picture Light(string name, Box bounds, Action<Brush> paint, float sharpness = 1, string page = "") =>
        new(name, bounds, canvas => paint(new Brush(canvas))) { IsLight = true, Sharpness = sharpness, Page = page };

    private static void PaintVivid(SKCanvas canvas, Action<Brush> paint)
    {
        // Path texts hold numbers, and the thread may have inherited the player's culture.
        CultureInfo culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        using SKColorFilter filter = SKColorFilter.CreateColorMatrix(Vivid());
        using var layer = new SKPaint { ColorFilter = filter };
        int before = canvas.SaveLayer(layer);
        try
        {
            paint(new Brush(canvas));
        }
        finally
        {
            canvas.RestoreToCount(before);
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
