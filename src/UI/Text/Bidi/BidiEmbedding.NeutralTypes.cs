namespace BrakmorTolvin.UI;

public static partial class BidiEmbedding
{
    private static readonly List<BracketStackElement> s_tmpBracketStack = [];
    private static readonly List<BracketPosElement> s_tmpBracketPositions = [];
    private static readonly List<BracketElement> s_bracketElements = [];

    /// <summary>N0: both brackets of a pair take one direction, so that they enclose what they should.</summary>
    public static void ResolveBracketPairs(BidiContextSegment contextSegment)
    {
        BidiContext context = contextSegment.Context;
        s_bracketElements.Clear();
        foreach (IsolatingRunSequence run in s_isolatingSequences)
        {
            foreach (BracketPosElement pair in FindBracketPairs(run, context.Text, context.BidiTypes, s_bracketElements))
            {
                if (FindPairDirection(context, run, pair) is { } direction)
                {
                    context.BidiTypes[pair.Open] = direction;
                    context.BidiTypes[pair.Close] = direction;
                }
            }
        }
    }

    /// <summary>Gives the run's pairs by their opening bracket, and adds every bracket met to the elements.</summary>
    public static List<BracketPosElement> FindBracketPairs(
        IsolatingRunSequence run, char[] text, BidiType[] types, List<BracketElement> bracketElements)
    {
        s_tmpBracketStack.Clear();
        s_tmpBracketPositions.Clear();
        for (int i = run.StartIndex; i <= run.LastIndex; i++)
        {
            if (types[i] != BidiType.ON || !UnicodeData.Instance.TryGetBracketData(text[i], out BracketData data))
            {
                continue;
            }

            bracketElements.Add(new BracketElement(i, data.MatchingBracket));
            if (data.Opening)
            {
                s_tmpBracketStack.Add(new BracketStackElement(text[i], i));
            }
            else if (FindOpeningBracket(data.MatchingBracket, s_tmpBracketStack, out int depth))
            {
                s_tmpBracketPositions.Add(new BracketPosElement(s_tmpBracketStack[depth].Index, i));
                s_tmpBracketStack.RemoveRange(depth, s_tmpBracketStack.Count - depth);
            }
        }

        s_tmpBracketPositions.Sort(static (a, b) => a.Open.CompareTo(b.Open));
        return s_tmpBracketPositions;
    }

    public static bool FindOpeningBracket(char opening, List<BracketStackElement> stack, out int openingStackIndex)
    {
        openingStackIndex = stack.Count - 1;
        while (openingStackIndex >= 0 && stack[openingStackIndex].Char != opening)
        {
            openingStackIndex--;
        }

        return openingStackIndex >= 0;
    }

    /// <summary>N1 and N2: a space or sign between two equal directions takes it, any other that of its surroundings.</summary>
    public static void ResolveNeutralTypes(BidiContextSegment contextSegment)
    {
        (BidiType[]? types, sbyte[]? levels) = (contextSegment.Context.BidiTypes, contextSegment.Context.EmbeddingLevels);
        foreach (IsolatingRunSequence run in s_isolatingSequences)
        {
            for (int i = run.StartIndex; i <= run.LastIndex; i++)
            {
                if (IsNeutralType(types[i]))
                {
                    BidiType before = i == run.StartIndex ? run.SOS : types[i - 1];
                    BidiType after = i == run.LastIndex ? run.EOS : types[i + 1];
                    types[i] = before == after && before is BidiType.L or BidiType.R ? before : DirectionOf(levels[i]);
                }
            }
        }
    }

    // The direction of the surroundings wins when anything inside has it; the other one only when it also stands before.
    private static BidiType? FindPairDirection(BidiContext context, IsolatingRunSequence run, BracketPosElement pair)
    {
        BidiType[] types = context.BidiTypes;
        BidiType embedding = DirectionOf(context.EmbeddingLevels[pair.Open]);
        Span<BidiType> inside = types.AsSpan(pair.Open + 1, pair.Close - pair.Open - 1);
        if (inside.Contains(embedding))
        {
            return embedding;
        }

        if (!inside.ContainsAny(BidiType.L, BidiType.R))
        {
            return null;
        }

        Span<BidiType> before = types.AsSpan(run.StartIndex, pair.Open - run.StartIndex);
        int index = before.LastIndexOfAny(BidiType.L, BidiType.R);
        return index >= 0 ? before[index] : run.SOS;
    }

    // L4.
    private static void MirrorBrackets(BidiContext context)
    {
        foreach (BracketElement bracket in s_bracketElements)
        {
            if (IsRightToLeft(context.EmbeddingLevels[bracket.Index]))
            {
                context.Text[bracket.Index] = bracket.MatchingBracket;
            }
        }
    }

    /// <summary>A bracket of the paragraph and what it is drawn as when it reads right to left.</summary>
    public readonly record struct BracketElement(int Index, char MatchingBracket);

    /// <summary>An opening bracket whose partner is still to come.</summary>
    public readonly record struct BracketStackElement(char Char, int Index);

    /// <summary>The places of a bracket pair.</summary>
    public readonly record struct BracketPosElement(int Open, int Close);
}
