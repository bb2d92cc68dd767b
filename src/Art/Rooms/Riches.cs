/*
 * Supplies the extras RoomArt asks for when a room is gold or platinum. Carpet, mouldings and
 * trophy go into the still picture, while Shine returns the joints that move. PaintTrophy and
 * Shine get the same foot from RoomArt, which keeps the gleam on the trophy. The methods test for
 * one of the two metals and treat any other value as the second, so it is the caller that holds
 * back lower metals.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>What a golden or platinum room has more: a carpet, a trophy of its own icon, and crystals along the ceiling.</summary>
internal static class Riches
{
    public static void PaintCarpet(Brush brush, Metal metal)
    {
        brush.Flat(Quad(112, 144, 518, 144, 578, 174, 52, 174), metal == Metal.Gold ? 0xC2334Du : 0x5A4FD0u, .9f);
        brush.Line(Quad(122, 147, 508, 147, 560, 171, 70, 171), Theme.MetalColour(metal), 2.4f);
    }

    /// <summary>Metal strips at the foot and the head of the back wall, in gold with gems.</summary>
    public static void PaintMouldings(Brush brush, Metal metal)
    {
        uint colour = Theme.MetalColour(metal);
        brush.Solid(Block(WallLeft - 6, WallTop + 4, WallWidth + 12, 6, 2), colour, 1.6f, 1);
        brush.Solid(Block(WallLeft - 6, WallBottom - 7, WallWidth + 12, 6, 2), colour, 1.6f, 1);
        // The metal test is part of the loop condition, so platinum strips get no gems.
        for (int i = 0; metal == Metal.Gold && i < 12; i++)
        {
            float x = WallLeft + (i + .5f) * WallWidth / 12;
            brush.Solid(Polygon(new(x - 5, WallTop + 7), new(x, WallTop + 2), new(x + 5, WallTop + 7), new(x, WallTop + 13)), 0xFF4D6B,
                1.2f, 1);
        }
    }

    public static void PaintTrophy(Brush brush, SKPoint foot, Icon icon, Metal metal) => brush.At(foot.X, foot.Y, () =>
    {
        uint colour = Theme.MetalColour(metal);
        brush.Solid("M-21 0 L-16 -16 H16 L21 0Z", 0x5A4390, 2.2f);
        brush.Solid(Block(-19, -21, 38, 7, 3), colour, 2, .9f);
        brush.Solid(Block(-12, -10, 24, 6, 2), colour, 1.4f, .9f);
        using SKColorFilter gilding = Gilding(metal);
        using var layer = new SKPaint { ColorFilter = gilding };
        // Skia applies the paint's filter when Restore merges the layer, so filter and paint must
        // live until then. The base is painted before the layer and keeps its own colours.
        brush.Canvas.SaveLayer(layer);
        Icons.PaintAt(brush, icon, 0, -39, .62f);
        brush.Canvas.Restore();
    });

    public static Joint Shine(SKPoint foot, Metal metal)
    {
        Joint trophy = new(null, new Stance(foot.X, foot.Y),
            Lights.Glow(0, -38, 52, 52, Theme.MetalColour(metal), .28f),
            Effects.Sparkles(new(-20, -62, 20, -18), 4, metal == Metal.Gold ? 0xFFF4B0u : 0xE8FFFFu, .9f));
        // The chandelier is grouped beside the trophy, not under it, because its positions count
        // from the room's corner and not from the foot.
        return metal == Metal.Platinum ? Joint.Group(trophy, Chandelier()) : trophy;
    }

    private static Joint Chandelier()
    {
        Picture crystal = Recipes.Picture("crystal", new(-8, -4, 8, 26), brush =>
        {
            brush.Line("M0 -2 V8", Outline, 2);
            brush.Solid("M-5 12 L0 6 L5 12 L0 24Z", 0xC8FAFF, 1.6f, 1);
        }, 1.4f);
        // The row bows upward: crystals 0 and 13 hang at y 14.85, crystals 6 and 7 at 9.45.
        return Joint.Group(
            Effects.Group(14, i => new Joint(crystal, time => new(66 + i * 38.4f, 9 + MathF.Abs(i - 6.5f) * .9f, Sway(time, i)))),
            Effects.Sparkles(new(60, 18, 570, 32), 6, 0xE8FFFF, .7f));

        // A draught runs along them every nine seconds.
        static float Sway(double time, int crystal)
        {
            // Stretching the cycle to 0 to 4 leaves only its first quarter below 1, so a crystal
            // swings for 2.25 of the 9 seconds. Each one is shifted by .012 of the cycle, about
            // .11 seconds, from its neighbour.
            float draught = Loop(time, 9, crystal * -.012f) * 4;
            return draught < 1 ? Swell(draught) * Wave(time, 6, 9, crystal * .5f) : 0;
        }
    }

    /// <summary>Repaints anything in one metal, by its brightness.</summary>
    public static SKColorFilter Gilding(Metal metal)
    {
        (float Dark, float Light)[] channels = metal == Metal.Gold
            ? [(.36f, 1.05f), (.12f, .92f), (.02f, .42f)]
            : [(.02f, .86f), (.14f, 1.06f), (.34f, 1.08f)];
        // Three rows of five and the alpha row make the 20 values Skia expects. Black turns into
        // the Dark colour, and brighter input climbs by the span from there. The last row keeps
        // alpha, so empty parts of the trophy's layer stay empty.
        return SKColorFilter.CreateColorMatrix(
        [
            .. channels.SelectMany(channel => Row(channel.Dark, channel.Light - channel.Dark)),
            0, 0, 0, 1, 0,
        ]);

        static float[] Row(float dark, float span) => [span * .36f, span * .56f, span * .2f, 0, dark];
    }
}
