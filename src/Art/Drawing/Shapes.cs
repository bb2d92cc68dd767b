namespace BrakmorTolvin.Art;

/// <summary>An outline to paint: a path, or a text of SVG path data such as "M0 0 H10 V10Z".</summary>
public readonly record struct Shape(SKPath Path)
{
    public static implicit operator Shape(SKPath path) => new(path);
    public static implicit operator Shape(string svg) => new(SKPath.ParseSvgPathData(svg));

    public Shape Moved(SKMatrix matrix)
    {
        var moved = new SKPath();
        Path.Transform(matrix, moved);
        return moved;
    }

    public Shape Mirrored() => Moved(SKMatrix.CreateScale(-1, 1));

    public Shape With(Shape other) => Path.Op(other.Path, SKPathOp.Union);

    public Shape Without(Shape other) => Path.Op(other.Path, SKPathOp.Difference);
}

/// <summary>The basic shapes that drawings are built of.</summary>
public static class Shapes
{
    public static Shape Block(float x, float y, float width, float height, float radius = 4)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRect(x, y, x + width, y + height), radius, radius, SKPathDirection.Clockwise);
        return path.Detach();
    }

    public static Shape Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY), SKPathDirection.Clockwise);
        return path.Detach();
    }

    public static Shape Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static Shape Polygon(params ReadOnlySpan<SKPoint> corners)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(corners, true);
        return path.Detach();
    }

    /// <summary>Four corners, each given as x and y.</summary>
    public static Shape Quad(float x1, float y1, float x2, float y2, float x3, float y3, float x4, float y4) =>
        Polygon(new(x1, y1), new(x2, y2), new(x3, y3), new(x4, y4));

    public static Shape Star(float x, float y, float outer, float inner, int points = 5)
    {
        var corners = new SKPoint[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / points - MathF.PI / 2);
            float radius = i % 2 == 0 ? outer : inner;
            corners[i] = new(x + radius * cos, y + radius * sin);
        }
        return Polygon(corners);
    }

    /// <summary>Joins a right half, drawn slightly past x = 0, with its mirror image.</summary>
    public static Shape Symmetric(Shape rightHalf) => rightHalf.With(rightHalf.Mirrored());

    /// <summary>The outline of a round-ended stroke along a line.</summary>
    public static Shape Thick(Shape centreLine, float width)
    {
        using var stroke = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round
        };
        return stroke.GetFillPath(centreLine.Path).Simplify();
    }
}
