using System.Text;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Path names, children and layers of scene objects.</summary>
public static class TransformUtils
{
    /// <summary>The names from the top-most ancestor down to the object, joined with "/".</summary>
    public static string GetFullPath(SceneObject target) => GetFullPathToRoot(target, null);

    /// <summary>The names from below <paramref name="root"/> down to the object.</summary>
    public static string GetFullPathToRoot(SceneObject target, SceneObject? root)
    {
        using var scope = new SharedStringBuilderScope();
        AppendParentsToRoot(target, root, scope.Builder);
        return scope.ToString();
    }

    public static void AppendParents(SceneObject target, StringBuilder builder) =>
        AppendParentsToRoot(target, null, builder);

    public static void AppendParentsToRoot(SceneObject target, SceneObject? root, StringBuilder builder)
    {
        if (target.Parent is { } parent && parent != root)
        {
            AppendParentsToRoot(parent, root, builder);
            builder.Append('/');
        }

        builder.Append(target.Name);
    }

    /// <summary>Destroys the children from the last to the first, at once or at the end of the frame.</summary>
    public static void DestroyChildren(SceneObject t, bool immediate)
    {
        for (int i = t.Children.Count - 1; i >= 0; i--)
        {
            if (immediate)
            {
                t.Children[i].DestroyNow();
            }
            else
            {
                t.Children[i].Destroy();
            }
        }
    }

    /// <summary>Puts the object and all below it on a layer.</summary>
    public static void SetLayerRecusively(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (SceneObject child in obj.Children)
        {
            SetLayerRecusively(child, layer);
        }
    }
}
