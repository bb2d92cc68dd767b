using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// What holds for all quads that are added now. A visual changes it for its object's later visuals and children;
/// when these are drawn, the state from before the object comes back by itself.
/// </summary>
public struct DrawState
{
    /// <summary>Multiplies every colour; red, green, blue and alpha from 0 to 1.</summary>
    public Vector4 Tint;

    /// <summary>In window pixels; nothing is drawn outside.</summary>
    public Box Clip;

    public Material? Material;

    public Stencil Stencil;

    /// <summary>Quads of a higher order are drawn over all quads of a lower one, wherever they stand in the tree.</summary>
    public int Order;

    /// <summary>Receives the quads in place of the window.</summary>
    public Texture? Target;

    /// <summary>Quads replace what is behind them, also where they are transparent.</summary>
    public bool IsSolid;

    internal readonly bool DrawsLike(in DrawState other) =>
        ReferenceEquals(Material, other.Material) && Order == other.Order && ReferenceEquals(Target, other.Target)
        && IsSolid == other.IsSolid && Clip == other.Clip && Stencil == other.Stencil;
}
