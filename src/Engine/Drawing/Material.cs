using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A way of colouring quads: a shader from assets/shaders with its values. Keywords choose variants of the shader and are
/// known in it as #defines.
/// </summary>
public sealed class Material(string shader, params string[] keywords)
{
    private readonly List<string> m_keywords = [.. keywords];
    private readonly Dictionary<string, Vector4[]> m_values = [];
    private readonly Dictionary<string, Texture> m_textures = [];

    public string Shader { get; } = shader;

    public IReadOnlyList<string> Keywords => m_keywords;

    public IReadOnlyDictionary<string, Vector4[]> Values => m_values;

    public IReadOnlyDictionary<string, Texture> Textures => m_textures;

    /// <summary>The shader and its keywords in one text, equal for materials that can share a program.</summary>
    [AllowNull]
    public string Variant
    {
        get => field ??= string.Join(' ', m_keywords.Order(StringComparer.Ordinal).Prepend(Shader));
        private set;
    }

    public Material Copy()
    {
        var copy = new Material(Shader);
        copy.CopyFrom(this);
        return copy;
    }

    /// <summary>Takes over keywords, values and textures; values that only this material has stay.</summary>
    public void CopyFrom(Material other)
    {
        foreach (string keyword in other.m_keywords)
        {
            SetKeyword(keyword, true);
        }

        foreach ((string name, Vector4[] value) in other.m_values)
        {
            m_values[name] = [.. value];
        }

        foreach ((string name, Texture texture) in other.m_textures)
        {
            m_textures[name] = texture;
        }
    }

    public void SetKeyword(string keyword, bool isOn)
    {
        if (m_keywords.Contains(keyword) == isOn)
        {
            return;
        }

        if (isOn)
        {
            m_keywords.Add(keyword);
        }
        else
        {
            m_keywords.Remove(keyword);
        }

        Variant = null;
    }

    /// <summary>Forgets everything but the shader.</summary>
    public void Clear()
    {
        m_keywords.Clear();
        m_values.Clear();
        m_textures.Clear();
        Variant = null;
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
