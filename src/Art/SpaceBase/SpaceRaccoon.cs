/*
 * Sets the shared raccoon figure, shrunk and in a fixed pose, under a helmet that bobs by itself.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon on the moon: in a glass helmet, and proud of his machine.</summary>
public static class SpaceRaccoon
{
    private const float Size = .62f;

    private static readonly Picture s_helmet = Recipes.Picture("space.helmet", new(-92, -82, 92, 96), static brush =>
    {
        Shape glass = Oval(0, 0, 86, 76);
        brush.Glass(glass, 0, 0, 86, .5f);
        brush.Line(glass, 0x3A3A8A, 3.4f, .8f);
        brush.Line(Oval(0, 0, 83, 73), White, 2.4f, .8f);
        brush.Line("M-66 -18 Q-56 -50 -24 -58", White, 8, .8f);
        brush.Solid("M-52 56 Q0 84 52 56 L56 66 Q0 98 -56 66Z", Honey, 2.8f, .9f);
    });

    /// <summary>
    /// The helmet is a sibling of the shrunken joint, not its child, so Size does not touch it: a
    /// new Size needs a new helmet height too. It comes second to lie over the face.
    /// </summary>
    public static Joint Figure(RaccoonStage stage) => Joint.Group(
        new Joint(null, Stance.Sized(0, 0, Size),
            Raccoon.Figure(new RaccoonPose { Face = Face.Happy, LeftArm = ArmPose.PointSide, RightArm = ArmPose.OnHip, Stage = stage })),
        new Joint(s_helmet, static time => new(0, -146 + Wave(time, 2.4f, 1.4f))));
}
