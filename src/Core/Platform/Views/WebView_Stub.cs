namespace BrakmorTolvin.Core;

/// <summary>The web page of a run without a picture: nothing happens.</summary>
public sealed class WebView_Stub : IWebViewPlatform
{
    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void Load(Uri url)
    {
    }

    public void ScrollEnabled(bool enabled)
    {
    }

    public void Dispose()
    {
    }
}
