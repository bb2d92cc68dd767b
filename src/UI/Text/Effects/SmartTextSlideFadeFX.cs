using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Letters rise into their line while they appear, and rise on while they go.</summary>
public sealed class SmartTextSlideFadeFX : SmartTextFadeFX
{
    /// <summary>The way of each letter, in design units.</summary>
    public float SlideGap { get; set; } = 20;

    protected override void Write(Material material)
    {
        base.Write(material);
        material.SetKeyword("SLIDE", true);
        material.Set("_slideGap", SlideGap);
    }

    protected override void ModifyLetter(Span<DrawVertex> corners, float place)
    {
        Matrix3x2 world = Object.World;
        foreach (ref DrawVertex corner in corners)
        {
            corner.Extra = new Vector4(place, world.M21, world.M22, 0);
        }
    }
}
