/*
 * Puts a shadow behind a text by doubling its mesh and turning the first half into the shadow.
 * ModifySubMesh shifts and tints those quads, and the setters mark the text's vertices as dirty
 * when a value changes, so that the mesh is built again.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A tinted copy of every letter behind the text. The game itself doesn't use it.</summary>
public sealed class SmartTextShadow : Component, ISubMeshModifier
{
    private const float MAX_EFFECT_DISTANCE = 600;

    public Colour EffectColor { get; set => Change(ref field, value); } = new(0, 0, 0, 128);

    /// <summary>To the right and down, in design units.</summary>
    public Vector2 EffectDistance
    {
        get;
        set
        {
            value = Vector2.Clamp(value, new Vector2(-MAX_EFFECT_DISTANCE), new Vector2(MAX_EFFECT_DISTANCE));
            // Moves shorter than about 0.00001 units are dropped and cause no rebuild.
            if (Vector2.DistanceSquared(field, value) > 1e-10f)
            {
                Change(ref field, value);
            }
        }
    } = new(1, 1);

    /// <summary>The shadow is as see-through as the letters are.</summary>
    public bool UseGraphicAlpha { get; set => Change(ref field, value); } = true;

    public void ModifySubMesh(SubmeshVertexHelper helper)
    {
        int count = helper.currentVertCount;
        // Later quads are drawn on top, so the appended copies serve as the letters and the
        // earlier quads become the shadow.
        helper.DuplicateMesh(1);
        // TransformNormal applies scale and rotation but not the object's position.
        var way = Vector2.TransformNormal(EffectDistance, Object.World);
        foreach (ref DrawVertex corner in helper.Vertices[..count])
        {
            corner.Position += way;
            corner.Colour = Tint(corner.Colour >> 24);
        }
    }

    protected override void OnEnabled() => Get<TextGraphic>()?.SetVerticesDirty();

    protected override void OnDisabled() => Get<TextGraphic>()?.SetVerticesDirty();

    private uint Tint(uint alpha)
    {
        alpha = UseGraphicAlpha ? EffectColor.Alpha * alpha / 255 : EffectColor.Alpha;
        // The colours are multiplied by the alpha, which sits in the top byte with red in the
        // lowest. An effect alpha of 128 over a letter alpha of 51 gives 25.
        return EffectColor.Red * alpha / 255 | EffectColor.Green * alpha / 255 << 8 | EffectColor.Blue * alpha / 255 << 16 | alpha << 24;
    }

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            // Without an object the value is only stored.
            Object?.Get<TextGraphic>()?.SetVerticesDirty();
        }
    }
}
