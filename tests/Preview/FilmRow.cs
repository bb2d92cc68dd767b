/*
 * Scales screenshots to one width and draws them row by row into a single PNG. The first picture
 * sets the size of the cells, so the list must not be empty, and a picture of another shape is
 * stretched.
 */
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Lays pictures of several moments side by side, to be judged as a film.</summary>
internal static class FilmRow
{
    private const int Columns = 6;
    private const int Gap = 6;
    private const float Width = 300;

    public static byte[] Draw(IReadOnlyList<Screenshot> pictures)
    {
        float scale = Width / pictures[0].Width;
        // A cell includes its gap, 300 + 6 = 306, which is taken off again when the picture is
        // drawn.
        int width = (int)Width + Gap;
        int height = (int)(pictures[0].Height * scale) + Gap;
        // Rounds up: seven pictures give (7 + 5) / 6 = 2 rows.
        int rows = (pictures.Count + Columns - 1) / Columns;
        using var page = SKSurface.Create(new SKImageInfo(Math.Min(pictures.Count, Columns) * width, rows * height));
        for (int index = 0; index < pictures.Count; index++)
        {
            Screenshot picture = pictures[index];
            using var image = SKImage.FromPixelCopy(new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888,
                SKAlphaType.Opaque), picture.Pixels);
            int left = index % Columns * width;
            int top = index / Columns * height;
            page.Canvas.DrawImage(image, new SKRect(left, top, left + width - Gap, top + height - Gap),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }

        using SKImage row = page.Snapshot();
        using SKData data = row.Encode(SKEncodedImageFormat.Png, 90);
        return data.ToArray();
    }
}
