/*
 * Calls OpenGL directly for stencil state, texture memory and copies between frame buffers. Old
 * functions are ordinary imports that the resolver directs to s_library, while newer ones are
 * function pointers fetched by Find when the class is first used. The calls change OpenGL's global
 * state, such as the bound texture, frame buffer and stencil mask, so callers must bind their own
 * again afterwards. GraphicsDevice pairs each stencil buffer with its frame and frees the two
 * together.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>What Raylib has no calls for: the stencil buffer, and images that are copied to the window.</summary>
internal static unsafe partial class OpenGl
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
    private const uint Bytes = 0x1401;
    private const uint ReadFrame = 0x8CA8;
    private const uint DrawFrame = 0x8CA9;
    private const uint ColourBufferBit = 0x4000;
    private const uint Nearest = 0x2600;
    private const uint Linear = 0x2601;

    /// <summary>
    /// Static fields are set in the order they are written, so this one must stay above the
    /// function pointers: Find reads it while they are being filled.
    /// </summary>
    private static readonly IntPtr s_library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    // What is newer than OpenGL 1.1 is no export on Windows: the driver of the open window knows where it is.
    private static readonly delegate* unmanaged<int, uint*, void> s_generateBuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glGenRenderbuffers");
    private static readonly delegate* unmanaged<int, uint*, void> s_deleteBuffers =
        (delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers");
    private static readonly delegate* unmanaged<uint, uint, void> s_bindBuffer =
        (delegate* unmanaged<uint, uint, void>)Find("glBindRenderbuffer");
    private static readonly delegate* unmanaged<uint, uint, int, int, void> s_setStorage =
        (delegate* unmanaged<uint, uint, int, int, void>)Find("glRenderbufferStorage");
    private static readonly delegate* unmanaged<uint, uint, uint, uint, void> s_attachBuffer =
        (delegate* unmanaged<uint, uint, uint, uint, void>)Find("glFramebufferRenderbuffer");
    private static readonly delegate* unmanaged<uint, uint, void> s_bindFrame =
        (delegate* unmanaged<uint, uint, void>)Find("glBindFramebuffer");
    private static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> s_copy =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Find("glBlitFramebuffer");

    /// <summary>
    /// Having a static constructor also delays the field initialisers until the class is first
    /// used. On Windows that first use needs the window's OpenGL context to be current, as the
    /// driver gives no addresses without one.
    /// </summary>
    static OpenGl() => NativeLibrary.SetDllImportResolver(
        typeof(OpenGl).Assembly, static (name, _, _) => name == Library ? s_library : IntPtr.Zero);

    public static void Apply(Stencil stencil)
    {
        if (stencil.IsOff)
        {
            Disable(StencilTest);
            return;
        }

        Enable(StencilTest);
        // The compare values must run from 1 in OpenGL's own order, so that 1 becomes 0x0200 and 8
        // becomes 0x0207.
        Function(FirstCompare + (uint)stencil.Compare - 1, stencil.Reference, stencil.ReadMask);
        uint action = stencil.Action switch
        {
            StencilAction.Zero => 0,
            StencilAction.Replace => ReplaceAction,
            _ => KeepAction,
        };
        // The two failing cases keep the stored value, so a shape marks the stencil just where it
        // passes.
        Operation(KeepAction, KeepAction, action);
        WriteMask(stencil.WriteMask);
    }

    public static void ClearStencil()
    {
        // The write mask limits clearing as well as drawing. All eight bits are opened first, or
        // bits outside the last mask would survive into the next picture.
        WriteMask(255);
        Clear(StencilBufferBit);
    }

    /// <summary>Gives the bound frame buffer a stencil buffer of its own.</summary>
    public static uint AttachStencil(int width, int height)
    {
        // The buffer is attached to the frame that is bound now, so GraphicsDevice.Create calls
        // this between BindFrame and DisableFramebuffer. Depth and stencil share the one buffer.
        uint buffer = 0;
        s_generateBuffers(1, &buffer);
        s_bindBuffer(RenderBuffer, buffer);
        s_setStorage(RenderBuffer, DepthStencil, width, height);
        s_attachBuffer(FrameBuffer, DepthStencilAttachment, RenderBuffer, buffer);
        return buffer;
    }

    /// <summary>
    /// OpenGL ignores an id of 0, which is what GraphicsDevice stores for kept targets that have no
    /// stencil buffer.
    /// </summary>
    public static void FreeStencil(uint buffer) => s_deleteBuffers(1, &buffer);

    public static uint GenerateTexture()
    {
        uint texture = 0;
        GenerateTextures(1, ref texture);
        return texture;
    }

    /// <summary>Gives a texture its memory.</summary>
    /// <param name="isLikeWindow">Pixels are stored like those of a window, so that a software driver can copy them as they are.</param>
    public static void Allocate(uint texture, int width, int height, bool isLikeWindow)
    {
        BindTexture(FlatTexture, texture);
        // The last argument is a null pointer: memory is reserved but its contents are undefined
        // until something is drawn or written. That is why GraphicsDevice.Create empties a page
        // after this call.
        SetImage(FlatTexture, 0, (int)Rgba, width, height, 0, isLikeWindow ? Bgra : Rgba, isLikeWindow ? PackedBytes : Bytes, 0);
        BindTexture(FlatTexture, 0);
    }

    /// <summary>
    /// Copies between a frame buffer, whose first row is the top one, and the window, which is buffer 0 and has that row last.
    /// </summary>
    public static void Copy(uint from, Vector2 size, uint to, Vector2 newSize)
    {
        // The scissor test also cuts off copies, so GraphicsDevice.Draw switches it off around
        // this call.
        s_bindFrame(ReadFrame, from);
        s_bindFrame(DrawFrame, to);
        // The target's vertical range runs from newSize.Y down to 0, which turns the picture over.
        // Going from 640 by 360 to 1280 by 720, the source's row 0 ends up at the target's upper
        // edge, row 719. Copying window to frame and back, as FillWindow does, turns it twice and
        // leaves it upright. Equal sizes match pixel for pixel and need no smoothing.
        s_copy(
            0, 0, (int)size.X, (int)size.Y, 0, (int)newSize.Y, (int)newSize.X, 0,
            ColourBufferBit, size == newSize ? Nearest : Linear);
        // This target stands for reading and drawing at once, so both return to the window,
        // whatever was bound before the copy.
        s_bindFrame(FrameBuffer, 0);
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

    [LibraryImport(Library, EntryPoint = "glGenTextures")]
    private static partial void GenerateTextures(int count, ref uint texture);

    [LibraryImport(Library, EntryPoint = "glBindTexture")]
    private static partial void BindTexture(uint target, uint texture);

    [LibraryImport(Library, EntryPoint = "glTexImage2D")]
    private static partial void SetImage(
        uint target, int level, int storage, int width, int height, int border, uint format, uint type, nint pixels);

    /// <summary>
    /// A name that can't be found gives zero from the Windows driver, whereas GetExport throws,
    /// which fails the set-up of the class.
    /// </summary>
    private static IntPtr Find(string name) =>
        OperatingSystem.IsWindows() ? FindInDriver(name) : NativeLibrary.GetExport(s_library, name);

    /// <summary>
    /// This import names opengl32 and not "GL", so the resolver returns zero for it and the normal
    /// library search finds it.
    /// </summary>
    [LibraryImport("opengl32", EntryPoint = "wglGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr FindInDriver(string name);
}
