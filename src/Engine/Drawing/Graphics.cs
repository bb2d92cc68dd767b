namespace BrakmorTolvin.Engine;

/// <summary>Draws all loaded scenes, each object before its children and later siblings over earlier ones.</summary>
public static class Graphics
{
    private static readonly DrawList s_list = new();

    public static IGraphicsDevice Device { get; set; } = new NoDevice();

    /// <summary>What the last frame was made of.</summary>
    public static DrawList Frame => s_list;

    /// <summary>Draws one frame; called between the main loop's frame and its end.</summary>
    public static void DrawFrame()
    {
        Compose();
        Device.Draw(s_list);
    }

    /// <summary>Collects the quads of a frame without drawing them.</summary>
    public static void Compose()
    {
        Atlas.Update();
        s_list.Begin();
        for (int scene = 0; scene < Scenes.Loaded.Count; scene++)
        {
            List<SceneObject> roots = Scenes.Loaded[scene].RootList;
            for (int index = 0; index < roots.Count; index++)
            {
                Draw(roots[index]);
            }
        }

        s_list.End();
    }

    private static void Draw(SceneObject item)
    {
        if (!item.ActiveInHierarchy)
        {
            return;
        }

        List<IVisual> visuals = item.Visuals;
        if (visuals.Count == 0)
        {
            DrawChildren(item);
            return;
        }

        DrawState before = s_list.State;
        foreach (IVisual visual in visuals)
        {
            Guard(visual, static visual => visual.Draw(s_list));
        }

        if (!s_list.SkipsChildren)
        {
            DrawChildren(item);
        }

        s_list.SkipsChildren = false;
        for (int index = visuals.Count - 1; index >= 0; index--)
        {
            Guard(visuals[index], static visual => visual.EndDraw(s_list));
        }

        s_list.State = before;
    }

    private static void DrawChildren(SceneObject item)
    {
        List<SceneObject> children = item.ChildList;
        for (int index = 0; index < children.Count; index++)
        {
            Draw(children[index]);
        }
    }

    private static void Guard(IVisual visual, Action<IVisual> draw)
    {
        try
        {
            draw(visual);
        }
        catch (Exception exception)
        {
            Faults.Report(exception, $"Drawing {visual.GetType().Name}");
        }
    }

    private sealed class NoDevice : IGraphicsDevice;
}
