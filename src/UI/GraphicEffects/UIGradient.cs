/*
 * Recolours the corners of a mesh by where they lie along the direction of Angle, across the area
 * that GraphicArea finds. Positions are first brought back into the object's own coordinates, so
 * the gradient turns and scales with the object.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Colours a graphic from one side to the other. The game itself doesn't use it.</summary>
public sealed class UIGradient : Component, IGraphicEffect
{
    /// <summary>How the gradient meets the colours that are there.</summary>
    public enum VertexColourBlend
    {
        Override,
        Add,
        Multiply,
    }

    /// <summary>Degrees from "to the right", turning towards "up".</summary>
    public float Angle { get; set; }

    public Colour StartColour { get; set; } = Colour.White;

    public Colour EndColour { get; set; } = new(0, 0, 0);

    public VertexColourBlend Blend { get; set; }

    void IGraphicEffect.ModifyMesh(Span<DrawVertex> corners, in Vector4 tint)
    {
        if (corners.IsEmpty || !Matrix3x2.Invert(Object.World, out Matrix3x2 inverse))
        {
            return;
        }

        Box box = GraphicArea.Find(Object, corners, inverse);
        (float sine, float cosine) = MathF.SinCos(Angle * (MathF.PI / 180));
        // Y grows downwards, hence the minus: 90 degrees run from bottom to top.
        float middle = box.Centre.X * cosine - box.Centre.Y * sine;
        // The extent of the box along that direction: 100 by 50 gives 100 at 0 degrees, 50 at 90
        // and about 106 at 45.
        float length = box.Width * MathF.Abs(cosine) + box.Height * MathF.Abs(sine);
        (Vector4 start, Vector4 end) = (StartColour.ToVector(), EndColour.ToVector());
        foreach (ref DrawVertex corner in corners)
        {
            var point = Vector2.Transform(corner.Position, inverse);
            // 0 at the edge where the gradient starts, 1 at the opposite one. Lerp doesn't clamp,
            // so corners outside the box go beyond the two colours; without any extent StartColour
            // is taken.
            float share = length > 0 ? (point.X * cosine - point.Y * sine - middle) / length + 0.5f : 0;
            corner.Colour = DrawVertex.Pack(ApplyBlend(DrawVertex.Unpack(corner.Colour, tint), Vector4.Lerp(start, end, share)), tint);
        }
    }

    private Vector4 ApplyBlend(Vector4 colour, Vector4 blend) => Blend switch
    {
        VertexColourBlend.Override => blend,
        VertexColourBlend.Add => colour + blend,
        _ => colour * blend,
    };
}
