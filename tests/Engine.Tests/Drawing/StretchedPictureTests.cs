/*
 * Checks the geometry of stretched and cropped pictures. Each test adds a component below Top,
 * draws one frame and reads the resulting corners from Vertices, four to a quad.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public class StretchedPictureTests : DrawingTest
{
    [Fact]
    public void Nine_slice_keeps_its_borders()
    {
        Top.AddRect("Card", 10.3f, 20, 300, 200).Add<NineSlice>(slice =>
            (slice.Picture, slice.Border) = (Square("card", 40), new Box(8, 10, 12, 10)));

        DrawFrame();

        // Cuts along the top row: each quad's left edge, and the last one's right edge.
        Assert.Equal([9, 18, 298, 311], [Vertices[0].Position.X, Vertices[4].Position.X, Vertices[8].Position.X, Vertices[9].Position.X]);
        float texel = Vertices[4].Uv.X - Vertices[0].Uv.X;
        // The left column is 18 - 9 = 9 pixels wide and takes 9 texels, so the border is not
        // stretched.
        Assert.Equal(9 / 2064f, texel, 1e-6f);
        Assert.Equal(new Vector2(311, 221), Vertices[^2].Position);
    }

    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(0.25f, false, 25, 10)]
    [InlineData(0.25f, true, 100, 2.5f)]
    [InlineData(7, false, 100, 10)]
    [InlineData(float.NaN, false, 0, 0)]
    public void Bar_shows_its_amount(float amount, bool isVertical, float width, float height)
    {
        var picture = new Picture("bar", new Box(0, 0, 100, 10), static canvas => canvas.Clear(SkiaSharp.SKColors.White));
        new SceneObject("Bar", Top).Add<CroppedSprite>(bar => (bar.Picture, bar.Amount, bar.IsVertical) = (picture, amount, isVertical));

        DrawFrame();

        // Amounts of 0 and NaN must give no quad at all, not an empty one.
        if (width == 0)
        {
            Assert.Equal(0, Vertices.Length);
            return;
        }

        Vector2 size = Vertices[2].Position - Vertices[0].Position;
        // Up to two extra pixels are allowed for the margin. An amount of 7 counts as 1 and fills
        // the 100 pixels.
        Assert.InRange(size.X, width, width + 2);
        Assert.InRange(size.Y, height, height + 2);
    }
}
