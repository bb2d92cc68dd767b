/*
 * Logs each report from the page and passes it to the WebView that set itself here in its
 * constructor; without one, the report is only logged. Loading and failing share one method there,
 * told apart by its flag.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Brings what happens to a shown page to its <see cref="Core.WebView"/>.</summary>
public sealed class WebViewEventsComponent : Component
{
    private static readonly int WebViewCategory = ConsoleLog.CreateCategory("WebView");

    public WebView? WebView { get; set; }

    public void OnWebViewLoaded()
    {
        Log.Info(WebViewCategory, "OnWebViewLoaded");
        WebView?.OnWebViewLoaded(true);
    }

    public void OnWebViewError(string errorMessage)
    {
        Log.Info(WebViewCategory, "OnWebViewError:{0}", errorMessage);
        WebView?.OnWebViewLoaded(false);
    }

    public void OnWebViewClosed()
    {
        Log.Info(WebViewCategory, "OnWebViewClosed");
        WebView?.OnWebViewClosed();
    }
}
