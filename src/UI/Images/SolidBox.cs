using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Draws plain rectangles of one colour.</summary>
internal static class SolidBox
{
    private const float Size = 8;

    /// <summary>The middle of a white picture, away from its smoothed edges.</summary>
    private static readonly Box s_middle = new(0.4f, 0.4f, 0.6f, 0.6f);
    private static readonly Picture s_white = new("White", new Box(0, 0, Size, Size), static canvas =>
        canvas.Clear(SkiaSharp.SKColors.White));

    /// <summary>A part of a texture that is white all over.</summary>
    public static bool TryFind([NotNullWhen(true)] out Region? region, out Box uv)
    {
        bool isThere = s_white.TryGetRegion(out region, out _);
        uv = region?.Uv.Part(s_middle) ?? default;
        return isThere;
    }

    public static void Draw(DrawList list, in Box box, in Matrix3x2 world, Colour colour)
    {
        if (!box.IsEmpty && list.State.Clip.Overlaps(box.Transformed(world)) && s_white.TryGetRegion(out Region? region, out _))
        {
            list.Add(region, box, s_middle, world, colour);
        }
    }
}
