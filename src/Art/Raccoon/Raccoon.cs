namespace BrakmorTolvin.Art;

/// <summary>The mascot: a raccoon scientist, about 310 units tall, who breathes and waves. The feet are at 0, 0.</summary>
public static class Raccoon
{
    internal const uint DarkFur = 0x44336A;
    internal const uint PaleFur = 0xFFF3EA;
    internal const uint Coat = 0xF7F8FF;
    internal const uint DarkLine = 0x2B1840;

    private const float ShoulderX = 48;
    private const float ShoulderY = -136;

    public static Joint Figure(RaccoonPose pose)
    {
        List<Joint> pieces = [Lights.Shadow(0, 4, 92, 17, .55f), Tail(pose)];
        Joint leftArm = Arm(pose.LeftArm, -1, pose.Stage);
        Joint rightArm = Arm(pose.RightArm, 1, pose.Stage);
        bool leftInFront = RaccoonArm.IsInFront(pose.LeftArm);
        bool rightInFront = RaccoonArm.IsInFront(pose.RightArm);

        AddIf(!leftInFront, leftArm);
        AddIf(!rightInFront, rightArm);
        pieces.Add(new(RaccoonBody.Picture, time => new(0, 0, 0, 1, 1 + Breath(time) * .008f)));
        AddIf(leftInFront, leftArm);
        pieces.Add(new(null, time => new(0, -212 + Breath(time) * 2.4f, Breath(time) * 1.6f + pose.HeadTurn), Head(pose.Face, pose.Stage)));
        if (pose.Held is { } held)
        {
            SKPoint paw = RaccoonArm.Paw(pose.RightArm);
            pieces.Add(new(null, new Stance(ShoulderX + paw.X, ShoulderY + paw.Y), held));
        }
        AddIf(rightInFront, rightArm);
        return Joint.Group(pieces);

        void AddIf(bool wanted, Joint joint)
        {
            if (wanted)
            {
                pieces.Add(joint);
            }
        }
    }

    /// <summary>The face that stands for the game on the desktop.</summary>
    public static Picture Icon => RaccoonHead.Picture(Face.Grin, RaccoonStage.All[0]);

    /// <summary>Only the head, for portraits; 0, 0 is between the eyes.</summary>
    public static Joint Portrait(Face face, RaccoonStage? stage = null) =>
        new(null, time => new(0, 0, Breath(time) * 1.6f - 3), Head(face, stage ?? RaccoonStage.All[0]));

    /// <summary>Two paws that hold the upper edge of a panel; they belong in front of it, with 0, 0 on the middle of the edge.</summary>
    public static Joint PawsOnEdge(RaccoonStage? stage = null)
    {
        Picture paw = RaccoonArm.PawOnEdge(stage ?? RaccoonStage.All[0]);
        return Joint.Group(new Joint(paw, new Stance(-100, 0)), new Joint(paw, new Stance(100, 0)));
    }

    private static float Breath(double time) => Wave(time, 2.4f);

    private static Joint Head(Face face, RaccoonStage stage) =>
        Joint.Group([.. RaccoonGrowth.Behind(stage), new Joint(RaccoonHead.Picture(face, stage), Stance.Origin)]);

    private static Joint Tail(RaccoonPose pose)
    {
        float side = pose.TailLeft ? -1 : 1;
        return new(RaccoonTail.Picture(pose.Stage), time => new(34 * side, -30, Breath(time) * 3 * side, side));
    }

    private static Joint Arm(ArmPose pose, float side, RaccoonStage stage)
    {
        float swing = pose == ArmPose.Wave ? 7 : 2;
        return new(RaccoonArm.Picture(pose, stage), time =>
            new(side * ShoulderX, ShoulderY + Breath(time), Breath(time) * swing * side, side));
    }
}
