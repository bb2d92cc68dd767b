/*
 * Checks the oddballs' drawings against the data table and against their own bounds. The names
 * come from a table beside the test assembly, read once when the class is first used.
 */
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Art.Tests;

public class OddballTests
{
    // Column "Resource" of the table.
    private const int Resource = 5;

    /// <summary>
    /// The first row holds the headings and is skipped.
    /// </summary>
    private static readonly string[] s_resources =
    [
        .. File.ReadLines(Path.Combine(AppContext.BaseDirectory, "RavozorData.tsv")).Skip(1).Select(row => row.Split('\t')[Resource]),
    ];

    [Fact]
    public void Every_oddball_of_the_table_has_a_drawing_of_its_own_and_strangers_a_parcel()
    {
        // Compares sequences, so the drawings must also stand in the order of the table.
        Assert.Equal(s_resources, Oddballs.All.Select(art => art.Resource));
        Assert.All(s_resources, resource => Assert.Equal(resource, Oddballs.Get(resource).Resource));
        Assert.DoesNotContain(Oddballs.Get("Nobody"), Oddballs.All);
    }

    /// <summary>Cards and coins cut at the bounds.</summary>
    [Fact]
    public void Everybody_fits_into_their_portrait()
    {
        IEnumerable<OddballArt> cut = Oddballs.All.Append(Oddballs.Get("Nobody")).AsParallel().Where(art => !Fits(art.Portrait));

        // Parallel results arrive in any order; sorting keeps the message stable.
        Assert.Empty(cut.Select(art => art.Resource).Order());
    }

    /// <summary>
    /// Paints onto a bitmap 40 pixels larger on each side and looks for paint in that margin.
    /// Bounds of 100 by 120 give a bitmap of 180 by 200, where i = 185 is the pixel 5, 1. Alpha
    /// below 12 is let pass.
    /// </summary>
    private static bool Fits(Picture portrait)
    {
        const int margin = 40;
        Box bounds = portrait.Bounds;
        using var bitmap = new SKBitmap((int)bounds.Width + margin * 2, (int)bounds.Height + margin * 2);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(margin - bounds.Left, margin - bounds.Top);
        portrait.Paint(canvas);
        canvas.Flush();
        var inside = SKRectI.Create(margin, margin, (int)bounds.Width, (int)bounds.Height);
        return Enumerable.Range(0, bitmap.Width * bitmap.Height).All(i =>
            inside.Contains(i % bitmap.Width, i / bitmap.Width) || bitmap.GetPixel(i % bitmap.Width, i / bitmap.Width).Alpha < 12);
    }
}
