using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Reads what a shader's file says about it, in lines such as "// SoftMaskMaterial = Auto".</summary>
internal static class ShaderTags
{
    private static readonly Dictionary<(string Shader, string Tag), string?> s_known = [];

    public static string? Find(string shader, string tag)
    {
        if (!s_known.TryGetValue((shader, tag), out string? value))
        {
            string mark = $"// {tag} = ";
            string? line = Resources.Load<string>($"shaders/{shader}.frag")?.Split('\n').FirstOrDefault(line => line.StartsWith(mark));
            s_known.Add((shader, tag), value = line?[mark.Length..].Trim());
        }

        return value;
    }
}
