namespace BrakmorTolvin.Art;

/// <summary>
/// The twelve pictures of the mascot at one stage, for figures that are put together piece by piece. Some grow only later. The game itself
/// doesn't use it.
/// </summary>
public sealed record MascotParts(RaccoonStage Stage)
{
    public Picture? Antennae01 => Stage.Antennae > 0 ? RaccoonGrowth.Antenna(true) : null;
    public Picture? Antennae02 => Stage.Antennae > 0 ? RaccoonGrowth.Antenna(false) : null;
    public Picture ArmsManic => RaccoonArm.Picture(ArmPose.ThrownUp, Stage);
    public Picture BodyDefault => RaccoonBody.Picture;
    public Picture BodyManic => RaccoonBody.Burnt;
    public Picture? BrainGlass => Stage.HasOpenBrain ? RaccoonGrowth.BrainGlass : null;
    public Picture? BrainGlassGlow => Stage.HasOpenBrain ? RaccoonGrowth.BrainGlow : null;
    public Picture? BrainMatter => Stage.HasOpenBrain ? RaccoonGrowth.BrainMatter : null;
    public Picture HeadDeadpan => RaccoonHead.Picture(Face.Sly, Stage);
    public Picture HeadDefault => RaccoonHead.Picture(Face.Happy, Stage);
    public Picture HeadManic => RaccoonHead.Picture(Face.Grin, Stage);
    public Picture Tail => RaccoonTail.Picture(Stage);
}
