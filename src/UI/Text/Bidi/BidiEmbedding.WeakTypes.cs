/*
 * Rewrites the weak classes of a paragraph in place, one isolating run after another, in passes
 * whose order matters because each reads what the one before left. The runs come from
 * s_isolatingSequences, which must already hold those of this paragraph. ResolveNeutralTypes walks
 * the same runs and classes, and signs that belong to no number are left to it as ON.
 */
namespace BrakmorTolvin.UI;

public static partial class BidiEmbedding
{
    /// <summary>W1 to W7: numbers, their signs and separators, and marks take a direction from what stands around them.</summary>
    public static void ResolveWeakTypes(BidiContextSegment contextSegment)
    {
        BidiType[] types = contextSegment.Context.BidiTypes;
        foreach (IsolatingRunSequence run in s_isolatingSequences)
        {
            ResolveMarksAndArabicNumbers(types, run);
            // Only now may AL become R, since the pass above needs to tell them apart to find
            // Arabic numbers. LastIndex is inclusive, hence the 1.
            types.AsSpan(run.StartIndex, run.LastIndex - run.StartIndex + 1).Replace(BidiType.AL, BidiType.R);
            ResolveSeparators(types, run);
            ResolveNumbersInLatinText(types, run);
        }
    }

    // W1 and W2.
    private static void ResolveMarksAndArabicNumbers(BidiType[] types, IsolatingRunSequence run)
    {
        BidiType lastStrong = BidiType.Unknown;
        for (int i = run.StartIndex; i <= run.LastIndex; i++)
        {
            // A mark copies the class already resolved before it, so a row of marks takes one
            // class: AL, NSM, EN becomes AL, AL, AN.
            types[i] = types[i] switch
            {
                BidiType.EN when lastStrong == BidiType.AL => BidiType.AN,
                BidiType.NSM when i == run.StartIndex => run.SOS,
                BidiType.NSM => IsIsolateFormatting(types[i - 1]) ? BidiType.ON : types[i - 1],
                var type => type,
            };
            lastStrong = IsStrongType(types[i]) ? types[i] : lastStrong;
        }
    }

    // W4 to W6.
    private static void ResolveSeparators(BidiType[] types, IsolatingRunSequence run)
    {
        BidiType lastNumber = BidiType.Unknown;
        int nextNumber = run.StartIndex;
        for (int i = run.StartIndex; i <= run.LastIndex; i++)
        {
            bool isInside = i > run.StartIndex && i < run.LastIndex;
            // A sign at either edge of the run has no pair of neighbours and becomes ON. EN, ES,
            // EN turns into three EN, while AN, ES, AN leaves the sign ON, as only CS joins Arabic
            // numbers.
            BidiType between = isInside && types[i - 1] == types[i + 1] ? types[i - 1] : BidiType.Unknown;
            types[i] = types[i] switch
            {
                BidiType.ES => between == BidiType.EN ? BidiType.EN : BidiType.ON,
                BidiType.CS => between is BidiType.EN or BidiType.AN ? between : BidiType.ON,
                BidiType.ET => lastNumber == BidiType.EN || NextNumber(i) == BidiType.EN ? BidiType.EN : BidiType.ON,
                var type => type,
            };
            lastNumber = types[i] is BidiType.EN or BidiType.AN ? types[i] : lastNumber;
        }

        // Remembers where it found the last one: a long row of signs is searched once, not once for each sign.
        BidiType NextNumber(int index)
        {
            // Works only because the index rises from call to call and the classes ahead of it are
            // still untouched.
            nextNumber = Math.Max(nextNumber, index + 1);
            while (nextNumber <= run.LastIndex && types[nextNumber] is not (BidiType.EN or BidiType.AN))
            {
                nextNumber++;
            }

            return nextNumber <= run.LastIndex ? types[nextNumber] : BidiType.Unknown;
        }
    }

    // W7.
    private static void ResolveNumbersInLatinText(BidiType[] types, IsolatingRunSequence run)
    {
        // Starting from SOS lets a number at the head of a left-to-right run become L. This pass
        // comes last, as the separators above still look for EN.
        BidiType lastStrong = run.SOS;
        for (int i = run.StartIndex; i <= run.LastIndex; i++)
        {
            if (types[i] == BidiType.EN && lastStrong == BidiType.L)
            {
                types[i] = BidiType.L;
            }

            lastStrong = types[i] is BidiType.L or BidiType.R ? types[i] : lastStrong;
        }
    }
}
