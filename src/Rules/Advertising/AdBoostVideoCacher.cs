namespace BrakmorTolvin.Rules;

/// <summary>Keeps a video at hand for the wheel. It tries until there is one, and lets more time pass after each failure.</summary>
public sealed class AdBoostVideoCacher : SingletonInstance<AdBoostVideoCacher>
{
    private const double SecondsPerFailure = 2;
    private const int AttemptsCutoff = 5;

    private bool m_caching;

    /// <summary>There is a video.</summary>
    public event Action? OnVideoReadyEvent;

    /// <summary>So many attempts have failed that the player should be told. More will follow.</summary>
    public event Action? OnVideoAttemptsMaxxedEvent;

    /// <summary>Attempts that have failed in a row.</summary>
    public int Attempts { get; private set; }

    public bool HasGivenUp => Attempts >= AttemptsCutoff;

    /// <summary>Sees to it that there is a video soon.</summary>
    public void CacheVideo()
    {
        if (!m_caching)
        {
            m_caching = true;
            CacheUntilReady().Forget();
        }
    }

    protected override void OnStarted()
    {
        CacheVideo();
        AdBoostManager.Instance.onMultiplierChanged += OnMultiplierChanged;
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
        {
            CacheVideo();
        }
    }

    private void OnMultiplierChanged()
    {
        if (!AdBoostManager.Instance.InProgress)
        {
            CacheVideo();
        }
    }

    private async Task CacheUntilReady()
    {
        AdvertisingManager adverts = AdvertisingManager.Instance;
        Attempts = 0;
        await Wait.Until(static () => AdvertisingManager.Adverts is not null);
        while (!IsDestroyed)
        {
            await Wait.RealSeconds(SecondsPerFailure * Math.Min(Attempts, AttemptsCutoff));

            // Another screen may be looking for one already.
            await adverts.CacheVideo();
            await Wait.Until(() => !adverts.IsCachingVideo);
            if (adverts.VideoAvailable)
            {
                break;
            }

            Attempts++;
            if (Attempts == AttemptsCutoff)
            {
                OnVideoAttemptsMaxxedEvent?.Invoke();
            }
        }

        m_caching = false;
        Attempts = 0;
        OnVideoReadyEvent?.Invoke();
    }
}
