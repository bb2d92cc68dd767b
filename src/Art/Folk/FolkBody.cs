/*
 * Makes a suit's parts as separate pictures, so that Folk.Figure can place and turn each by
 * itself. Each part is painted around its own origin: the foot for the leg, the shoulder for the
 * arm, a point just above the lower hem for the body. The offsets in Figure count on these
 * origins, so a shape that is moved here must be followed there.
 */
namespace BrakmorTolvin.Art;

/// <summary>A survivor's suit: body with air tank, leg and arm. The arm hangs down from its shoulder at 0, 0.</summary>
internal static class FolkBody
{
    private const float Sharpness = 1.5f;

    public static Picture Body(uint suit) =>
        Recipes.Picture($"folk.body.{suit:x}", new(-30, -42, 24, 8), brush => PaintBody(brush, suit), Sharpness);

    public static Picture Leg(uint suit) =>
        Recipes.Picture($"folk.leg.{suit:x}", new(-14, -24, 17, 9), brush => PaintLeg(brush, suit), Sharpness);

    public static Picture Arm(uint suit) =>
        Recipes.Picture($"folk.arm.{suit:x}", new(-12, -8, 12, 32), brush => PaintArm(brush, suit), Sharpness);

    public static void PaintBody(Brush brush, uint suit)
    {
        Shape body = "M-15 -36 Q0 -42 15 -36 C21 -24 21 -10 17 0 Q0 6 -17 0 C-21 -10 -21 -24 -15 -36 Z";
        // The tank spans x -25 to -9 and comes first, so that the body covers its front part and
        // only the back sticks out.
        brush.Solid(Block(-25, -33, 16, 26, 6), 0x7D8AA5);
        brush.Flat(Block(-22.5f, -29, 4, 16, 2), 0xDDE8F5, .6f);
        brush.Solid(body, suit, 2.2f, .55f);
        brush.Inside(body, () =>
        {
            brush.Line("M-24 -11 Q0 -4 24 -11", Dark(suit, .6f), 6.5f);
            brush.Line("M-24 -11.5 Q0 -4.5 24 -11.5", Dark(suit, .34f), 4);
        });
        brush.Solid(Block(-1, -12, 9, 8, 2), 0xFFE28A, 1.4f);
        brush.Line("M4 -35 V-14", Dark(suit, .4f), 1.3f);
        brush.Solid(Circle(-8, -24, 4.4f), Mix(suit, White, .75f), 1.2f);
        brush.Flat(Star(-8, -24, 3, 1.4f), 0xE8574A);
    }

    public static void PaintLeg(Brush brush, uint suit)
    {
        brush.Solid(Block(-7, -20, 14, 18, 5), Dark(suit, .12f));
        brush.Solid("M-8 -6 H6 Q14 -5 13 2 Q12 4 9 4 H-6 Q-9 4 -9 0 Z", 0x5C4A7D);
    }

    public static void PaintArm(Brush brush, uint suit)
    {
        brush.Solid("M-6 -2 Q0 -8 6 -2 L7 17 H-7 Z", suit);
        // The glove's middle lies 14 + 14 / 2 = 21 below the shoulder, the distance at which
        // Folk.Figure puts a held thing.
        brush.Solid(Block(-8, 14, 16, 14, 7), Mix(suit, White, .78f));
    }
}
