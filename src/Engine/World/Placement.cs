using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Where something stands: position (y down), turn in degrees clockwise, and scale.</summary>
public readonly record struct Placement(Vector2 Position, float Angle, Vector2 Scale)
{
    public static Placement Identity { get; } = new(Vector2.Zero, 0, Vector2.One);

    public Matrix3x2 Matrix
    {
        get
        {
            if (Angle == 0)
            {
                return new Matrix3x2(Scale.X, 0, 0, Scale.Y, Position.X, Position.Y);
            }

            (float sine, float cosine) = MathF.SinCos(Angle * (MathF.PI / 180));
            return new Matrix3x2(Scale.X * cosine, Scale.X * sine, -Scale.Y * sine, Scale.Y * cosine, Position.X, Position.Y);
        }
    }

    /// <summary>The placement that a matrix stands for; skew, which no placement can show, is lost.</summary>
    public static Placement Of(in Matrix3x2 matrix)
    {
        float scaleX = MathF.Sqrt(matrix.M11 * matrix.M11 + matrix.M12 * matrix.M12);
        float scaleY = scaleX == 0 ? 0 : matrix.GetDeterminant() / scaleX;
        return new Placement(matrix.Translation, MathF.Atan2(matrix.M12, matrix.M11) * (180 / MathF.PI), new Vector2(scaleX, scaleY));
    }
}
