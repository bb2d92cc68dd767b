/*
 * Turns laid-out lines into placed glyphs, images and input field records. DrawLines walks the
 * text in Rendering mode and gets each finished line back through DrawLine, which sets its entries
 * from left to right. The current line lives in the static s_lineCharInfoCache and s_displayOrder,
 * so GenerateDisplayOrder has to run for a line before DrawLine reads them. Lines are first placed
 * as if the text began at the top of the box; MoveDown shifts them for the vertical anchor once
 * the full height is known.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Puts finished lines into the box and their letters into the order in which they are seen.
public sealed partial class SmartTextGenerator
{
    /// <summary>Rectangles that got their size from a text may be a hair lower than it.</summary>
    private const float HeightTolerance = 0.01f;

    /// <summary>For each place on the screen, from the left: the line's entry there, and whether it reads to the left.</summary>
    private static readonly List<(int Index, bool IsRightToLeft)> s_displayOrder = [];

    private ProcessLineDelegate? m_drawLine;
    private Vector2 m_boxSize;
    private bool m_isMirrored;

    private void DrawLines(int fontSize, float fullWidth)
    {
        m_drawLine ??= DrawLine;
        // CalculateUnruntWidthRatio can narrow generationExtents.X, so lines are aligned within
        // fullWidth instead.
        m_boxSize = new Vector2(fullWidth, m_settings.generationExtents.Y);
        m_isMirrored = m_settings.mirrorsAnchor && m_bidiContext.IsBidi
            && (m_settings.mirrorsSingleLine || HasSeveralLines(fontSize));
        // HasSeveralLines may have used s_totals for its trial layout, so they start again here.
        // If KeptTotals has a value, new lines go on below its height.
        s_totals.Start(m_settings.lineSpacing);
        s_totals = KeptTotals ?? s_totals;
        m_cachedWidth = s_totals.Width;
        if (m_settings.horizontalOverflow == HorizontalWrapMode.Wrap)
        {
            TextWalkerWordWrap(fontSize, LayoutMode.Rendering, m_drawLine);
        }
        else
        {
            TextWalker(fontSize, LayoutMode.Rendering, m_drawLine);
        }

        AppendRest();
        m_cachedHeight = s_totals.Height;
        // A text 40 high in a box of 100 moves down by 30 at a share of 0.5; one of 120 moves up
        // by 10 and overhangs both edges equally.
        MoveDown((m_boxSize.Y - m_cachedHeight) * m_settings.textAnchor.Share().Y);
        CompleteInputFieldCache();
    }

    private bool HasSeveralLines(int fontSize)
    {
        s_totals.Start(m_settings.lineSpacing);
        TextWalkerWordWrap(fontSize, LayoutMode.LayoutOnly, s_addToTotals);
        return s_totals.Lines > 1;
    }

    private bool DrawLine(float lineWidth, float lineHeight)
    {
        float before = s_totals.Height;
        s_totals.Add(lineWidth, lineHeight);
        if (m_settings.verticalOverflow == VerticalWrapMode.Truncate && s_totals.Height > m_boxSize.Y + HeightTolerance)
        {
            // Only drawn lines may count towards m_cachedHeight. With a box of 50 and lines of 20,
            // the third would reach 60, so the height goes back to 40 and false ends the walk.
            s_totals.Height = before;
            return false;
        }

        m_cachedWidth = MathF.Max(m_cachedWidth, lineWidth);
        (float inkStart, float inkEnd) = m_settings.alignByGeometry ? FindInk(lineWidth) : (0, lineWidth);
        (float bottom, float baseline) = PlaceLine(lineHeight);
        float share = m_settings.textAnchor.Share().X;
        // Asked line by line, as paragraphs can differ in direction: a share of 0 becomes 1, while
        // 0.5 stays centred.
        share = m_isMirrored && IsBaseDirectionRTL(s_lineStart) ? 1 - share : share;
        // Positions are relative to the pivot. A line of 80 in a box of 200, with share and pivot
        // at 0.5, starts at 120 * 0.5 - 100 = -40. Taking off inkStart puts the ink, not the pen,
        // at the edge.
        var pen = new Vector2((m_boxSize.X - (inkEnd - inkStart)) * share - inkStart - m_settings.pivot.X * m_boxSize.X, baseline);

        BeginInputFieldLine(bottom - lineHeight, bottom);
        for (int place = 0; place < s_displayOrder.Count; place++)
        {
            (int index, bool isRightToLeft) = s_displayOrder[place];
            ref readonly CharData entry = ref s_lineCharInfoCache.Items[index];
            DrawEntry(entry, pen, m_charCount + index);
            NoteInputFieldChar(entry, place, index, isRightToLeft, pen.X);
            pen.X += entry.Advance;
        }

        // Raised only after the loop, since the entries' ordinals and the input field tables count
        // from the line's first entry.
        m_charCount += s_lineCharInfoCache.Length;
        m_inputField?.Ends.Add(new LineEnd(s_totals, lineWidth, lineHeight, m_glyphs.Length));
        return true;
    }

    /// <summary>The lower edge and the baseline of the last line so far.</summary>
    private (float Bottom, float Baseline) PlaceLine(float lineHeight)
    {
        float bottom = s_totals.Height - m_settings.pivot.Y * m_boxSize.Y;
        // Y grows downwards: with a line height of 20 and an ascent of 0.8 of the font's line
        // height, the baseline lies 4 above the bottom.
        return (bottom, bottom - lineHeight * (1 - m_settings.font!.Ascent / m_settings.font.LineHeight));
    }

    private void DrawEntry(in CharData entry, Vector2 pen, int ordinal)
    {
        if (entry.Glyph is { IsBlank: false } glyph)
        {
            m_glyphs.Add(new PlacedGlyph(glyph, pen, entry.Size, entry.Color, ordinal));
        }
        else if (entry.Index < 1)
        {
            // Index holds the negated image number, so 0 is image 0 and -3 is image 3. Blank
            // letters have a positive Index and draw nothing.
            AInlineImageSet.InlineImageInfo info = m_imageSet![-entry.Index];
            if (info.Image is { } image)
            {
                m_images.Add(new ImageRect(image, info.GetBox(entry.Size).Moved(pen), info.InheritColour, ordinal, entry.Color));
            }
        }
    }

    /// <summary>Where the first visible letter's drawing starts and the last one's ends, measured from the line's start.</summary>
    private (float Start, float End) FindInk(float lineWidth)
    {
        // These values stand if nothing in the line has ink, so such a line is aligned by its full
        // width.
        float start = 0;
        float end = lineWidth;
        float pen = 0;
        bool isFirst = true;
        foreach ((int index, _) in s_displayOrder)
        {
            ref readonly CharData entry = ref s_lineCharInfoCache.Items[index];
            Box ink = entry.Glyph is { IsBlank: false } glyph ? glyph.Ink.Scaled(entry.Size)
                : entry.Index < 1 ? m_imageSet![-entry.Index].GetBox(entry.Size) : default;
            if (!ink.IsEmpty)
            {
                start = isFirst ? pen + ink.Left : start;
                end = pen + ink.Right;
                isFirst = false;
            }

            pen += entry.Advance;
        }

        return (start, end);
    }

    private void GenerateDisplayOrder(int startIndex, int endIndex)
    {
        s_displayOrder.Clear();
        if (m_bidiContext.IsBidi)
        {
            BidiLineReordering.ResolveDisplayOrder(
                new BidiContextSegment(m_bidiContext, startIndex, endIndex), m_bidiContext.GetParagraphLevel(startIndex), s_skipList,
                    s_displayOrder);
        }

        // Without bidirectional text the list is still empty here, so this branch also fills the
        // ordinary left-to-right order; only a bidirectional mismatch is logged.
        if (s_displayOrder.Count != s_lineCharInfoCache.Length)
        {
            if (m_bidiContext.IsBidi)
            {
                string characters = string.Concat(s_lineCharInfoCache.Used.ToArray().Select(static entry => (char)entry.Index));
                Log.Error(LogID.UI, "Unexpected display order length when trying to render text: {0}", characters);
            }

            // In reading order every entry is at least shown, and shown once.
            s_displayOrder.Clear();
            for (int index = 0; index < s_lineCharInfoCache.Length; index++)
            {
                s_displayOrder.Add((index, false));
            }
        }

        MapRawText(startIndex, endIndex);
    }

    private void MoveDown(float distance)
    {
        if (distance == 0)
        {
            return;
        }

        var way = new Vector2(0, distance);
        foreach (ref PlacedGlyph glyph in m_glyphs.Items.AsSpan(0, m_glyphs.Length))
        {
            glyph = glyph with { Pen = glyph.Pen + way };
        }

        for (int index = 0; index < m_images.Count; index++)
        {
            m_images[index] = m_images[index] with { Box = m_images[index].Box.Moved(way) };
        }

        MoveInputFieldLines(distance);
    }
}
