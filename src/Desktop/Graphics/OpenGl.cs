using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>What Raylib has no calls for: the stencil buffer, and images that are copied to the window.</summary>
internal static partial class OpenGl
{
    private const string Library = "GL";
    private const uint StencilTest = 0x0B90;
    private const uint StencilBufferBit = 0x0400;
    private const uint FirstCompare = 0x0200;
    private const uint KeepAction = 0x1E00;
    private const uint ReplaceAction = 0x1E01;
    private const uint RenderBuffer = 0x8D41;
    private const uint FrameBuffer = 0x8D40;
    private const uint DepthStencil = 0x88F0;
    private const uint DepthStencilAttachment = 0x821A;
    private const uint FlatTexture = 0x0DE1;
    private const uint Rgba = 0x1908;
    private const uint Bgra = 0x80E1;
    private const uint PackedBytes = 0x8367;
    private const uint ReadFrame = 0x8CA8;
    private const uint ColourBufferBit = 0x4000;
    private const uint Nearest = 0x2600;

    static OpenGl() =>
        NativeLibrary.SetDllImportResolver(typeof(OpenGl).Assembly, static (name, _, _) =>
            name != Library ? IntPtr.Zero
            : OperatingSystem.IsWindows() ? NativeLibrary.Load("opengl32")
            : OperatingSystem.IsMacOS() ? NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL")
            : NativeLibrary.Load("libGL.so.1"));

    public static void Apply(Stencil stencil)
    {
        if (stencil.IsOff)
        {
            Disable(StencilTest);
            return;
        }

        Enable(StencilTest);
        Function(FirstCompare + (uint)stencil.Compare - 1, stencil.Reference, stencil.ReadMask);
        uint action = stencil.Action switch
        {
            StencilAction.Zero => 0,
            StencilAction.Replace => ReplaceAction,
            _ => KeepAction,
        };
        Operation(KeepAction, KeepAction, action);
        WriteMask(stencil.WriteMask);
    }

    public static void ClearStencil()
    {
        WriteMask(255);
        Clear(StencilBufferBit);
    }

    /// <summary>Gives the bound frame buffer a stencil buffer of its own.</summary>
    public static uint AttachStencil(int width, int height)
    {
        uint buffer = 0;
        Generate(1, ref buffer);
        Bind(RenderBuffer, buffer);
        SetStorage(RenderBuffer, DepthStencil, width, height);
        AttachBuffer(FrameBuffer, DepthStencilAttachment, RenderBuffer, buffer);
        return buffer;
    }

    public static void FreeStencil(uint buffer) => Delete(1, ref buffer);

    /// <summary>Makes a texture whose pixels are stored like those of a window, so that a software driver can copy them as they are.</summary>
    public static uint CreateWindowImage(int width, int height)
    {
        uint texture = 0;
        GenerateTextures(1, ref texture);
        BindTexture(FlatTexture, texture);
        SetImage(FlatTexture, 0, (int)Rgba, width, height, 0, Bgra, PackedBytes, 0);
        return texture;
    }

    /// <summary>Fills the window, which has to be the target, with the image of a frame buffer. The image's first row comes to the top.</summary>
    public static void CopyToWindow(uint frame, int width, int height)
    {
        BindFrame(ReadFrame, frame);
        Copy(0, 0, width, height, 0, height, width, 0, ColourBufferBit, Nearest);
        BindFrame(ReadFrame, 0);
    }

    [LibraryImport(Library, EntryPoint = "glEnable")]
    private static partial void Enable(uint capability);

    [LibraryImport(Library, EntryPoint = "glDisable")]
    private static partial void Disable(uint capability);

    [LibraryImport(Library, EntryPoint = "glStencilFunc")]
    private static partial void Function(uint compare, int reference, uint mask);

    [LibraryImport(Library, EntryPoint = "glStencilOp")]
    private static partial void Operation(uint stencilFails, uint depthFails, uint passes);

    [LibraryImport(Library, EntryPoint = "glStencilMask")]
    private static partial void WriteMask(uint mask);

    [LibraryImport(Library, EntryPoint = "glClear")]
    private static partial void Clear(uint buffers);

    [LibraryImport(Library, EntryPoint = "glGenRenderbuffers")]
    private static partial void Generate(int count, ref uint buffer);

    [LibraryImport(Library, EntryPoint = "glDeleteRenderbuffers")]
    private static partial void Delete(int count, ref uint buffer);

    [LibraryImport(Library, EntryPoint = "glBindRenderbuffer")]
    private static partial void Bind(uint target, uint buffer);

    [LibraryImport(Library, EntryPoint = "glRenderbufferStorage")]
    private static partial void SetStorage(uint target, uint format, int width, int height);

    [LibraryImport(Library, EntryPoint = "glFramebufferRenderbuffer")]
    private static partial void AttachBuffer(uint target, uint attachment, uint bufferTarget, uint buffer);

    [LibraryImport(Library, EntryPoint = "glGenTextures")]
    private static partial void GenerateTextures(int count, ref uint texture);

    [LibraryImport(Library, EntryPoint = "glBindTexture")]
    private static partial void BindTexture(uint target, uint texture);

    [LibraryImport(Library, EntryPoint = "glTexImage2D")]
    private static partial void SetImage(
        uint target, int level, int storage, int width, int height, int border, uint format, uint type, nint pixels);

    [LibraryImport(Library, EntryPoint = "glBindFramebuffer")]
    private static partial void BindFrame(uint target, uint frame);

    [LibraryImport(Library, EntryPoint = "glBlitFramebuffer")]
    private static partial void Copy(
        int left, int bottom, int right, int top, int newLeft, int newBottom, int newRight, int newTop, uint buffers, uint filter);
}
