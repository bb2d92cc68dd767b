using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>Draws the engine's frames through OpenGL.</summary>
internal sealed unsafe class GraphicsDevice : IGraphicsDevice
{
    private const int Nearest = 0x2600;
    private const int Linear = 0x2601;

    private static readonly Material s_plain = new("sprite");

    // A buffer that the card may still be reading from the last frame is not written to.
    private readonly QuadBuffer[] m_buffers = [new(), new(), new()];
    private readonly Dictionary<string, GpuProgram?> m_programs = [];
    private readonly Dictionary<Texture, (uint Frame, uint Stencil)> m_targets = [];
    private StillLayers? m_still;

    /// <summary>The picture in its own size, when that isn't the window's.</summary>
    private Texture? m_picture;

    /// <summary>
    /// The last page that the atlas has given up, for the next one that it needs: a software driver takes some frames to make one. The
    /// first comes from the loading screen, in time for the pictures that are painted ahead in play.
    /// </summary>
    private (uint Id, int Width, int Height) m_spare;
    private int m_frame;

    /// <summary>Raylib remembers the blend mode of a window that was there before, and would not set the same again.</summary>
    public GraphicsDevice() => Rlgl.SetBlendMode(BlendMode.Alpha);

    public void Create(Texture texture)
    {
        if (!texture.IsTarget && m_spare.Id != 0 && (texture.Width, texture.Height) == (m_spare.Width, m_spare.Height))
        {
            texture.Id = m_spare.Id;
            m_spare = default;
            Empty(texture);
            return;
        }

        const int MagFilter = 0x2800;
        const int MinFilter = 0x2801;
        const int WrapX = 0x2802;
        const int WrapY = 0x2803;
        const int ToEdge = 0x812F;

        // Two different filters would have a software driver choose between them at every pixel. And without a filter at this moment
        // drivers expect smaller copies of the image, and keep a third more memory for them.
        int filter = texture.IsTarget ? Nearest : Linear;
        texture.Id = OpenGl.GenerateTexture();
        Rlgl.TextureParameters(texture.Id, MagFilter, filter);
        Rlgl.TextureParameters(texture.Id, MinFilter, filter);
        Rlgl.TextureParameters(texture.Id, WrapX, ToEdge);
        Rlgl.TextureParameters(texture.Id, WrapY, ToEdge);
        OpenGl.Allocate(texture.Id, texture.Width, texture.Height, texture.Use == TextureUse.Kept);
        if (texture.IsTarget)
        {
            uint frame = BindFrame(texture);
            m_targets.Add(texture, (frame, texture.Use == TextureUse.Kept ? 0 : OpenGl.AttachStencil(texture.Width, texture.Height)));
            Rlgl.DisableFramebuffer();
        }
        else
        {
            Empty(texture);
        }
    }

    public void Write(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba)
    {
        fixed (byte* first = rgba)
        {
            Rlgl.UpdateTexture(texture.Id, x, y, width, height, PixelFormat.UncompressedR8G8B8A8, first);
        }
    }

    public void Free(Texture texture)
    {
        if (m_targets.Remove(texture, out (uint Frame, uint Stencil) target))
        {
            Rlgl.UnloadFramebuffer(target.Frame);
            OpenGl.FreeStencil(target.Stencil);
        }

        if (!texture.IsTarget && m_spare.Id == 0)
        {
            m_spare = (texture.Id, texture.Width, texture.Height);
        }
        else
        {
            Rlgl.UnloadTexture(texture.Id);
        }

        texture.Id = 0;
    }

    public void Draw(DrawList list)
    {
        m_still ??= new StillLayers();
        list = m_still.Arrange(list);

        // The list covers the whole window, so there is no colour to clear.
        SetTarget(null);
        if (UsesStencil(list))
        {
            OpenGl.ClearStencil();
        }

        // Changing the blend mode unbinds whatever is bound, so it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        QuadBuffer buffer = m_buffers[m_frame++ % m_buffers.Length];
        buffer.Write(list.Vertices);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableScissorTest();
        Rlgl.ActiveTextureSlot(0);

        Texture? target = null;
        Material? material = null;
        Stencil stencil = default;
        bool isSolid = false;
        foreach (ref readonly DrawCommand command in list.Commands)
        {
            if (command.State.Target != target)
            {
                target = command.State.Target;
                material = null;
                SetTarget(target);
            }

            if (command.State.IsSolid && command.Texture.Use == TextureUse.Kept)
            {
                Rlgl.DisableScissorTest();
                OpenGl.Copy(m_targets[command.Texture].Frame, Screen.Size, 0, Screen.Size);
                Rlgl.EnableScissorTest();
                continue;
            }

            Material wanted = command.State.Material ?? s_plain;
            if (wanted != material)
            {
                if (FindProgram(wanted) is not { } program)
                {
                    continue;
                }

                material = wanted;
                program.Use(target is null
                    ? new Vector4(2 / Screen.Size.X, -2 / Screen.Size.Y, -1, 1)
                    : new Vector4(2f / target.Width, 2f / target.Height, -1, -1));
                program.Set(wanted);
            }

            if (command.State.Stencil != stencil)
            {
                stencil = command.State.Stencil;
                Apply(stencil);
            }

            if (command.State.IsSolid != isSolid)
            {
                isSolid = command.State.IsSolid;
                SetBlending(!isSolid);
            }

            if (Clip(command.State.Clip, target))
            {
                Rlgl.EnableTexture(command.Texture.Id);
                buffer.Draw(command.FirstQuad, command.QuadCount);
            }
        }

        if (!stencil.IsOff)
        {
            Apply(default);
        }

        SetBlending(true);
        SetTarget(null);
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        FillWindow();
    }

    public byte[] Read(Texture? source)
    {
        source ??= m_picture;
        int width = source?.Width ?? (int)Screen.Size.X;
        int height = source?.Height ?? (int)Screen.Size.Y;
        byte* pixels = source is null
            ? Rlgl.ReadScreenPixels(width, height)
            : (byte*)Rlgl.ReadTexturePixels(source.Id, width, height, PixelFormat.UncompressedR8G8B8A8);
        byte[] copy = new ReadOnlySpan<byte>(pixels, width * height * 4).ToArray();
        Raylib.MemFree(pixels);
        return copy;
    }

    /// <summary>A smaller picture was drawn into a corner of the window, and is stretched from there.</summary>
    private void FillWindow()
    {
        if (m_picture is not null && (m_picture.Width, m_picture.Height) != ((int)Screen.Size.X, (int)Screen.Size.Y))
        {
            m_picture.Dispose();
            m_picture = null;
        }

        if (Screen.Size == GameWindow.SizeInPixels)
        {
            return;
        }

        m_picture ??= new Texture((int)Screen.Size.X, (int)Screen.Size.Y, TextureUse.Kept);
        uint frame = m_targets[m_picture].Frame;
        OpenGl.Copy(0, Screen.Size, frame, Screen.Size);
        OpenGl.Copy(frame, Screen.Size, 0, GameWindow.SizeInPixels);
    }

    private static bool UsesStencil(DrawList list)
    {
        foreach (ref readonly DrawCommand command in list.Commands)
        {
            if (!command.State.Stencil.IsOff)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Draws to the window, or to a texture that is emptied first unless it is kept.</summary>
    private void SetTarget(Texture? target)
    {
        if (target is null)
        {
            Rlgl.DisableFramebuffer();
            Rlgl.Viewport(0, 0, (int)Screen.Size.X, (int)Screen.Size.Y);
            return;
        }

        Rlgl.EnableFramebuffer(m_targets[target].Frame);
        Rlgl.Viewport(0, 0, target.Width, target.Height);
        if (target.Use == TextureUse.Kept)
        {
            return;
        }

        Rlgl.DisableScissorTest();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        OpenGl.ClearStencil();
        Rlgl.EnableScissorTest();
    }

    /// <summary>
    /// Smoothing reaches a little beyond a picture that is drawn larger than it was painted. What a page held in its former life would
    /// show there as thin lines.
    /// </summary>
    private static void Empty(Texture texture)
    {
        uint frame = BindFrame(texture);
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableFramebuffer();
        Rlgl.UnloadFramebuffer(frame);
    }

    /// <summary>Makes a frame that draws into the texture, and draws to it from now on.</summary>
    private static uint BindFrame(Texture texture)
    {
        uint frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.EnableFramebuffer(frame);
        return frame;
    }

    private static void SetBlending(bool isOn)
    {
        if (isOn)
        {
            Rlgl.EnableColorBlend();
        }
        else
        {
            Rlgl.DisableColorBlend();
        }
    }

    private static void Apply(Stencil stencil)
    {
        OpenGl.Apply(stencil);
        bool shows = !stencil.HidesColour;
        Rlgl.ColorMask(shows, shows, shows, shows);
    }

    private static bool Clip(in Box box, Texture? target)
    {
        Box whole = box.Rounded();
        if (whole.IsEmpty)
        {
            return false;
        }

        int bottom = (int)(target is null ? Screen.Size.Y - whole.Bottom : whole.Top);
        Rlgl.Scissor((int)whole.Left, bottom, (int)whole.Width, (int)whole.Height);
        return true;
    }

    /// <summary>Null for a shader that can't be built; that is reported once, and its quads stay unseen.</summary>
    private GpuProgram? FindProgram(Material material)
    {
        ref GpuProgram? program = ref CollectionsMarshal.GetValueRefOrAddDefault(m_programs, material.Variant, out bool isKnown);
        if (!isKnown)
        {
            try
            {
                program = new GpuProgram(material.Shader, material.Keywords);
            }
            catch (Exception exception) when (exception is InvalidOperationException or IOException)
            {
                Faults.Report(exception, "Graphics");
            }
        }

        return program;
    }
}
