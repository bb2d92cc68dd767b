using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Fades the graphics below it by a grey-scale picture, or cuts them off at its rectangle when it has none. Only graphics with a
/// <see cref="SoftMaskable"/> take part. Masks within masks add up, to four at most. The game itself doesn't use it: its lists use
/// <c>ClipRect</c>.
/// </summary>
public sealed partial class SoftMask : Component, IVisual
{
    public const int MAX_NESTED_DEPTH = 4;

    [NotStored]
    private readonly Dictionary<Material, Material?> m_replacementMaterials = [];
    [NotStored]
    private readonly AllMaskParameters m_all = new();
    [NotStored]
    private SoftMask? m_outer;

    /// <summary>How the picture covers the rectangle.</summary>
    public enum BorderMode
    {
        Simple,
        Sliced,
        Tiled,
    }

    /// <summary>How a shader says that it masks by itself, in its tag "SoftMaskMaterial".</summary>
    public enum ShaderType
    {
        SupportedAuto,

        /// <summary>Its material is used as it is, so all graphics that share it show the mask that was drawn last.</summary>
        SupportedManual,
        Unsupported,
    }

    /// <summary>The innermost mask around what is being drawn at the moment.</summary>
    internal static SoftMask? Current { get; private set; }

    /// <summary>White shows, black and see-through hide.</summary>
    public Picture? Sprite { get; set; }

    public BorderMode SpriteBorderMode { get; set; }

    /// <summary>The widths of the picture's borders, for the sliced and the tiled mode.</summary>
    public Box SpriteBorder { get; set; }

    /// <summary>In place of a picture.</summary>
    public Texture? Texture { get; set; }

    public Box TextureUVRect { get; set; } = new(0, 0, 1, 1);

    /// <summary>Hides what the mask would show, and shows everything around it.</summary>
    public bool InvertMask { get; set; }

    public bool PreserveAspect { get; set; }

    /// <summary>The mask's place, when it is not the object's own rectangle.</summary>
    public CanvasRect? SeperateMask { get; set; }

    [field: NotStored]
    internal SingleMaskParameters Parameters { get; } = new();

    internal CanvasRect? MaskTransform => SeperateMask ?? Object.Rect;

    public static ShaderType GetShaderType(Material material)
    {
        switch (ShaderTags.Find(material.Shader, "SoftMaskMaterial"))
        {
            case "Auto":
                return ShaderType.SupportedAuto;
            case "Manual":
                return ShaderType.SupportedManual;
            case null or "":
                return ShaderType.Unsupported;
            case { } other:
                Log.Error(LogID.UI, "Unknown value for shader tag SoftMaskMaterial: {0}", other);
                return ShaderType.Unsupported;
        }
    }

    /// <summary>The material that masks what a base material draws; null when there is no such shader.</summary>
    public Material? GetMaterialReplacement(Material baseMaterial)
    {
        if (!m_replacementMaterials.TryGetValue(baseMaterial, out Material? replacement))
        {
            replacement = Replace(baseMaterial);
            m_replacementMaterials.Add(baseMaterial, replacement);
            if (replacement is not null)
            {
                m_all.WriteTo(replacement);
            }
        }

        return replacement;
    }

    public void Draw(DrawList list)
    {
        m_outer = Current;
        Current = this;
        Parameters.Calculate(this);
        m_all.Begin();
        for (SoftMask? mask = this; mask is not null && m_all.Depth < MAX_NESTED_DEPTH; mask = mask.m_outer)
        {
            m_all.Add(mask.Parameters);
        }

        foreach (Material? replacement in m_replacementMaterials.Values)
        {
            if (replacement is not null)
            {
                m_all.WriteTo(replacement);
            }
        }
    }

    public void EndDraw(DrawList list)
    {
        Current = m_outer;
        m_outer = null;
    }

    protected override void OnDisabled() => m_replacementMaterials.Clear();

    private static Material? Replace(Material baseMaterial)
    {
        switch (GetShaderType(baseMaterial))
        {
            case ShaderType.SupportedAuto:
                return baseMaterial.Copy();
            case ShaderType.SupportedManual:
                return baseMaterial;
        }

        if (SoftMaskConfig.Instance.FindReplacementShader(baseMaterial.Shader) is not { } shader)
        {
            return null;
        }

        var replacement = new Material(shader);
        replacement.CopyFrom(baseMaterial);
        return replacement;
    }
}
