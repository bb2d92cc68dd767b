/*
 * Keeps components in groups sorted by execution order and lets callbacks add or remove components
 * in the middle of a walk. During a walk the groups keep their length: Add parks newcomers in
 * m_arrivals, and Remove leaves a null in place. When the outermost Run ends, the nulls are
 * dropped and the arrivals sorted in.
 */
namespace BrakmorTolvin.Engine;

/// <summary>The running components that have one certain callback, in execution order. It may change while it is walked.</summary>
internal sealed class CallbackList
{
    private readonly SortedList<int, List<Component?>> m_byOrder = [];
    private readonly List<Component> m_arrivals = [];
    /// <summary>
    /// Counts nested walks, since a callback may itself start a Run on this list.
    /// </summary>
    private int m_walks;
    private bool m_hasGaps;

    public void Add(Component component)
    {
        if (m_walks > 0)
        {
            m_arrivals.Add(component);
            return;
        }

        int order = ComponentKind.Of(component).Order;
        if (!m_byOrder.TryGetValue(order, out List<Component?>? group))
        {
            m_byOrder.Add(order, group = []);
        }

        group.Add(component);
    }

    public void Remove(Component component)
    {
        // A component that arrived during this walk is in no group yet, so dropping it here is
        // enough.
        if (m_arrivals.Remove(component))
        {
            return;
        }

        List<Component?> group = m_byOrder[ComponentKind.Of(component).Order];
        int index = group.LastIndexOf(component);
        if (index < 0)
        {
            return;
        }

        // Outside a walk the last entry can go at once. Otherwise a null keeps the later indexes
        // steady: removing B from A, B, C gives A, null, C, and a walk standing at B still reaches
        // C.
        if (m_walks == 0 && index == group.Count - 1)
        {
            group.RemoveAt(index);
            return;
        }

        group[index] = null;
        m_hasGaps = true;
    }

    /// <summary>Calls every component that was in the list when the walk began and still is when its turn comes.</summary>
    public void Run<TArgument>(Action<Component, TArgument> call, TArgument argument)
    {
        m_walks++;
        for (int key = 0; key < m_byOrder.Count; key++)
        {
            List<Component?> group = m_byOrder.GetValueAtIndex(key);
            for (int index = 0, count = group.Count; index < count; index++)
            {
                if (group[index] is not { } component)
                {
                    continue;
                }

                try
                {
                    call(component, argument);
                }
                catch (Exception exception)
                {
                    // One failing component must not keep the others from their turn, nor m_walks
                    // from being lowered below.
                    Faults.Report(exception, component);
                }
            }
        }

        m_walks--;
        // An inner walk must leave the groups alone, because the outer one still holds indexes
        // into them.
        if (m_walks == 0)
        {
            CloseGaps();
            TakeArrivals();
        }
    }

    private void TakeArrivals()
    {
        foreach (Component component in m_arrivals)
        {
            Add(component);
        }

        m_arrivals.Clear();
    }

    private void CloseGaps()
    {
        if (!m_hasGaps)
        {
            return;
        }

        m_hasGaps = false;
        for (int key = 0; key < m_byOrder.Count; key++)
        {
            m_byOrder.GetValueAtIndex(key).RemoveAll(static component => component is null);
        }
    }
}
