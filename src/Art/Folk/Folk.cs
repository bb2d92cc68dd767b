namespace BrakmorTolvin.Art;

/// <summary>
/// A survivor in a space suit, 88 units tall and looking to the right. The feet are at 0, 0; a negative scale across turns it around.
/// </summary>
public static class Folk
{
    // Higher arms would cover the face.
    private const float HighestArm = -62;
    private const float LegLength = 16;

    /// <param name="held">What the front hand holds, upright; its origin is the hand.</param>
    public static Joint Figure(FolkLook look, FolkGesture gesture, Joint? held = null)
    {
        Picture arm = FolkBody.Arm(look.Suit);
        Picture leg = FolkBody.Leg(look.Suit);
        List<Joint> pieces = [Lights.Shadow(4, 1, 33, 8, .7f)];
        if (look.Glows)
        {
            pieces.Add(Lights.Glow(0, -46, 74, 84, 0x7CFF5A, time => .75f + Wave(time, 3, .15f)));
        }
        pieces.Add(new(arm, time => new(-13, -49 + Breath(time) * .5f, gesture.BackArm(time))));
        if (look.ExtraArms)
        {
            pieces.Add(new(arm, time => new(-15, -40 + Breath(time) * .5f, gesture.BackArm(time) + 38)));
        }
        pieces.Add(Leg(-8.5f, -3, -1));
        pieces.Add(Leg(7.5f, -2, 1));
        pieces.Add(new(FolkBody.Body(look.Suit), time => new(0, -17, 0, 1 + Breath(time) * .012f, 1 - Breath(time) * .018f)));
        pieces.Add(new(FolkHead.Picture(look), time => new(2, -60 + Breath(time) * .9f, Breath(time) * 1.2f)));
        if (look.ExtraArms)
        {
            pieces.Add(new(arm, time => new(14, -40 + Breath(time) * .5f, FrontArm(time) - 42)));
        }
        if (held is not null)
        {
            pieces.Add(new(null, Hand, held));
        }
        pieces.Add(new(arm, time => new(15, ShoulderY(time), FrontArm(time))));
        return Joint.Group(pieces);

        Joint Leg(float x, float y, float side) => gesture.Stride is not { } stride
            ? new(leg, new Stance(x, y))
            : new(leg, time =>
            {
                // A leg turns around the hip, and its picture's origin is the foot.
                float turn = stride(time) * side;
                (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
                return new(x - sin * LegLength, y - LegLength + cos * LegLength, turn);
            });
        float Breath(double time) => Wave(time, 2.6f, 1, gesture.Phase);
        float ShoulderY(double time) => -41 + Breath(time) * .6f;
        float FrontArm(double time) => MathF.Max(gesture.FrontArm(time), HighestArm);
        Stance Hand(double time)
        {
            (float sin, float cos) = MathF.SinCos(FrontArm(time) * MathF.PI / 180);
            return new(15 - sin * 21, ShoulderY(time) + cos * 21);
        }
    }
}
