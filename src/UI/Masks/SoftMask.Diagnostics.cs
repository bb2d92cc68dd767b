using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Tells whoever builds a screen why something isn't masked.
public sealed partial class SoftMask
{
    public static bool IsValidShader(Material material) =>
        GetShaderType(material) != ShaderType.Unsupported || SoftMaskConfig.Instance.FindReplacementShader(material.Shader) is not null;

    /// <summary>Counts the masks below an object that more than <see cref="MAX_NESTED_DEPTH"/> would add up with.</summary>
    /// <param name="depth">The masks around, with the object's own.</param>
    public static void FindNestedMasksTooDeep(SceneObject item, int depth, ref int count)
    {
        foreach (SceneObject child in item.Children)
        {
            bool isMask = child.Get<SoftMask>() is not null;
            count += isMask && depth >= MAX_NESTED_DEPTH ? 1 : 0;
            FindNestedMasksTooDeep(child, isMask ? depth + 1 : depth, ref count);
        }
    }

    /// <summary>Adds all graphics below an object that take no part.</summary>
    public static void FindChildrenWithoutMaskables(SceneObject parent, List<SceneObject> found)
    {
        foreach (SceneObject child in parent.Children)
        {
            if (child.Get<IColoured>() is not null && child.Get<SoftMaskable>() is null && child.Get<SoftMask>() is null)
            {
                found.Add(child);
            }

            FindChildrenWithoutMaskables(child, found);
        }
    }

    /// <summary>This mask and those around it.</summary>
    public int GetMaskDepth()
    {
        int depth = 1;
        for (SceneObject? item = Object.Parent; item is not null; item = item.Parent)
        {
            depth += item.ActiveInHierarchy && item.Get<SoftMask>() is not null ? 1 : 0;
        }

        return depth;
    }

    /// <summary>
    /// Those below that can't be masked: without a graphic, with a text that has a material of its own, or behind an effect whose shader
    /// has no masking one.
    /// </summary>
    public List<SoftMaskable> FindUnsupportedSoftmaskables() => Object.GetAllBelow<SoftMaskable>(true).FindAll(static maskable =>
        maskable.Get<IColoured>() is null or TextGraphic { Material: not null }
        || maskable.Object.Components.TakeWhile(component => component != maskable).OfType<UIMaterialModifierHandler>()
            .LastOrDefault(static effect => effect is { Enabled: true, Shader: not null }) is { } effect
        && !IsValidShader(new Material(effect.Shader!)));
}
