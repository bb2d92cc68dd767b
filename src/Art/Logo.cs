/*
 * Paints the game's name and the name Brakmor as letters on an arch. Arched sets the outlines of a
 * word side by side and reports where a blank fell; PaintWord lays shadow, rims and face over that
 * one shape. Paint then puts the button at the reported place, so it follows the letters when size
 * or spacing change. Figure shows the finished picture between a pulsing glow and sparkles.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The game's name. The O of the first word is the red button. About 640 wide and 300 tall; 0, 0 is the middle of the first word.
/// </summary>
public static class Logo
{
    private const uint Rim = 0x4A1060;
    private const uint Depth = 0x260838;
    private const float BigSize = 113;
    private const float SmallSize = 96;

    public static readonly Picture Picture = Recipes.Picture("logo", new(-350, -110, 350, 205), Paint);

    /// <summary>The name of the end of the world, in the same letters; about 440 wide and 100 tall.</summary>
    public static readonly Picture Brakmor = Recipes.Picture("logo.brakmor", new(-320, -66, 320, 66), brush => brush.At(0, 0, () =>
    {
        (Shape word, float _) = Arched("BRAKMOR", BigSize, 40, 8, .05f);
        PaintWord(brush, word, -60, 44, 0xFFF07A, 0xFF8A1E, 0xA82A48);
    }, .74f));

    public static Joint Figure() => Joint.Group(
        Lights.Glow(0, 20, 400, 220, 0xFFC04A, time => .45f + Wave(time, 2, .06f)),
        new Joint(Picture, Stance.Origin),
        Effects.Sparkles(new(-300, -100, 300, 120), 9));

    private static void Paint(Brush brush)
    {
        (Shape second, float _) = Arched("TOLVIN", SmallSize, 158, 7, .1f);
        (Shape first, float buttonX) = Arched("BRAKM R", BigSize, 40, 8, -.1f);
        // The second word goes first, so that the rims of the first word and the button lie on top
        // where they overlap.
        PaintWord(brush, second, 82, 158, White, 0x7AE8F8, 0x1F6AC0);
        PaintWord(brush, first, -60, 44, 0xFFF07A, 0xFF8A1E, 0xA82A48);
        brush.At(buttonX, -2, () => PaintButton(brush), .9f);
    }

    /// <summary>Sets letters on a shallow arch; a blank keeps room for the button.</summary>
    private static (Shape Word, float BlankX) Arched(string text, float size, float baseline, float spacing, float bend)
    {
        using var word = new SKPathBuilder();
        // The width is summed with the same Advance that moves the cursor, which keeps the word
        // centred on 0.
        float width = text.Sum(letter => Advance(letter, size, spacing));
        float cursor = -width / 2;
        float blankX = 0;
        foreach (char letter in text)
        {
            float advance = Advance(letter, size, spacing);
            float x = cursor + advance / 2;
            // Runs from -1 at the left end to 1 at the right. With bend -.1 a letter at 1 would
            // sink 16 and turn 5.5 degrees; with .05 it would rise 8 and turn -2.75.
            float across = x / (width / 2);
            if (letter == ' ')
            {
                blankX = x;
            }
            // PreConcat turns the letter about its own origin before moving it; the other order
            // would swing it round the middle of the word.
            SKMatrix place = SKMatrix.CreateTranslation(x, baseline - bend * 160 * across * across)
                .PreConcat(SKMatrix.CreateRotationDegrees(-across * bend * 55));
            word.AddPath(Lettering.Outline(letter.ToString(), 0, 0, size).Path, in place, SKPathAddMode.Append);
            cursor += advance;
        }
        return (word.Detach(), blankX);
    }

    /// <summary>
    /// At size 113 and spacing 8 a blank takes 109.7, close to the hazard ring's 120 * .9 = 108.
    /// </summary>
    private static float Advance(char letter, float size, float spacing) =>
        spacing + (letter == ' ' ? size * .9f : Lettering.Width(letter.ToString(), size) + size * .02f);

    private static void PaintWord(Brush brush, Shape word, float top, float bottom, uint light, uint deep, uint edge)
    {
        brush.At(0, 13, () =>
        {
            brush.SoftLine(word, Night, 44, 8, .5f);
            brush.Line(word, Depth, 40);
        });
        // Each line is narrower than the last, which leaves 7 of Rim and 5.5 of edge showing
        // outside the white.
        brush.Line(word, Rim, 40);
        brush.Line(word, edge, 26);
        brush.Line(word, White, 15);

        Shape face = Thick(word, 9).With(word);
        brush.Fade(face, top, bottom, light, deep);
        float middle = (top + bottom) / 2;
        brush.Inside(word, () => brush.Flat($"M-400 {top - 60} H400 V{middle - 4} Q0 {middle + 16} -400 {middle - 4}Z", White, .35f));
    }

    private static void PaintButton(Brush brush)
    {
        brush.Flat(Circle(0, 13, 69), Depth);
        brush.Flat(Circle(0, 0, 69), Rim);
        PaintHazardRing(brush);
        brush.Solid(Circle(0, 2, 43), 0x4A3F70, 3);
        brush.Solid(Circle(0, -2, 37), 0xF0222E, 3, .8f, .6f, 7);
        brush.Flat(Oval(-8, -18, 19, 9), White, .8f);
    }

    private static void PaintHazardRing(Brush brush)
    {
        Shape ring = Circle(0, 0, 60);
        Shape stripe = Polygon(new(0, 0), new(-4, -70), new(18, -70));
        brush.Solid(ring, Honey, 0, .9f);
        brush.Inside(ring, () =>
        {
            // Ten stripes of nearly 18 degrees at steps of 36 leave honey gaps about as wide. They
            // reach past the ring, and Inside cuts them at its edge.
            for (int i = 0; i < 10; i++)
            {
                brush.At(0, 0, () => brush.Flat(stripe, Theme.Ink), 1, i * 36);
            }
        });
        brush.Line(ring, 0x5A2B10, 3);
    }
}
