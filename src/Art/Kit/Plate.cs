namespace BrakmorTolvin.Art;

/// <summary>A picture for any size: a NineSlice leaves its borders as they are and stretches the rest. Border is measured from the
/// picture's edge, which lies outside of the shown rectangle by the overhang.</summary>
public sealed record Plate(Picture Picture, Box Border, Box Overhang)
{
    private const float Middle = 4;

    /// <summary>Room for the soft shadow of most plates.</summary>
    internal static readonly Box Shadow = new(12, 8, 12, 18);

    internal static readonly Box None = default;

    /// <summary>Grows in both directions. The painter gets the size of the smallest plate, which lies at 0, 0.</summary>
    internal static Plate Of(string name, float corner, Box overhang, Action<Brush, float, float> paint) =>
        Make(name, new(corner, corner, corner, corner), corner * 2 + Middle, overhang, paint);

    /// <summary>Grows in width alone, so that it can have its very own light at each height.</summary>
    internal static Plate Wide(string name, float side, float height, Box overhang, Action<Brush, float, float> paint) =>
        Make(name, new(side, height / 2, side, height / 2), height, overhang, paint);

    private static Plate Make(string name, Box border, float height, Box overhang, Action<Brush, float, float> paint)
    {
        float width = border.Left + Middle + border.Right;
        Picture picture = Recipes.Picture(name, new(-overhang.Left, -overhang.Top, width + overhang.Right, height + overhang.Bottom),
            brush => paint(brush, width, height));
        return new(picture, new(border.Left + overhang.Left, border.Top + overhang.Top, border.Right + overhang.Right,
            border.Bottom + overhang.Bottom), overhang);
    }
}
