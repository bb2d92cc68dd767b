using System.Numerics;
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Engine;

/// <summary>One corner of a quad as the graphics card reads it. Corners run clockwise from the top left.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct DrawVertex
{
    /// <summary>In window pixels.</summary>
    public Vector2 Position;

    /// <summary>From 0, 0 to 1, 1 across the texture.</summary>
    public Vector2 Uv;

    /// <summary>Red in the lowest byte; already multiplied by alpha.</summary>
    public uint Colour;

    /// <summary>Free for the effects of materials.</summary>
    public Vector4 Extra;

    /// <summary>A colour under a tint, in the form that <see cref="Colour"/> has.</summary>
    public static uint Pack(Colour colour, in Vector4 tint) => Pack(colour.ToVector(), tint);

    /// <param name="colour">Red, green, blue and alpha; what lies outside 0 to 1 is cut off.</param>
    public static uint Pack(in Vector4 colour, in Vector4 tint)
    {
        Vector4 mixed = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * tint;
        float alpha = mixed.W * 255;
        mixed = new Vector4(mixed.X * alpha, mixed.Y * alpha, mixed.Z * alpha, alpha) + new Vector4(0.5f);
        return (uint)mixed.X | (uint)mixed.Y << 8 | (uint)mixed.Z << 16 | (uint)mixed.W << 24;
    }

    /// <summary>The colour that was packed under a tint.</summary>
    public static Vector4 Unpack(uint colour, in Vector4 tint)
    {
        float alpha = colour >> 24;
        return alpha == 0 ? Vector4.Zero
            : new Vector4((colour & 255) / alpha, (colour >> 8 & 255) / alpha, (colour >> 16 & 255) / alpha, alpha / 255)
                / Vector4.Max(tint, new Vector4(0.001f));
    }

    /// <summary>The smallest box around a quad.</summary>
    internal static Box Around(ReadOnlySpan<DrawVertex> corners)
    {
        Vector2 low = corners[0].Position;
        Vector2 high = low;
        foreach (ref readonly DrawVertex corner in corners[1..4])
        {
            low = Vector2.Min(low, corner.Position);
            high = Vector2.Max(high, corner.Position);
        }

        return new Box(low.X, low.Y, high.X, high.Y);
    }

    /// <summary>Whether a quad is an upright rectangle of one colour, which its first and third corner describe completely.</summary>
    internal static bool AreUpright(ReadOnlySpan<DrawVertex> corners)
    {
        ref readonly DrawVertex first = ref corners[0];
        ref readonly DrawVertex last = ref corners[2];
        return corners[1].Position == new Vector2(last.Position.X, first.Position.Y) && corners[1].Uv == new Vector2(last.Uv.X, first.Uv.Y)
            && corners[3].Position == new Vector2(first.Position.X, last.Position.Y) && corners[3].Uv == new Vector2(first.Uv.X, last.Uv.Y)
            && corners[1].Colour == first.Colour && last.Colour == first.Colour && corners[3].Colour == first.Colour;
    }
}
