/*
 * Hands out an idle material of the wanted shader, or a new one when none waits, and stores
 * returned ones by their own Shader text. Materials are cleared on return, not in Get, so don't
 * use one after releasing it.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Keeps idle materials per shader for effects that need one of their own.</summary>
public static class MaterialPool
{
    private static readonly Dictionary<string, Stack<Material>> s_materialPoolDictionary = [];

    public static Material Get(string shader) =>
        s_materialPoolDictionary.TryGetValue(shader, out Stack<Material>? idle) && idle.TryPop(out Material? material)
            ? material
            : new Material(shader);

    public static void Release(Material material)
    {
        material.Clear();
        if (!s_materialPoolDictionary.TryGetValue(material.Shader, out Stack<Material>? idle))
        {
            s_materialPoolDictionary.Add(material.Shader, idle = []);
        }

        idle.Push(material);
    }
}
