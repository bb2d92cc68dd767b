using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Fills the shape of a graphic with one colour, as for a silhouette.</summary>
public sealed class UIReplaceColour : UIMaterialModifierHandler
{
    public UIReplaceColour() => Shader = "replace-colour";

    public Colour ReplaceColour { get; set; } = Colour.White;

    protected override void Write(Material material) => material.Set("_Color", ReplaceColour);
}
