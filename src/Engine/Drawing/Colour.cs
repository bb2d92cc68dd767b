using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>A colour of eight bits a channel, written as 0xRRGGBB.</summary>
public readonly record struct Colour(byte Red, byte Green, byte Blue, byte Alpha = 255)
{
    public static Colour White { get; } = new(255, 255, 255);

    public static implicit operator Colour(uint rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    public Colour WithAlpha(float alpha) => this with { Alpha = (byte)(Math.Clamp(alpha, 0, 1) * 255 + 0.5f) };

    /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
    public Vector4 ToVector() => new Vector4(Red, Green, Blue, Alpha) / 255;
}
