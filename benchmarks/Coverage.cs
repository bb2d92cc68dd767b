using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Benchmarks;

/// <summary>How much there is to draw in a frame, whatever else the machine does meanwhile.</summary>
internal static class Coverage
{
    /// <summary>The area of all quads, as far as they are seen, in windows.</summary>
    public static double Of(DrawList list)
    {
        double pixels = 0;
        foreach (DrawCommand command in list.Commands)
        {
            for (int quad = command.FirstQuad; quad < command.FirstQuad + command.QuadCount; quad++)
            {
                pixels += Measure(list.Vertices.Slice(quad * 4, 4), command.State.Clip);
            }
        }

        return pixels / (Screen.Size.X * Screen.Size.Y);
    }

    /// <summary>Of a turned quad the clip takes the same share as of the upright box around it.</summary>
    private static double Measure(ReadOnlySpan<DrawVertex> corners, in Box clip)
    {
        Vector2 origin = corners[0].Position;
        Vector2 across = corners[1].Position - origin;
        Vector2 down = corners[3].Position - origin;
        Box around = new Box(0, 0, 1, 1).Transformed(new Matrix3x2(across.X, across.Y, down.X, down.Y, origin.X, origin.Y));
        Box seen = around.Intersect(clip);
        return around.IsEmpty || seen.IsEmpty
            ? 0
            : Math.Abs(across.X * down.Y - across.Y * down.X) * seen.Width * seen.Height / (around.Width * around.Height);
    }
}
