using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Letters grow or shrink around their middles while they fade.</summary>
public sealed class SmartTextScaleFadeFX : SmartTextFadeFX
{
    /// <summary>A letter's size when it begins to appear.</summary>
    public float FadeInScale { get; set; }

    /// <summary>Its size when it is gone.</summary>
    public float FadeOutScale { get; set; } = 2;

    protected override void Write(Material material)
    {
        base.Write(material);
        material.SetKeyword("SCALE", true);
        material.Set("_fadeInScale", FadeInScale - 1);
        material.Set("_fadeOutScale", FadeOutScale - 1);
    }

    protected override void ModifyLetter(Span<DrawVertex> corners, float place)
    {
        Vector2 middle = (corners[0].Position + corners[2].Position) / 2;
        foreach (ref DrawVertex corner in corners)
        {
            corner.Extra = new Vector4(place, corner.Position.X - middle.X, corner.Position.Y - middle.Y, 0);
        }
    }
}
