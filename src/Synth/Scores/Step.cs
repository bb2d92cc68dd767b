/*
 * ReadBars flattens bars into steps in order of time, each bar being a group that ReadGroup shares
 * out, entering itself again for brackets. All groups add to one list, so a hold can lengthen a
 * word from outside its own bracket or bar.
 */
namespace BrakmorTolvin.Synth;

/// <summary>A word in a line of music with its place and length, counted in bars.</summary>
internal readonly record struct Step(double Start, double Length, string Word)
{
    private const string Rest = ".";
    private const string Hold = "-";

    /// <summary>
    /// The words of a bar share it evenly, and those in brackets share the place of one word. "." is silence, "-" holds the word
    /// before.
    /// </summary>
    public static Step[] ReadBars(string[] bars)
    {
        List<Step> steps = [];
        for (int bar = 0; bar < bars.Length; bar++)
        {
            ReadGroup(bars[bar], bar, 1, steps);
        }

        // Rests go only now: in "C4 . -" the hold must lengthen the rest, not C4.
        return [.. steps.Where(static step => step.Word != Rest)];
    }

    private static void ReadGroup(string text, double start, double length, List<Step> steps)
    {
        List<string> words = SplitGroup(text);
        // For "C4 [E4 G4] - ." the share is 0.25 bars: E4 and G4 get 0.125 each, and the hold
        // makes G4 0.375 long.
        double share = length / words.Count;
        for (int index = 0; index < words.Count; index++)
        {
            string word = words[index];
            double at = start + share * index;
            if (word == Hold && steps.Count > 0)
            {
                steps[^1] = steps[^1] with { Length = steps[^1].Length + share };
            }
            else if (word.StartsWith('['))
            {
                ReadGroup(word[1..^1], at, share, steps);
            }
            else
            {
                // A hold with nothing before it is silence.
                steps.Add(new Step(at, share, word == Hold ? Rest : word));
            }
        }
    }

    private static List<string> SplitGroup(string text)
    {
        List<string> words = [];
        int depth = 0;
        int from = 0;
        for (int index = 0; index <= text.Length; index++)
        {
            // A space past the end closes the last word.
            char sign = index < text.Length ? text[index] : ' ';
            depth += sign switch { '[' => 1, ']' => -1, _ => 0 };
            if (sign == ' ' && depth == 0)
            {
                if (index > from)
                {
                    words.Add(text[from..index]);
                }

                from = index + 1;
            }
        }

        // An empty group is refused here, which keeps ReadGroup from dividing by zero.
        return depth != 0 ? throw new ScoreException("a bracket is missing")
            : words.Count == 0 ? throw new ScoreException("a bar is empty")
            : words;
    }
}
