/*
 * Builds a button's look from pooled layers, one for each template of its Config that suits its
 * type and contents. Setters only note what has changed; ForceVisualUpdate, called at the end of
 * each frame, then takes over waiting content, picks the layers anew if needed and tells them the
 * selection state. Layers that still fit are kept, the others go back to the pool. For the layout,
 * the button is as large as its largest layer.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// A button that is put together from layers: it shows those that are made for its type and for what it has to say. Whatever changes within
/// a frame is shown at its end. The game itself doesn't use it: its buttons are <c>QVButton</c>.
/// </summary>
public class SuperButton : Button, ILayoutElement, ILayoutGroup
{
    /// <summary>
    /// Holds at most one content of each type; ApplyPendingContent sees to that.
    /// </summary>
    private readonly List<ISuperButtonContent> m_contents = [];
    /// <summary>
    /// Content waits here in the order it was set, so the last of a kind wins.
    /// </summary>
    [NotStored]
    private readonly List<ISuperButtonContent> m_pendingContents = [];

    /// <summary>For each template its copy, or null while it isn't shown.</summary>
    [NotStored]
    private List<SuperButtonVisual?> m_activeVisualInstances = [];
    /// <summary>
    /// The templates that the present layers were chosen from. Index for index they match
    /// m_activeVisualInstances, so both may only change together.
    /// </summary>
    [NotStored]
    private List<SuperButtonVisual> m_activeVisualTemplates = [];
    /// <summary>
    /// The list of the refresh before, kept so that the two take turns and no new one is needed. It
    /// has to be empty between refreshes.
    /// </summary>
    [NotStored]
    private List<SuperButtonVisual?> m_spare = [];
    [NotStored]
    private bool m_isFirstFrame = true;
    /// <summary>
    /// Set when the choice of layers may change. A new value for a kind that is already there needs
    /// only RefreshContents.
    /// </summary>
    [NotStored]
    private bool m_refreshVisual;
    /// <summary>
    /// The state that the layers were last told.
    /// </summary>
    [NotStored]
    private SuperButtonVisual.SelectionState m_currentState;
    [NotStored]
    private SuperButtonVisual.SelectionState m_nextState = SuperButtonVisual.SelectionState.Normal;

    /// <summary>One of <see cref="SuperButtonType"/>.</summary>
    public int Type
    {
        get;
        set
        {
            // Compared before the new value is stored. The "|=" keeps a refresh that is already
            // due: going from 0 to 1 asks for one, and setting 1 again doesn't cancel it.
            m_refreshVisual |= field != value;
            field = value;
        }
    }

    /// <summary>
    /// Has to be there before the button is enabled, since OnEnabled reads its templates. Setting
    /// another one doesn't ask for a refresh by itself.
    /// </summary>
    public SuperButtonConfig Config { get; set; } = null!;

    [field: NotStored]
    public float PreferredWidth { get; private set; }

    [field: NotStored]
    public float PreferredHeight { get; private set; }

    public int LayoutPriority => 1;

    /// <summary>What a toggle adds to the state.</summary>
    protected virtual SuperButtonVisual.SelectionState OwnState => SuperButtonVisual.SelectionState.None;

    /// <summary>Takes the place of other content of the same kind.</summary>
    public void SetContent(ISuperButtonContent content) => m_pendingContents.Add(content);

    public void UnsetContent<T>() where T : ISuperButtonContent
    {
        // Waiting content goes too, or it would appear at the end of the frame after all.
        m_pendingContents.RemoveAll(static content => content is T);
        m_refreshVisual |= m_contents.RemoveAll(static content => content is T) > 0;
    }

    public void ClearContent()
    {
        // Has to be noted before the list is emptied. The layers themselves stay until the next
        // update.
        m_refreshVisual |= m_contents.Count > 0;
        m_contents.Clear();
        m_pendingContents.Clear();
    }

    /// <summary>Shows at once what would be shown at the end of the frame.</summary>
    public void ForceVisualUpdate()
    {
        // The order matters: new content may call for other layers, and choosing layers resets
        // m_currentState, so that the last step tells the state to new layers too.
        if (m_pendingContents.Count > 0)
        {
            ApplyPendingContent();
        }

        if (m_refreshVisual)
        {
            RefreshVisuals();
        }

        if (m_currentState != m_nextState)
        {
            m_currentState = m_nextState;
            foreach (SuperButtonVisual? layer in m_activeVisualInstances)
            {
                layer?.OnSelectionStateChanged(m_currentState, Type, m_isFirstFrame);
            }
        }

        m_isFirstFrame = false;
    }

    public void CalculateLayoutInputHorizontal() => PreferredWidth = Measure(Axis.Horizontal);

    public void CalculateLayoutInputVertical() => PreferredHeight = Measure(Axis.Vertical);

    public void SetLayoutHorizontal() { }

    public void SetLayoutVertical() { }

    protected override void OnEnabled()
    {
        // Tells the layers, with their first state after each enabling, that it is the first.
        // ForceVisualUpdate clears it.
        m_isFirstFrame = true;
        base.OnEnabled();
        ApplyPendingContent();
        RefreshVisuals();
    }

    protected override void OnLateFrame() => ForceVisualUpdate();

    protected override void OnDestroyed()
    {
        // The pool may be gone before the button is, and then there is nothing to give the layers
        // back to.
        if (ObjectPoolManager.Exists)
        {
            m_activeVisualInstances.ForEach(Despawn);
        }
    }

    /// <summary>
    /// Only notes the state, so of several changes within a frame the last one is shown. Layers go
    /// by m_isFirstFrame, not by "instant".
    /// </summary>
    protected override void DoStateTransition(SelectionState state, bool instant) => RefreshNextState(state);

    /// <summary>
    /// Turns the state's number into a bit, so that OwnState can be added to it: 0 becomes 1, and 2
    /// becomes 4.
    /// </summary>
    protected void RefreshNextState(SelectionState state) => m_nextState = (SuperButtonVisual.SelectionState)(1 << (int)state) | OwnState;

    private static void Despawn(SuperButtonVisual? layer)
    {
        // Slots are null for templates that weren't shown and for layers that the new list has
        // taken over.
        if (layer.IsAlive())
        {
            ObjectPoolManager.Instance.DespawnPoolable(layer);
        }
    }

    private void ApplyPendingContent()
    {
        foreach (ISuperButtonContent content in m_pendingContents)
        {
            // Goes by the exact type. A second text replaces the first and the layers stay; a
            // first picture is a new kind, for which other layers may fit.
            int index = m_contents.FindIndex(known => known.GetType() == content.GetType());
            if (index >= 0)
            {
                m_contents[index] = content;
            }
            else
            {
                m_contents.Add(content);
                m_refreshVisual = true;
            }
        }

        m_pendingContents.Clear();
        // When a refresh is due, RefreshVisuals hands out the contents itself.
        if (!m_refreshVisual)
        {
            RefreshContents();
        }
    }

    private void RefreshVisuals()
    {
        List<SuperButtonVisual?> before = m_activeVisualInstances;
        List<SuperButtonVisual> templates = Config.SortedVisuals;
        // The old list stays at hand as "before", and the empty spare one is filled in its place.
        m_activeVisualInstances = m_spare;
        int shown = 0;
        foreach (SuperButtonVisual template in templates)
        {
            SuperButtonVisual? layer = null;
            if (template.CanShowVisual(SuperButtonType.ToFlag(Type), m_contents))
            {
                // The place among the old templates is also the place of the layer in "before".
                int known = m_activeVisualTemplates.IndexOf(template);
                layer = known >= 0 ? before[known] : null;
                if (layer is not null)
                {
                    // Emptied so that the layer, now in use again, isn't despawned below.
                    before[known] = null;
                }

                layer ??= ObjectPoolManager.Instance.SpawnPoolable(template, Object);
                // Counts shown layers only, in the order of the templates. If the second of three
                // is hidden, the first gets 0 and the third gets 1.
                layer?.Object.SiblingIndex = shown++;
            }

            // Hidden templates add a null, which keeps the indexes equal to those of the
            // templates.
            m_activeVisualInstances.Add(layer);
        }

        before.ForEach(Despawn);
        before.Clear();
        m_spare = before;
        m_activeVisualTemplates = templates;
        RefreshContents();
        m_refreshVisual = false;
        // Makes the state differ from the wanted one, so that ForceVisualUpdate tells it to the
        // layers again.
        m_currentState = SuperButtonVisual.SelectionState.None;
    }

    private void RefreshContents()
    {
        foreach (SuperButtonVisual? layer in m_activeVisualInstances)
        {
            layer?.ApplyContent(m_contents);
        }

        // New content may change the size of a layer and so that of the button.
        Layout.Mark(Object.Rect);
    }

    /// <summary>
    /// Takes the largest layer, not the sum: 80 and 120 give 120. Without layers it is 0.
    /// </summary>
    private float Measure(Axis axis)
    {
        float most = 0;
        foreach (SuperButtonVisual? layer in m_activeVisualInstances)
        {
            most = layer is null ? most : MathF.Max(most, LayoutSize.Of(layer.Object, axis).Preferred);
        }

        return most;
    }
}
