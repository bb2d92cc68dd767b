/*
 * Pairs the trailing words of a layer's line into a dictionary, from which the constructors of the
 * layers take what they know. Taking removes, and this is what finds misspelt names:
 * Instrument.AddLayer builds the layer first and calls ExpectAllTaken last, so a name still left
 * then is one that the layer never asked for.
 */
using System.Globalization;

namespace BrakmorTolvin.Synth;

/// <summary>The words and numbers at the end of a line: "level .5 decay 1.2". Each is taken once, and none may be left.</summary>
internal sealed class LayerSettings
{
    private readonly Dictionary<string, string> m_values = [];

    public LayerSettings(ReadOnlySpan<string> words)
    {
        if (words.Length % 2 != 0)
        {
            throw new ScoreException($"\"{words[^1]}\" has no value");
        }

        for (int index = 0; index < words.Length; index += 2)
        {
            if (!m_values.TryAdd(words[index], words[index + 1]))
            {
                throw new ScoreException($"\"{words[index]}\" is set twice");
            }
        }
    }

    public static float ReadNumber(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new ScoreException($"\"{word}\" is no number");

    /// <summary>
    /// A second Take of a name gets the fallback, since the first has removed the word.
    /// </summary>
    public float Take(string name, float fallback) => m_values.Remove(name, out string? word) ? ReadNumber(word) : fallback;

    public string Take(string name, string fallback) => m_values.Remove(name, out string? word) ? word : fallback;

    public void ExpectAllTaken()
    {
        if (m_values.Count > 0)
        {
            throw new ScoreException($"there is no setting \"{m_values.Keys.First()}\" here");
        }
    }
}
