/*
 * Walks the object trees of the loaded scenes and turns what their visuals draw into quads, which
 * DrawFrame hands to the device. The static s_list decides where quads go: normally the frame,
 * during DrawInto the separate image list. Images wait there until the next Compose puts them in
 * front of the scenes' quads. The recursion passes clip, tint and the rest down through
 * s_list.State, and each object with visuals puts back the state it found.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Draws all loaded scenes, each object before its children and later siblings over earlier ones.</summary>
public static class Graphics
{
    private static readonly DrawList s_frame = new();
    private static readonly DrawList s_images = new();

    /// <summary>What is being filled at the moment.</summary>
    private static DrawList s_list = s_frame;

    public static IGraphicsDevice Device { get; set; } = new NoDevice();

    /// <summary>What the last frame was made of.</summary>
    public static DrawList Frame => s_frame;

    /// <summary>Draws one frame; called between the main loop's frame and its end.</summary>
    public static void DrawFrame()
    {
        Compose();
        Device.Draw(s_frame);
    }

    /// <summary>Collects the quads of a frame without drawing them.</summary>
    public static void Compose()
    {
        Atlas.Update();
        s_list.Begin();
        // Append overwrites State with that of each image command, so the fresh window state is
        // kept here and put back before the scenes are drawn.
        DrawState start = s_list.State;
        s_list.Append(s_images);
        // Empties the list only after its quads are copied, so each image is drawn in one frame
        // alone.
        s_images.Begin();
        s_list.State = start;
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

    /// <summary>
    /// Draws an object as it stands now into a texture, which is ready when the next frame has been drawn. Positions are pixels of the
    /// texture.
    /// </summary>
    public static void DrawInto(Texture target, SceneObject item)
    {
        bool paintsAtOnce = Atlas.PaintsAtOnce;
        Atlas.PaintsAtOnce = true;
        s_list = s_images;
        try
        {
            s_list.State = new DrawState { Tint = Vector4.One, Clip = new Box(0, 0, target.Width, target.Height), Target = target };
            Draw(item);
        }
        finally
        {
            s_list = s_frame;
            Atlas.PaintsAtOnce = paintsAtOnce;
        }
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
        if (item.Effects is { } effects)
        {
            DrawWithEffects(visuals, effects);
        }
        else
        {
            DrawOwn(visuals);
        }

        if (!s_list.SkipsChildren)
        {
            DrawChildren(item);
        }

        // Cleared before siblings are drawn, since the whole list shares this one flag.
        s_list.SkipsChildren = false;
        // Backwards, so that what was opened last is closed first.
        for (int index = visuals.Count - 1; index >= 0; index--)
        {
            Guard(visuals[index], static visual => visual.EndDraw(s_list));
        }

        s_list.State = before;
    }

    private static void DrawOwn(List<IVisual> visuals)
    {
        foreach (IVisual visual in visuals)
        {
            Guard(visual, static visual => visual.Draw(s_list));
        }
    }

    /// <summary>
    /// Only material and stencil are put back afterwards; a tint or clip that the visuals set still
    /// reaches the children.
    /// </summary>
    private static void DrawWithEffects(List<IVisual> visuals, List<IGraphicEffect> effects)
    {
        (Material? material, Stencil stencil) = (s_list.State.Material, s_list.State.Stencil);
        foreach (IGraphicEffect effect in effects)
        {
            s_list.State.Material = effect.GetModifiedMaterial(s_list.State.Material);
            effect.Begin(ref s_list.State);
        }

        // Marks where the object's own corners begin: with 40 in the list and two quads added,
        // effects receive corners 40 to 47, each seeing the changes of the one before.
        int first = s_list.Vertices.Length;
        DrawOwn(visuals);
        foreach (IGraphicEffect effect in effects)
        {
            effect.ModifyMesh(s_list.VerticesFrom(first), s_list.State.Tint);
        }

        (s_list.State.Material, s_list.State.Stencil) = (material, stencil);
    }

    private static void DrawChildren(SceneObject item)
    {
        List<SceneObject> children = item.ChildList;
        for (int index = 0; index < children.Count; index++)
        {
            Draw(children[index]);
        }
    }

    /// <summary>
    /// A visual that throws is reported and the walk goes on; quads it had already added stay.
    /// </summary>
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
