namespace BrakmorTolvin.Art;

/// <summary>
/// Colour arithmetic on 0xRRGGBB values. Shades lean toward plum and lights keep their hue: mixing with plain black or white looks dusty.
/// </summary>
public static class Colours
{
    public const uint White = 0xFFFFFF;
    /// <summary>Outlines of objects.</summary>
    public const uint Outline = 0x2B1840;
    /// <summary>Shadows and darkness.</summary>
    public const uint Night = 0x1A0828;
    public const uint Pupil = 0x2B1430;
    public const uint Steel = 0xC9D2E8;
    public const uint PaleSteel = 0xDCE3F5;
    public const uint Honey = 0xFFC52E;

    public static SKColor Skia(uint colour, float alpha = 1) =>
        new((byte)(colour >> 16), (byte)(colour >> 8), (byte)colour, (byte)(Math.Clamp(alpha, 0, 1) * 255));

    public static uint Mix(uint from, uint to, float share)
    {
        return Join(Channel(16), Channel(8), Channel(0));
        float Channel(int shift) => (from >> shift & 255) * (1 - share) + (to >> shift & 255) * share;
    }

    /// <summary>First raises the colour to its full value, then warms it toward cream.</summary>
    public static uint Light(uint colour, float amount)
    {
        (float red, float green, float blue) = Split(colour);
        float toFull = 255 / Math.Max(60, Math.Max(red, Math.Max(green, blue)));
        uint full = Join(red * toFull, green * toFull, blue * toFull);
        return Mix(Mix(colour, full, MathF.Min(1, amount * 1.3f)), 0xFFF8E0, amount * .66f);
    }

    public static uint Dark(uint colour, float amount)
    {
        (float red, float green, float blue) = Split(colour);
        return Join(red * (1 - .8f * amount) + amount * 14, green * (1 - 1.02f * amount), blue * (1 - .78f * amount) + amount * 26);
    }

    private static (float Red, float Green, float Blue) Split(uint colour) => (colour >> 16 & 255, colour >> 8 & 255, colour & 255);

    private static uint Join(float red, float green, float blue)
    {
        return Byte(red) << 16 | Byte(green) << 8 | Byte(blue);
        static uint Byte(float value) => (uint)Math.Clamp(value, 0, 255);
    }
}
