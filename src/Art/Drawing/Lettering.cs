namespace BrakmorTolvin.Art;

/// <summary>Letters that are part of a drawing: signs, labels, the logo. Texts that are translated belong to the text renderer.</summary>
public static class Lettering
{
    /// <summary>Set once by the program, before the first picture is painted.</summary>
    public static SKTypeface Typeface { get; set; } = SKTypeface.Default;

    /// <summary>Centred on x, with its baseline at y.</summary>
    public static void Write(this Brush brush, string text, float x, float y, float size, uint colour)
    {
        Shape letters = Outline(text, x, y, size);
        brush.Line(letters, colour, size * .06f);
        brush.Flat(letters, colour);
    }

    public static Shape Outline(string text, float x, float y, float size)
    {
        using var font = new SKFont(Typeface, size);
        return font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) / 2, y));
    }

    public static float Width(string text, float size)
    {
        using var font = new SKFont(Typeface, size);
        return font.MeasureText(text);
    }
}
