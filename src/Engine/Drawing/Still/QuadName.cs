using System.Numerics;
using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Engine;

/// <summary>Numbers that stand for what quads look like: equal ones look the same.</summary>
internal static class QuadName
{
    /// <summary>For an upright quad of one colour. A texture counts as itself, since what it holds at a place never changes.</summary>
    public static ulong Of(Texture texture, in DrawVertex first, in DrawVertex last, in Box seen)
    {
        ulong name = Join((ulong)texture.Number << 32 | first.Colour, Bits(first.Position));
        name = Join(name, Bits(last.Position));
        name = Join(name, Bits(first.Uv));
        name = Join(name, Bits(last.Uv));
        name = Join(name, Bits(new Vector2(seen.Left, seen.Top)));
        return Join(name, Bits(new Vector2(seen.Right, seen.Bottom)));
    }

    /// <summary>The name of one thing followed by another.</summary>
    public static ulong Join(ulong name, ulong next)
    {
        name = (name ^ next) * 0x9E3779B97F4A7C15;
        return name ^ name >> 32;
    }

    private static ulong Bits(Vector2 vector) => Unsafe.BitCast<Vector2, ulong>(vector);
}
