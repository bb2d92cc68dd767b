/*
 * Builds the scenery behind every film, from back to front: sky, towers, the film's own
 * background, hills, rooms and blackout. Figure lists these layers, and a later one covers an
 * earlier one, so their order matters. The veil, the falling towers, the scorched hills and the
 * dying lights are timed from the film's Impact, so a film that moves Impact moves them too.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// Where the world ends: sky, hills and four rooms below them. After the impact the hill is scorched and the lights are out.
/// </summary>
internal static class EndingSet
{
    private const float HillTop = 720;
    private const float SkyHeight = 900;

    public static Joint Figure(Ending ending, (uint Top, uint Middle, uint Low) sky, uint scorched, Joint behind, int neighbours)
    {
        Joint hills = Hillside.Hills(Ending.Page, neighbours);
        return Joint.Group(
            Sky(ending.Name, sky, neighbours),
            Screens.Veil(0x3A1850, time => .5f * After(time), neighbours),
            Skyline(ending, sky, neighbours),
            behind,
            new Joint(null, new Stance(0, HillTop), Hillside.Soil(Ending.Page, neighbours), hills),
            new Joint(null, new Stance(0, HillTop), Tinted(hills, scorched)).Between(ending.Impact, double.MaxValue),
            MiniatureRooms.Figure(Ending.Page),
            Effects.Group(4, i => Blackout(i, ending.Impact)));

        float After(double time) => Ramp(time, ending.Impact, ending.Impact + .1f);
    }

    /// <summary>
    /// The film's name is part of the picture's name, as the colours differ from film to film. The
    /// strip is only 8 units wide and gets stretched; painting 2 units past its edges keeps them
    /// solid.
    /// </summary>
    private static Joint Sky(string name, (uint Top, uint Middle, uint Low) colours, int neighbours)
    {
        // It reaches past the window, which is shaken.
        Picture sky = Recipes.Picture($"ending.sky.{name}", new(0, -50, 8, SkyHeight), brush =>
            brush.Fade(Block(-2, -52, 12, SkyHeight + 54, 0), 0, 830, colours.Top, colours.Middle, colours.Low), .5f, Ending.Page);
        return Panorama.Stretched(sky, 0, neighbours);
    }

    /// <summary>The towers of the old world. They sink when the new one ends as well.</summary>
    private static Joint Skyline(Ending ending, (uint Top, uint Middle, uint Low) sky, int neighbours)
    {
        uint colour = Mix(sky.Low, sky.Middle, .72f);
        Picture[] towers = [.. Enumerable.Range(0, 3).Select(i =>
            Recipes.Picture($"ending.tower{i}.{ending.Name}", new(-40, -190, 40, 40), brush => PaintTower(brush, i, colour)))];
        int count = 10 * (neighbours * 2 + 1);
        return Effects.Group(count, i =>
        {
            // Each tower has a slot of 72 units, ten to a page, and a scattered place within it.
            // With one neighbour and a scatter of .5, tower 12 stands at 12.5 * 72 - 720 = 180.
            float x = (i + Scatter.Of(i)) * 72 - neighbours * Theme.Page.Width;
            float fall = ending.Impact + Scatter.Of(i + 4) * .5f;
            float lean = Scatter.Between(i + 9, -26, 26);
            return new(towers[i % 3], time =>
            {
                float fallen = Rush(time, fall, fall + 1.2f);
                return new(x, 806 + fallen * fallen * 110, lean * fallen * fallen, 1, Scatter.Between(i + 2, .75f, 1.15f));
            });
        });
    }

    private static void PaintTower(Brush brush, int look, uint colour)
    {
        float height = 120 + look * 26;
        // The three roof steps add up to 52 for each look, since the last loses what the first
        // gains; so the right wall stands at 26.
        brush.Fade($"M-26 60 V{-height} l{20 + look * 6} {look * 9 - 12} l14 10 l{18 - look * 6} {8 - look * 7} V60Z", -height, 20, colour,
            Light(colour, .2f));
        for (int i = 0; i < 12; i++)
        {
            if (Scatter.Of(i + look * 12) > .45f)
            {
                brush.Flat(Block(-18 + i % 3 * 14, -height + 24 + i / 3 * 22, 8, 11, 1), 0xFFE8A0, .75f);
            }
        }
    }

    /// <summary>
    /// Copies direct children only and freezes each at its pose for time 0, so the group has to be
    /// flat and still.
    /// </summary>
    private static Joint Tinted(Joint group, uint tint) =>
        Joint.Group([.. group.Children.Select(child => new Joint(child.Picture, child.At(0)) { Tint = tint })]);

    /// <summary>A room whose light flickers and dies. Two eyes are left.</summary>
    private static Joint Blackout(int room, float impact)
    {
        Picture dark = Recipes.Picture("ending.blackout", new(0, 0, 320, 86), brush => brush.Flat(Block(0, 0, 320, 86, 11), 0x140A28), .5f,
            Ending.Page);
        Picture eyes = Recipes.Picture("ending.eyes", new(-18, -12, 18, 12), brush =>
        {
            brush.Eye(-8, 0, 6.5f);
            brush.Eye(8, 0, 6.5f);
        }, 1.2f, Ending.Page);
        // Rooms go dark .16 seconds apart, from .5 after the impact for room 0 to .98 for room 3.
        // The eyes appear .3 later.
        float lastLight = impact + .5f + room * .16f;
        float home = 70 + Scatter.Of(room + 4) * 180;
        // Rooms lie two by two: room 3 gets x = 28 + 344 = 372 and y = 938 + 109 = 1047.
        return new(null, new Stance(28 + room % 2 * 344, 938 + room / 2 * 109),
            new Joint(dark, time => new(0, 0, 0, 1, 1, time < impact ? 0 : time < lastLight ? .4f + Wave(time, 60, .4f) : .86f)),
            new Joint(eyes, time => new(home, 58, 0, 1, Loop(time, 1.7f, Scatter.Of(room)) < .08f ? .1f : 1,
                Ramp(time, lastLight + .3f, lastLight + .4f))));
    }
}
