/*
 * Builds an OpenGL program from a vertex and a fragment file and feeds it uniform values. The
 * constructor reads both files with the keywords inserted, compiles them and throws when that
 * fails. Use must come before Set, because uniform values go to whichever program is bound.
 * Locations are looked up once by name and kept in m_places.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>One variant of a shader from the assets folder, built on the graphics card.</summary>
internal sealed class GpuProgram
{
    private readonly uint m_id;
    private readonly Dictionary<string, int> m_places = [];

    public GpuProgram(string shader, IReadOnlyList<string> keywords)
    {
        // A shader without a vertex file borrows the sprite one, while a missing fragment file
        // throws. Raylib hands back its default shader's id after a failed build, hence the check
        // below.
        m_id = Build(Read(shader, "vert", keywords) ?? Read("sprite", "vert", keywords)!, Read(shader, "frag", keywords));
        if (m_id == Rlgl.GetShaderIdDefault() || m_id == 0)
        {
            throw new InvalidOperationException($"The graphics driver can't build the shader \"{shader}\" ({string.Join(' ', keywords)}).");
        }
    }

    public void Use(Vector4 view)
    {
        Rlgl.EnableShader(m_id);
        Set("view", new ReadOnlySpan<Vector4>(ref view));
    }

    public void Set(Material material)
    {
        foreach ((string name, Vector4[] values) in (Dictionary<string, Vector4[]>)material.Values)
        {
            Set(name, values);
        }

        // Slot 0 is left for the quads' own texture, so two material textures take slots 1 and 2.
        int slot = 1;
        foreach ((string name, Texture texture) in (Dictionary<string, Texture>)material.Textures)
        {
            SetTexture(name, slot++, texture.Id);
        }

        // GraphicsDevice.Draw binds each command's texture to the active slot, which must be 0
        // again.
        Rlgl.ActiveTextureSlot(0);
    }

    private static string? Read(string shader, string kind, IReadOnlyList<string> keywords)
    {
        string file = Path.Combine(Resources.Folder, "shaders", $"{shader}.{kind}");
        if (!File.Exists(file))
        {
            return kind == "vert" ? null : throw new FileNotFoundException($"The shader file \"{file}\" is missing.");
        }

        string source = File.ReadAllText(file);
        // GLSL wants a #version directive ahead of other code, so the defines go after the first
        // line. Without a line break the index is -1 + 1 = 0 and they go first.
        int firstLineEnd = source.IndexOf('\n') + 1;
        return source[..firstLineEnd] + string.Concat(keywords.Select(static keyword => $"#define {keyword}\n")) + source[firstLineEnd..];
    }

    private static unsafe uint Build(string vertex, string? fragment)
    {
        fixed (byte* vertexText = Encoding.UTF8.GetBytes(vertex + '\0'))
        fixed (byte* fragmentText = Encoding.UTF8.GetBytes(fragment + '\0'))
        {
            return Rlgl.LoadShaderCode((sbyte*)vertexText, (sbyte*)fragmentText);
        }
    }

    /// <summary>A value goes to a shader as vec4, whatever the material was given.</summary>
    private unsafe void Set(string name, ReadOnlySpan<Vector4> values)
    {
        int place = Find(name);
        if (place < 0)
        {
            return;
        }

        fixed (Vector4* first = values)
        {
            Rlgl.SetUniform(place, first, (int)ShaderUniformDataType.Vec4, values.Length);
        }
    }

    private unsafe void SetTexture(string name, int slot, uint texture)
    {
        int place = Find(name);
        if (place < 0)
        {
            return;
        }

        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    private unsafe int Find(string name)
    {
        // A name that the shader doesn't use gives -1, which is kept too, so the driver is asked
        // once per name.
        if (!m_places.TryGetValue(name, out int place))
        {
            fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
            {
                m_places.Add(name, place = Rlgl.GetLocationUniform(m_id, (sbyte*)text));
            }
        }

        return place;
    }
}
