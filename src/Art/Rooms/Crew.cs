namespace BrakmorTolvin.Art;

/// <summary>The people who work in the rooms. They change a little more in every further world.</summary>
internal static class Crew
{
    private static readonly uint[] s_mutantSkins = [FolkLook.MutantSkin, 0x6FD88A, 0xC0E04A];
    private static readonly uint[] s_skins = [0xF6C49A, 0xC98A5E, 0xFFD9B8, 0x9A6240];

    /// <param name="facing">1 looks to the right, -1 to the left.</param>
    public static Joint Worker(Scenery world, float x, float y, uint suit, int facing, Func<double, float> frontArm, Func<double, float> backArm, Hat hat = Hat.None, Joint? held = null, float size = .97f)
    {
        FolkLook look = Member(world, suit, hat, (int)x);
        Joint figure = Folk.Figure(look, new(frontArm, backArm, x * .1f), held);
        return new(null, new Stance(x, y, 0, facing * size, size), figure);
    }

    public static Joint Worker(Scenery world, float x, float y, uint suit, int facing, float frontArm, float backArm, Hat hat = Hat.None, Joint? held = null, float size = .97f) =>
        Worker(world, x, y, suit, facing, _ => frontArm, _ => backArm, hat, held, size);

    private static FolkLook Member(Scenery world, uint suit, Hat hat, int seat)
    {
        int stage = world.Stage;
        float luck = Scatter.Of(seat + stage * 31);
        bool mutant = luck < stage * .19f;
        bool antennae = mutant && hat == Hat.None && stage >= 3;
        return new(suit)
        {
            Skin = mutant ? s_mutantSkins[seat % 3] : s_skins[seat % 4],
            Mask = stage is 1 or 2 && luck > .7f,
            Antennae = antennae,
            SecondNose = mutant && stage >= 4,
            ExtraArms = mutant && stage >= 5,
            Glows = mutant && stage == 4,
            Hat = hat == Hat.None && !antennae && luck >= .35f ? LocalHat(stage) : hat,
        };
    }

    private static Hat LocalHat(int stage) => stage switch
    {
        2 => Hat.Beanie,
        3 => Hat.Sprout,
        4 => Hat.HardHat,
        5 => Hat.Goggles,
        _ => Hat.None,
    };
}
