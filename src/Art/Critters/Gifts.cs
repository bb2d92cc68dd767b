/*
 * Draws the wrapped present that a critter carries and the shower of icons that bursts from it.
 * Figure and Burst both ask IconOf, so the label on the box shows what will fly out. Positions,
 * sizes and glows are functions of time, and nothing is stored between calls.
 */
namespace BrakmorTolvin.Art;

/// <summary>Wrapped presents, each in the colours of its content, and what flies out of them.</summary>
public static class Gifts
{
    private const int PieceCount = 9;

    /// <summary>About 40 wide; it stands on 0, 0.</summary>
    public static Joint Figure(Gift gift)
    {
        (uint paper, uint ribbon) = ColoursOf(gift);
        // The gift is part of the name because paper, ribbon and icon depend on it.
        Picture box = Recipes.Picture($"gift.{gift}", new(-26, -50, 26, 6), brush =>
        {
            // The lid overlaps the top of the box and the ribbon crosses both. The round label
            // comes after the ribbon, which would otherwise cut through its left edge.
            brush.Solid(Block(-17, -26, 34, 27, 4), paper, 2.2f, .9f);
            brush.Solid(Block(-20, -32, 40, 10, 4), Light(paper, .15f), 2.2f, .9f);
            brush.Solid(Block(-4, -32, 8, 33, 1), ribbon, 1.4f);
            brush.Solid("M0 -32 C-18 -30 -16 -46 -8 -43 Q-2 -40 0 -32Z", ribbon, 1.8f);
            brush.Solid("M0 -32 C18 -30 16 -46 8 -43 Q2 -40 0 -32Z", ribbon, 1.8f);
            brush.Solid(Circle(9, -10, 9.5f), 0xFFF8EC, 1.8f, .4f, .3f);
            Icons.PaintAt(brush, IconOf(gift), 9, -10, .23f);
        }, 1.5f);
        return Joint.Group(
            Lights.Glow(0, -18, 46, 46, 0xFFF0A0, time => .4f + Wave(time, 4, .12f)),
            new Joint(box, Stance.Origin),
            Lights.Glint(0xFFFBE0, time => Stance.Sized(15, -34, .9f * Swell(Loop(time, 1.9f)))));
    }

    /// <summary>The content bursts out at 0, 0 and falls; .9 seconds long. Presents of special visitors hold more.</summary>
    public static Joint Burst(Gift gift, bool special = false)
    {
        Picture piece = Icons.Picture(IconOf(gift), special ? 44 : 30);
        float reach = special ? 130 : 84;
        return Joint.Group(
            Lights.Glow(0, 0, reach, reach, 0xFFE890, time => time < 0 ? 0 : .8f * (1 - Rush(time, 0, .5f))),
            Effects.Group(special ? PieceCount * 2 : PieceCount, i =>
            {
                // Chosen outside the time function, so a piece keeps its course during the flight.
                float across = Scatter.Between(i * 3 + 2, -1, 1) * reach;
                float up = Scatter.Between(i * 5 + 1, .7f, 1.3f) * reach;
                return new(piece, time =>
                {
                    // Height follows 2.4f² - 2.6f, where negative is up: with up at 84, half the
                    // flight gives about -59 and the end about -17. A piece has full size from a
                    // sixth of the flight, starts to fade at two thirds, and has size 0 before
                    // time 0.
                    float flight = Rush(time, 0, .9f);
                    return Stance.Sized(across * flight, (flight * flight * 2.4f - flight * 2.6f) * up, time < 0 ? 0
                        : MathF.Min(1, flight * 6), across * flight * 3, MathF.Min(1, (1 - flight) * 3));
                });
            }));
    }

    /// <summary>
    /// Cash has no arm of its own and gets the coin through the default, as would a new gift that
    /// is not added here and in ColoursOf.
    /// </summary>
    public static Icon IconOf(Gift gift) => gift switch
    {
        Gift.Mutants => Icon.Mutant,
        Gift.Gold => Icon.GoldBars,
        Gift.Video => Icon.Video,
        Gift.Snowflakes => Icon.Snowflake,
        Gift.Sweets => Icon.Sweet,
        Gift.Envelopes => Icon.Envelope,
        Gift.IceLollies => Icon.IceLolly,
        _ => Icon.Coin,
    };

    private static (uint Paper, uint Ribbon) ColoursOf(Gift gift) => gift switch
    {
        Gift.Mutants => (0xA06BF0, 0xC8FF8A),
        Gift.Gold => (0xE8344A, 0xFFD95A),
        Gift.Video => (0xFF6FB5, 0xFFF4E4),
        Gift.Snowflakes => (0xE8344A, 0xFFF4E4),
        Gift.Sweets => (0xFFA42E, 0x8A4AE0),
        Gift.Envelopes => (0xFFC83A, 0xE8304A),
        Gift.IceLollies => (0x2ECFC4, 0xFF7A6A),
        _ => (0x4FB8F5, 0xFFF4E4),
    };
}
