using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>The pixels that an upright quad of one colour fills within a tile.</summary>
internal readonly record struct QuadPart(Texture Texture, int Quad, int Tile, Box Area)
{
    /// <param name="quads">The list that the quad stands in.</param>
    /// <param name="shift">From the part's place in the window to the one where it is drawn.</param>
    public void Draw(DrawList frame, DrawList quads, Vector2 shift = default)
    {
        ref readonly DrawVertex first = ref quads.Vertices[Quad * 4];
        ref readonly DrawVertex last = ref quads.Vertices[Quad * 4 + 2];
        Vector2 slope = (last.Uv - first.Uv) / (last.Position - first.Position);
        Vector2 start = first.Uv + (new Vector2(Area.Left, Area.Top) - first.Position) * slope;
        Vector2 end = first.Uv + (new Vector2(Area.Right, Area.Bottom) - first.Position) * slope;
        frame.Add(Texture, Area.Moved(shift), new Box(start.X, start.Y, end.X, end.Y), first.Colour);
    }
}
