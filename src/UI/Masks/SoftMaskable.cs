/*
 * Gives a graphic the material that a soft mask makes from its own: the mask on the same object
 * while that is active, otherwise SoftMask.Current, and with neither the material passes through
 * unchanged.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Lets the soft masks around it fade the graphics of its object.</summary>
public sealed class SoftMaskable : Component, IGraphicEffect
{
    /// <summary>What draws graphics that have no material.</summary>
    private static readonly Material s_plain = new(SoftMaskConfig.DefaultShader);

    [NotStored]
    private SoftMask? m_ownMask;
    [NotStored]
    private bool m_shaderNotSupported;

    public Material? GetModifiedMaterial(Material? baseMaterial)
    {
        if ((m_ownMask is { IsActiveAndEnabled: true } ? m_ownMask : SoftMask.Current) is not { } mask)
        {
            return baseMaterial;
        }

        // A null answer leaves the graphic with its own material. The warning comes once per
        // component, as the flag is not cleared again.
        Material? masked = mask.GetMaterialReplacement(baseMaterial ?? s_plain);
        if (masked is null && !m_shaderNotSupported)
        {
            m_shaderNotSupported = true;
            Log.Warning(LogID.UI, Object.Name + " does not support Soft Masking");
        }

        return masked ?? baseMaterial;
    }

    protected override void OnEnabled() => m_ownMask = Get<SoftMask>();
}
