namespace BrakmorTolvin.Art;

/// <summary>
/// Ground two pages wide whose ends meet: x 0 to 720 lies behind the page, the rest at both sides of it in a wide window.
/// </summary>
internal static class Landscape
{
    public const float Width = Theme.Page.Width * 2;

    private const float Overhang = 60;

    /// <summary>A height that rises and falls a whole number of times along the landscape.</summary>
    public static float Roll(float x, int waves, float height, float shift = 0) =>
        MathF.Sin(x * waves * MathF.Tau / Width + shift) * height;

    /// <summary>The ground between two lines.</summary>
    public static Shape Band(Func<float, float> top, Func<float, float> bottom, float step = 10)
    {
        float[] places = [.. Enumerable.Range(0, (int)((Width + Overhang * 2) / step) + 1).Select(i => i * step - Overhang)];
        return Polygon([.. places.Select(x => new SKPoint(x, top(x))), .. places.Reverse().Select(x => new SKPoint(x, bottom(x)))]);
    }

    public static Shape Line(Func<float, float> height, float step = 10)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-Overhang, height(-Overhang));
        for (float x = step - Overhang; x <= Width + Overhang; x += step)
        {
            path.LineTo(x, height(x));
        }
        return path.Detach();
    }

    /// <summary>Paints things in a row. What hangs over one end is painted at the other end too, with the same number.</summary>
    public static void Row(int count, Action<int, float> paint)
    {
        float step = Width / count;
        int overhang = (int)MathF.Ceiling(Overhang / step);
        for (int i = -overhang; i < count + overhang; i++)
        {
            paint((i + count) % count, i * step);
        }
    }
}
