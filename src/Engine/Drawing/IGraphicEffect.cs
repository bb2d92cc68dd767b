using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Changes how the graphics of its own object are drawn. What hangs below the object stays as it is.</summary>
public interface IGraphicEffect
{
    /// <summary>Changes whatever else holds for the graphics alone.</summary>
    void Begin(ref DrawState state) { }

    /// <summary>Takes what the graphics would be drawn with, null for the plain sprite shader, and gives what they are.</summary>
    Material? GetModifiedMaterial(Material? baseMaterial) => baseMaterial;

    /// <summary>Takes the corners of the quads that the graphics have added, four by four and in window pixels.</summary>
    /// <param name="tint">What all colours around are multiplied by; the corners have theirs already.</param>
    void ModifyMesh(Span<DrawVertex> corners, in Vector4 tint) { }
}
