/*
 * Draws an arm from the shoulder at 0, 0. ShapeOf holds the numbers for each pose, and Picture,
 * Paw and IsInFront read them, so the drawing, the place of a held thing and the layering agree. A
 * new pose needs a case there and a fitting box in Reach.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The raccoon's right arms; the left ones are mirrored. An arm is one thick curve from the shoulder with a hand at its end.
/// </summary>
internal static class RaccoonArm
{
    private enum Hand
    {
        Fist,
        Finger,
        Open,
    }

    private sealed record ArmShape(string Sleeve, float WristX, float WristY, float HandTurn, Hand Hand, bool InFront = true);

    public static Picture PawOnEdge(RaccoonStage stage) => Recipes.Picture($"raccoon.paw.{stage.Resets}", new(-30, -26, 30, 34), brush =>
    {
        // The fingers are 16 wide at steps of 14, so they overlap by 2. i * i * 3 sets the outer
        // two 3 lower than the middle one.
        for (int i = -1; i < 2; i++)
        {
            brush.Solid(Block(i * 14 - 8, -16 + i * i * 3, 16, 38, 8), stage.DarkFur, 3);
        }
    }, 1.4f);

    public static bool IsInFront(ArmPose pose) => ShapeOf(pose).InFront;

    /// <summary>
    /// Measured from the shoulder of a right arm; for a mirrored arm X has to change its sign.
    /// </summary>
    public static SKPoint Paw(ArmPose pose) => new(ShapeOf(pose).WristX, ShapeOf(pose).WristY);

    public static Picture Picture(ArmPose pose, RaccoonStage stage) =>
        Recipes.Picture($"raccoon.arm.{pose}.{stage.Resets}", Reach(pose), brush => Paint(brush, ShapeOf(pose), stage), 1.4f);

    /// <summary>
    /// Hands are drawn pointing down, so a turn near 180 points up and 244 to the right. Poses
    /// without a case hang down behind the body.
    /// </summary>
    private static ArmShape ShapeOf(ArmPose pose) => pose switch
    {
        ArmPose.OnHip => new("M0 0 Q58 26 44 62 Q38 74 28 80", 20, 84, 66, Hand.Fist),
        ArmPose.PointUp => new("M0 0 Q34 -16 42 -72", 43, -78, 184, Hand.Finger),
        ArmPose.PointSide => new("M0 0 Q34 14 78 -10", 84, -14, 244, Hand.Finger),
        ArmPose.ThrownUp => new("M0 0 Q38 -6 62 -62", 65, -68, 206, Hand.Open, false),
        ArmPose.Wave => new("M0 0 Q46 8 58 -56", 60, -62, 192, Hand.Open),
        ArmPose.Hold => new("M0 0 Q30 40 8 62 Q0 66 -14 62", -18, 60, 100, Hand.Fist),
        _ => new("M0 0 Q18 34 20 76", 21, 80, -6, Hand.Fist, false),
    };

    /// <summary>
    /// Has to hold the whole hand: pointing aside, the fingertip gets to about 140 of the 160.
    /// </summary>
    private static Box Reach(ArmPose pose) => pose switch
    {
        ArmPose.PointSide => new(-26, -60, 160, 40),
        ArmPose.PointUp or ArmPose.ThrownUp or ArmPose.Wave => new(-26, -150, 120, 40),
        _ => new(-70, -26, 80, 130),
    };

    private static void Paint(Brush brush, ArmShape arm, RaccoonStage stage)
    {
        // Hand, sleeve, cuff: the sleeve hides the wrist, and the cuff hides the sleeve's end.
        // Hand and cuff share place and turn.
        brush.At(arm.WristX, arm.WristY, () => PaintHand(brush, arm.Hand, stage), 1, arm.HandTurn);
        brush.Solid(Thick(arm.Sleeve, 38), Raccoon.Coat, 3, .4f, .32f);
        brush.At(arm.WristX, arm.WristY, () => brush.Solid(Block(-22, -13, 44, 15, 6), 0xE3E7F7, 2.6f), 1, arm.HandTurn);
    }

    private static void PaintHand(Brush brush, Hand hand, RaccoonStage stage)
    {
        if (hand == Hand.Finger)
        {
            brush.Solid(Block(-14, 20, 14, 42, 7), stage.DarkFur, 3);
        }
        if (hand == Hand.Open)
        {
            foreach (float turn in (ReadOnlySpan<float>)[-44, -15, 13, 42])
            {
                brush.At(0, 14, () => brush.Solid(Block(-6.5f, 4, 13, 31, 6.5f), stage.DarkFur, 2.8f), 1, turn);
            }
        }
        // The palm covers the roots of the fingers.
        brush.Solid("M-16 -4 C-24 18 -12 34 2 33 C20 32 24 14 16 -4Z", stage.DarkFur, 3);
        brush.Line("M-4 30 V19 M6 30 V20", Dark(stage.DarkFur, .5f), 2.4f);
    }
}
