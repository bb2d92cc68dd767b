/*
 * Checks labels from their properties down to the vertices of a composed frame. The constructor
 * starts the main loop, sets the screen size and creates the canvas on which Add places labels;
 * Dispose stops the loop again. Tests that look at drawn output call Graphics.Compose first,
 * because Graphics.Frame shows the last composed state.
 */
using System.Globalization;
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class LabelTests : IDisposable
{
    private readonly SceneObject m_top;

    public LabelTests()
    {
        MainLoop.Start();
        Screen.SetSize(720, 1280);
        m_top = Canvas.Create("Top");
    }

    public void Dispose() => MainLoop.Stop();

    [Fact]
    public void A_counter_that_changes_allocates_nothing()
    {
        Label label = Add("0");
        label.Look = new LetterLook(0x3B2354, 2);

        // The first round meets every digit and every place between two pixels.
        Garbage.AssertNone(() =>
        {
            Span<char> digits = stackalloc char[16];
            // The largest value is 199 * 7919 = 1575881, seven digits, so the buffer of 16 is
            // enough. Passing the span avoids making a string for each number.
            for (int count = 0; count < 200; count++)
            {
                (count * 7919).TryFormat(digits, out int length, provider: CultureInfo.InvariantCulture);
                label.SetText(digits[..length]);
                Graphics.Compose();
            }
        });
    }

    [Fact]
    public void Letters_stand_on_whole_pixels_at_any_window_size()
    {
        // The fractional position makes sure that whole corners can only come from rounding.
        Add("Sharp").Object.Position = new Vector2(33.3f, 41.7f);
        Screen.SetSize(1080, 1920);
        Graphics.Compose();
        // An empty frame would pass the loop below without checking anything.
        Assert.NotEqual(0, Graphics.Frame.Vertices.Length);
        foreach (ref readonly DrawVertex corner in Graphics.Frame.Vertices)
        {
            Assert.Equal(Vector2.Round(corner.Position), corner.Position);
        }
    }

    [Fact]
    public void A_dropped_atlas_is_filled_again()
    {
        Add("abc");
        Graphics.Compose();
        MainLoop.Stop();
        MainLoop.Start();
        // The restart ends the world that m_top belongs to, so the label needs a new canvas. Three
        // letters with four corners each make the 12 vertices.
        Canvas.Create("Top").AddRect("Text", 0, 0, 100, 30).Add<Label>(static label => label.Text = "abc");
        Graphics.Compose();
        Assert.Equal(12, Graphics.Frame.Vertices.Length);
    }

    [Fact]
    public void Asks_layouts_for_its_own_room()
    {
        Label label = Add("one two");
        Assert.Equal(MathF.Ceiling(label.PreferredWidth), label.PreferredWidth);
        label.Object.Rect!.SetWidth(label.PreferredWidth - 5);
        // Read while the label does not wrap yet, so the text is one line high although the box is
        // 5 too narrow. Wrapping then breaks it into two.
        float single = label.PreferredHeight;
        label.Overflow = HorizontalWrapMode.Wrap;
        Assert.Equal(single * 2, label.PreferredHeight, 0.01f);
    }

    [Fact]
    public void Wrapped_right_to_left_text_stands_at_the_right()
    {
        Label label = Add("\u05D0\u05D1\u05D2\u05D3 \u05D0\u05D1");
        (label.Alignment, label.Overflow) = (TextAnchor.UpperLeft, HorizontalWrapMode.Wrap);
        label.Object.Rect!.SetWidth(300);
        Assert.InRange(LeftOfLastLine(), 0, 2);
        label.IsParagraph = true;
        Assert.InRange(LeftOfLastLine(), 100, 300);

        // Slightly less than the whole text needs, so the two-letter word wraps and its line must
        // start well away from the left edge.
        float width = label.PreferredWidth - 5;
        label.Object.Rect.SetWidth(width);
        Assert.InRange(LeftOfLastLine(), width / 3, width);

        float LeftOfLastLine()
        {
            Graphics.Compose();
            SmartTextGenerator.PlacedGlyph[] letters = [.. label.cachedSmartTextGenerator.Glyphs.Items.Take(label.cachedSmartTextGenerator.Glyphs.Length)];
            // Pen.Y grows downwards, so the largest value marks the last line. Pen.X counts from
            // the pivot; adding the pivot's share of the width makes it count from the left edge.
            return letters.Where(letter => letter.Pen.Y == letters.Max(static other => other.Pen.Y)).Min(static letter => letter.Pen.X)
                + label.Object.Rect!.Pivot.X * label.Object.Rect.Width;
        }
    }

    [Fact]
    public void A_tower_of_accents_hides_no_other_letter()
    {
        Add("a" + new string('\u0301', 5000) + "b").Size = 400;
        Graphics.Compose();
        // Eight vertices are two quads of four, so the 5000 accents add no quads, and one atlas
        // page is enough.
        Assert.Equal((8, 1), (Graphics.Frame.Vertices.Length, Atlas.PageCount));
    }

    private Label Add(string text) => m_top.AddRect("Text", 10, 10, 300, 40).Add<Label>(label => label.Text = text);
}
