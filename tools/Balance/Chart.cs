/*
 * Turns the players' days into the text of an SVG picture. Draw writes a legend, then stacks a
 * panel for each entry of s_panels, with a grid and the lines of m_lines. The lines of a panel
 * share a vertical scale, set by the largest value among them, and the panels share the horizontal
 * scale of X. The text gathers in m_svg, which Draw doesn't empty, so an instance is good for a
 * single picture.
 */
using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Balance;

/// <summary>Draws the players' stories: a panel for each kind of number, over the days, with a line for each player.</summary>
internal sealed class Chart(Dictionary<Player, Story> stories)
{
    private const int Width = 860;
    private const int PanelHeight = 190;
    private const int Legend = 30;
    private const int Left = 44;
    private const int Right = 24;
    private const int Top = 36;
    private const int Bottom = 24;

    /// <summary>Lines across a panel, besides the one at 0.</summary>
    private const int Steps = 4;

    private static readonly (string Title, Func<Day, double> Value)[] s_panels =
    [
        ("Most cash so far, in powers of ten", static day => Math.Log10(day.Cash)),
        ("Most rooms so far", static day => day.Rooms),
        ("Most worlds so far", static day => day.Worlds),
        ("Ends of the world", static day => day.Endings),
        (
            $"Longest wait for a purchase in a day, in minutes; {Report.MostWait.TotalMinutes} at most in the first month",
            static day => day.LongestWait.TotalMinutes),
    ];

    // The impatient player's ends of the world would leave no room for the others.
    private readonly (Player Player, List<Day> Days)[] m_lines =
        [.. stories.Where(static entry => !entry.Key.Habits.IsImpatient).Select(static entry => (entry.Key, entry.Value.Days))];

    private readonly StringBuilder m_svg = new();

    /// <summary>
    /// Taken from the first line for the whole picture, so there must be a player who isn't
    /// impatient, and all of them must have played equally long.
    /// </summary>
    private int NumDays => m_lines[0].Days.Count;

    public string Draw()
    {
        int height = Legend + s_panels.Length * PanelHeight;
        Add($"""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {Width} {height}" font-family="sans-serif" font-size="12">""");
        Add($"""<rect width="{Width}" height="{height}" fill="#fff"/>""");
        foreach ((int index, (Player player, _)) in m_lines.Index())
        {
            int x = Left + index * 150;
            Add($"""<path d="M{x} 18h24" stroke="{player.Colour}" stroke-width="3"/><text x="{x + 30}" y="22">{player.Name}</text>""");
        }

        foreach ((int index, (string title, Func<Day, double> value)) in s_panels.Index())
        {
            double most = RoundUp(m_lines.Max(line => line.Days.Max(value)));
            Add($"""<g transform="translate(0 {Legend + index * PanelHeight})">""");
            Add($"""<text x="{Left}" y="22" font-weight="bold">{title}</text>""");
            DrawGrid(most);
            foreach ((Player player, List<Day> days) in m_lines)
            {
                IEnumerable<string> points = days.Select(day =>
                    FormattableString.Invariant($"{X(day.Number):0.#} {Y(value(day), most):0.#}"));
                Add($"""<path d="M{string.Join('L', points)}" fill="none" stroke="{player.Colour}" stroke-width="2"/>""");
            }

            Add($"</g>");
        }

        Add($"</svg>");
        return m_svg.ToString();
    }

    private void DrawGrid(double most)
    {
        for (int step = 0; step <= Steps; step++)
        {
            double value = most * step / Steps;
            double y = Y(value, most);
            Add($"""<path d="M{Left} {y:0.#}H{Width - Right}" stroke="#ddd"/><text x="{Left - 6}" y="{y + 4:0.#}" text-anchor="end">{value}</text>""");
        }

        // Labels stand a multiple of ten days apart, or else 5: 180 days give 3 * 10 = 30, while
        // 30 days give 0.5, which rounds to the even 0 and so leaves 5.
        int daysBetween = Math.Max((int)Math.Round(NumDays / 60.0) * 10, 5);
        for (int day = daysBetween; day <= NumDays; day += daysBetween)
        {
            Add($"""<text x="{X(day):0.#}" y="{PanelHeight - 8}" text-anchor="middle">day {day}</text>""");
        }
    }

    /// <summary>So that a number stands at every line that is easy to read.</summary>
    private static double RoundUp(double value)
    {
        // The unit is 1, 5, 50, 500 and so on, which keeps the labels whole. For 1234 a step needs
        // 308.5, the unit is 100 / 2 = 50, and the top becomes 7 * 50 * 4 = 1400.
        double unit = Math.Max(Math.Pow(10, Math.Floor(Math.Log10(value / Steps))) / 2, 1);
        return Math.Ceiling(value / Steps / unit) * unit * Steps;
    }

    /// <summary>
    /// The first day lands on 44 and the last on 836. With a single day the divisor stays 1 instead
    /// of 0.
    /// </summary>
    private double X(int day) => Left + (Width - Left - Right) * (day - 1.0) / Math.Max(NumDays - 1, 1);

    /// <summary>
    /// SVG counts downwards, so 0 lies at 190 - 24 = 166 and the largest value at 36.
    /// </summary>
    private static double Y(double value, double most) => PanelHeight - Bottom - (PanelHeight - Top - Bottom) * value / most;

    /// <summary>
    /// The parameter keeps the text unformatted until the culture is chosen here, as a decimal
    /// comma would spoil the paths. That is why even fixed text is passed with a $.
    /// </summary>
    private void Add(FormattableString text) => m_svg.AppendLine(text.ToString(CultureInfo.InvariantCulture));
}
