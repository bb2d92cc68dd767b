using System.Diagnostics;

namespace BrakmorTolvin.Engine;

// Gives back what hasn't been seen for long, so that a game that is open all day levels off.
public static partial class Atlas
{
    /// <summary>Below so many pages of the design in pictures and letters nothing has to go.</summary>
    private const float PagesToKeep = 14;

    private const double SecondsToForget = 20;
    private const double SecondsBetweenLooks = 1;

    /// <summary>How long a frame may take over pictures that were there before, so that a button doesn't blink when it is pressed.</summary>
    private static readonly TimeSpan s_timeToRecall = TimeSpan.FromMilliseconds(3);

    private static double s_lastLook;
    private static bool s_isCounting;
    private static TimeSpan s_recalling;

    private static void GiveBack()
    {
        s_recalling = TimeSpan.Zero;
        if (Time.UnscaledNow < s_lastLook + SecondsBetweenLooks && Time.UnscaledNow >= s_lastLook)
        {
            return;
        }

        // Frozen views are drawn once more before, so that what they show counts as seen.
        if (!s_isCounting && IsLarge())
        {
            s_isCounting = true;
            Arrivals++;
            return;
        }

        s_lastLook = Time.UnscaledNow;
        if (s_isCounting)
        {
            s_isCounting = false;
            if (FindStale() is { } page)
            {
                Vacate(page);
            }
        }
    }

    private static bool IsLarge()
    {
        long area = 0;
        foreach (AtlasPage page in s_pages)
        {
            area += page.Area;
        }

        return area > PagesToKeep * Screen.DesignSize.X * Screen.DesignSize.Y * s_scale * s_scale;
    }

    /// <summary>The page with the most that nobody has seen lately, if that is a quarter of it.</summary>
    private static AtlasPage? FindStale()
    {
        foreach (AtlasPage page in s_pages)
        {
            page.Stale = page.Filled;
        }

        foreach (BakedPicture item in s_pictures.Values)
        {
            if (item.Region is { } region && !IsForgettable(item))
            {
                region.Page.Stale -= region.Width * region.Height;
            }
        }

        return s_pages.Where(static page => !page.IsClosed && page.Stale > page.Area / 4).MaxBy(static page => page.Stale);
    }

    private static bool IsForgettable(BakedPicture item) => item.LastSeen < Time.UnscaledNow - SecondsToForget;

    /// <summary>Pictures that are in use are painted anew elsewhere, and shown from here until then. Letters come back by themselves.</summary>
    private static void Vacate(AtlasPage page)
    {
        page.IsClosed = true;
        foreach (BakedPicture item in s_pictures.Values)
        {
            if (item.Region?.Page != page)
            {
                continue;
            }

            if (IsForgettable(item) && !item.IsQueued)
            {
                Free(item.Region);
                item.Region = null;
                item.IsForgotten = true;
            }
            else
            {
                Paint(item);
            }
        }

        GlyphCache.Forget(page);
    }

    private static void Recall(BakedPicture item)
    {
        (item.IsForgotten, item.LastSeen) = (false, double.MaxValue);
        if (s_recalling > s_timeToRecall)
        {
            Paint(item);
            return;
        }

        long start = Stopwatch.GetTimestamp();
        Take(PicturePainter.Paint(item, s_scale));
        s_recalling += Stopwatch.GetElapsedTime(start);
    }
}
