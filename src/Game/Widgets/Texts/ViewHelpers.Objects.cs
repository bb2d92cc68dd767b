/*
 * Removes, layers, resets and attaches scene objects; the recursive helpers treat an object before
 * its children, and attaching can run them over the child's whole subtree.
 */
namespace BrakmorTolvin.Game;

public static partial class ViewHelpers
{
    public static void DestroyObject(SceneObject? item) => item?.Destroy();

    public static void SetLayerRecursively(SceneObject? item, int layer)
    {
        if (item is null)
        {
            return;
        }

        item.Layer = layer;
        foreach (SceneObject child in item.Children)
        {
            SetLayerRecursively(child, layer);
        }
    }

    public static void BlankTransformRecursively(SceneObject item)
    {
        item.Placement = Placement.Identity;
        foreach (SceneObject child in item.Children)
        {
            BlankTransformRecursively(child);
        }
    }

    /// <summary>Hangs an object below another one where it stands, or, blanked, exactly where the other one is.</summary>
    public static void AttachObjectToObject(
        SceneObject? child, SceneObject? root, bool show, bool blankRotation, bool setLayer, bool blankRotationRecursive)
    {
        if (child is null || root is null)
        {
            Log.Info(0, "child={0} --> root={1}", child, root);
            return;
        }

        child.SetParent(null, keepWorldPlacement: true);
        child.Angle = blankRotation ? 0 : child.Angle;
        child.SetParent(root, keepWorldPlacement: true);
        if (setLayer)
        {
            SetLayerRecursively(child, root.Layer);
        }

        // Set after the change of parent, the identity counts from the root and replaces the world
        // placement kept until here. When both flags are set the recursive way is taken, which
        // also drops the descendants' own offsets, angles and scales.
        if (blankRotationRecursive)
        {
            BlankTransformRecursively(child);
        }
        else if (blankRotation)
        {
            child.Placement = Placement.Identity;
        }
    }
}
