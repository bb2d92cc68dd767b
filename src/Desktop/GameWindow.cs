using System.Diagnostics;
using System.Numerics;
using BrakmorTolvin.Core;
using Raylib_cs;
using SkiaSharp;

namespace BrakmorTolvin.Desktop;

/// <summary>The window with everything that is seen and heard in it, and the pace at which the game runs.</summary>
internal sealed class GameWindow : IDisposable
{
    private const string Title = "Brakmor Tolvin";
    private const string ModeKey = "WindowMode";

    private readonly Stopwatch m_frame = Stopwatch.StartNew();
    private readonly FramePace m_pace = new();
    private WindowPlace m_place;
    private (Vector2 Pixels, float Dpi) m_seen;
    private double m_lastLook;
    private double m_lastTidy;
    private bool m_isShown;

    /// <summary>Ends the process with a plain sentence where there is no display, or no OpenGL for it.</summary>
    /// <param name="width">In pixels; 0 for as much as the monitor suggests.</param>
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
        ScreenUtils.Display = new WindowDisplay();
        if (width == 0)
        {
            var place = WindowPlace.Within(Monitors[Raylib.GetCurrentMonitor()]);

            // The least size has to fit a small screen as well, or its lower edge would hide the buttons there.
            Raylib.SetWindowMinSize(
                Math.Min((int)Screen.DesignSize.X / 2, place.Width), Math.Min((int)Screen.DesignSize.Y / 2, place.Height));
            Place(place);
        }

        NoteSize();
        Screen.FullScreenChanged += ShowFullScreen;
    }

    /// <summary>As the system counts when it tells places. macOS counts points, of which a sharp screen has one for four pixels.</summary>
    public static Vector2 Size => new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public static Vector2 SizeInPixels => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public bool IsCloseWanted { get; private set; }

    /// <summary>How long nobody has to touch the game before it draws less often.</summary>
    public TimeSpan TimeToRest
    {
        set => m_pace.TimeToRest = value;
    }

    private static WindowPlace[] Monitors =>
    [
        .. Enumerable.Range(0, Raylib.GetMonitorCount()).Select(static monitor =>
        {
            Vector2 corner = Raylib.GetMonitorPosition(monitor);
            return new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        }),
    ];

    /// <summary>Brings the window to where the player has left it, as long as that can still be seen.</summary>
    public void Restore()
    {
        if (WindowPlace.Saved is { } place && place.IsReachableOn(Monitors))
        {
            Place(place);
        }

        switch (Preferences.GetText(ModeKey))
        {
            case nameof(Mode.FullScreen):
                Screen.ToggleFullScreen();
                break;
            case nameof(Mode.Maximised):
                Raylib.MaximizeWindow();
                break;
        }

        NoteSize();
    }

    /// <summary>Notes for the next start where the window is.</summary>
    public void Remember()
    {
        NotePlace();
        m_place.Save();
        Preferences.SetText(ModeKey, $"{FindMode()}");
    }

    /// <summary>Shows the window with its first picture already in it.</summary>
    public void Show()
    {
        m_isShown = true;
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
                    picture.PaintInto(canvas, Size);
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
        PollEvents();
        FollowWindow();
        NoteSize();
        MainLoop.RunFrame();
        if (!m_pace.IsHidden)
        {
            Graphics.DrawFrame();
        }

        MainLoop.EndFrame();
        Raylib.SwapScreenBuffer();
        TidyUp();
        WaitForNextFrame();
    }

    public void Dispose()
    {
        Screen.FullScreenChanged -= ShowFullScreen;
        Raylib.CloseWindow();
    }

    /// <summary>Only a new size counts: the picture may have been given another one than the window.</summary>
    private void NoteSize()
    {
        (Vector2 Pixels, float Dpi) now = (SizeInPixels, 96 * Raylib.GetWindowScaleDPI().X);
        if (now != m_seen)
        {
            m_seen = now;
            Screen.SetSize((int)now.Pixels.X, (int)now.Pixels.Y, now.Dpi);
        }
    }

    private void Place(WindowPlace place)
    {
        m_place = place;
        Raylib.SetWindowSize(place.Width, place.Height);
        Raylib.SetWindowPosition(place.Left, place.Top);

        // The system tells of the new size a little later, and nothing should be painted for the old one.
        for (int tries = 0; tries < 50 && Raylib.GetScreenWidth() != place.Width; tries++)
        {
            Thread.Sleep(1);
            Raylib.PollInputEvents();
        }
    }

    /// <summary>A window that fills the screen or is minimised keeps the place that it returns to.</summary>
    private void NotePlace()
    {
        if (m_isShown && FindMode() == Mode.Window && !Raylib.IsWindowMinimized())
        {
            Vector2 corner = Raylib.GetWindowPosition();
            m_place = new WindowPlace((int)corner.X, (int)corner.Y, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        }
    }

    private static Mode FindMode() => Screen.IsFullScreen ? Mode.FullScreen : Raylib.IsWindowMaximized() ? Mode.Maximised : Mode.Window;

    private static void ShowFullScreen()
    {
        if (Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) != Screen.IsFullScreen)
        {
            Raylib.ToggleBorderlessWindowed();
        }
    }

    /// <summary>Takes some milliseconds now and then, which are left after most frames.</summary>
    private void TidyUp()
    {
        const double SecondsBetween = 10;
        if (Time.UnscaledNow > m_lastTidy + SecondsBetween)
        {
            m_lastTidy = Time.UnscaledNow;
            NativeHeap.Trim();
        }
    }

    private void WaitForNextFrame()
    {
        double left = m_pace.FrameTime - m_frame.Elapsed.TotalMilliseconds;
        if (m_isShown && left > 0)
        {
            // What is short of a millisecond is left to the screen, which the next picture waits for.
            Thread.Sleep((int)left);
        }

        m_frame.Restart();
    }

    private void PollEvents()
    {
        bool isMore;
        do
        {
            isMore = InputSource.Poll();

            // The next poll forgets it.
            IsCloseWanted |= Raylib.WindowShouldClose();
        }
        while (isMore);
    }

    private void FollowWindow()
    {
        bool isHidden = Raylib.IsWindowMinimized();
        if (isHidden != m_pace.IsHidden)
        {
            m_pace.IsHidden = isHidden;
            MainLoop.SetHidden(isHidden);
        }

        // Asking for the place takes a trip to the system.
        const double SecondsBetweenLooks = 1;
        if (Time.UnscaledNow > m_lastLook + SecondsBetweenLooks)
        {
            m_lastLook = Time.UnscaledNow;
            NotePlace();
        }
    }

    private enum Mode
    {
        Window,
        Maximised,
        FullScreen,
    }
}
