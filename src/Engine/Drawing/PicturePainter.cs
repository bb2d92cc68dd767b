using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>Paints pictures on worker threads, one core left free for the game.</summary>
internal static class PicturePainter
{
    private static readonly int s_mostWorkers = Math.Max(1, Environment.ProcessorCount - 1);
    private static readonly ConcurrentQueue<(BakedPicture Item, float WindowScale)> s_waiting = new();
    private static readonly ConcurrentQueue<Painting> s_done = new();
    private static int s_workers;

    public static void Queue(BakedPicture item, float windowScale)
    {
        s_waiting.Enqueue((item, windowScale));
        StartWorker();
    }

    public static bool TryTake(out Painting painting) => s_done.TryDequeue(out painting);

    public static unsafe Painting Paint(BakedPicture item, float windowScale)
    {
        Box bounds = item.Picture.Bounds;
        const int Most = AtlasPage.Size - 2 * AtlasPage.Margin - 2;
        float scale = MathF.Min(windowScale * item.Picture.Sharpness, Most / MathF.Max(bounds.Width, bounds.Height));

        // The drawing's origin falls between two texels, so that neighbouring pictures with one origin fit together.
        int left = (int)MathF.Floor(bounds.Left * scale) - AtlasPage.Margin;
        int top = (int)MathF.Floor(bounds.Top * scale) - AtlasPage.Margin;
        int width = (int)MathF.Ceiling(bounds.Right * scale) + AtlasPage.Margin - left;
        int height = (int)MathF.Ceiling(bounds.Bottom * scale) + AtlasPage.Margin - top;
        IntPtr pixels = (IntPtr)NativeMemory.AllocZeroed((nuint)(width * height * 4));
        var painting = new Painting(item, windowScale, scale, left, top, width, height, pixels);
        try
        {
            Paint(painting);
            painting = painting with { Filled = painting.FindFilled() };
            if (item.Picture.IsLight && !painting.Filled.IsEmpty)
            {
                painting = painting.Leaning();
            }
        }
        catch (Exception exception)
        {
            painting = painting with { Error = exception };
        }

        return painting;
    }

    private static void Paint(in Painting painting)
    {
        Picture picture = painting.Item.Picture;
        var info = new SKImageInfo(painting.Width, painting.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var surface = SKSurface.Create(info, painting.Start, info.RowBytes))
        {
            SKCanvas canvas = surface.Canvas;
            canvas.ClipRect(new SKRect(AtlasPage.Margin, AtlasPage.Margin, painting.Width - AtlasPage.Margin,
                painting.Height - AtlasPage.Margin));
            canvas.Translate(-painting.Left, -painting.Top);
            canvas.Scale(painting.Scale);
            picture.Paint(canvas);
            canvas.Flush();
        }

        if (picture.IsLight)
        {
            Span<byte> pixels = painting.Pixels;
            for (int alpha = 3; alpha < pixels.Length; alpha += 4)
            {
                pixels[alpha] = 0;
            }
        }
    }

    private static void StartWorker()
    {
        if (Interlocked.Increment(ref s_workers) > s_mostWorkers)
        {
            Interlocked.Decrement(ref s_workers);
            return;
        }

        ThreadPool.UnsafeQueueUserWorkItem(static _ => Work(), null);
    }

    private static void Work()
    {
        while (s_waiting.TryDequeue(out (BakedPicture Item, float WindowScale) job))
        {
            s_done.Enqueue(Paint(job.Item, job.WindowScale));
        }

        Interlocked.Decrement(ref s_workers);

        // A picture may have been queued after the last look, when this worker still counted.
        if (!s_waiting.IsEmpty)
        {
            StartWorker();
        }
    }
}

/// <summary>
/// The finished pixels of a picture, outside the managed heap, which would keep their memory long after. The left and top edge are
/// counted in texels from the drawing's origin.
/// </summary>
internal readonly record struct Painting(
    BakedPicture Item, float WindowScale, float Scale, int Left, int Top, int Width, int Height, IntPtr Start, Box Filled = default,
        float Lean = 0, Exception? Error = null)
{
    public unsafe Span<byte> Pixels => new((void*)Start, Width * Height * 4);

    /// <summary>The part that isn't empty, in fractions, with the texel around it that smoothing reaches.</summary>
    public Box FindFilled()
    {
        ReadOnlySpan<uint> texels = MemoryMarshal.Cast<byte, uint>(Pixels);
        (int left, int top, int right, int bottom) = (Width, Height, 0, 0);
        for (int y = 0; y < Height; y++)
        {
            ReadOnlySpan<uint> row = texels.Slice(y * Width, Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0)
            {
                continue;
            }

            (left, right) = (Math.Min(left, first), Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, y), y + 1);
        }

        return right == 0
            ? default
            : new Box(Math.Max(left - 1, 0) / (float)Width, Math.Max(top - 1, 0) / (float)Height,
                Math.Min(right + 1, Width) / (float)Width, Math.Min(bottom + 1, Height) / (float)Height);
    }

    /// <summary>
    /// Slanted beams of light fill little of the upright box around them, and always move: they are drawn as a parallelogram that fits
    /// them better, if there is one.
    /// </summary>
    public Painting Leaning()
    {
        const int Steps = 16;
        Painting best = this;
        List<(float Down, float Left, float Right)> rows = FindRows();
        for (int step = -Steps; step <= Steps; step++)
        {
            float lean = Filled.Width * step / Steps;
            (float left, float right) = FindEdges(rows, lean);
            if (right - left < best.Filled.Width * 0.8f && MathF.Min(left, left + lean) >= 0 && MathF.Max(right, right + lean) <= 1)
            {
                best = this with { Filled = Filled with { Left = left, Right = right }, Lean = lean / (right - left) };
            }
        }

        return best;
    }

    public unsafe void Free() => NativeMemory.Free((void*)Start);

    /// <summary>Each row that isn't empty: how far down the filled part it lies, and where it begins and ends, in fractions.</summary>
    private List<(float Down, float Left, float Right)> FindRows()
    {
        ReadOnlySpan<uint> texels = MemoryMarshal.Cast<byte, uint>(Pixels);
        (int top, int bottom) = ((int)MathF.Round(Filled.Top * Height), (int)MathF.Round(Filled.Bottom * Height));
        List<(float Down, float Left, float Right)> rows = new(bottom - top);
        for (int y = top; y < bottom; y++)
        {
            ReadOnlySpan<uint> row = texels.Slice(y * Width, Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first >= 0)
            {
                rows.Add(((y + 0.5f - top) / (bottom - top), (first - 1) / (float)Width, (row.LastIndexOfAnyExcept(0u) + 2) / (float)Width));
            }
        }

        return rows;
    }

    /// <summary>How far the rows reach at the top, when all are moved back by their share of a lean.</summary>
    private static (float Left, float Right) FindEdges(List<(float Down, float Left, float Right)> rows, float lean)
    {
        (float left, float right) = (float.MaxValue, float.MinValue);
        foreach ((float down, float first, float last) in rows)
        {
            left = MathF.Min(left, first - lean * down);
            right = MathF.Max(right, last - lean * down);
        }

        return (left, right);
    }
}
