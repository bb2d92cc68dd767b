using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Draws the graphics of its object with a shader of its own. Its material is borrowed, so it never touches one that others use.
/// </summary>
public abstract class UIMaterialModifierHandler : Component, IGraphicEffect
{
    [NotStored]
    private Material? m_material;
    [NotStored]
    private Material? m_base;

    /// <summary>With none the graphics stay as they are.</summary>
    public string? Shader { get; set; }

    public Material? GetModifiedMaterial(Material? baseMaterial)
    {
        if (Shader is null)
        {
            return baseMaterial;
        }

        if (m_material?.Shader != Shader || m_base != baseMaterial)
        {
            Release();
            m_material = MaterialPool.Get(Shader);
            m_base = baseMaterial;
            if (baseMaterial is not null)
            {
                m_material.CopyFrom(baseMaterial);
            }
        }

        Write(m_material);
        return m_material;
    }

    /// <summary>Writes the values once more, when the drawing itself has told something about them.</summary>
    protected void WriteAgain() => Write(m_material!);

    /// <summary>Gives the shader its present values; called in every frame.</summary>
    protected abstract void Write(Material material);

    protected override void OnDisabled() => Release();

    private void Release()
    {
        if (m_material is not null)
        {
            MaterialPool.Release(m_material);
            m_material = null;
        }
    }
}
