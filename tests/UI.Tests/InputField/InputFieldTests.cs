/*
 * Checks the text field as a user meets it: typing, keys, clipboard, pointer, input method and
 * on-screen keyboard. The constructor builds a field with its view and label, and logs the value,
 * submit and end events in the order they come. Tests start editing with Edit, then send input
 * through Write and Press, which feed the keyboard and run a frame so that the field takes it in.
 * Results are read from the text, the caret position, the event log and Marks, the boxes drawn for
 * the caret or the selection.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using static BrakmorTolvin.UI.SmartTextInputField;

namespace BrakmorTolvin.UI.Tests;

public sealed class InputFieldTests : CanvasTest
{
    private readonly List<string> m_events = [];
    private readonly SmartText m_label;
    private readonly SmartTextInputField m_field;

    public InputFieldTests()
    {
        // The field covers 100 to 300 across and 100 to 160 down; the pointer and scrolling tests
        // count on these numbers.
        SceneObject box = Top.AddRect("Field", 100, 100, 200, 60);
        SceneObject view = box.AddRect("View");
        m_label = view.AddRect("Label").Add<SmartText>(static text => text.fontSize = 20);
        m_field = box.Add<SmartTextInputField>(field => (field.textComponent, field.textViewport) = (m_label, view.Rect));
        m_field.onValueChanged += text => m_events.Add("value " + text);
        m_field.onSubmit += text => m_events.Add("submit " + text);
        m_field.onEndEdit += text => m_events.Add("end " + text);
        RunFrame();
    }

    /// <summary>
    /// In names, only the first apostrophe and a single space stay, and a letter after a leading
    /// apostrophe remains small. In addresses, a second @, blanks and a doubled dot are dropped.
    /// </summary>
    [Theory]
    [InlineData(ContentType.Standard, "a\tb\nc\0", "abc")]
    [InlineData(ContentType.IntegerNumber, "12a3", "123")]
    [InlineData(ContentType.IntegerNumber, "-1-2", "-12")]
    [InlineData(ContentType.DecimalNumber, "1.2.3,4", "1.234")]
    [InlineData(ContentType.Alphanumeric, "a-B é1", "aB1")]
    [InlineData(ContentType.Name, "o'neil-SMITH's  x", "O'neil-Smiths X")]
    [InlineData(ContentType.Name, "'t hooft", "'t Hooft")]
    [InlineData(ContentType.EmailAddress, "a+b@c d@e..f", "a+b@cde.f")]
    public void Types_take_their_characters(ContentType type, string typed, string expected)
    {
        m_field.contentType = type;
        m_field.text = typed;
        Assert.Equal(expected, m_field.text);
        // Each case goes in twice, by assignment and by typing, and both ways must give the same
        // text; this empties the field in between.
        m_field.text = "";
        Edit();
        Write(typed.Replace("\0", ""));
        Assert.Equal(expected, m_field.text);
    }

    [Fact]
    public void Numbers_have_one_sign_in_front()
    {
        m_field.contentType = ContentType.IntegerNumber;
        m_field.text = "12";
        Edit();
        Press(Key.Home);
        // The sign is taken at the front, but then nothing may go before it, so the 3 is refused.
        // Typing over the whole selection replaces the sign too.
        Write("-");
        Press(Key.Home);
        Write("3");
        Assert.Equal("-12", m_field.text);
        Press(Key.A, KeyModifiers.Control);
        Write("7");
        Assert.Equal("7", m_field.text);
    }

    [Fact]
    public void Words_go_whole_and_pairs_are_not_torn()
    {
        m_field.characterLimit = 5;
        // The emoji takes two characters, so a limit of 5 would cut it in half; the whole pair is
        // dropped instead.
        m_field.text = "abcd😀";
        Assert.Equal("abcd", m_field.text);
        // Zero means no limit.
        m_field.characterLimit = 0;
        m_field.text = "one two 😀";
        Edit();
        Press(Key.End);
        Press(Key.Backspace);
        Assert.Equal("one two ", m_field.text);
        // Moves the caret before the last blank, so that deleting the word to its left takes "two"
        // and leaves both blanks.
        Press(Key.Left);
        Press(Key.Backspace, KeyModifiers.Control);
        Assert.Equal("one  ", m_field.text);
        Press(Key.Home);
        // Deletes the word together with the blanks after it, which here is all there is.
        Press(Key.Delete, KeyModifiers.Control);
        Assert.Equal("", m_field.text);
        Press(Key.Backspace);
        Assert.Equal("value ", m_events[^1]);
    }

    [Fact]
    public void Text_goes_through_the_clipboard()
    {
        m_field.characterLimit = 8;
        m_field.text = "abcdefghij";
        Edit();
        // Starting to edit has selected the whole text, so the cut takes all of it without a
        // selection made here.
        Press(Key.X, KeyModifiers.Control);
        Assert.Equal(("", "abcdefgh"), (m_field.text, clipboard));
        Press(Key.V, KeyModifiers.Control);
        // The first paste has filled the field to its limit of 8, so neither this second way to
        // paste nor typing adds anything.
        Press(Key.Insert, KeyModifiers.Shift);
        Write("x");
        Assert.Equal("abcdefgh", m_field.text);
        m_field.contentType = ContentType.Password;
        Press(Key.A, KeyModifiers.Control);
        // Copying from a password field empties the clipboard rather than filling it, and the
        // label shows one star for each character.
        Press(Key.C, KeyModifiers.Control);
        Assert.Equal(("", "********"), (clipboard, m_label.text));
    }

    [Fact]
    public void Escape_gives_the_old_text_back_and_return_confirms()
    {
        m_field.text = "old";
        // Drops the event from the assignment above, so that the log starts with the editing.
        m_events.Clear();
        Edit();
        Write("n");
        Press(Key.Escape);
        // Typing replaced the selected text; Escape restores it, which counts as a change and is
        // reported before the end.
        Assert.Equal(["value n", "value old", "end old"], m_events);
        Edit();
        Press(Key.End);
        Write("!");
        Press(Key.Return);
        Assert.Equal(["value old!", "submit old!", "end old!"], m_events[3..]);

        // The field leaves its keys to others again.
        bool wentBack = false;
        // While editing, the field takes Escape for itself; now that it has ended, the key must
        // reach this handler.
        Keyboard.AddBackHandler(() => wentBack = true);
        Press(Key.Escape);
        Assert.True(wentBack);
    }

    [Fact]
    public void Lines_are_walked_up_and_down()
    {
        m_field.lineType = LineType.MultiLineNewline;
        // Both lines begin with "ab", so going up from the end of the second lands exactly at
        // index 2. The first line ends at 9, before the break, and the text at 12.
        m_field.text = "able line\nab";
        Edit();
        Press(Key.End, KeyModifiers.Control);
        Press(Key.Up);
        Assert.Equal(2, m_field.caretPosition);
        Press(Key.End);
        Assert.Equal(9, m_field.caretPosition);
        Press(Key.Down);
        Assert.Equal(12, m_field.caretPosition);
        Press(Key.Home);
        // The break goes in at 10 and leaves an empty line between, which the two steps up have to
        // pass through to reach index 0.
        Press(Key.Return);
        Assert.Equal("able line\n\nab", m_field.text);
        Press(Key.Up);
        Press(Key.Up);
        Press(Key.Up, KeyModifiers.Shift);
        Press(Key.End, KeyModifiers.Control | KeyModifiers.Shift);
        Assert.Equal("able line\n\nab", m_field.GetSelectedString());
        // One box for each line, the empty one included.
        Assert.Equal(3, Marks.Count);
    }

    [Fact]
    public void In_text_that_reads_to_the_left_the_keys_go_the_way_they_point()
    {
        m_label.bidiSetting = SmartText.BidiSetting.DetectFromText;
        m_field.text = "אבג";
        Edit();
        Press(Key.Home);
        // The text starts at its right edge, so this is the rightmost place of the caret; the left
        // key then raises the index while the caret moves left.
        float right = Marks[0].Left;
        Press(Key.Left);
        Assert.Equal(1, m_field.caretPosition);
        Assert.True(Marks[0].Left < right);
        Assert.Equal(0, m_field.GetCharacterIndexFromPosition(new Vector2(90, 0)));
        Assert.Equal(3, m_field.GetCharacterIndexFromPosition(new Vector2(-100, 0)));
        m_field.text = "ab אב";
        Press(Key.A, KeyModifiers.Control);
        // The selection spans Latin and Hebrew letters, which are marked with a box each.
        Assert.Equal(2, Marks.Count);
    }

    [Fact]
    public void The_pointer_sets_the_caret_and_selects_words()
    {
        m_field.text = "one two";
        // The click that gives the field its focus selects everything instead of placing the
        // caret.
        Click(150, 130);
        RunFrame();
        Assert.Equal("one two", m_field.GetSelectedString());
        // This frame keeps the next click from being joined with the last one. The pair further
        // down comes without it, one unit apart, and so selects a word.
        RunFrame(1);
        // Right of the text but inside the field, so the caret goes to the end, 7.
        Click(290, 130);
        Assert.Equal((7, ""), (m_field.caretPosition, m_field.GetSelectedString()));
        RunFrame(1);
        Click(110, 110);
        Click(111, 110);
        Assert.Equal("one", m_field.GetSelectedString());
        RunFrame(1);
        // Pressing, moving while pressed and letting go makes a drag, which selects from letter to
        // letter.
        Point(101, 110, true);
        Point(250, 110, true);
        Point(250, 110);
        Assert.Equal("one two", m_field.GetSelectedString());
        Click(600, 600);
        Assert.False(m_field.isFocused);
    }

    [Fact]
    public void The_label_moves_to_keep_the_caret_in_view()
    {
        Edit();
        Write(new string('m', 40));
        float left = m_label.Object.Position.X;
        Box caret = Marks[0];
        // The letters are wider than the field, so the label is shifted left until the caret meets
        // the right edge of the view, 100 + 200. Home brings it back to the left edge.
        Assert.Equal(300, m_label.Object.ToWorld(new Vector2(caret.Right, 0)).X, 1f);
        Press(Key.Home);
        Assert.True(m_label.Object.Position.X > left + 100);
        Assert.Equal(100, m_label.Object.ToWorld(new Vector2(Marks[0].Left, 0)).X, 1f);
    }

    [Fact]
    public void An_input_method_shows_what_it_puts_together()
    {
        m_field.text = "ab";
        Edit();
        Press(Key.End);
        Keyboard.Composition = "かな";
        RunFrame();
        // The unfinished letters are only in the label; the text stays "ab", while the caret
        // counts them, 2 + 2.
        Assert.Equal(("abかな", "ab", 4), (m_label.text, m_field.text, m_field.caretPosition));
        Keyboard.Composition = "";
        Write("仮");
        Assert.Equal("ab仮", m_label.text);

        // A key that only throws it away does nothing else.
        Keyboard.Composition = "か";
        RunFrame();
        // The composition is already gone when Escape arrives, so the field has to remember it
        // from the frame before to know that the key was spent on it. Only the second Escape ends
        // the editing.
        Keyboard.Composition = "";
        Press(Key.Escape);
        Assert.Equal((true, "ab仮", true), (m_field.isFocused, m_label.text, Keyboard.TakesComposition));
        Press(Key.Escape);
        Assert.Equal((false, false), (m_field.isFocused, Keyboard.TakesComposition));
    }

    [Fact]
    public void The_caret_stands_where_letters_go_in_a_line_that_was_cut_inside_a_word()
    {
        m_field.lineType = LineType.MultiLineNewline;
        // There is no line break in the text, so the lines are cut where the width runs out.
        m_field.text = new string('漢', 30);
        Edit();
        Press(Key.Home, KeyModifiers.Control);
        Press(Key.End);
        int end = m_field.caretPosition;
        float x = Marks[0].Left;
        Press(Key.Left);
        Assert.Equal(end - 1, m_field.caretPosition);
        // One step left must move the caret by about one letter of size 20. Drawn at the start of
        // the next line, it would give a negative difference.
        Assert.InRange(x - Marks[0].Left, 15, 25);
    }

    [Fact]
    public void A_keyboard_on_the_screen_holds_the_text()
    {
        var keyboard = new ScreenKeyboard();
        Keyboard.OnScreen = keyboard;
        try
        {
            m_field.contentType = ContentType.IntegerNumber;
            m_field.text = "12";
            Edit();
            Assert.Equal(("12", OnScreenKeyboardType.NumberPad, 2), (keyboard.Text, keyboard.Settings.Type, m_field.caretPosition));
            // The field takes over the keyboard's text through its own filter and writes the
            // result back, so both hold "123". The selection is a start and a length: two letters
            // from index 1.
            keyboard.Text = "12a3";
            keyboard.Selection = (1, 2);
            RunFrame();
            Assert.Equal(("123", "123", "23"), (m_field.text, keyboard.Text, m_field.GetSelectedString()));
            // Cancelling works like Escape: the text from before the editing returns.
            keyboard.Status = OnScreenKeyboardStatus.Canceled;
            RunFrame();
            Assert.Equal((false, "12", "end 12"), (m_field.isFocused, m_field.text, m_events[^1]));

            m_field.contentType = ContentType.Standard;
            m_field.lineType = LineType.MultiLineSubmit;
            Edit();
            // With this line type a break from the keyboard confirms the text and doesn't become
            // part of it.
            keyboard.Text = "done\n";
            RunFrame();
            Assert.Equal(["value done", "submit done", "end done"], m_events[^3..]);
            Assert.Equal((false, OnScreenKeyboardStatus.Hidden), (m_field.isFocused, keyboard.Status));
        }
        finally
        {
            // The keyboard is shared by the whole process, so it must be taken away even after a
            // failure.
            Keyboard.OnScreen = null;
        }
    }

    private IReadOnlyList<Box> Marks => m_field.Marks;

    private void Edit()
    {
        m_field.ActivateInputField();
        RunFrame();
    }

    private void Write(string text)
    {
        // The letters are fed together and taken in by a single frame, whereas Press runs one
        // frame for each key.
        foreach (char character in text)
        {
            Keyboard.Feed(new KeyEvent(Key.None, character));
        }

        RunFrame();
    }

    private void Press(Key key, KeyModifiers modifiers = KeyModifiers.None)
    {
        Keyboard.Feed(new KeyEvent(key, Modifiers: modifiers));
        RunFrame();
    }

    private sealed class ScreenKeyboard : IOnScreenKeyboard
    {
        public bool AllowsInPlaceEditing => false;

        public OnScreenKeyboardStatus Status { get; set; }

        public string Text { get; set; } = "";

        public (int Start, int Length)? Selection { get; set; }

        public int CharacterLimit { get; set; }

        public OnScreenKeyboardSettings Settings { get; private set; }

        /// <summary>
        /// Sets everything anew, so no selection or status is left over from an earlier use.
        /// </summary>
        public void Open(string text, in OnScreenKeyboardSettings settings) =>
            (Text, Settings, Selection, Status) = (text, settings, null, OnScreenKeyboardStatus.Visible);

        public void Hide() => Status = OnScreenKeyboardStatus.Hidden;
    }
}
