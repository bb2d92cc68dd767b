using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A way of colouring quads: a shader from assets/shaders with its values. Keywords choose variants of the shader and are
/// known in it as #defines.
/// </summary>
public sealed class Material(string shader, params string[] keywords)
{
    private readonly Dictionary<string, Vector4[]> m_values = [];
    private readonly Dictionary<string, Texture> m_textures = [];

    public string Shader { get; } = shader;

    public IReadOnlyList<string> Keywords => keywords;

    public IReadOnlyDictionary<string, Vector4[]> Values => m_values;

    public IReadOnlyDictionary<string, Texture> Textures => m_textures;

    /// <summary>The shader and its keywords in one text, equal for materials that can share a program.</summary>
    public string Variant { get; } = string.Join(' ', keywords.Order(StringComparer.Ordinal).Prepend(shader));

    public Material Copy()
    {
        var copy = new Material(Shader, keywords);
        foreach ((string name, Vector4[] value) in m_values)
        {
            copy.m_values[name] = [.. value];
        }

        foreach ((string name, Texture texture) in m_textures)
        {
            copy.m_textures[name] = texture;
        }

        return copy;
    }

    public Vector4 Get(string name) => m_values.TryGetValue(name, out Vector4[]? value) ? value[0] : default;

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));

    public void Set(string name, Colour value) => Set(name, value.ToVector());

    public void Set(string name, Vector4 value)
    {
        if (m_values.TryGetValue(name, out Vector4[]? known) && known.Length == 1)
        {
            known[0] = value;
            return;
        }

        m_values[name] = [value];
    }

    /// <summary>Gives an array of the shader all its values; the material keeps the array itself.</summary>
    public void Set(string name, Vector4[] values) => m_values[name] = values;

    public void Set(string name, Texture texture) => m_textures[name] = texture;
}
