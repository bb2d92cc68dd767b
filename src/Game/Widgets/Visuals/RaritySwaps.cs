using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Swaps the picture.</summary>
public sealed class RarityImageSwap : RaritySwap<Picture>
{
    protected override void Apply(Picture look) => Get<Sprite>()?.Picture = look;
}

/// <summary>Swaps the colour of the line around the letters.</summary>
public sealed class RarityOutlineColourSwap : RaritySwap<Colour>
{
    protected override void Apply(Colour look)
    {
        if (Get<TextGraphic>() is { } text)
        {
            text.Look = text.Look with { Rim = look };
        }
    }
}

/// <summary>Swaps the colour of the letters.</summary>
public sealed class RarityTextColourSwap : RaritySwap<Colour>
{
    protected override void Apply(Colour look) => Get<Label>()?.Colour = look;
}
