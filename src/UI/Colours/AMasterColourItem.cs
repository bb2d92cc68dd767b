using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Gives something its colour by name, and another one when another set of colours is chosen. The game itself doesn't use it: its colours
/// are in <c>Theme</c>.
/// </summary>
public abstract class AMasterColourItem<T> : Component where T : class
{
    /// <summary>What is coloured; found on the object itself when not set.</summary>
    public T? Target { get; set; }

    /// <summary>A new name is used from the next <see cref="UpdateColour()"/> on.</summary>
    public string MasterColourKey { get; set; } = "";

    /// <summary>For colours that leave the transparency to those who use them.</summary>
    public float DefaultAlpha { get; set; } = 1;

    public void SetColour(string masterColourKey, float defaultAlpha) => (MasterColourKey, DefaultAlpha) = (masterColourKey, defaultAlpha);

    public void UpdateColour()
    {
        if (Target is EngineObject { IsDestroyed: true } || (Target ?? Get<T>()) is not { } target
            || MasterColourList.Instance is not { } colours)
        {
            return;
        }

        MasterColourList.MasterColour found = colours.GetColour(MasterColourKey);
        Apply(target, found.OverrideAlpha ? found.Colour : found.Colour.WithAlpha(DefaultAlpha));
    }

    protected abstract void Apply(T target, Colour colour);

    protected override void OnEnabled()
    {
        UpdateColour();
        MasterColourList.Instance?.OverrideSetChanged += UpdateColour;
    }

    protected override void OnDisabled() => MasterColourList.Instance?.OverrideSetChanged -= UpdateColour;
}

/// <summary>For any graphic: a sprite, a plate, an image, a text.</summary>
public sealed class MasterColourUIGraphic : AMasterColourItem<IColoured>
{
    protected override void Apply(IColoured target, Colour colour) => target.Colour = colour;
}

/// <summary>For the side where a gradient starts.</summary>
public sealed class MasterColourGradientStart : AMasterColourItem<UIGradient>
{
    protected override void Apply(UIGradient target, Colour colour) => target.StartColour = colour;
}

/// <summary>For the side where it ends.</summary>
public sealed class MasterColourGradientEnd : AMasterColourItem<UIGradient>
{
    protected override void Apply(UIGradient target, Colour colour) => target.EndColour = colour;
}

/// <summary>For the shadow of a text.</summary>
public sealed class MasterColourShadowOrOutline : AMasterColourItem<SmartTextShadow>
{
    protected override void Apply(SmartTextShadow target, Colour colour) => target.EffectColor = colour;
}

/// <summary>For a value of the shader that a text has of its own. Other texts with the same material keep theirs.</summary>
public sealed class MasterColourRenderer : AMasterColourItem<TextGraphic>
{
    /// <summary>The value's name in the shader.</summary>
    public string PropertyName { get; set; } = "";

    protected override void Apply(TextGraphic target, Colour colour)
    {
        target.Material = target.Material?.Copy();
        target.Material?.Set(PropertyName, colour);
    }
}
