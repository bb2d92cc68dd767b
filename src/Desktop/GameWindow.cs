using System.Diagnostics;
using Raylib_cs;
using SkiaSharp;

namespace BrakmorTolvin.Desktop;

/// <summary>The window with everything that is seen and heard in it, and the pace at which the game runs.</summary>
internal sealed class GameWindow : IDisposable
{
    private const string Title = "Brakmor Tolvin";
    private const int FramesPerSecond = 60;
    private const int HiddenFramesPerSecond = 5;

    /// <summary>Milliseconds between two looks at the mouse: a quick click is over well within a frame.</summary>
    private const int InputPause = 3;

    private readonly Stopwatch m_frame = Stopwatch.StartNew();
    private double m_frameTime;
    private bool m_isHidden;

    /// <summary>Ends the process with a plain sentence where there is no display, or no OpenGL for it.</summary>
    public GameWindow(int width = 0, int height = 0)
    {
        NativeHeap.Tune();
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow | ConfigFlags.AlwaysRunWindow);
        WindowFaults.Watch();
        Raylib.InitWindow(Math.Max(width, 1), Math.Max(height, 1), Title);
        WindowFaults.Ignore();

        Raylib.SetExitKey(KeyboardKey.Null);
        Graphics.Device = new GraphicsDevice();
        if (width == 0)
        {
            FitToMonitor();
        }

        NoteSize();
        Screen.FullScreenChanged += ShowFullScreen;
    }

    public bool IsCloseWanted { get; private set; }

    /// <summary>Shows the window with its first picture already in it.</summary>
    public void Show()
    {
        m_frameTime = 1000.0 / FramesPerSecond;
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    public unsafe void SetIcon(Picture picture)
    {
        const int Size = 128;
        byte[] pixels = new byte[Size * Size * 4];
        fixed (byte* first = pixels)
        {
            var info = new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul);
            using (var bitmap = new SKBitmap(info.WithAlphaType(SKAlphaType.Premul)))
            {
                using (var canvas = new SKCanvas(bitmap))
                {
                    Box bounds = picture.Bounds;
                    float scale = Size / MathF.Max(bounds.Width, bounds.Height);
                    canvas.Translate(Size / 2f, Size / 2f);
                    canvas.Scale(scale);
                    canvas.Translate(-bounds.Centre.X, -bounds.Centre.Y);
                    picture.Paint(canvas);
                }

                bitmap.PeekPixels().ReadPixels(info, (IntPtr)first, info.RowBytes);
            }

            Raylib.SetWindowIcon(new Image
            {
                Data = first,
                Width = Size,
                Height = Size,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            });
        }
    }

    /// <summary>Runs one frame of the game, shows it, and waits for the next one's time.</summary>
    public void RunFrame()
    {
        FollowVisibility();
        NoteSize();
        MainLoop.RunFrame();
        if (!m_isHidden)
        {
            Graphics.DrawFrame();
        }

        MainLoop.EndFrame();
        Raylib.EndDrawing();
        IsCloseWanted |= Raylib.WindowShouldClose();
        InputSource.Feed();
        WaitForNextFrame();
    }

    public void Dispose()
    {
        Screen.FullScreenChanged -= ShowFullScreen;
        Raylib.CloseWindow();
    }

    private static void NoteSize() =>
        Screen.SetSize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight(), 96 * Raylib.GetWindowScaleDPI().X);

    /// <summary>Opens as large as the design, or as most of the monitor's height allows.</summary>
    private static void FitToMonitor()
    {
        const float MostOfHeight = 0.86f;
        int monitor = Raylib.GetCurrentMonitor();
        float design = Screen.DesignSize.Y * Raylib.GetWindowScaleDPI().X;
        float scale = MathF.Min(design, Raylib.GetMonitorHeight(monitor) * MostOfHeight) / Screen.DesignSize.Y;
        int width = (int)(Screen.DesignSize.X * scale);
        int height = (int)(Screen.DesignSize.Y * scale);
        Raylib.SetWindowSize(width, height);
        Raylib.SetWindowMinSize((int)Screen.DesignSize.X / 2, (int)Screen.DesignSize.Y / 2);
        Raylib.SetWindowPosition((Raylib.GetMonitorWidth(monitor) - width) / 2, (Raylib.GetMonitorHeight(monitor) - height) / 2);

        // The system tells of the new size a little later, and nothing should be painted for the old one.
        for (int tries = 0; tries < 50 && Raylib.GetRenderWidth() != width; tries++)
        {
            Thread.Sleep(1);
            Raylib.PollInputEvents();
        }
    }

    private static void ShowFullScreen()
    {
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != Screen.IsFullScreen)
        {
            Raylib.ToggleBorderlessWindowed();
        }
    }

    private void WaitForNextFrame()
    {
        for (double left = Left(); left > 0; left = Left())
        {
            // Nobody clicks on a window that is minimised.
            Thread.Sleep((int)Math.Clamp(left, 1, m_isHidden ? m_frameTime : InputPause));
            Raylib.PollInputEvents();
            IsCloseWanted |= Raylib.WindowShouldClose();
            InputSource.Feed();
        }

        m_frame.Restart();

        double Left() => m_frameTime - m_frame.Elapsed.TotalMilliseconds;
    }

    private void FollowVisibility()
    {
        bool isHidden = Raylib.IsWindowMinimized();
        if (isHidden == m_isHidden)
        {
            return;
        }

        m_isHidden = isHidden;
        m_frameTime = 1000.0 / (isHidden ? HiddenFramesPerSecond : FramesPerSecond);
        MainLoop.SetHidden(isHidden);
    }
}
