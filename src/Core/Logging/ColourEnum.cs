using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>The colours that a log category can name instead of mixing its own.</summary>
public enum ColourEnum
{
    Black,
    Blue,
    Cyan,
    Green,
    Grey,
    Magenta,
    Red,
    White,
    Yellow,
}

internal static class ColourEnumValues
{
    /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
    public static Vector4 ToColour(this ColourEnum colour) => colour switch
    {
        ColourEnum.Black => new(0, 0, 0, 1),
        ColourEnum.Blue => new(0, 0, 1, 1),
        ColourEnum.Cyan => new(0, 1, 1, 1),
        ColourEnum.Green => new(0, 1, 0, 1),
        ColourEnum.Grey => new(0.5f, 0.5f, 0.5f, 1),
        ColourEnum.Magenta => new(1, 0, 1, 1),
        ColourEnum.Red => new(1, 0, 0, 1),
        ColourEnum.White => Vector4.One,
        ColourEnum.Yellow => new(1, 0.92156863f, 0.015686275f, 1),
        _ => throw new ArgumentOutOfRangeException(nameof(colour), colour, null),
    };
}
