/*
 * Checks that a nine-slice draws its shadow beyond its rectangle, so that the rectangle itself can
 * keep the size of the button proper.
 */
using SkiaSharp;

namespace BrakmorTolvin.Engine.Tests;

public class OverhangTests : CanvasTest
{
    [Fact]
    public void Shadows_of_nine_slices_lie_outside_of_their_rectangles()
    {
        Atlas.PaintsAtOnce = true;
        // The box exceeds the 40 x 40 button by 12, 8, 12 and 18, the same values as the overhang.
        var picture = new Picture("overhang", new Box(-12, -8, 52, 58), static canvas => canvas.Clear(SKColors.White));
        Top.AddRect("Button", 100, 200, 300, 60).Add<NineSlice>(slice =>
            (slice.Picture, slice.Border, slice.Overhang) = (picture, new Box(30, 28, 30, 38), new Box(12, 8, 12, 18)));

        RunFrame();
        Graphics.Compose();

        // The atlas leaves a pixel free around every picture.
        ReadOnlySpan<DrawVertex> corners = Graphics.Frame.Vertices;
        Assert.Equal((88 - 1, 192 - 1), (corners[0].Position.X, corners[0].Position.Y));
        // The rectangle ends at 400 and 260, and the overhang adds 12 and 18. Index ^2 is the
        // lower right corner of the last quad.
        Assert.Equal((412 + 1, 278 + 1), (corners[^2].Position.X, corners[^2].Position.Y));
    }

    public override void Dispose()
    {
        base.Dispose();
        Atlas.PaintsAtOnce = false;
    }
}
