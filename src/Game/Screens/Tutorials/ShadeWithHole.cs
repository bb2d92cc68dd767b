using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Darkens all of its rectangle but for a hole. A single picture, so that there are no seams where parts of it meet.</summary>
internal sealed class ShadeWithHole : NineSlice
{
    private static readonly Box s_middle = new(.5f, .5f, .5f, .5f);

    /// <summary>How far the hole lies from each edge.</summary>
    public Box Distances { get; set; }

    protected override Box FitBorders(Vector2 size) => Distances;

    /// <summary>The picture fades out within its last pixel, which would show in a wide border.</summary>
    protected override void AddCell(DrawList list, Region region, in Box cell, in Box share, in Matrix3x2 world) =>
        base.AddCell(list, region, cell, s_middle, world);
}
