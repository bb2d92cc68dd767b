/*
 * Feeds the line-cutting walks with one character at a time and tracks the style that the tags
 * give it. ResetCharTraversal must run first; after that, each GetNextChar is followed by
 * TryMakeEntry, which relies on the position and image index just left behind, unless the walk
 * handles a line break itself. A tag counts as a single character at its last place, and its other
 * places go to the skip list. FastForwardToNewLineChar is the shortcut for text that is cut off:
 * it applies the styles but makes no entries.
 */
using System.Globalization;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Reads the text character by character and steps over the markup.
public sealed partial class SmartTextGenerator
{
    /// <summary>
    /// The bottom style comes from the settings and isn't popped, so Peek works throughout a walk.
    /// </summary>
    private static readonly Stack<Style> s_styles = [];

    /// <summary>The places in the text, ascending, that the current line holds but doesn't show.</summary>
    private static readonly List<int> s_skipList = [];

    /// <summary>
    /// The place to read next. The character just read is at one less, which is where TryMakeEntry
    /// puts its entry.
    /// </summary>
    private static int s_currChar;
    private static int s_nextTagIndex;
    private static int s_nextTagStart;
    private static int s_lastImageIndex;

    private void ResetCharTraversal(int baseFontSize)
    {
        s_currChar = 0;
        s_skipList.Clear();
        // StepToNextTag counts up first, so this makes it land on tag 0.
        s_nextTagIndex = -1;
        StepToNextTag();
        s_styles.Clear();
        s_styles.Push(new Style
        {
            FontStyle = m_settings.fontStyle,
            FontSize = baseFontSize,
            GlyphHeight = baseFontSize,
            CharacterSpacing = (int)(m_settings.characterSpacing * baseFontSize),
            Color = m_settings.color,
        });
    }

    private void StepToNextTag()
    {
        s_nextTagIndex++;
        // Without a further tag this is the text's length, a place the walks don't read, so the
        // comparison with it fails from then on.
        s_nextTagStart = s_nextTagIndex < m_tagList.Count ? m_tagList[s_nextTagIndex].TagStart : m_textLength;
    }

    /// <summary>The next character as shaped; of a tag, the one that it stands for.</summary>
    private char GetNextChar(int baseFontSize)
    {
        s_lastImageIndex = -1;
        // Must be called only before the end of the text. Tags are found by equality, so they have
        // to be in ascending order and must not overlap.
        if (s_currChar != s_nextTagStart)
        {
            return m_bidiContext.Text[s_currChar++];
        }

        SmartTextParser.Tag tag = m_tagList[s_nextTagIndex];
        // The last place of the tag is left for the character it stands for. A tag from 5 up to a
        // content start of 8 lists 5 and 6, and the entry gets place 7.
        for (int index = tag.TagStart; index < tag.ContentStart - 1; index++)
        {
            s_skipList.Add(index);
        }

        s_currChar = tag.ContentStart;
        StepToNextTag();
        UpdateStyle(tag, baseFontSize);
        switch (tag.Type)
        {
            case SmartTextParser.TagType.Image:
                // An image that isn't in the set keeps -1, so TryMakeEntry treats its '\0' as
                // something that shows nothing.
                s_lastImageIndex = m_imageSet?.GetByKey(SmartTextParser.GetAttributeValue(Text, tag))?.Index ?? -1;
                return '\0';
            case SmartTextParser.TagType.LessThan: return '<';
            case SmartTextParser.TagType.GreaterThan: return '>';
            case SmartTextParser.TagType.ZeroWidthSpace: return '\u200B';
            case SmartTextParser.TagType.NonBreakingSpace: return '\u00A0';
            default: return '\r';
        }
    }

    private void UpdateStyle(in SmartTextParser.Tag tag, int baseFontSize)
    {
        // A closing tag undoes the latest opening one, whatever its type. Surplus closing tags
        // have no effect.
        if (tag.Mode == SmartTextParser.TagMode.Closing && s_styles.Count > 1)
        {
            s_styles.Pop();
        }

        if (tag.Mode != SmartTextParser.TagMode.Opening)
        {
            return;
        }

        Style style = s_styles.Peek();
        ReadOnlySpan<char> value = SmartTextParser.GetAttribute(Text, tag);
        switch (tag.Type)
        {
            case SmartTextParser.TagType.Bold:
                style.FontStyle |= FontStyle.Bold;
                break;
            case SmartTextParser.TagType.Italic:
                style.FontStyle |= FontStyle.Italic;
                break;
            case SmartTextParser.TagType.Scale:
                SetSize(ref style, value, baseFontSize);
                break;
            case SmartTextParser.TagType.Size:
                // Written for the text's own size, so it shrinks along with it.
                SetSize(ref style, value, baseFontSize / (float)Math.Max(1, m_settings.fontSize));
                break;
            case SmartTextParser.TagType.Color:
                SetColour(ref style, value);
                break;
            case SmartTextParser.TagType.CustomStyle when CustomStylesList.Instance is { } styles:
                (style.FontStyle, float scale, Colour colour, bool overrideAlpha) = styles.GetStyle(value.ToString());
                style.FontSize = ClampSize(scale * baseFontSize);
                style.Color = overrideAlpha ? colour : colour with { Alpha = style.Color.Alpha };
                break;
        }

        // Pushed even if the value was unreadable and nothing changed, because the closing tag
        // will pop one style in any case.
        s_styles.Push(style);
    }

    /// <summary>
    /// The unit is the size that a factor of 1 gives. A scale of 1.5 at a base size of 20 gives 30;
    /// a size of 30, with a font size of 40 shrunk to 20, gives 30 * 0.5 = 15. An unreadable or
    /// infinite value leaves the style alone.
    /// </summary>
    private void SetSize(ref Style style, ReadOnlySpan<char> value, float unit)
    {
        if (float.TryParse(value, CultureInfo.InvariantCulture, out float factor) && float.IsFinite(factor))
        {
            style.FontSize = style.GlyphHeight = ClampSize(factor * unit);
            style.CharacterSpacing = (int)(m_settings.characterSpacing * style.FontSize);
        }
    }

    /// <summary>
    /// Fractions are cut off, so 15.9 becomes 15, and zero or negative sizes become 1.
    /// </summary>
    private static int ClampSize(float size) => (int)Math.Clamp(size, 1, LargestFontSize);

    private static void SetColour(ref Style style, ReadOnlySpan<char> value)
    {
        // A value that can't be read as a colour is looked up as a name. Unless the named colour
        // overrides alpha, the surrounding text's transparency is kept.
        if (HtmlColour.TryParse(value, out Colour colour))
        {
            style.Color = colour;
        }
        else if (MasterColourList.Instance is { } colours)
        {
            MasterColourList.MasterColour master = colours.GetColour(value.ToString());
            style.Color = master.OverrideAlpha ? master.Colour : master.Colour with { Alpha = style.Color.Alpha };
        }
    }

    /// <summary>Makes the line entry for a character; false when it shows nothing and takes no room.</summary>
    private bool TryMakeEntry(char character, out CharData entry)
    {
        Style style = s_styles.Peek();
        entry = new CharData { CharIndex = s_currChar - 1, Index = character, Size = style.FontSize, Color = style.Color };
        if (s_lastImageIndex >= 0)
        {
            // Zero or less means an image. Image 0 can't be confused with the character '\0',
            // because that one never gets an entry.
            entry.Index = -s_lastImageIndex;
            entry.Size = style.GlyphHeight;
            entry.Advance = (int)m_imageSet![s_lastImageIndex].GetSpriteWidth(style.GlyphHeight) + style.CharacterSpacing;
            return true;
        }

        // These characters count for shaping, reading direction or as remains of a tag, but have
        // nothing to draw.
        entry.Glyph = character is '\0' or '\r' or (>= '\u200C' and <= '\u200F') or UnicodeData.ALM or UnicodeData.NonChar
            ? null
            : m_settings.font!.Find(character, style.FontStyle);
        if (entry.Glyph is null)
        {
            // Also a letter that no font has: the display order counts on each place being either shown or listed here.
            s_skipList.Add(entry.CharIndex);
            return false;
        }

        // The glyph's advance is for size 1: 0.5 at size 20 with a spacing of 1 gives 11.
        entry.Advance = entry.Glyph.Advance * style.FontSize + style.CharacterSpacing;
        return true;
    }

    /// <summary>Leaves out the rest of a paragraph; false at the end of the text. Its tags still count for what follows.</summary>
    private bool FastForwardToNewLineChar(int baseFontSize)
    {
        while (s_currChar < m_textLength)
        {
            if (s_currChar == s_nextTagStart)
            {
                // Needs the current tag, so it comes before the step to the next one. The places
                // passed here aren't listed as skipped, since no line holds them.
                UpdateStyle(m_tagList[s_nextTagIndex], baseFontSize);
                s_currChar = m_tagList[s_nextTagIndex].ContentStart;
                StepToNextTag();
            }
            else if (m_bidiContext.Text[s_currChar++] == '\n')
            {
                // The position is now just behind the line break, where the next paragraph starts.
                return true;
            }
        }

        return false;
    }
}
