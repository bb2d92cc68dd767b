/*
 * Works out reading directions for the text in a BidiContext, one paragraph at a time. ProcessRTL
 * cuts the text at separators and picks a base level for each paragraph, while the string overload
 * of ResolveParagraph takes the text as one piece. Both end in the segment overload, which spreads
 * the base level, settles the character types and then raises levels by them. The steps hand on
 * their results through the context's arrays and one static list of sequences, so their order
 * matters and two resolutions must not overlap.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>
/// Finds out which characters of a text read right to left: a reduced form of the Unicode Bidirectional Algorithm
/// (Standard Annex #9, whose rule names stand beside the steps). Explicit embeddings and isolates change no level.
/// </summary>
public static partial class BidiEmbedding
{
    /// <summary>
    /// Refilled by FindIsolatingRunSequences and completed by DetermineSosAndEos, so its contents
    /// hold only until the next paragraph is resolved.
    /// </summary>
    private static readonly List<IsolatingRunSequence> s_isolatingSequences = [];

    /// <summary>Splits a text into paragraphs, shapes them when asked to, and resolves every character's level.</summary>
    public static void ProcessRTL(ReadOnlySpan<char> text, BidiMode bidiMode, bool characterReformatting, BidiContext context)
    {
        context.SetText(text);
        context.IsBidi = bidiMode != BidiMode.Off;
        // With Off, no types, levels or paragraphs are written here, so IsBidi tells whether they
        // belong to this text.
        if (!context.IsBidi)
        {
            return;
        }

        // Types and levels need room for one entry more than the text has characters; the extra
        // one stands for the end of the text.
        context.BidiTypes[context.Length] = BidiType.Unknown;
        int start = 0;
        for (int i = 0; i < context.Length; i++)
        {
            BidiType type = UnicodeData.Instance.GetBidiType(context.Text[i]);
            context.BidiTypes[i] = type;
            // A separator belongs to the paragraph that it closes: a line feed at index 2 of five
            // characters gives the segments 0 to 3 and 3 to 5, ends excluded. A separator as the
            // last character opens no empty paragraph after it.
            if (type == BidiType.B || i == context.Length - 1)
            {
                ProcessParagraph(new BidiContextSegment(context, start, i + 1), bidiMode, characterReformatting);
                start = i + 1;
            }
        }

        // Has to follow the loop, which adds the paragraphs and their levels to the context.
        context.EmbeddingLevels[context.Length] = context.GetParagraphLevel(context.Length);
    }

    /// <summary>Resolves a whole text as one paragraph whose first strong character decides its direction (P2, P3).</summary>
    public static sbyte ResolveParagraph(string text, BidiContext context, bool arabicReformatting)
    {
        // Separators don't split the text on this path, and neither IsBidi nor Paragraphs is set.
        context.SetText(text);
        for (int i = 0; i < context.Length; i++)
        {
            context.BidiTypes[i] = UnicodeData.Instance.GetBidiType(context.Text[i]);
        }

        var paragraph = new BidiContextSegment(context, 0, context.Length);
        if (arabicReformatting)
        {
            ArabicReformatting.Process(paragraph);
        }

        return ResolveParagraph(paragraph, FindParagraphLevel(context));
    }

    /// <summary>
    /// Returns the level it was given. The types are settled from weak to neutral before
    /// ResolveImplicitLevels runs, because that step chooses each level by the final type.
    /// </summary>
    public static sbyte ResolveParagraph(BidiContextSegment contextSegment, sbyte paragraphLevel)
    {
        (BidiContext? context, int start, int end) = contextSegment;
        // Without this exit, FindIsolatingRunSequences would add a sequence whose last index lies
        // before its start.
        if (start == end)
        {
            return paragraphLevel;
        }

        // With one level for the whole segment, the next step meets no change of level and makes a
        // single sequence.
        Array.Fill(context.EmbeddingLevels, paragraphLevel, start, end - start);
        FindIsolatingRunSequences(contextSegment);
        DetermineSosAndEos(contextSegment, paragraphLevel);
        ResolveWeakTypes(contextSegment);
        ResolveBracketPairs(contextSegment);
        ResolveNeutralTypes(contextSegment);
        ResolveImplicitLevels(contextSegment);
        MirrorBrackets(context);
        return paragraphLevel;
    }

    /// <summary>
    /// Stops at the first strong character; a text without one gets 0. ProcessRTL detects
    /// differently, since one right-to-left character anywhere in the paragraph is enough there: a
    /// Latin word followed by a Hebrew one gives 0 here but 1 there.
    /// </summary>
    public static sbyte FindParagraphLevel(BidiContext context)
    {
        foreach (BidiType type in context.BidiTypes.AsSpan(0, context.Length))
        {
            if (IsStrongType(type))
            {
                return (sbyte)(type == BidiType.L ? 0 : 1);
            }
        }

        return 0;
    }

    /// <summary>
    /// Reads the stored types, which must be filled in for the segment beforehand. The string
    /// overload looks each character up and needs no context.
    /// </summary>
    public static bool CheckForRTLChars(BidiContextSegment contextSegment) => contextSegment.Context.BidiTypes
        .AsSpan(contextSegment.Start, contextSegment.End - contextSegment.Start)
        .ContainsAny(BidiType.R, BidiType.AL);

    public static bool CheckForRTLChars(string text, int offset, int count)
    {
        foreach (char c in text.AsSpan(offset, count))
        {
            if (UnicodeData.Instance.GetBidiType(c) is BidiType.R or BidiType.AL)
            {
                return true;
            }
        }

        return false;
    }

    public static bool IsStrongType(BidiType type) => type is BidiType.L or BidiType.R or BidiType.AL;

    public static bool IsNeutralType(BidiType type) => type is BidiType.B or BidiType.S or BidiType.WS or BidiType.ON;

    /// <summary>
    /// The range depends on the order in which BidiType declares its members, as do those in the
    /// next two checks.
    /// </summary>
    public static bool IsExplicitFormatting(BidiType type) =>
        type is BidiType.BN or (>= BidiType.LRE and <= BidiType.PDF);

    public static bool IsIsolateFormatting(BidiType type) => type is >= BidiType.LRI and <= BidiType.PDI;

    public static bool IsFormatting(BidiType type) =>
        type is BidiType.BN or BidiType.B or (>= BidiType.LRE and <= BidiType.PDI);

    /// <summary>X9 and X10: invisible formatting gets level -1; the rest splits where the level changes.</summary>
    public static void FindIsolatingRunSequences(BidiContextSegment contextSegment)
    {
        (BidiContext? context, int start, int end) = contextSegment;
        s_isolatingSequences.Clear();
        int runStart = start;
        for (int i = start + 1; i < end; i++)
        {
            // Marked characters are not compared with the run's level, so formatting inside a run
            // doesn't split it.
            if (IsExplicitFormatting(context.BidiTypes[i]))
            {
                context.EmbeddingLevels[i] = -1;
            }
            else if (context.EmbeddingLevels[i] != context.EmbeddingLevels[runStart])
            {
                s_isolatingSequences.Add(new IsolatingRunSequence(runStart, i));
                runStart = i;
            }
        }

        s_isolatingSequences.Add(new IsolatingRunSequence(runStart, end));
    }

    /// <summary>The direction that each sequence sees before its first and after its last character.</summary>
    public static void DetermineSosAndEos(BidiContextSegment contextSegment, sbyte paragraphLevel)
    {
        sbyte[] levels = contextSegment.Context.EmbeddingLevels;
        for (int k = 0; k < s_isolatingSequences.Count; k++)
        {
            IsolatingRunSequence run = s_isolatingSequences[k];
            // At the paragraph's edges its own level stands in for the missing neighbour. The
            // higher level decides, so a run at 0 beside one at 1 gets R on that side, and a last
            // character marked -1 yields to the paragraph's level.
            sbyte before = k == 0 ? paragraphLevel : levels[s_isolatingSequences[k - 1].LastIndex];
            sbyte after = k == s_isolatingSequences.Count - 1 ? paragraphLevel : levels[s_isolatingSequences[k + 1].StartIndex];
            s_isolatingSequences[k] = run with
            {
                SOS = DirectionOf(Math.Max(levels[run.StartIndex], before)),
                EOS = DirectionOf(Math.Max(levels[run.LastIndex], after)),
            };
        }
    }

    /// <summary>I1 and I2: text against its surroundings goes up a level, numbers always to an even one.</summary>
    public static void ResolveImplicitLevels(BidiContextSegment contextSegment)
    {
        (BidiContext? context, int start, int end) = contextSegment;
        for (int i = start; i < end; i++)
        {
            ref sbyte level = ref context.EmbeddingLevels[i];
            switch (context.BidiTypes[i])
            {
                // R at level 0 goes to 1 and L at level 1 goes to 2; R at 1 and L at 0 already fit
                // and stay.
                case BidiType.L when IsRightToLeft(level):
                case BidiType.R when !IsRightToLeft(level):
                    level++;
                    break;
                case BidiType.EN or BidiType.AN:
                    // The integer division drops to the even level below before 2 is added: 0 and
                    // 1 become 2, 2 and 3 become 4.
                    level = (sbyte)(level / 2 * 2 + 2);
                    break;
            }
        }
    }

    private static void ProcessParagraph(BidiContextSegment paragraph, BidiMode bidiMode, bool characterReformatting)
    {
        if (characterReformatting)
        {
            ArabicReformatting.Process(paragraph);
            ThaiReformatting.Process(paragraph);
        }

        // The types of this paragraph are complete by now, which CheckForRTLChars needs.
        // LeftToRight or not, a mode that is neither of these two gives level 0.
        bool isRightToLeft = bidiMode == BidiMode.RightToLeft
            || (bidiMode == BidiMode.DetectFromText && CheckForRTLChars(paragraph));
        sbyte level = ResolveParagraph(paragraph, (sbyte)(isRightToLeft ? 1 : 0));
        paragraph.Context.Paragraphs.Add(new BidiContext.Paragraph(paragraph.Start, paragraph.End, level));
    }

    private static BidiType DirectionOf(sbyte level) => IsRightToLeft(level) ? BidiType.R : BidiType.L;

    private static bool IsRightToLeft(sbyte level) => level > 0 && level % 2 == 1;

    /// <summary>A stretch of a paragraph that is resolved as a whole.</summary>
    public readonly record struct IsolatingRunSequence(int StartIndex, int LastIndex, BidiType SOS, BidiType EOS)
    {
        /// <summary>
        /// Takes an end that is excluded and stores the last index: 3 and 8 give 3 and 7. The
        /// directions stay Unknown until DetermineSosAndEos sets them.
        /// </summary>
        public IsolatingRunSequence(int start, int end) : this(start, end - 1, BidiType.Unknown, BidiType.Unknown) { }
    }
}
