using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Base of the components that do what a deep link asks for. The game itself doesn't use it.</summary>
public abstract class DeepLinkReceiver : Component
{
    protected override void OnCreated()
    {
        DeepLinks.Activated += OnOpenURL;
        if (DeepLinks.AbsoluteURL.Length > 0)
        {
            OnOpenURL(DeepLinks.AbsoluteURL);
        }
    }

    protected override void OnDestroyed() => DeepLinks.Activated -= OnOpenURL;

    protected abstract void ProcessURL(string url);

    private void OnOpenURL(string url)
    {
        // The query may carry a token, which has no place in a log.
        const UriComponents Shown = UriComponents.Scheme | UriComponents.Host | UriComponents.Path;
        string shown = Uri.TryCreate(url, UriKind.Absolute, out Uri? address) ? address.GetComponents(Shown, UriFormat.UriEscaped) : "";
        Log.Info(LogID.PLATFORM, "Attempted to open URL: '{0}'", shown);
        if (url.Length > 0)
        {
            ProcessURL(url);
        }
    }
}
