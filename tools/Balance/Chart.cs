using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Balance;

/// <summary>Draws the diary: a panel for each kind of number, over the days.</summary>
internal sealed class Chart(IReadOnlyList<Entry> entries)
{
    private const int Width = 860;
    private const int PanelHeight = 170;
    private const int Left = 44;
    private const int Right = 24;
    private const int Top = 36;
    private const int Bottom = 24;

    /// <summary>Lines across a panel, besides the one at 0.</summary>
    private const int Steps = 4;

    private static readonly (string Title, string Colour, Func<Entry, double> Value)[] s_panels =
    [
        ("Most cash so far, in powers of ten", "#2a9d4a", static entry => Power(entry.Cash)),
        ("Mutants, in powers of ten", "#c23b6a", static entry => Power(entry.Mutants)),
        ("Most rooms so far", "#2f6fd0", static entry => entry.Rooms),
        ("Most worlds so far", "#8a4fc0", static entry => entry.Worlds),
        ("Ends of the world", "#666", static entry => entry.Endings),
    ];

    private readonly StringBuilder m_svg = new();
    private readonly double m_days = entries[^1].Time.TotalDays;

    public string Draw()
    {
        Add($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {s_panels.Length * PanelHeight}" font-family="sans-serif" font-size="12">""");
        Add($"""<rect width="{Width}" height="{s_panels.Length * PanelHeight}" fill="#fff"/>""");
        foreach ((int index, (string title, string colour, Func<Entry, double> value)) in s_panels.Index())
        {
            double most = Math.Max(Math.Ceiling(entries.Max(value) / Steps) * Steps, Steps);
            Add($"""<g transform="translate(0 {index * PanelHeight})"><text x="{Left}" y="22" font-weight="bold">{title}</text>""");
            DrawGrid(most);

            // Most minutes fall on a point that is drawn already.
            IEnumerable<string> points = entries.Select(entry =>
                FormattableString.Invariant($"{X(entry.Time.TotalDays):0.#} {Y(value(entry), most):0.#}")).Distinct();
            Add($"""<path d="M{string.Join('L', points)}" fill="none" stroke="{colour}" stroke-width="2"/></g>""");
        }

        Add($"</svg>");
        return m_svg.ToString();
    }

    private static double Power(double value) => value > 1 ? Math.Log10(value) : 0;

    private void DrawGrid(double most)
    {
        for (int step = 0; step <= Steps; step++)
        {
            double value = most * step / Steps;
            double y = Y(value, most);
            Add($"""<path d="M{Left} {y:0.#}H{Width - Right}" stroke="#ddd"/><text x="{Left - 6}" y="{y + 4:0.#}" text-anchor="end">{value}</text>""");
        }

        for (int day = 0; day < m_days; day += Math.Max((int)m_days / 9, 1))
        {
            Add($"""<text x="{X(day):0.#}" y="{PanelHeight - 8}" text-anchor="middle">day {day + 1}</text>""");
        }
    }

    private double X(double day) => Left + (Width - Left - Right) * day / m_days;

    private static double Y(double value, double most) => PanelHeight - Bottom - (PanelHeight - Top - Bottom) * value / most;

    private void Add(FormattableString text) => m_svg.AppendLine(text.ToString(CultureInfo.InvariantCulture));
}
