using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>The colours (red, green, blue, alpha) with which tools draw their immediate controls.</summary>
public static class GUIColours
{
    public static Vector4 Colour { get; set; } = Vector4.One;

    public static Vector4 ContentColour { get; set; } = Vector4.One;
}

/// <summary>Draws a block of controls in another colour.</summary>
public readonly struct GUIColourScope : IDisposable
{
    private readonly Vector4 m_prevColour = GUIColours.Colour;

    public GUIColourScope(Vector4 newColour) => GUIColours.Colour = newColour;

    public void Dispose() => GUIColours.Colour = m_prevColour;
}

/// <summary>Draws the texts and icons of a block of controls in another colour.</summary>
public readonly struct GUIContentColourScope : IDisposable
{
    private readonly Vector4 m_prevColour = GUIColours.ContentColour;

    public GUIContentColourScope(Vector4 newColour) => GUIColours.ContentColour = newColour;

    public void Dispose() => GUIColours.ContentColour = m_prevColour;
}
