using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>How the letters of a text are drawn, apart from their size and colour.</summary>
public readonly record struct LetterLook
{
    public LetterLook() { }

    /// <summary>A look with a dark border, for texts on colour.</summary>
    /// <param name="drop">How far the border reaches down below the letters.</param>
    public LetterLook(Colour rim, float rimWidth, float drop = 0) => (Rim, RimWidth, Drop) = (rim, rimWidth, drop);

    /// <summary>A round stroke that fattens the letters, as a share of their size.</summary>
    public float Thickening { get; init; } = 0.05f;

    public Colour Rim { get; init; }

    /// <summary>In design units; 0 for no border.</summary>
    public float RimWidth { get; init; }

    public float Drop { get; init; }
}
