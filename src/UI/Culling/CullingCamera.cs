using System.Numerics;

namespace BrakmorTolvin.UI;

/// <summary>What looks into the space that props stand in.</summary>
/// <param name="FieldOfView">From the lower to the upper edge, in degrees.</param>
/// <param name="Aspect">Width by height.</param>
public readonly record struct CullingCamera(
    Vector3 Position, Quaternion Rotation, float FieldOfView = 60, float Aspect = 1, float Near = 0.3f, float Far = 1000)
{
    /// <summary>Writes the sides of what the camera sees: left, right, bottom, top, near, far.</summary>
    public void GetFrustumPlanes(Span<Plane> planes)
    {
        Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);
        Matrix4x4.Invert(place, out Matrix4x4 view);
        Matrix4x4 seen = view * Matrix4x4.CreatePerspectiveFieldOfView(FieldOfView * (MathF.PI / 180), Aspect, Near, Far);
        var x = new Vector4(seen.M11, seen.M21, seen.M31, seen.M41);
        var y = new Vector4(seen.M12, seen.M22, seen.M32, seen.M42);
        var z = new Vector4(seen.M13, seen.M23, seen.M33, seen.M43);
        var w = new Vector4(seen.M14, seen.M24, seen.M34, seen.M44);
        ReadOnlySpan<Vector4> sides = [w + x, w - x, w + y, w - y, z, w - z];
        for (int index = 0; index < sides.Length; index++)
        {
            planes[index] = Plane.Normalize(new Plane(sides[index]));
        }
    }
}
