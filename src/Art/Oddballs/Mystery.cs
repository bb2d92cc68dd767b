/*
 * Draws the parcel that Oddballs.Get returns for an unknown resource, with a dark figure behind
 * the box.
 */
namespace BrakmorTolvin.Art;

/// <summary>Somebody nobody has drawn yet: waits in a parcel and peeps out.</summary>
internal static class Mystery
{
    /// <summary>
    /// Max stops the wave at -4, so the figure sinks to y 8 at most; its eyes are then at -58, just
    /// over the rim.
    /// </summary>
    public static readonly OddballArt Parcel = new("Mystery", new(Manner.Tremble, Treat.Star, 0x8A6BE0), pieces =>
    [
        pieces.Piece(brush =>
        {
            brush.Solid(Block(-30, -80, 60, 50, 20), 0x3A2458, 2.4f, .4f);
            brush.Eyes(0, -66, 10, 8);
        }, time => new(0, 4 - MathF.Max(-4, Wave(time, 1.4f, 8)))),
        pieces.Body(brush =>
        {
            brush.Shoes(0x8A6BE0, 16);
            brush.Solid("M-38 -56 H38 L34 -10 Q0 -6 -34 -10Z", 0xD9975A, 2.8f, .8f);
            brush.Solid("M-38 -56 L-54 -66 L-46 -42 L-36 -46Z M38 -56 L54 -66 L46 -42 L36 -46Z", 0xE8B070, 2.4f, .8f);
            brush.Write("?", 0, -20, 34, 0x6A2F5C);
        }),
    ]);
}
