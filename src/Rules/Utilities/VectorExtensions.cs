/*
 * Vectors are value types, so each method returns a new one and leaves the caller's variable
 * alone; a result that isn't assigned is lost.
 */
using System.Numerics;

namespace BrakmorTolvin.Rules;

/// <summary>Copies of a vector with a part replaced.</summary>
public static class VectorExtensions
{
    public static Vector2 SetX(this Vector2 vector, float x) => vector with { X = x };

    public static Vector2 SetY(this Vector2 vector, float y) => vector with { Y = y };

    public static Vector3 SetX(this Vector3 vector, float x) => vector with { X = x };

    public static Vector3 SetY(this Vector3 vector, float y) => vector with { Y = y };

    public static Vector3 SetZ(this Vector3 vector, float z) => vector with { Z = z };

    /// <summary>
    /// The vector's own components are ignored: all three become the value.
    /// </summary>
    public static Vector3 SetAll(this Vector3 _, float value) => new(value);
}
