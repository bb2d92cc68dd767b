/*
 * Tests that CrossPromo asks a server for a page, shows it if its address is acceptable, and
 * remembers it once closed. The constructor swaps in a test configuration, an HTTP client backed
 * by Server and a web view backed by Page; Dispose puts the shared state back. Open drives one
 * whole request, and the tests then look at the query sent and at whether the page was shown.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Adverts.Tests;

public sealed class CrossPromoTests : PlatformTest
{
    private readonly Server m_server = new();
    private readonly Page m_page = new();
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the client that was in
    /// place before the swap.
    /// </summary>
    private readonly HttpClient m_client = WebRequest.Client;

    public CrossPromoTests()
    {
        ConfigManager.Instance.SetConfig(new CrossPromoConfig { ServerAddress = "https://promo.test", PageHosts = ["pages.test"] });
        WebRequest.Client = new HttpClient(m_server);
        WebView.CreatePlatform = setup =>
        {
            m_page.Receiver = setup.MessageReceiver;
            return m_page;
        };
    }

    public override void Dispose()
    {
        base.Dispose();
        WebRequest.Client = m_client;
        WebView.CreatePlatform = static _ => new WebView_Stub();
        ConfigManager.Instance.Clear();
    }

    [Fact]
    public void A_closed_page_is_remembered()
    {
        m_server.Answer = """{"ResponseObject":{"url":"https://pages.test/17","id":17}}""";
        Open();
        Assert.Contains("last_id=0&", m_server.Query);
        Assert.True(m_page.IsShown);
        m_page.Receiver!.OnWebViewClosed();
        Restart();
        Clock.Advance(TimeSpan.FromMinutes(1));
        Open();
        // The closing '&' makes the match exact, so an id such as 170 would not pass for 17.
        Assert.Contains("last_id=17&", m_server.Query);
        Assert.Contains("seconds_since_last=60&", m_server.Query);
    }

    /// <summary>
    /// In turn: an unknown host, a known host without HTTPS, a local file, a missing id, and an
    /// answer that is no JSON.
    /// </summary>
    [Theory]
    [InlineData("""{"ResponseObject":{"url":"https://elsewhere.test/","id":1}}""")]
    [InlineData("""{"ResponseObject":{"url":"http://pages.test/","id":1}}""")]
    [InlineData("""{"ResponseObject":{"url":"file:///etc/passwd","id":1}}""")]
    [InlineData("""{"ResponseObject":{"url":"https://pages.test/"}}""")]
    [InlineData("nothing")]
    public void Only_pages_of_known_hosts_are_shown(string answer)
    {
        m_server.Answer = answer;
        Open(mostFrames: 50);
        Assert.False(m_page.IsShown);
        Assert.Empty(Errors);
    }

    private void Open(int mostFrames = 10_000)
    {
        m_server.Query = "";
        new SceneObject("CrossPromo").Add<CrossPromo>();
        RunFrame(0);
        // The request may run on another thread, so this waits up to a minute for the query, which
        // Open emptied beforehand.
        Assert.True(SpinWait.SpinUntil(() => m_server.Query.Length > 0, 60_000));
        // The answer needs frames to take effect. With 50 frames of at least 2 ms, a refused page
        // gets about 0.1 s to appear wrongly. Frames of zero seconds leave the game clock alone,
        // which keeps the expected 60 seconds exact.
        for (int frame = 0; frame < mostFrames && !m_page.IsShown; frame++)
        {
            Thread.Sleep(2);
            RunFrame(0);
        }
    }

    private sealed class Server : HttpMessageHandler
    {
        public string Answer { get; set; } = "";

        public volatile string Query = "";

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Query = request.RequestUri!.Query;
            return Task.FromResult(new HttpResponseMessage { Content = new StringContent(Answer) });
        }
    }

    private sealed class Page : IWebViewPlatform
    {
        public WebViewEventsComponent? Receiver { get; set; }

        public bool IsShown { get; private set; }

        /// <summary>
        /// Reports success at once, within the call.
        /// </summary>
        public void Load(Uri url) => Receiver!.OnWebViewLoaded();

        public void Show() => IsShown = true;

        public void Hide() => IsShown = false;

        public void ScrollEnabled(bool enabled) { }

        public void Dispose() { }
    }
}
