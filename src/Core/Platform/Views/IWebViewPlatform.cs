using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>Shows the page of one <see cref="WebView"/>.</summary>
public interface IWebViewPlatform : IDisposable
{
    void Show();

    void Hide();

    void Load(Uri url);

    void ScrollEnabled(bool enabled);
}

/// <summary>What a page's frame is made from.</summary>
/// <param name="MessageReceiver">Hears when the page has loaded, failed or been closed.</param>
/// <param name="HitboxProportion">The part of the screen, in width and height, that closes the page.</param>
public sealed record WebViewSetup(WebViewEventsComponent MessageReceiver, string CloseText, bool UseOverlayHitbox,
    Vector2 HitboxProportion);
