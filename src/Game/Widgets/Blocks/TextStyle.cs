using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>How a text on the screen looks. Start from one of the styles below and change it with <c>with</c>.</summary>
public readonly record struct TextStyle(float Size, uint Colour, TextAnchor Anchor = TextAnchor.MiddleLeft)
{
    private const float LeastShare = .6f;

    public static TextStyle Name => new(Theme.Type.Name, Theme.Ink);
    public static TextStyle Body => new(Theme.Type.Body, Theme.MutedText);
    public static TextStyle Gain => new(Theme.Type.Body, Theme.GainOnCream);

    /// <summary>The colour of the dark line around the letters; 0 for none.</summary>
    public uint Rim { get; init; }

    /// <summary>Breaks into lines; otherwise a long text shrinks until it fits, and ends in dots when it still doesn't.</summary>
    public bool Wraps { get; init; }

    /// <inheritdoc cref="Label.IsParagraph"/>
    public bool IsParagraph { get; init; }

    public TextStyle Centred => this with { Anchor = TextAnchor.MiddleCentre };

    public TextStyle AtRight => this with { Anchor = TextAnchor.MiddleRight };

    /// <summary>White letters for the middle of a coloured surface.</summary>
    public static TextStyle On(uint surface, float size) =>
        new(size, Colours.White, TextAnchor.MiddleCentre) { Rim = Theme.RimOf(surface) };

    public void ApplyTo(Label label)
    {
        label.Size = Size;
        label.Colour = Colour;
        label.Alignment = Anchor;
        label.Overflow = Wraps ? HorizontalWrapMode.Wrap : HorizontalWrapMode.Ellipsis;
        label.IsParagraph = IsParagraph;
        label.SmallestSize = MathF.Max(MathF.Round(Size * LeastShare), MathF.Min(Size, Theme.Type.Smallest) - 2);
        label.Look = Rim == 0 ? new LetterLook() : new LetterLook(Rim, Theme.Type.Rim(Size), 2);
    }
}
