/*
 * Turns requests for portraits into textures that are handed out at once and filled later. A
 * request goes through the cache of its profile, which calls Queue when it needs new content; the
 * request then waits in the pending list, moves to the executing list, and becomes the active one
 * while its subject is prepared. RenderPortraits runs at the end of each frame for as long as a
 * request is active, and DrawDue does the drawing. When the last holder returns a portrait that is
 * not drawn yet, KeepOrCancel takes its request out again.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using static BrakmorTolvin.UI.PortraitSizeProfiles;

namespace BrakmorTolvin.UI;

/// <summary>
/// Draws pictures of whatever a stage can show, a few in each frame, and shares them among those who want the same one. The game itself
/// doesn't use it.
/// </summary>
public abstract class APortraitManager<TSelf, TVisualData, THash> : SceneSingleton<TSelf>
    where TSelf : APortraitManager<TSelf, TVisualData, THash>
    where TVisualData : IPortraitVisualData<TVisualData, THash>
{
    /// <summary>
    /// Profiles are records and compare by value, so equal ones share a cache, and one with a
    /// changed size gets a cache of its own.
    /// </summary>
    [NotStored]
    private readonly Dictionary<PortraitProfile, TextureCacheManager<PortraitTextureData, Request, THash>> m_caches = [];

    /// <summary>Not looked at yet.</summary>
    [NotStored]
    private readonly List<Request> m_pendingQueues = [];

    /// <summary>Next in turn; whoever asked for a background has it by now.</summary>
    [NotStored]
    private readonly List<Request> m_executingQueues = [];
    /// <summary>
    /// Already out of both lists, with its preparation started. It stays here across frames until
    /// that task ends, and nothing behind it is drawn before.
    /// </summary>
    [NotStored]
    private Request? m_activePortraitRender;
    [NotStored]
    private bool m_isRenderingQueue;

    public PortraitCamera Camera { get; set; } = null!;

    public PortraitSizeProfiles SizeProfiles { get; set; } = new();

    /// <summary>0 for no limit.</summary>
    public int MaxPortraitRenderPerFrame { get; set; }

    /// <summary>The portrait in a size of the profiles; null when there is no such size.</summary>
    /// <param name="initialiseBlankPortrait">Shows the bare background while the portrait has to wait.</param>
    public PortraitTextureData? GetPortraitTexture(TVisualData visualData, string profileName, bool initialiseBlankPortrait) =>
        FindProfile(profileName) is { } profile
            ? FindCache(profile).GetOrCreateTexture(visualData.GetHash(), new Request(visualData, profile, initialiseBlankPortrait))
            : null;

    /// <summary>Each portrait that was asked for is given back once.</summary>
    public void ReturnPortraitTexture(TVisualData visualData, string profileName)
    {
        if (FindProfile(profileName) is { } profile)
        {
            FindCache(profile).Release(visualData.GetHash());
        }
    }

    /// <summary>Forgets portraits that nobody shows, for when their subjects have changed.</summary>
    public void FlushUnusedPortraits(Predicate<THash>? match = null)
    {
        foreach (TextureCacheManager<PortraitTextureData, Request, THash> cache in m_caches.Values)
        {
            cache.FlushUnused(match);
        }
    }

    /// <summary>
    /// Runs before every picture, so it can run twice for one portrait: for the blank background
    /// and for the finished picture.
    /// </summary>
    protected virtual void OnPrepareAndShowBackground(TVisualData visualData) { }

    /// <summary>Gets the subject ready; it is drawn when the task has ended.</summary>
    protected virtual Task OnPreparePortrait(TVisualData visualData) => Task.CompletedTask;

    protected virtual void OnShowPortrait() { }

    protected virtual void OnHideBackground() { }

    protected virtual void OnHidePortrait() { }

    private PortraitProfile? FindProfile(string name) =>
        SizeProfiles.PortraitSizes.Find(profile => profile.Name == name);

    private TextureCacheManager<PortraitTextureData, Request, THash> FindCache(PortraitProfile profile)
    {
        if (!m_caches.TryGetValue(profile, out TextureCacheManager<PortraitTextureData, Request, THash>? cache))
        {
            // One cache serves one profile, so a texture that it hands back to Queue for new
            // content already has the right size.
            cache = new(profile.MaxUnusedCacheCount, Queue, static portrait => portrait.Texture.Dispose(), KeepOrCancel);
            m_caches.Add(profile, cache);
        }

        return cache;
    }

    private PortraitTextureData Queue(PortraitTextureData? portrait, Request request)
    {
        portrait ??= new PortraitTextureData(request.Profile.Width, request.Profile.Height);
        // A reused portrait may still be marked ready from its former content; without the reset
        // KeepOrCancel would take it for drawn and leave its request in the queue.
        portrait.Ready = false;
        request.Portrait = portrait;
        m_pendingQueues.Add(request);
        if (!m_isRenderingQueue)
        {
            RenderPortraits().Forget();
        }

        return portrait;
    }

    private bool KeepOrCancel(PortraitTextureData portrait)
    {
        // Nobody waits for this picture any more, so its request leaves whichever of the three
        // places holds it. The false answer makes the cache refuse the texture for the same
        // content; otherwise a later caller would get a portrait that no request is going to fill.
        if (!portrait.Ready)
        {
            m_pendingQueues.RemoveAll(request => request.Portrait == portrait);
            m_executingQueues.RemoveAll(request => request.Portrait == portrait);
            m_activePortraitRender = m_activePortraitRender?.Portrait == portrait ? null : m_activePortraitRender;
        }

        return portrait.Ready;
    }

    private async Task RenderPortraits()
    {
        m_isRenderingQueue = true;
        try
        {
            do
            {
                await Wait.EndOfFrame();
                DrawDue();
            }
            while (m_activePortraitRender is not null && !IsDestroyed);
        }
        finally
        {
            // Cleared even after an exception, since Queue starts no new loop while it is set.
            m_isRenderingQueue = false;
        }
    }

    private void DrawDue()
    {
        int rendered = 0;
        // The next request is taken before the limit is checked, so the slot is empty afterwards
        // only when both lists have run out, which is what ends the loop in RenderPortraits. With
        // a limit of 2 and five prepared requests, the frames draw 2, 2 and 1.
        while ((m_activePortraitRender ??= TakeNext()) is { Preparation.IsCompleted: true } request
            && (MaxPortraitRenderPerFrame == 0 || rendered < MaxPortraitRenderPerFrame))
        {
            // Emptied before drawing, so that the loop can take another one and a request that
            // throws is not tried again.
            m_activePortraitRender = null;
            rendered++;
            Guard(() =>
            {
                OnPrepareAndShowBackground(request.VisualData);
                OnShowPortrait();
                Camera.Render(request.Portrait.Texture);
                // Set last, because it raises OnPortraitReady and the listeners expect the picture
                // in the texture. If anything before it throws, the portrait stays unready.
                request.Portrait.Ready = true;
            });
        }

        // The subject has to be gone before the bare backgrounds are drawn.
        Guard(OnHidePortrait);
        SortPending();
        // The active request may have come straight from the pending list, in which case its
        // background has not been drawn yet.
        DrawBackground(m_activePortraitRender);
        m_pendingQueues.ForEach(DrawBackground);
        // A sorted batch goes behind the earlier ones, so the order of size holds within a batch
        // and later small portraits can't overtake older requests.
        m_executingQueues.AddRange(m_pendingQueues);
        m_pendingQueues.Clear();
        Guard(OnHideBackground);
    }

    private void DrawBackground(Request? request)
    {
        if (request is { NeedsBackground: true })
        {
            // Cleared first, so a background that fails is not tried again.
            request.NeedsBackground = false;
            Guard(() =>
            {
                OnPrepareAndShowBackground(request.VisualData);
                Camera.Render(request.Portrait.Texture);
            });
        }
    }

    private Request? TakeNext()
    {
        SortPending();
        List<Request> queue = m_executingQueues.Count > 0 ? m_executingQueues : m_pendingQueues;
        if (queue.Count == 0)
        {
            return null;
        }

        Request next = queue[0];
        queue.RemoveAt(0);
        // Preparation starts here. When starting it throws, the request is dropped and the next
        // one is tried, until one starts or the lists are empty.
        return Guard(() => next.Preparation = OnPreparePortrait(next.VisualData)) ? next : TakeNext();
    }

    private void SortPending() => m_pendingQueues.InsertionSort(static (one, other) => one.VisualData.CompareTo(other.VisualData));

    /// <summary>One subject that can't be shown must not keep the others waiting.</summary>
    private static bool Guard(Action draw)
    {
        try
        {
            draw();
            return true;
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Portrait");
            return false;
        }
    }

    /// <summary>A portrait that is still to be drawn.</summary>
    private sealed class Request(TVisualData visualData, PortraitProfile profile, bool needsBackground)
    {
        public TVisualData VisualData => visualData;

        public PortraitProfile Profile => profile;

        /// <summary>
        /// Set by Queue before the request enters a list, so whoever takes it from there can rely
        /// on it.
        /// </summary>
        public PortraitTextureData Portrait { get; set; } = null!;

        public Task Preparation { get; set; } = Task.CompletedTask;

        public bool NeedsBackground { get; set; } = needsBackground;
    }
}
