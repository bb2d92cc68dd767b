/*
 * Rasterises an outline with Skia into an alpha-only bitmap and hands that to the atlas. Paint
 * first finds the pixel box of the scaled, shifted and stroked letter, then draws into a scratch
 * buffer. That buffer and the paint are static and changed by each call, so calls must not
 * overlap.
 */
using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>Paints letters into the atlas, in white, so that a colour can be laid over them.</summary>
internal static class GlyphPainter
{
    private static readonly SKPaint s_paint = new()
    {
        IsAntialias = true,
        Color = SKColors.White,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    private static byte[] s_pixels = new byte[128 * 128];

    public static unsafe GlyphImage Paint(SKPath outline, float size, float stroke, int phase)
    {
        float scale = size / FontFace.Em;
        float shift = phase / (float)GlyphImages.Phases;
        SKRect bounds = outline.Bounds;
        // Edges round outward so that partly covered pixels are kept: for 1.9 to 7.2 at phase 1
        // without stroke, left is floor(2.15) = 2 and width is ceil(7.45) - 2 = 6.
        int left = (int)MathF.Floor(bounds.Left * scale + shift - stroke / 2);
        int top = (int)MathF.Floor(bounds.Top * scale - stroke / 2);
        int width = (int)MathF.Ceiling(bounds.Right * scale + shift + stroke / 2) - left;
        int height = (int)MathF.Ceiling(bounds.Bottom * scale + stroke / 2) - top;
        if (width > Atlas.LargestBitmap || height > Atlas.LargestBitmap)
        {
            // Such a letter stays invisible, and the text around it shows.
            return new GlyphImage(Atlas.AddBitmap(1, 1, [0]), left, top);
        }

        if (width * height > s_pixels.Length)
        {
            s_pixels = new byte[width * height * 2];
        }

        Span<byte> pixels = s_pixels.AsSpan(0, width * height);
        // The buffer still holds the letter painted before.
        pixels.Clear();
        fixed (byte* first = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8, SKAlphaType.Premul), (nint)first,
                width);
            SKCanvas canvas = surface.Canvas;
            canvas.Translate(shift - left, -top);
            canvas.Scale(scale);
            s_paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            // The canvas scale applies to the stroke too, so dividing by it leaves the width in
            // pixels.
            s_paint.StrokeWidth = stroke / scale;
            canvas.DrawPath(outline, s_paint);
        }

        return new GlyphImage(Atlas.AddBitmap(width, height, pixels), left, top);
    }
}
