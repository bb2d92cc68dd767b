using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Has the C library on Linux give the memory of large blocks, such as painted pictures, back as soon as they are freed, and keep that
/// of small ones. A software driver takes and frees some with every draw call, and each trip to the system costs a tenth of a millisecond.
/// </summary>
internal static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostHeaps = -8;

    public static void Tune()
    {
        Call(static () =>
        {
            SetOption(MapThreshold, 128 << 10);

            // Setting the one option switches off the library's own adjusting of both.
            SetOption(TrimThreshold, 64 << 20);

            // Otherwise each thread that paints has a heap of its own, and keeps what it once needed.
            SetOption(MostHeaps, 2);
        });

        // The first call of all allocates, which no frame of play should do.
        Trim();
    }

    /// <summary>Gives back what is free between the small blocks. In an hour of play that comes to a hundred megabytes.</summary>
    public static void Trim() => Call(static () => GiveBack(0));

    private static void Call(Action work)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            work();
        }
        catch (Exception exception) when (exception is DllNotFoundException or EntryPointNotFoundException)
        {
            // Other C libraries than glibc have no such option, and the game runs as well without it.
        }
    }

    [LibraryImport("libc.so.6", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc.so.6", EntryPoint = "malloc_trim")]
    private static partial int GiveBack(nint kept);
}
