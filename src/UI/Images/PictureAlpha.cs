using System.Numerics;
using System.Runtime.CompilerServices;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.UI;

/// <summary>Knows how see-through pictures are at each place. A picture is painted for that once, when it is first asked for.</summary>
internal static class PictureAlpha
{
    private static readonly ConditionalWeakTable<Picture, SKBitmap> s_masks = [];

    /// <param name="point">From the picture's top left corner, in design units.</param>
    public static float Read(Picture picture, Vector2 point)
    {
        SKBitmap mask = s_masks.GetValue(picture, Paint);
        int x = Math.Clamp((int)point.X, 0, mask.Width - 1);
        int y = Math.Clamp((int)point.Y, 0, mask.Height - 1);
        return mask.GetPixel(x, y).Alpha / 255f;
    }

    private static SKBitmap Paint(Picture picture)
    {
        Box bounds = picture.Bounds;
        var mask = new SKBitmap(Math.Max(1, (int)MathF.Ceiling(bounds.Width)), Math.Max(1, (int)MathF.Ceiling(bounds.Height)));
        using var canvas = new SKCanvas(mask);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(-bounds.Left, -bounds.Top);
        picture.Paint(canvas);
        return mask;
    }
}
