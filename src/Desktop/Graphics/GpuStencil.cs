/*
 * Controls the stencil test through direct OpenGL imports and makes stencil storage for frame
 * buffers. The static constructor maps the library name "GL" to the platform's own library before
 * the first import is called. Apply turns a Stencil value into OpenGL state, which stays in force
 * until the next call. Attach works on whichever frame buffer is bound, and the buffer it returns
 * is the caller's to pass to Free.
 */
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>The stencil buffer, which Raylib has no calls for.</summary>
internal static partial class GpuStencil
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

    /// <summary>
    /// Zero for other names hands them back to the normal library search, so other imports of this
    /// assembly are unaffected.
    /// </summary>
    static GpuStencil() =>
        NativeLibrary.SetDllImportResolver(typeof(GpuStencil).Assembly, static (name, _, _) =>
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
        // OpenGL numbers its compare functions in a row from 0x0200, and the enum must keep that
        // order counting from 1: a value of 3 gives 0x0200 + 3 - 1 = 0x0202.
        Function(FirstCompare + (uint)stencil.Compare - 1, stencil.Reference, stencil.ReadMask);
        uint action = stencil.Action switch
        {
            StencilAction.Zero => 0,
            StencilAction.Replace => ReplaceAction,
            _ => KeepAction,
        };
        // A pixel that fails the stencil or depth test leaves the stored value alone; the chosen
        // action applies to those that pass both.
        Operation(KeepAction, KeepAction, action);
        WriteMask(stencil.WriteMask);
    }

    public static void Clear()
    {
        // Clearing obeys the write mask, so a narrower one left by Apply would keep old bits. The
        // mask stays at 255 until Apply sets another.
        WriteMask(255);
        Clear(StencilBufferBit);
    }

    /// <summary>Gives the bound frame buffer a stencil buffer of its own.</summary>
    public static uint Attach(int width, int height)
    {
        uint buffer = 0;
        Generate(1, ref buffer);
        Bind(RenderBuffer, buffer);
        SetStorage(RenderBuffer, DepthStencil, width, height);
        AttachBuffer(FrameBuffer, DepthStencilAttachment, RenderBuffer, buffer);
        return buffer;
    }

    /// <summary>
    /// OpenGL reads the id from this method's own copy, so the caller's variable keeps the old
    /// number and must not be used again.
    /// </summary>
    public static void Free(uint buffer) => Delete(1, ref buffer);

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
}
