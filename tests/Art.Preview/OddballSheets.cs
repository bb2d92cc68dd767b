/*
 * Draws the oddballs in a grid six columns wide, once for each of the five sheet names. An entry
 * of All hands Grid a function that picks which drawing of an oddball to show, and a size. Nothing
 * is composed until the entry is called.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

/// <summary>All oddballs on one page: alive, as coins, as portraits and as shadows, to see who blurs into whom.</summary>
internal static class OddballSheets
{
    private const int Columns = 6;
    private const float CellWidth = Theme.Page.Width / Columns;
    /// <summary>
    /// Ten rows fill the page, so the grid has room for sixty.
    /// </summary>
    private const float CellHeight = Theme.Page.Height / 10;

    /// <summary>
    /// A unit square, which Grid stretches over the page through the scale of its stance.
    /// </summary>
    private static readonly Picture s_ground = Recipes.Picture("oddballs.ground", new(0, 0, 1, 1), brush =>
        brush.Flat(Shapes.Block(-1, -1, 3, 3, 0), 0x9A86E0));

    public static IReadOnlyDictionary<string, Func<Joint>> All { get; } = new Dictionary<string, Func<Joint>>
    {
        ["oddballs"] = () => Grid(art => art.Figure, .86f),
        ["oddballs.greetings"] = () => Grid(art => art.Greeting, .7f),
        ["oddballs.portraits"] = () => Grid(art => new Joint(art.Portrait, Stance.Origin), .86f),
        ["oddballs.coins"] = () => Grid(art => new Joint(art.Portrait, Stance.Origin), 40 / OddballArt.Bounds.Height),
        ["oddballs.shadows"] = () => Grid(art => new Joint(art.Shadow, Stance.Origin), 40 / OddballArt.Bounds.Height),
    };

    /// <summary>
    /// Index 7 lands in column 1 of row 1, at 1.5 cells across and 1.93 down, so the origin of a
    /// figure sits near the bottom of its cell.
    /// </summary>
    private static Joint Grid(Func<OddballArt, Joint> compose, float size) => Joint.Group(
    [
        new Joint(s_ground, new Stance(0, 0, 0, Theme.Page.Width, Theme.Page.Height)),
        .. Oddballs.All.Select((art, i) => new Joint(null,
            Stance.Sized((i % Columns + .5f) * CellWidth, (i / Columns + .93f) * CellHeight, size), compose(art))),
    ]);
}
