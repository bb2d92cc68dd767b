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
    public static uint Pack(Colour colour, in Vector4 tint)
    {
        Vector4 mixed = colour.ToVector() * tint;
        float alpha = mixed.W * 255;
        mixed = new Vector4(mixed.X * alpha, mixed.Y * alpha, mixed.Z * alpha, alpha) + new Vector4(0.5f);
        return (uint)mixed.X | (uint)mixed.Y << 8 | (uint)mixed.Z << 16 | (uint)mixed.W << 24;
    }
}
