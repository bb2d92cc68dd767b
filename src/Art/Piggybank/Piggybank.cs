/*
 * Paints the pig as separate pictures that fit when laid on the same origin. Piece shifts each of
 * the pig's layers from its middle to the ground, while Shard keeps an origin of its own. Glass
 * ties the layers together: Body darkens that circle, the savings are clipped to it and Porthole
 * leaves it open. The savings are set up once for each level, and SavingsOf only picks one.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The piggy bank with a porthole that shows its gold. 0, 0 is the ground between its feet, and it looks to the left. The savings lie
/// between body and porthole.
/// </summary>
public static class Piggybank
{
    public const int Levels = 12;

    private const uint Pink = 0xFF8FB4;
    private const uint Hoof = 0x8A3A78;

    /// <summary>The pieces were drawn around the pig's middle.</summary>
    private const float Middle = -164;
    private const float GlassX = 66;
    private const float GlassY = 20;
    private const float GlassRadius = 86;

    /// <summary>
    /// The index is the level, 0 to Levels, which makes 13 pictures. SavingsOf rounds to the
    /// nearest: a share of .04 gives .48 and shows level 0, while .99 gives 11.88 and shows the
    /// full pig.
    /// </summary>
    private static readonly Picture[] s_savings = [.. Enumerable.Range(0, Levels + 1).Select(Savings)];

    public static Picture Body { get; } = Piece("body", new(-170, -170, 250, 172), static brush =>
    {
        brush.Tube("M176 -26 C206 -20 216 -54 196 -58 C180 -60 182 -36 202 -40 C220 -44 226 -62 224 -76", Pink, 11);
        foreach (float x in (ReadOnlySpan<float>)[-98, -30, 62, 122])
        {
            // The far legs are darker and 8 shorter. The test compares with the very numbers in
            // the list, so a leg that is moved there must be changed here too.
            bool isFar = x is -30 or 62;
            brush.Solid(Block(x - 26, 84, 52, isFar ? 70 : 80, 18), Dark(Pink, isFar ? .3f : .12f), 3.2f);
            brush.Solid(Block(x - 26, isFar ? 138 : 146, 52, 18, 8), Hoof, 2.6f);
        }

        // Covers the tops of the legs and the root of the tail, so it has to follow them.
        brush.Solid(Oval(18, 0, 178, 140), Pink, 3.4f, .8f, .5f, 13);
        brush.Flat(Oval(-20, -112, 40, 8), White, .5f);
        brush.Solid(Block(8, -142, 66, 15, 7), 0x6A2458, 2.6f, 0, .5f);
        brush.Fade(Glass, GlassY - GlassRadius, GlassY + GlassRadius, 0x3A1E5A, 0x7A3A78);
    });

    public static Picture Porthole { get; } = Piece("porthole", new(-44, -92, 176, 132), static brush =>
    {
        brush.Inside(Glass, () =>
        {
            // The stroke is centred on the edge and clipped to the glass, so only its inner 8
            // shows, as a shadow under the rim.
            brush.Line(Glass, 0x140620, 16, .35f);
            brush.Line("M2 8 C4 -26 24 -46 54 -50", White, 11, .65f);
            brush.Line("M74 -52 h8", White, 10, .55f);
        });
        // Cutting out the glass leaves a ring 17 wide, through which the savings can be seen.
        brush.Solid(Circle(GlassX, GlassY, 103).Without(Glass), 0xFFB52E, 3.2f, .9f);
        // Eight bolts, 45 degrees apart. 94.5 is halfway between the radii 86 and 103, and .39 is
        // about half a step, so none sits exactly at the top or the side.
        for (int bolt = 0; bolt < 8; bolt++)
        {
            (float sin, float cos) = MathF.SinCos(bolt * MathF.PI / 4 + .39f);
            brush.Solid(Circle(GlassX + 94.5f * cos, GlassY + 94.5f * sin, 4), 0xFFE9A0, 1.4f);
        }
    });

    public static Picture Head { get; } = Piece("head", new(-220, -160, -24, 60), static brush =>
    {
        brush.Solid("M-88 -92 C-84 -140 -58 -152 -42 -146 C-38 -124 -44 -102 -62 -84Z", Dark(Pink, .1f), 3.2f);
        brush.Solid("M-172 -86 C-190 -132 -176 -150 -160 -154 C-138 -138 -130 -116 -132 -96Z", Pink, 3.2f);
        brush.Solid("M-166 -98 C-174 -124 -168 -136 -160 -140 C-148 -130 -144 -114 -146 -102Z", 0xE85A90, 0);
        brush.Solid(Oval(-120, -28, 88, 80), Pink, 3.4f, .8f, .45f, 10);
        brush.Solid("M-176 -80 C-172 -138 -78 -142 -66 -84 L-50 -80 Q-48 -70 -60 -70 Q-122 -88 -182 -66 Q-188 -76 -176 -80Z", 0xFFD23F, 3.2f,
            .9f);
        brush.Solid("M-130 -128 Q-120 -132 -110 -128 L-106 -82 Q-120 -86 -134 -82Z", 0xFFEA98, 2.4f);
        // The face goes over head and hat, so it comes last.
        PaintFace(brush);
    });

    /// <summary>A piece of the broken pig, to be flung about.</summary>
    public static Picture Shard { get; } = Recipes.Picture("piggy.shard", new(-34, -30, 34, 30), static brush =>
        brush.Solid("M-28 8 L-14 -22 L16 -24 L28 4 L6 24Z", Pink, 3, .8f), 1.2f);

    private static Shape Glass => Circle(GlassX, GlassY, GlassRadius);

    /// <param name="share">How full the pig is, from 0 to 1.</param>
    public static Picture SavingsOf(float share) => s_savings[(int)MathF.Round(Math.Clamp(share, 0, 1) * Levels)];

    private static Picture Savings(int level) => Piece($"savings.{level}", new(-24, -70, 156, 110), brush => brush.Inside(Glass, () =>
    {
        // From 22 at level 0 over 91 at level 6 to 160 at level 12. The heap's foot at 122 lies 16
        // below the glass, so even level 0 shows some gold, and the full heap ends a little under
        // the upper rim. The halo rises with it.
        float height = 22 + 138f * level / Levels;
        brush.Halo(GlassX, GlassY + GlassRadius - height + 40, 120, 0xFFD23F, .7f);
        Ingots.PaintHeap(brush, GlassX, 122, 88, height, .82f);
    }));

    /// <summary>
    /// Bounds and drawing move by the same Middle. The near hooves end at 164, so -164 sets them on
    /// 0; shifting only one of the two would cut the picture off.
    /// </summary>
    private static Picture Piece(string name, Box bounds, Action<Brush> paint) => Recipes.Picture($"piggy.{name}",
        new(bounds.Left, bounds.Top + Middle, bounds.Right, bounds.Bottom + Middle), brush => brush.At(0, Middle, () => paint(brush)));

    private static void PaintFace(Brush brush)
    {
        foreach (float x in (ReadOnlySpan<float>)[-160, -92])
        {
            brush.Flat(Oval(x, -42, 12, 15), Pupil);
            brush.Flat(Circle(x - 4, -48, 5), White);
            brush.Flat(Circle(x + 4, -37, 2.4f), White, .7f);
        }

        brush.Flat(Oval(-180, -6, 13, 8), 0xFF5078, .5f);
        brush.Flat(Oval(-62, -6, 15, 9), 0xFF5078, .5f);
        // The snout covers the inner parts of the cheeks and needs its place after them.
        brush.Solid(Oval(-130, -12, 35, 26), 0xFFB4CC, 3, .8f);
        brush.Flat(Oval(-142, -12, 6, 9), 0x8A2A58);
        brush.Flat(Oval(-119, -12, 6, 9), 0x8A2A58);
        brush.Line("M-148 24 Q-126 40 -102 22", 0x8A2A58, 4.6f);
    }
}
