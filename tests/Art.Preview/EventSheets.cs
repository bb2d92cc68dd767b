/*
 * Sets the art of the timed events side by side, one cell or band for each season in the list.
 * Positions follow from the list index, so reordering the arrays reorders the sheets.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

/// <summary>The scenes, decorations and icons of timed events, side by side.</summary>
internal static class EventSheets
{
    private static readonly Season[] s_seasons = [Season.Christmas, Season.Halloween, Season.LunarNewYear, Season.JulyFourth];

    private static readonly Icon[] s_icons =
        [Icon.Snowflake, Icon.Bauble, Icon.Sweet, Icon.Lantern, Icon.Envelope, Icon.PaperDragon, Icon.IceLolly, Icon.Firework];

    /// <summary>
    /// Stages fill two columns, so index 3 lies at 364 and 230. The same icons follow at 96 in two
    /// rows of four, then at 32 in one row.
    /// </summary>
    public static Joint ComposeStages() => Joint.Group([.. s_seasons.Select(static (season, i) =>
        new Joint(null, Stance.Sized(4 + i % 2 * 360, 10 + i / 2 * 220, .54f),
            new Joint(EventStages.Of(season), Stance.Origin), EventStages.Air(season))),
        .. s_icons.Select(static (icon, i) => new Joint(Icons.Picture(icon, 96), new Stance(90 + i % 4 * 180, 520 + i / 4 * 110))),
        .. s_icons.Select(static (icon, i) => new Joint(Icons.Picture(icon, 32), new Stance(60 + i * 84, 710))),
    ]);

    // From the bottom up: each sky hides what is above it.
    public static Joint ComposeDecorations() => Joint.Group([.. s_seasons.Reverse().SelectMany(static (season, i) =>
    {
        // Counts rows back from the reversed index: the first one drawn, i = 0, is row 3 and its
        // header lies at 280 + 3 * 320 = 1240.
        int row = s_seasons.Length - 1 - i;
        return new[]
        {
            new Joint(null, new Stance(0, 280 + row * 320), new Burrow().Header()),
            new Joint(null, new Stance(0, 270 + row * 320), EventDecorations.OnHorizon(season)),
            new Joint(null, new Stance(0, 136 + row * 320), EventDecorations.Garland(season, Theme.Page.Width)),
        };
    })]);
}
