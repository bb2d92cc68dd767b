using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>What an effect spreads over: the rectangle of its object, or the drawing itself where that has none.</summary>
internal static class GraphicArea
{
    public static Box Find(SceneObject item, ReadOnlySpan<DrawVertex> corners, in Matrix3x2 inverse)
    {
        if (item.Rect is { Box: { IsEmpty: false } box })
        {
            return box;
        }

        var low = new Vector2(float.PositiveInfinity);
        var high = new Vector2(float.NegativeInfinity);
        foreach (ref readonly DrawVertex corner in corners)
        {
            var place = Vector2.Transform(corner.Position, inverse);
            low = Vector2.Min(low, place);
            high = Vector2.Max(high, place);
        }

        return new Box(low.X, low.Y, high.X, high.Y);
    }
}
