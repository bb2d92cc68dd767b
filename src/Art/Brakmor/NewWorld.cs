/*
 * Builds the sunrise scene in two halves that the caller puts together: Figure gives sky, sun,
 * clouds, confetti and hills, and Cast gives the raccoon with two cheering mutants on either side.
 * Figure repeats its scenery for the neighbouring pages, while the sun and the cast stand on the
 * middle page alone. Both use page coordinates, with the hills starting at HillTop and the feet
 * near Ground.
 */
namespace BrakmorTolvin.Art;

/// <summary>The first morning of a new world: a rising sun over fresh hills, and everybody is there again.</summary>
public static class NewWorld
{
    /// <summary>
    /// Also handed to Hillside along with the neighbours, so that its soil and hills are made under
    /// this page's name.
    /// </summary>
    public const string Page = "newworld";
    private const float HillTop = 794;

    /// <summary>Where people stand.</summary>
    public const float Ground = 944;

    /// <summary>
    /// The sun's middle sways around 800, just below HillTop at 794. The hills have to stay last in
    /// the group, as they cover its lower half and make it rise.
    /// </summary>
    public static Joint Figure(int neighbours = 0) => Joint.Group(
        Panorama.Stretched(Picture("sky", new(0, 0, 8, 900), brush =>
            brush.Fade(Block(-2, -2, 12, 904, 0), 0, 840, 0x2A5FC8, 0x48B0F0, 0xB8ECFF, 0xFFF0B8, 0xFFD070)), 0, neighbours),
        new Joint(null, time => new(360, 800 + Wave(time, .8f, 4)),
            Effects.Rays(1000, 0xFFF4C8, .8f),
            Lights.Glow(0, 0, 460, 0xFFD860, .9f),
            new Joint(Picture("sun", new(-104, -104, 104, 104), PaintSun), Stance.Origin)),
        Sky(neighbours),
        Panorama.Pages(neighbours, page =>
            new(null, new Stance(page * Theme.Page.Width, 0), Effects.Confetti(new(0, -20, Theme.Page.Width, 900), 26))),
        new Joint(null, new Stance(0, HillTop), Hillside.Soil(Page, neighbours), Hillside.Hills(Page, neighbours, 0x9EDC7A, 0x6CCB4C)));

    /// <summary>The mascot and its mutants after so many ends of the world.</summary>
    public static Joint Cast(RaccoonStage stage) => Joint.Group(
        Cheering(62, 6, 1, new(0xFFC42B) { Hat = Hat.HardHat }, 0),
        Cheering(164, -10, 1, new(0x4FA8F0) { SecondNose = true }, 1),
        Cheering(572, -10, -1, new(0xF25F4C) { ExtraArms = true }, 2),
        Cheering(668, 6, -1, new(0xB07BF0) { Hat = Hat.Headphones }, 3),
        new Joint(null, Stance.Sized(360, Ground + 4, 1), Raccoon.Figure(RaccoonPose.Triumph with { Stage = stage })));

    /// <summary>
    /// The facing of 1 or -1 goes into the horizontal scale and mirrors the figure, so both sides
    /// look to the middle. The absolute value lets the hop go only upwards from the ground, and the
    /// phase keeps the four out of step. Skin, antennae and mood are set here and override those of
    /// the look.
    /// </summary>
    private static Joint Cheering(float x, float y, int facing, FolkLook look, float phase) => new(
        null,
        time => new(x, Ground + y - MathF.Abs(Wave(time, 4, 12, phase)), 0, facing * 1.2f, 1.2f),
        Folk.Figure(look with { Skin = FolkLook.MutantSkin, Antennae = true, Mood = Mood.Cheering }, FolkGesture.Cheer(phase)));

    private static Joint Sky(int neighbours)
    {
        Picture cloud = Picture("cloud", new(-70, -40, 70, 20), brush => Clouds.Paint(brush, White));
        // The heights keep the clouds off the hills: the lowest at 760, at the largest size of
        // 1.7, reaches 20 * 1.7 = 34 further down, which is just HillTop.
        return Panorama.Crossing(neighbours, 4, 9, _ => cloud, (i, _) =>
            Stance.Sized(0, Scatter.Between(i + 3, 520, 760), Scatter.Between(i, .8f, 1.7f), 0, .85f));
    }

    private static void PaintSun(Brush brush)
    {
        // The radius of 96 leaves 8 free up to the picture's bounds of 104, and the paler disc of
        // 84 leaves a darker rim of 12.
        brush.Solid(Circle(0, 0, 96), 0xFFD23F, 0, 1, .2f, 12);
        brush.Flat(Circle(0, 0, 84), 0xFFEFA0, .5f);
    }

    private static Picture Picture(string part, Box bounds, Action<Brush> paint) =>
        Recipes.Picture($"{Page}.{part}", bounds, paint, 1, Page);
}
