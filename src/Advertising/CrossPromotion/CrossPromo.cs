/*
 * Loads a promotion page from a configured server and shows it over the game. OnStarted checks the
 * configuration and starts Load, which fetches the answer, has Read take it apart and opens a web
 * view; the view's events then lead to ShowCrossPromo or to the clean-up. The field m_webView
 * tells whether there is a page and m_shown whether it is on the screen, and Stop resets both.
 * Only a close reported by the view itself is written to the save.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Adverts;

/// <summary>
/// Asks the studio's server which of its other games to present, and shows that page. It does so once, when the component starts; a page
/// that the player has closed is remembered. The game itself doesn't use it.
/// </summary>
public sealed class CrossPromo : Singleton<CrossPromo>
{
    private const string LastIdKey = "xp:li";
    private const string LastTimeKey = "xp:lt";

    private readonly Func<bool> m_goBack;
    private CrossPromoConfig? m_config;
    private WebView? m_webView;
    private int m_lastPromoId;
    private bool m_paused;
    private bool m_shown;

    public CrossPromo() => m_goBack = GoBack;

    public event Action? OnCrossPromoLoaded;

    public bool ShowOnLoad { get; set; } = true;

    /// <summary>The page that the player closed last; 0 for none.</summary>
    public int PreviousPromo { get; private set; }

    /// <summary>Seconds since then.</summary>
    public long DiffTime { get; private set; }

    public bool Loaded => m_webView is { Loaded: true };

    /// <summary>Keeps a page from being shown; one that is shown stays.</summary>
    public void Pause() => m_paused = true;

    /// <summary>
    /// Lifts the block and no more. A page that finished loading during the pause stays hidden
    /// until ShowCrossPromo is called.
    /// </summary>
    public void Resume() => m_paused = false;

    public bool Ready() => m_webView is not null;

    public void ShowCrossPromo()
    {
        if (m_paused || m_shown || !Loaded)
        {
            return;
        }

        m_shown = true;
        Keyboard.AddBackHandler(m_goBack);
        m_webView!.Show();
    }

    /// <summary>Takes the page away. The player hasn't closed it, so it may come again.</summary>
    public void Stop()
    {
        if (m_webView is { } view)
        {
            (m_webView, m_shown) = (null, false);
            // The handlers go before the view is hidden, so that hiding it can't be taken for a
            // close by the player and be saved. With the field already null, a second call does
            // nothing.
            Keyboard.RemoveBackHandler(m_goBack);
            view.WebViewLoaded -= OnWebViewLoaded;
            view.WebViewClosed -= OnWebViewClosed;
            view.Hide();
            view.Dispose();
        }
    }

    protected override void OnStarted()
    {
        m_config = ConfigManager.Instance.GetConfig<CrossPromoConfig>();
        // The comparison is exact, so an address without a lower-case https scheme is refused like
        // a missing configuration, and no request is sent.
        if (m_config is null || !m_config.ServerAddress.StartsWith("https://", StringComparison.Ordinal))
        {
            Log.Info(LogID.CROSS_PROMO, "No server presents other games.");
            return;
        }

        // Both values are set before Load, which hands this component to GetUrl before its first
        // wait. A saved time of 1000 and a present one of 4600 give a DiffTime of 3600.
        PreviousPromo = DefaultSave.Instance.GetInt(LastIdKey);
        DiffTime = GetCurrentTime() - DefaultSave.Instance.GetLong(LastTimeKey);
        Load(m_config).Forget();
    }

    protected override void OnDestroyed()
    {
        Stop();
        base.OnDestroyed();
    }

    private static long GetCurrentTime() => (long)Math.Round((Time.UtcNow - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>
    /// Gives null unless all parts are there: an object under "ResponseObject" with an absolute
    /// "url" and a whole number as "id". An id of 3,000,000,000 is beyond int and is refused rather
    /// than cut; text that isn't valid JSON ends in the catch and counts as no promotion.
    /// </summary>
    private static (Uri Page, int Id)? Read(byte[]? answer)
    {
        try
        {
            return JSON.Deserialise(answer) is Dictionary<string, object?> whole
                && whole.GetValueOrDefault("ResponseObject") is Dictionary<string, object?> promotion
                && Uri.TryCreate(promotion.GetValueOrDefault("url") as string, UriKind.Absolute, out Uri? page)
                && promotion.GetValueOrDefault("id") is long and >= int.MinValue and <= int.MaxValue and var id ? (page, (int)id) : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private async Task Load(CrossPromoConfig config)
    {
        using var request = new WebRequest(HttpMethod.Get, config.GetUrl(this));
        await request.Send();
        // The component may have been destroyed during the wait. Its Stop has then already run,
        // and a view made now would have nobody to remove it.
        if (IsDestroyed)
        {
            return;
        }

        if (request.Outcome != WebRequest.Result.Success)
        {
            Log.Error(LogID.CROSS_PROMO, "{0}", request.Error);
            return;
        }

        // A null answer doesn't match the pattern, so page and id have values from here on.
        if (Read(request.Data) is not var (page, id) || !config.IsAllowed(page))
        {
            Log.Info(LogID.CROSS_PROMO, "There is nothing to present.");
            return;
        }

        m_lastPromoId = id;
        m_webView = new WebView("CrossClose");
        // Subscribed before loading starts, so that no result is missed.
        m_webView.WebViewLoaded += OnWebViewLoaded;
        m_webView.WebViewClosed += OnWebViewClosed;
        m_webView.Load(page);
    }

    private void OnWebViewLoaded(bool success)
    {
        if (!success)
        {
            return;
        }

        // Raised before the page is shown, so a listener can still call Pause or clear ShowOnLoad
        // to hold it back.
        OnCrossPromoLoaded?.Invoke();
        if (ShowOnLoad)
        {
            ShowCrossPromo();
        }
    }

    private void OnWebViewClosed()
    {
        // A close that is reported while no page is shown isn't remembered.
        if (!m_shown)
        {
            return;
        }

        // Stop leaves m_lastPromoId as it is, so the id can still be saved after the view is gone.
        Stop();
        DefaultSave.Instance.SetInt(LastIdKey, m_lastPromoId);
        DefaultSave.Instance.SetLong(LastTimeKey, GetCurrentTime());
        DefaultSave.Instance.Save();
    }

    /// <summary>
    /// The result is true whether or not the configuration lets the button close the page. Closing
    /// this way goes through Stop alone, so nothing is saved.
    /// </summary>
    private bool GoBack()
    {
        if (m_config?.BackButtonCloses == true)
        {
            Stop();
        }

        return true;
    }
}
