using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Lets a band of light run over a graphic. The game itself doesn't use it.</summary>
public sealed class UISheen : UIMaterialModifierHandler, IGraphicEffect
{
    /// <summary>That of the graphic when it was last drawn.</summary>
    [NotStored]
    private Vector2 m_size;

    public UISheen() => Shader = "sheen";

    /// <summary>How the light meets the graphic.</summary>
    public enum BlendMode
    {
        SheenAlphaBlend,
        SheenAdditive,
        SheenOverlay,
    }

    /// <summary>What the light looks like from one side of the band to the other; a soft glow when not set.</summary>
    public Texture? SheenTexture { get; set; }

    public Colour SheenColour { get; set; } = Colour.White.WithAlpha(0.5f);

    /// <summary>The width of the band in design units.</summary>
    public float SheenThickness { get; set; } = 50;

    /// <summary>How far the band leans: units to the side for each unit down.</summary>
    public float Shear { get; set; } = -0.3f;

    /// <summary>From 0, just before the left edge, to 1, just past the right one.</summary>
    public float SheenValue { get; set => field = Math.Clamp(value, 0, 1); }

    /// <summary>Shows the light alone, within the shape of the graphic.</summary>
    public bool SheenMasked { get; set; }

    public BlendMode Blend { get; set; }

    void IGraphicEffect.ModifyMesh(Span<DrawVertex> corners, in Vector4 tint)
    {
        if (corners.IsEmpty || !Matrix3x2.Invert(Object.World, out Matrix3x2 inverse))
        {
            return;
        }

        Box box = GraphicArea.Find(Object, corners, inverse);
        if (m_size != box.Size && Shader is not null)
        {
            m_size = box.Size;
            WriteAgain();
        }

        foreach (ref DrawVertex corner in corners)
        {
            Vector2 share = (Vector2.Transform(corner.Position, inverse) - new Vector2(box.Left, box.Top)) / box.Size;
            corner.Extra = new Vector4(share, 0, 0);
        }
    }

    protected override void Write(Material material)
    {
        material.SetKeyword("SHEEN_MASKED", SheenMasked);
        material.SetKeyword("SHEEN_ADDITIVE", !SheenMasked && Blend == BlendMode.SheenAdditive);
        material.SetKeyword("SHEEN_OVERLAY", !SheenMasked && Blend == BlendMode.SheenOverlay);
        material.SetKeyword("SHEEN_TEXTURE", SheenTexture is not null);
        if (SheenTexture is not null)
        {
            material.Set("_SheenTex", SheenTexture);
        }

        Vector2 size = m_size / MathF.Max(SheenThickness, 0.001f);
        float lean = Shear * size.Y;
        material.Set("_SheenColour", SheenColour);
        material.Set("_SheenRect", new Vector4(size, Shear, 0));
        material.Set("_SheenValue", float.Lerp(MathF.Min(lean, 0) - 1, size.X + MathF.Max(lean, 0), SheenValue));
    }
}
