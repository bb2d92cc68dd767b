using System.Buffers;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Holds the painted pictures and letters in a growing set of textures. A picture is painted for the window's scale when it is
/// first needed, and anew when that scale changes; until the new one is ready the old one is shown.
/// </summary>
public static partial class Atlas
{
    /// <summary>How many bytes one frame may send to the graphics card, so that it isn't held up.</summary>
    private const int BytesPerFrame = 6 << 20;

    /// <summary>A window that is being dragged to another size is left alone until it has rested for this many seconds.</summary>
    private const double RestBeforeRescale = 0.2;

    /// <summary>Pixels along an edge of what <see cref="AddBitmap"/> takes.</summary>
    internal const int LargestBitmap = AtlasPage.Size - 2 * AtlasPage.Margin;

    private static readonly Dictionary<string, BakedPicture> s_pictures = new(StringComparer.Ordinal);
    private static readonly List<AtlasPage> s_pages = [];
    private static float s_scale = 1;
    private static float s_nextScale = 1;
    private static double s_scaleChanged;

    /// <summary>Paints every picture inside the call that needs it, for tests and tools.</summary>
    public static bool PaintsAtOnce { get; set; }

    public static int PageCount => s_pages.Count;

    /// <summary>How many pictures are being painted in the background.</summary>
    public static int Waiting { get; private set; }

    /// <summary>Rises whenever a picture has come in, so that images of the screen know when they are out of date.</summary>
    internal static int Arrivals { get; private set; }

    /// <summary>Pixels per design unit that everything is painted for.</summary>
    internal static float Scale
    {
        get
        {
            StartAtWindowScale();
            return s_scale;
        }
    }

    /// <summary>Paints pictures in the background; done when all can be shown. Progress runs from 0 to 1.</summary>
    public static async Task Preload(IEnumerable<Picture> pictures, IProgress<float>? progress = null,
        CancellationToken cancellation = default)
    {
        BakedPicture[] items = [.. pictures.Select(Request)];
        while (true)
        {
            int ready = items.Count(static item => item.Region is not null || item.HasFailed || item.IsFreed);
            progress?.Report(items.Length == 0 ? 1 : ready / (float)items.Length);
            if (ready == items.Length)
            {
                return;
            }

            await Wait.NextFrame(cancellation);
        }
    }

    /// <summary>Forgets all pictures of a group; one that is drawn again is painted again.</summary>
    public static void Free(string group)
    {
        foreach (BakedPicture item in s_pictures.Values.Where(item => item.Picture.Page == group).ToArray())
        {
            s_pictures.Remove(item.Picture.Name);
            item.IsFreed = true;
            Free(item.Region);
        }
    }

    /// <summary>Puts pixels into the atlas: four premultiplied RGBA bytes each, or one byte of alpha for white.</summary>
    public static Region AddBitmap(int width, int height, ReadOnlySpan<byte> pixels, string group = "")
    {
        const int Margin = AtlasPage.Margin;
        int fullWidth = width + 2 * Margin;
        int size = fullWidth * (height + 2 * Margin) * 4;
        byte[] buffer = ArrayPool<byte>.Shared.Rent(size);
        buffer.AsSpan(0, size).Clear();
        bool isAlpha = pixels.Length == width * height;
        for (int y = 0; y < height; y++)
        {
            Span<byte> row = buffer.AsSpan(((y + Margin) * fullWidth + Margin) * 4, width * 4);
            if (!isAlpha)
            {
                pixels.Slice(y * width * 4, width * 4).CopyTo(row);
                continue;
            }

            for (int x = 0; x < width; x++)
            {
                row.Slice(x * 4, 4).Fill(pixels[y * width + x]);
            }
        }

        Region region = Place(group, fullWidth, height + 2 * Margin, buffer.AsSpan(0, size), Margin);
        ArrayPool<byte>.Shared.Return(buffer);
        return region;
    }

    public static void Free(Region? region)
    {
        if (region is null)
        {
            return;
        }

        region.Page.Used--;
        if (region.Page.Used == 0)
        {
            s_pages.Remove(region.Page);
            region.Page.Texture.Dispose();
        }
    }

    /// <summary>The picture's place, or null while it has none. Asking for it is what gets it painted.</summary>
    internal static BakedPicture? Find(Picture picture)
    {
        BakedPicture item = picture.Baked is { IsFreed: false, IsForgotten: false } known ? known : Request(picture);
        item.LastSeen = Time.UnscaledNow;
        return item.Region is null ? null : item;
    }

    /// <summary>Brings finished pictures to the graphics card, as many as one frame can bear.</summary>
    internal static void Update()
    {
        FollowWindow();
        GiveBack();
        for (int bytes = 0; bytes < BytesPerFrame && PicturePainter.TryTake(out Painting painting);)
        {
            bytes += painting.Width * painting.Height * 4;
            Take(painting);
        }
    }

    /// <summary>Forgets everything, as before the first picture.</summary>
    internal static void Clear()
    {
        foreach (BakedPicture item in s_pictures.Values)
        {
            item.IsFreed = true;
            item.IsQueued = false;
        }

        Waiting = 0;
        s_pictures.Clear();
        GlyphCache.Clear();
        foreach (AtlasPage page in s_pages)
        {
            page.Texture.Dispose();
        }

        s_pages.Clear();
    }

    private static BakedPicture Request(Picture picture)
    {
        if (!s_pictures.TryGetValue(picture.Name, out BakedPicture? item))
        {
            StartAtWindowScale();
            s_pictures.Add(picture.Name, item = new BakedPicture(picture));
            Paint(item);
        }
        else if (item.IsForgotten)
        {
            Recall(item);
        }

        picture.Baked = item;
        return item;
    }

    private static void Paint(BakedPicture item)
    {
        if (PaintsAtOnce)
        {
            Take(PicturePainter.Paint(item, s_scale));
        }
        else if (!item.IsQueued)
        {
            item.IsQueued = true;
            Waiting++;
            PicturePainter.Queue(item, s_scale);
        }
    }

    private static void Take(in Painting painting)
    {
        BakedPicture item = painting.Item;
        Waiting -= item.IsQueued ? 1 : 0;
        item.IsQueued = false;
        if (painting.Error is { } error)
        {
            item.HasFailed = true;
            Faults.Report(error, $"Picture \"{item.Picture.Name}\"");
        }
        else if (!item.IsFreed)
        {
            Region? old = item.Region;
            item.Region = Place(item.Picture.Page, painting.Width, painting.Height, painting.Pixels, 0);
            item.Scale = painting.Scale;
            item.Area = new Box(painting.Left, painting.Top, painting.Left + painting.Width,
                painting.Top + painting.Height).Scaled(1 / painting.Scale);
            item.Filled = item.Area.Part(painting.Filled);
            item.Lean = painting.Lean;
            item.FilledUv = item.Region.Uv.Part(painting.Filled);
            Arrivals++;
            if (old is not null)
            {
                // A text may still show it.
                Free(old);
                GlyphCache.Renew();
            }
        }

        painting.Free();
        if (painting.WindowScale != s_scale && !item.IsFreed && !item.HasFailed)
        {
            Paint(item);
        }
    }

    private static Region Place(string group, int width, int height, ReadOnlySpan<byte> pixels, int inset)
    {
        (AtlasPage page, int x, int y) = FindRoom(group, width, height);
        page.Used++;
        page.Texture.Write(x, y, width, height, pixels);
        return new Region(page, x + inset, y + inset, width - 2 * inset, height - 2 * inset);
    }

    private static (AtlasPage Page, int X, int Y) FindRoom(string group, int width, int height)
    {
        if (width > AtlasPage.Size || height > AtlasPage.Size)
        {
            throw new ArgumentException($"{width} x {height} pixels don't fit into an atlas page.");
        }

        foreach (AtlasPage page in s_pages)
        {
            if (!page.IsClosed && page.Group == group && page.Place(width, height) is { } place)
            {
                return (page, place.X, place.Y);
            }
        }

        var added = new AtlasPage(group, height);
        s_pages.Add(added);
        (int x, int y) = added.Place(width, height)!.Value;
        return (added, x, y);
    }

    private static void StartAtWindowScale()
    {
        if (s_pages.Count == 0 && s_pictures.Count == 0)
        {
            s_scale = s_nextScale = Screen.Scale;
        }
    }

    private static void FollowWindow()
    {
        if (s_nextScale != Screen.Scale)
        {
            s_nextScale = Screen.Scale;
            s_scaleChanged = Time.UnscaledNow;
        }

        if (s_scale == s_nextScale || Time.UnscaledNow - s_scaleChanged < RestBeforeRescale && !PaintsAtOnce)
        {
            return;
        }

        // The old pages empty themselves while new ones fill, instead of both mixing.
        s_scale = s_nextScale;
        foreach (AtlasPage page in s_pages)
        {
            page.IsClosed = true;
        }

        GlyphCache.Clear();
        foreach (BakedPicture item in s_pictures.Values)
        {
            if (item is { HasFailed: false, IsForgotten: false })
            {
                Paint(item);
            }
        }
    }
}
