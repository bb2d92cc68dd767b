namespace BrakmorTolvin.Engine;

/// <summary>
/// Arranges the rectangles whose layout was marked as changed: once a frame after all other steps, or at once for who can't wait.
/// </summary>
public static class Layout
{
    // Two layouts that disturb each other go on in the next frame.
    private const int MostRounds = 8;

    private static readonly Comparison<CanvasRect> s_topFirst = static (one, other) => DepthOf(one).CompareTo(DepthOf(other));
    private static List<CanvasRect> s_marked = [];
    private static List<CanvasRect> s_spare = [];
    private static List<Action> s_waiting = [];
    private static List<Action> s_calling = [];
    private static int s_running;

    /// <summary>Asks for a new layout of a rectangle, and of all groups that depend on its size.</summary>
    public static void Mark(CanvasRect? rect)
    {
        if (rect is not null && FindRoot(rect) is { IsLayoutMarked: false } root)
        {
            root.IsLayoutMarked = true;
            s_marked.Add(root);
        }
    }

    /// <summary>Arranges a rectangle and what it contains before this returns, also while it is inactive.</summary>
    public static void Rebuild(CanvasRect rect)
    {
        bool wasArranging = rect.IsArranging;
        rect.IsArranging = true;
        s_running++;
        try
        {
            LayoutWalk.Measure(rect.Object, Axis.Horizontal);
            LayoutWalk.Arrange(rect.Object, Axis.Horizontal);
            LayoutWalk.Measure(rect.Object, Axis.Vertical);
            LayoutWalk.Arrange(rect.Object, Axis.Vertical);
        }
        catch (Exception exception)
        {
            Faults.Report(exception, $"Layout of \"{rect.Object.Name}\"");
        }
        finally
        {
            s_running--;
            rect.IsArranging = wasArranging;
        }
    }

    /// <summary>Arranges everything that is marked before this returns. Does nothing inside a layout.</summary>
    public static void Update()
    {
        for (int round = 0; round < MostRounds && s_marked.Count > 0 && s_running == 0; round++)
        {
            (s_marked, s_spare) = (s_spare, s_marked);
            if (s_spare.Count > 1)
            {
                s_spare.Sort(s_topFirst);
            }

            foreach (CanvasRect rect in s_spare)
            {
                rect.IsLayoutMarked = false;
                if (rect.IsAlive() && rect.Object.ActiveInHierarchy)
                {
                    Rebuild(rect);
                }
            }

            s_spare.Clear();
        }
    }

    /// <summary>Calls back once, when the next layout of a frame is complete.</summary>
    public static void WhenComplete(Action call) => s_waiting.Add(call);

    internal static void Run()
    {
        Update();
        if (s_waiting.Count == 0)
        {
            return;
        }

        (s_waiting, s_calling) = (s_calling, s_waiting);
        foreach (Action call in s_calling)
        {
            try
            {
                call();
            }
            catch (Exception exception)
            {
                Faults.Report(exception, "Layout complete");
            }
        }

        s_calling.Clear();

        // What the callers changed is still to be seen in this frame.
        Update();
    }

    internal static void Clear()
    {
        s_marked.Clear();
        s_waiting.Clear();
    }

    /// <summary>A resized rectangle disturbs its layout, unless it is that layout which has resized it.</summary>
    internal static void NoteResized(CanvasRect rect)
    {
        if (FindRoot(rect) is { IsArranging: false } root)
        {
            Mark(root);
        }
    }

    /// <summary>The topmost rectangle that has to be arranged when one changes; null when nothing depends on it.</summary>
    private static CanvasRect? FindRoot(CanvasRect rect)
    {
        CanvasRect root = rect;
        while (root.Object.Parent?.Rect is { } parent && LayoutWalk.Has<ILayoutGroup>(parent.Object))
        {
            root = parent;
        }

        return root != rect || LayoutWalk.Has<ILayoutController>(rect.Object) ? root : null;
    }

    private static int DepthOf(CanvasRect rect)
    {
        int depth = 0;
        for (SceneObject? item = rect.Object.Parent; item is not null; item = item.Parent)
        {
            depth++;
        }

        return depth;
    }
}
