using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Shares textures among those who ask for the same content. Some that nobody holds any more stay, for when it is asked for again; beyond
/// that the one that has been idle longest gets new content.
/// </summary>
/// <param name="maxUnusedTextureCacheCount">How many idle textures stay.</param>
/// <param name="onCreateTexture">Makes the content, in an old texture when there is one.</param>
/// <param name="onTextureUnused">Says whether an idle texture may be shown again for the same content.</param>
public sealed class TextureCacheManager<T, TData, THash>(
    int maxUnusedTextureCacheCount, Func<T?, TData, T> onCreateTexture, Action<T>? onReleaseTexture = null,
    Func<T, bool>? onTextureUnused = null) where T : class
{
    private readonly List<ReferenceCountedTexture> m_cache = [];

    public T GetOrCreateTexture(THash hash, TData data)
    {
        ReferenceCountedTexture? oldest = null;
        foreach (ReferenceCountedTexture entry in m_cache)
        {
            if (entry.ReferenceCount >= 0 && EqualityComparer<THash>.Default.Equals(entry.Hash, hash))
            {
                entry.ReferenceCount++;
                return entry.Texture;
            }

            oldest = entry.ReferenceCount < 1 && (oldest is null || entry.UnusedTime < oldest.UnusedTime) ? entry : oldest;
        }

        if (oldest is null || UnusedCount() < maxUnusedTextureCacheCount)
        {
            oldest = new ReferenceCountedTexture { Texture = onCreateTexture(null, data) };
            m_cache.Add(oldest);
        }
        else
        {
            oldest.Texture = onCreateTexture(oldest.Texture, data);
        }

        (oldest.Hash, oldest.ReferenceCount) = (hash, 1);
        return oldest.Texture;
    }

    public void Release(THash hash)
    {
        ReferenceCountedTexture? entry = m_cache.Find(
            entry => entry.ReferenceCount > 0 && EqualityComparer<THash>.Default.Equals(entry.Hash, hash));
        if (entry is null || --entry.ReferenceCount > 0)
        {
            return;
        }

        if (onTextureUnused?.Invoke(entry.Texture) == false)
        {
            entry.ReferenceCount = -1;
        }

        entry.UnusedTime = Time.UnscaledNow;
        if (UnusedCount() > maxUnusedTextureCacheCount)
        {
            m_cache.Remove(entry);
            onReleaseTexture?.Invoke(entry.Texture);
        }
    }

    /// <summary>Forgets what idle textures hold; they themselves are used again.</summary>
    public void FlushUnused(Predicate<THash>? match = null)
    {
        foreach (ReferenceCountedTexture entry in m_cache)
        {
            if (entry.ReferenceCount == 0 && match?.Invoke(entry.Hash) != false)
            {
                entry.ReferenceCount = -1;
            }
        }
    }

    public int UnusedCount() => m_cache.Count(static entry => entry.ReferenceCount < 1);

    private sealed class ReferenceCountedTexture
    {
        /// <summary>0 for an idle texture, -1 for one whose content must not be shown again.</summary>
        public int ReferenceCount { get; set; }

        public double UnusedTime { get; set; }

        public THash Hash { get; set; } = default!;

        public required T Texture { get; set; }
    }
}
