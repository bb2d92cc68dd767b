namespace BrakmorTolvin.Art;

/// <summary>
/// The first picture of the game: the mascot and some survivors cheer on a hill, with rooms in the earth below. It has an atlas page of its
/// own, which can be freed when the game is shown.
/// </summary>
public static class LoadingScenery
{
    public const string Page = "loading";
    private const float PageWidth = Theme.Page.Width;
    private const float HillTop = 720;

    /// <summary>
    /// The whole picture without texts and progress bar, on a page of 720 x 1280. Neighbours continue it to both sides in a wide window.
    /// </summary>
    public static Joint Figure(int neighbours = 0) => Joint.Group(
        Sky(neighbours),
        new Joint(null, new Stance(360, 640),
            Effects.Rays(900, 0xFFE8A0, .9f).BakedFor(Page, 1),
            Lights.Glow(0, 0, 380, 0xFFD070, .55f).BakedFor(Page, 1)),
        Clouds(neighbours),
        new Joint(null, new Stance(0, HillTop), Hillside.Soil(Page, neighbours), Hillside.Hills(Page, neighbours)),
        MiniatureRooms.Figure(Page),
        Cast(),
        new Joint(null, new Stance(360, 196), Logo.Figure().BakedFor(Page, 1)),
        Shade(neighbours));

    private static Joint Sky(int neighbours)
    {
        Picture sky = Picture("sky", new(0, 0, 8, 900), brush =>
            brush.Fade(Block(-2, -2, 12, 904, 0), 0, 860, 0x4A2A98, 0xB04AA8, 0xF8707A, 0xFFC46B, 0xFFE89A));
        Picture stars = Picture("stars", new(0, 0, PageWidth, 304), brush =>
        {
            for (int i = 0; i < 50; i++)
            {
                brush.Flat(Circle(Scatter.Of(i) * 720, Scatter.Of(i + 90) * 300, Scatter.Between(i + 7, .8f, 2.4f)), White,
                    Scatter.Between(i, .3f, .8f));
            }
        });
        return Joint.Group(Panorama.Stretched(sky, 0, neighbours), Panorama.Repeated(stars, 0, neighbours));
    }

    private static Joint Clouds(int neighbours)
    {
        Picture cloud = Picture("cloud", new(-110, -52, 110, 24), brush =>
            brush.Fade("M-90 16 C-112 10 -100 -18 -74 -14 C-66 -46 -20 -48 -8 -24 C12 -44 54 -36 56 -8 C84 -16 104 8 86 16Z", -44, 16,
                0xFFF4E8, 0xFFB8A8));
        float width = PageWidth * (neighbours * 2 + 1) + 320;
        return Effects.Group(5 * (neighbours * 2 + 1), i =>
        {
            float height = Scatter.Between(i + 4, 400, 660);
            float speed = 6 + i % 5 * 2;
            return new Joint(cloud, time =>
                Stance.Sized(Loop(time, width / speed, Scatter.Of(i * 5)) * width - 160 - neighbours * PageWidth, height,
                Scatter.Between(i, .6f, 1.3f), 0, .7f));
        });
    }

    private static Joint Cast() => Joint.Group(
        Cheering(58, 888, 1, new(0xFFC42B) { Hat = Hat.HardHat }, 1.25f, 0),
        Cheering(150, 866, 1, new(0x4FA8F0) { Mask = true }, 1.2f, 1),
        Cheering(602, 868, -1, new(0xF25F4C) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true }, 1.25f, 2),
        Cheering(680, 890, -1, new(0xB07BF0) { Hat = Hat.Headphones }, 1.2f, 3),
        Standing(Raccoon.Figure(RaccoonPose.Triumph), 360, 852, 1.12f),
        Standing(RedButton.Figure(), 360, 880, .74f));

    private static Joint Standing(Joint figure, float x, float y, float size) =>
        new(null, Stance.Sized(x, y, size), figure.BakedFor(Page, size));

    private static Joint Cheering(float x, float y, int facing, FolkLook look, float size, float phase) => new(
        null,
        time => new(x, y - MathF.Abs(Wave(time, 4, 9, phase)), 0, facing * size, size),
        Folk.Figure(look, FolkGesture.Cheer(phase)).BakedFor(Page, size));

    /// <summary>Darkens the earth behind the progress bar and the tip.</summary>
    private static Joint Shade(int neighbours) => Panorama.Stretched(
        Picture("shade", new(0, 0, 8, 200), brush => brush.Veil(Block(-2, -2, 12, 204, 0), new(0, 0), new(0, 90), Night, 0, .8f)), 1130,
            neighbours);

    private static Picture Picture(string name, Box bounds, Action<Brush> paint) =>
        Recipes.Picture($"{Page}.{name}", bounds, paint, 1, Page);
}
