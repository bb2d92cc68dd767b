/*
 * Adds up the size of a layout line by line: callers reset the shared s_totals with Start, then
 * pass it each finished line through Add or s_addToTotals.
 */
namespace BrakmorTolvin.UI;

public sealed partial class SmartTextGenerator
{
    private static readonly ProcessLineDelegate s_addToTotals = static (width, height) => s_totals.Add(width, height);
    private static LineTotals s_totals;

    /// <summary>Takes a finished line; false ends the layout.</summary>
    private delegate bool ProcessLineDelegate(float lineWidth, float lineHeight);

    private enum LayoutMode : byte
    {
        LayoutOnly,
        BestFit,
        Rendering,
    }

    /// <summary>The extent of the lines so far.</summary>
    private struct LineTotals
    {
        private float m_lineSpacing;

        public int Lines { get; private set; }

        public float Width { get; private set; }

        public float Height { get; set; }

        public void Start(float lineSpacing) => this = new LineTotals { m_lineSpacing = lineSpacing };

        public bool Add(float width, float height)
        {
            Width = MathF.Max(Width, width);
            // The first line isn't scaled: two lines of height 20 with a spacing of 1.5 give 20 +
            // 30 = 50.
            Height += Lines > 0 ? m_lineSpacing * height : height;
            Lines++;
            return true;
        }
    }
}
