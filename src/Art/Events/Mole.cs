namespace BrakmorTolvin.Art;

/// <summary>The neighbours underground, who come up when there is something to celebrate.</summary>
internal static class Mole
{
    /// <summary>Half out of its hill, about 70 wide and 60 high, on the ground at 0, 0.</summary>
    /// <param name="dress">Paints what it wears: its eyes are at y -44, the top of its head is at -56.</param>
    public static void Paint(Brush brush, Action dress)
    {
        brush.Solid("M-24 0 C-29 -38 -18 -57 0 -57 C18 -57 29 -38 24 0Z", 0x7A68AC, 2.6f, .8f);
        brush.Line("M-14 -33 L-25 -36 M-14 -29 L-25 -28 M14 -33 L25 -36 M14 -29 L25 -28", 0x4A3A78, 1.6f);
        brush.Solid("M-5 -27 H5 V-20 Q0 -18 -5 -20Z", White, 1.6f);
        brush.Line("M0 -25 V-20", 0x8A7AA8, 1.2f);
        brush.Solid(Oval(0, -31, 15, 8), 0xFFC8B8, 2);
        brush.Solid(Oval(0, -36, 6, 4.4f), 0xFF4A6A, 1.6f, 1.2f);
        brush.Flat(Circle(-10, -44, 2.8f), Pupil);
        brush.Flat(Circle(10, -44, 2.8f), Pupil);
        dress();
        brush.Solid("M-38 6 C-36 -8 -24 -5 -17 -10 Q0 -17 16 -10 C24 -6 36 -8 38 6Z", 0xA8623A, 2.6f, .7f);
        brush.Solid(Oval(-15, -11, 7.5f, 5.4f), 0xFFC0B0, 2);
        brush.Solid(Oval(15, -11, 7.5f, 5.4f), 0xFFC0B0, 2);
    }
}
