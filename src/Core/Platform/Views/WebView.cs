using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A web page over the game, with a way to close it.</summary>
public sealed class WebView : IDisposable
{
    private static readonly Vector2 s_landscapeHitbox = new(0.25f, 0.5f);
    private static readonly Vector2 s_portraitHitbox = new(1, 1 / 3f);
    private static int s_webViewCount;

    private readonly SceneObject m_sceneObject;
    private readonly IWebViewPlatform m_webview;

    /// <param name="closeButtonFilename">Accepted for the callers' sake; every page closes with the same button.</param>
    public WebView(
        string closeButtonFilename,
        string closeText = "",
        bool useOverlayHitbox = false,
        Vector2? landscapeHitboxScreenProportion = null,
        Vector2? portraitHitboxScreenProportion = null)
    {
        _ = closeButtonFilename;
        s_webViewCount++;
        m_sceneObject = new SceneObject("WebViewListener_" + s_webViewCount);
        m_sceneObject.MoveTo(Scenes.Persistent);
        WebViewEventsComponent listener = m_sceneObject.Add<WebViewEventsComponent>(component => component.WebView = this);

        Vector2 hitbox = Screen.Size.X > Screen.Size.Y
            ? landscapeHitboxScreenProportion ?? s_landscapeHitbox
            : portraitHitboxScreenProportion ?? s_portraitHitbox;
        m_webview = CreatePlatform(new WebViewSetup(listener, closeText, useOverlayHitbox, hitbox));
    }

    /// <summary>True when the page has loaded, false when it failed.</summary>
    public event Action<bool>? WebViewLoaded;

    public event Action? WebViewClosed;

    /// <summary>How the pages of this run are shown; the program sets it before the first one is made.</summary>
    public static Func<WebViewSetup, IWebViewPlatform> CreatePlatform { get; set; } = static _ => new WebView_Stub();

    public bool Closed { get; private set; }

    public bool Loaded { get; private set; }

    public void Show()
    {
        Closed = false;
        m_webview.Show();
    }

    public void Hide() => m_webview.Hide();

    public void Load(Uri url) => m_webview.Load(url);

    public void ScrollEnabled(bool enabled) => m_webview.ScrollEnabled(enabled);

    public void Dispose()
    {
        m_webview.Dispose();
        m_sceneObject.Destroy();
    }

    internal void OnWebViewLoaded(bool success)
    {
        Loaded = success;
        WebViewLoaded?.Invoke(success);
    }

    internal void OnWebViewClosed()
    {
        Closed = true;
        WebViewClosed?.Invoke();
    }
}
