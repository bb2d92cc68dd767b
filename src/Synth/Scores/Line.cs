namespace BrakmorTolvin.Synth;

/// <summary>The music of one part, some bars long, which begins anew until the section is over.</summary>
internal sealed record Line(Step[] Steps, int Bars)
{
    /// <summary>Reads bars that are parted by "|". A bar that is the name of a pattern stands for all bars of that.</summary>
    public static Line Read(string text, IReadOnlyDictionary<string, string> patterns)
    {
        string[] bars = string.Join('|', text.Split('|').Select(bar => patterns.GetValueOrDefault(bar.Trim(), bar))).Split('|');
        return new Line(Step.ReadBars(bars), bars.Length);
    }

    public IEnumerable<Step> Fill(int bars) =>
        from turn in Enumerable.Range(0, (bars + Bars - 1) / Bars)
        from step in Steps
        where turn * Bars + step.Start < bars
        select step with { Start = turn * Bars + step.Start };
}
