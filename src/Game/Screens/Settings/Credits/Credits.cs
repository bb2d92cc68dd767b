/*
 * Turns the entries of the credits file into lines for a ScrollGrid and scrolls them by itself.
 * Reload loads the file, and Build makes a pair of template and text for each line, between a
 * header and a footer. The grid then asks through IScrollGridProvider for the number of lines and
 * the template of each, and has its objects filled with the text. OnFrame moves the view from
 * position 1, the top, to 0, the bottom, and back to the top after the rest.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Fills the scroll view on its object with the credits, and rolls them round and round, with a rest at their end.</summary>
public sealed class Credits : Component, IScrollGridProvider
{
    private const float SecondsAtEnd = 3;

    private readonly CreditsFile m_data = new();

    /// <summary>
    /// The place in this list is the item index that the grid uses. A line without text keeps what
    /// its template shows.
    /// </summary>
    private readonly List<(ScrollGridObject Template, string? Text)> m_lines = [];

    /// <summary>A template has a copy for each height that its texts need.</summary>
    private readonly Dictionary<(SceneObject Template, float Height), ScrollGridObject> m_templates = [];

    private ScrollView m_scroll = null!;

    private float m_secondsAtEnd;

    /// <summary>Design units per second.</summary>
    public float ScrollSpeed { get; set; }

    /// <summary>The texts are keys of the string tables.</summary>
    public bool Localize { get; set; }

    /// <summary>Starts from the top whenever it comes into view.</summary>
    public bool ResetOnEnable { get; set; }

    public SceneObject HeaderTemplate { get; set; } = null!;

    public SceneObject TitleTemplate { get; set; } = null!;

    public SceneObject EntryTemplate { get; set; } = null!;

    public SceneObject SpaceTemplate { get; set; } = null!;

    public SceneObject FooterTemplate { get; set; } = null!;

    /// <summary>Reads the file again and starts from the top. Lines that are there stay.</summary>
    public void Reload()
    {
        m_data.Load();
        Build();
        m_scroll.VerticalNormalizedPosition = 1;
    }

    public int ScrollGridItemCount() => m_lines.Count;

    public ScrollGridObject ScrollGridTemplate(int index) => m_lines[index].Template;

    public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex)
    {
        if (m_lines[itemIndex].Text is { } text)
        {
            obj.Object.GetBelow<Label>(true)!.Text = text;
        }
    }

    protected override void OnCreated()
    {
        // Reload moves the scroll view, so it must be found first; the grid gets its provider
        // last, when the lines are there.
        m_scroll = Get<ScrollView>()!;
        Reload();
        Get<ScrollGrid>()!.Provider = this;
    }

    protected override void OnEnabled()
    {
        if (ResetOnEnable)
        {
            m_scroll.VerticalNormalizedPosition = 1;
        }
    }

    protected override void OnFrame()
    {
        // Turns units into a share of the content: at speed 50 and a height of 2000, a frame of
        // 0.1 seconds moves 0.0025. The lower bound of 1 avoids a division by zero.
        float position = m_scroll.VerticalNormalizedPosition - Time.Delta * ScrollSpeed / MathF.Max(m_scroll.Content!.Height, 1);
        // The stored position is clamped to 0, so at the bottom each further frame falls below 0
        // again and adds to the rest. Any frame that doesn't, as after the jump to the top or when
        // somebody scrolls up, starts the count anew.
        m_secondsAtEnd = position < 0 ? m_secondsAtEnd + Time.Delta : 0;
        m_scroll.VerticalNormalizedPosition = m_secondsAtEnd < SecondsAtEnd ? Math.Clamp(position, 0, 1) : 1;
    }

    private void Build()
    {
        if (m_lines.Count > 0)
        {
            return;
        }

        AddLine(HeaderTemplate);
        foreach (CreditsEntry entry in m_data.Entries)
        {
            Add(entry, Localize ? LocalisationManager.Instance.Translate(entry.Text) : entry.Text);
        }

        AddLine(FooterTemplate);
    }

    private void Add(CreditsEntry entry, string text)
    {
        switch (entry.Type)
        {
            case EntryType.Header:
                AddLine(TitleTemplate, text);
                break;
            case EntryType.Entry:
                AddLine(EntryTemplate, text);
                break;
            case EntryType.Space:
                AddLine(SpaceTemplate);
                break;
            case EntryType.Copyright:
                // The file writes a line break as a backslash and an n. It is replaced before
                // AddLine measures the text, so that the height covers all its lines.
                AddLine(EntryTemplate, text.Replace("\\n", "\n"));
                break;
            case EntryType.Version:
                AddVersion(text);
                break;
        }
    }

    /// <summary>
    /// Gives up to two lines: the text with the version behind it, and the bare build number. One
    /// that is empty or unknown is left out.
    /// </summary>
    private void AddVersion(string text)
    {
        if (IsKnown(Parameters.AppVersion))
        {
            AddLine(EntryTemplate, text + Parameters.AppVersion);
        }

        if (IsKnown(Parameters.BuildNumber))
        {
            AddLine(EntryTemplate, Parameters.BuildNumber);
        }

        static bool IsKnown(string value) => value is not ("" or Parameters.UnknownParamString);
    }

    private void AddLine(SceneObject template, string? text = null)
    {
        float height = template.Rect!.Height;
        if (text is not null)
        {
            Label label = template.GetBelow<Label>(true)!;
            // The template's own label serves to measure the text. What stays in it, and so in a
            // copy, is overwritten by UpdateScrollGridObject.
            label.Text = text;
            height = label.PreferredHeight;
        }

        // Texts of equal height share a copy: two entries of 30 use one, and an entry of 60 gets
        // another. The template itself keeps its height, which lines without text rely on.
        if (!m_templates.TryGetValue((template, height), out ScrollGridObject? line))
        {
            SceneObject copy = template.Clone(template.Parent);
            copy.Rect!.SetHeight(height);
            line = copy.Add<ScrollGridObject>(static line => line.HorizontalAnchor = ScrollGridObject.Anchor.ExpandSize);
            m_templates.Add((template, height), line);
        }

        m_lines.Add((line, text));
    }
}
