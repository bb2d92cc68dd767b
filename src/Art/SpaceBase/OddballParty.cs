/*
 * Builds the backdrop, with rays and a glow around 360, 420 over a stretched sky, and the confetti
 * as a layer of its own.
 */
namespace BrakmorTolvin.Art;

/// <summary>The light in which the player meets somebody who came out of a capsule.</summary>
public static class OddballParty
{
    public static Joint Figure(int neighbours = 0) => Joint.Group(
        Panorama.Stretched(Recipes.Picture("party.sky", new(0, 0, 8, 1280), static brush =>
            brush.Fade(Block(-2, -2, 12, 1284, 0), 0, 1280, 0x3A1C78, 0x8A35A0, 0xD0508A, 0x5A2470)), 0, neighbours),
        new Joint(null, new Stance(360, 420), Effects.Rays(1050, 0xFFE08A), Lights.Glow(0, 0, 440, 0xFFC04A, .6f)));

    /// <summary>
    /// Each page gets its own field, 10 wider than the page at both sides, so neighbouring fields
    /// overlap.
    /// </summary>
    public static Joint Confetti(int neighbours = 0) => Panorama.Pages(neighbours, static page =>
        new(null, new Stance(page * Theme.Page.Width, 0), Effects.Confetti(new(-10, -30, Theme.Page.Width + 10, 1300), 46)));
}
