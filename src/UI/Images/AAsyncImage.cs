using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Shows an image that first has to be loaded. Until then it is hidden; another image that is set meanwhile wins. The game itself doesn't
/// use it.
/// </summary>
public abstract class AAsyncImage<T> : Component where T : class
{
    [NotStored]
    private T? m_lastSpriteData;
    [NotStored]
    private CancellationTokenSource? m_loadCancellationTokenSource;

    /// <summary>When what was loaded goes.</summary>
    public enum UnloadTiming
    {
        WhenDisabled,
        WhenDestroyed,
    }

    public UnloadTiming Unloading { get; set; }

    /// <summary>Hides and shows the image.</summary>
    public FadeGroup FadeGroup { get; set; } = null!;

    /// <param name="forceFadeInOut">Also loads an image again that is shown already.</param>
    public void Set(T? asset, bool forceFadeInOut) =>
        Set(asset, forceFadeInOut ? AAsyncImageFadeMode.AlwaysFade : AAsyncImageFadeMode.FadeWhenChanged,
            AAsyncImageFadeType.FadeOutThenIn);

    public void Set(T? asset, AAsyncImageFadeMode fadeMode, AAsyncImageFadeType fadeType)
    {
        if (asset is null)
        {
            ResetImage();
        }
        else if (fadeMode == AAsyncImageFadeMode.AlwaysFade || !asset.Equals(m_lastSpriteData))
        {
            ClearState();
            m_lastSpriteData = asset;
            m_loadCancellationTokenSource = new CancellationTokenSource();
            LoadRoutine(asset, m_loadCancellationTokenSource.Token).Forget();
        }
    }

    public void ResetImage()
    {
        ClearState();
        FadeGroup.Alpha = 0;
    }

    /// <summary>Changes what is shown without loading anything.</summary>
    public void FadeOutAndIn(Action onFadedOut)
    {
        ClearState();
        onFadedOut();
        FadeGroup.Alpha = 1;
    }

    /// <summary>Done when the content is there.</summary>
    protected abstract Task Load(T asset, CancellationToken cancellationToken);

    protected abstract void UpdateImage(T asset);

    /// <summary>Releases what loading has brought.</summary>
    protected abstract void Unload(T asset);

    protected override void OnDisabled()
    {
        if (Unloading == UnloadTiming.WhenDisabled)
        {
            ClearState();
        }
    }

    protected override void OnDestroyed() => ClearState();

    private async Task LoadRoutine(T asset, CancellationToken cancellationToken)
    {
        FadeGroup.Alpha = 0;
        try
        {
            await Load(asset, cancellationToken);
            if (!cancellationToken.IsCancellationRequested)
            {
                UpdateImage(asset);
                FadeGroup.Alpha = 1;
            }
        }
        catch when (!cancellationToken.IsCancellationRequested)
        {
            // The next attempt with the same image must not be taken for one that is shown.
            ClearState();
            throw;
        }
    }

    private void ClearState()
    {
        m_loadCancellationTokenSource?.Cancel();
        m_loadCancellationTokenSource?.Dispose();
        m_loadCancellationTokenSource = null;
        if (m_lastSpriteData is { } shown)
        {
            m_lastSpriteData = null;
            Unload(shown);
        }
    }
}

/// <summary>When an image disappears before the next one comes.</summary>
public enum AAsyncImageFadeMode
{
    NoFade,
    FadeWhenChanged,
    AlwaysFade,
}

/// <summary>How it does.</summary>
public enum AAsyncImageFadeType
{
    FadeOutThenIn,
    OnlyFadeIn,
}
