/*
 * Checks that alerts and web pages pass the answers of their platform layer on to their users. The
 * tests replace the static CreatePlatform factories and keep what those are given, then call the
 * message receivers by hand as the platform would. Dispose restores both factories and the screen
 * size.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class ViewTests : EngineTest
{
    private readonly Func<IAlertViewPlatform> m_alertsBefore = AlertView.CreatePlatform;
    private readonly Func<WebViewSetup, IWebViewPlatform> m_pagesBefore = WebView.CreatePlatform;

    public override void Dispose()
    {
        base.Dispose();
        AlertView.CreatePlatform = m_alertsBefore;
        WebView.CreatePlatform = m_pagesBefore;
        Screen.SetSize(720, 1280);
    }

    [Fact]
    public void An_alert_tells_its_own_listeners_which_button_was_pressed()
    {
        List<FakeAlert> drawn = [];
        AlertView.CreatePlatform = () =>
        {
            drawn.Add(new FakeAlert());
            return drawn[^1];
        };
        var parent = new SceneObject("parent");
        var first = new AlertView(parent);
        var second = new AlertView(parent);
        List<string> pressed = [];
        first.ButtonPressed += button => pressed.Add("first " + button);
        second.ButtonPressed += button => pressed.Add("second " + button);

        first.Show("title", "message", "a", "b", "c");
        second.ShowAlways("title", "message", "a");
        Assert.Equal((false, true), (drawn[0].IsFixed, drawn[1].IsFixed));
        drawn[0].Receiver!.OnAlertResponse("2");
        // Three buttons have the indexes 0 to 2, so "3" must be ignored.
        drawn[0].Receiver!.OnAlertResponse("3");
        drawn[1].Receiver!.OnAlertResponse("0");
        Assert.Equal(["first 2", "second 0"], pressed);
        // Each alert has put a child under the shared parent, and their names must differ.
        Assert.NotEqual(parent.Children[0].Name, parent.Children[1].Name);
    }

    /// <summary>
    /// The box is given as shares of the screen sides: 0.25 by 0.5 of 1280 by 720 is 320 by 360,
    /// and 1 by a third of 720 by 720 is 720 by 240.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 0.25f, 0.5f)]
    [InlineData(720, 720, 1, 0.33333334f)]
    public void A_web_page_reports_its_life_and_closes_by_a_box_that_fits_the_screen(int width, int height, float boxWidth, float boxHeight)
    {
        Screen.SetSize(width, height);
        WebViewSetup? setup = null;
        WebView.CreatePlatform = given =>
        {
            setup = given;
            return new WebView_Stub();
        };
        var page = new WebView("CrossClose");
        Assert.Equal(new Vector2(boxWidth, boxHeight), setup!.HitboxProportion);

        page.Show();
        setup.MessageReceiver.OnWebViewLoaded();
        Assert.Equal((true, false), (page.Loaded, page.Closed));
        // After an error and a close the page counts as no longer loaded. Showing it again clears
        // Closed, so one WebView can be reused.
        setup.MessageReceiver.OnWebViewError("gone");
        setup.MessageReceiver.OnWebViewClosed();
        Assert.Equal((false, true), (page.Loaded, page.Closed));
        page.Show();
        Assert.False(page.Closed);

        page.Dispose();
        // The receiver is checked after a frame has run, which leaves time for its removal to take
        // effect.
        RunFrame();
        Assert.False(setup.MessageReceiver.IsAlive());
    }

    private sealed class FakeAlert : IAlertViewPlatform
    {
        /// <summary>
        /// Kept so that a test can send button answers as the platform would.
        /// </summary>
        public AlertViewEventsComponent? Receiver { get; private set; }

        public bool IsFixed { get; private set; }

        public void Initialise(AlertViewEventsComponent messageReceiver) => Receiver = messageReceiver;

        public void Show(string title, string message, string button0, string? button1, string? button2, bool displayAlways) =>
            IsFixed = displayAlways;

        public bool IsVisible() => true;

        public void Hide()
        {
        }
    }
}
