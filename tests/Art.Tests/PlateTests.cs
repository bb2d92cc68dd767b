/*
 * Guards the drawn plates that the interface stretches sideways. A table of plates, keyed by
 * picture name, feeds one theory, which paints each picture into a bitmap of its own size. It then
 * compares the pixels between the left and right borders with the first column there, row by row.
 */
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Art.Tests;

public class PlateTests
{
    public static TheoryData<string> Plates => [.. s_plates.Keys];

    /// <summary>
    /// The names become test cases and lookup keys, so two plates with the same picture name make
    /// ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<string, Plate> s_plates = new Plate[]
    {
        Buttons.Raised(Theme.Green, 104), Buttons.Raised(Theme.Grey, 31), Buttons.Pressed(Theme.Red, 54), Buttons.Halo,
        Panels.Card(Theme.Cream), Panels.Card(Theme.Plum, 24, throwsShadow: true), Panels.Well(Theme.Sand), Panels.GoldenEdge(),
        Windows.Body, Windows.TitleBar(), Ribbons.Ribbon(Theme.Red, 58), SpeechBubbles.Bubble, WorldSigns.Sign(Theme.Amber),
        Pills.Pill(Theme.Plum, 38), Pills.Badge, Bars.Trough(38), Bars.Trough(5), ScrollBars.Track,
        RoomCards.Trim(Metal.Gold), DockPieces.Board, Shades.Even, Shades.Rising,
    }.ToDictionary(plate => plate.Picture.Name);

    /// <summary>Anything but straight lines in the stretched part would smear on a wide button or window.</summary>
    [Theory]
    [MemberData(nameof(Plates))]
    public void Stretched_part_is_the_same_from_left_to_right(string name)
    {
        (Picture? picture, Box border, Box _) = s_plates[name];
        using var bitmap = new SKBitmap((int)picture.Bounds.Width, (int)picture.Bounds.Height);
        using (var canvas = new SKCanvas(bitmap))
        {
            // Bounds need not start at zero; without the shift such a picture would be cut off and
            // the borders would be measured from the wrong edge.
            canvas.Translate(-picture.Bounds.Left, -picture.Bounds.Top);
            picture.Paint(canvas);
        }

        int from = (int)border.Left;
        int to = bitmap.Width - (int)border.Right;
        Assert.True(to > from, "nothing is left to stretch");
        for (int y = 0; y < bitmap.Height; y++)
        {
            for (int x = from + 1; x < to; x++)
            {
                Assert.True(Difference(bitmap.GetPixel(from, y), bitmap.GetPixel(x, y)) < 8, $"column {x}, row {y}");
            }
        }
    }

    /// <summary>
    /// Colour counts only as far as it shows: a red gap of 40 at alpha 51 gives 40 * 51 / 255 = 8,
    /// which just fails. A gap in alpha counts in full.
    /// </summary>
    private static int Difference(SKColor one, SKColor other) =>
        Math.Max(Math.Abs(one.Alpha - other.Alpha),
            Math.Max(Math.Abs(one.Red - other.Red),
            Math.Max(Math.Abs(one.Green - other.Green), Math.Abs(one.Blue - other.Blue))) * Math.Min(one.Alpha, other.Alpha) / 255);
}
