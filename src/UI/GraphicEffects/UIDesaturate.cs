using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Takes the colour out of a graphic. The game itself doesn't use it.</summary>
public sealed class UIDesaturate : UIMaterialModifierHandler
{
    public UIDesaturate() => Shader = "desaturate";

    /// <summary>From 0, as it is, to 1, grey.</summary>
    public float Desaturate { get; set; } = 1;

    protected override void Write(Material material) => material.Set("_Color", Colour.White.ToVector() with { W = 1 - Desaturate });
}
