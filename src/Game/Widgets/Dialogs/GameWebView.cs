using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Shows web pages in the player's own browser, and a small box in the game until the player is back.</summary>
public sealed class GameWebView(WebViewSetup setup) : IWebViewPlatform
{
    private readonly PassingBox m_box = new();
    private bool m_hasOpened;

    public void Load(Uri url)
    {
        m_hasOpened = Browser.Open(url.AbsoluteUri);
        if (m_hasOpened)
        {
            setup.MessageReceiver.OnWebViewLoaded();
        }
        else
        {
            setup.MessageReceiver.OnWebViewError("No browser took the page.");
        }
    }

    public void Show()
    {
        LocalisationManager texts = LocalisationManager.Instance;
        m_box.Show(() => new Message(
            texts.Translate(m_hasOpened ? "WebView_Opened" : "WebView_Failed"), "",
            new Answer(setup.CloseText.Length > 0 ? setup.CloseText : texts.Translate("Misc_Ok"), setup.MessageReceiver.OnWebViewClosed)));
    }

    public void Hide() => m_box.Hide();

    public void ScrollEnabled(bool enabled)
    {
        // The browser is the player's, and scrolls as the player likes.
    }

    public void Dispose() => Hide();
}
