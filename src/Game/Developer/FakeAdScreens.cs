#if DEBUG
using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the screens on which a developer tries out adverts of every kind.</summary>
public sealed class FakeAdScreens : IFakeAdScreens
{
    /// <summary>Over the input shield, which is up while a video runs.</summary>
    private const int SortOrder = 900;

    private SceneObject? m_banner;

    /// <summary>From now on the game's adverts are these.</summary>
    public static void TakeOver()
    {
        if (Advertising.GetProvider<FakeProvider>() is null)
        {
            Advertising.Instance.Prefer(new FakeProvider(new FakeAdScreens()));
        }
    }

    public void ShowAd(string header, int seconds, Action<bool> finished)
    {
        (SceneObject canvas, SceneObject page) = Cover("FakeAd", Theme.Purple);
        page.Text(40, 380, 640, 60, header, TextStyle.On(Theme.Purple, 34));
        Label time = page.Text(40, 470, 640, 120, "", TextStyle.On(Theme.Purple, 90));
        FakeAdUI screen = canvas.Add<FakeAdUI>(item => (item.TimeLeft, item.TimeText, item.Finished) = (seconds, time, finished));
        page.Button(60, 700, 290, 84, Theme.Red, null, () => screen.Finish(false)).SetText("Fail");
        page.Button(370, 700, 290, 84, Theme.Green, null, () => screen.Finish(true)).SetText("Succeed");
    }

    public void ShowBanner(Banner banner)
    {
        HideBanner();
        (float width, float height) = banner.Size switch
        {
            Banner.AdSize.Size_300x250 => (300f, 250f),
            Banner.AdSize.Size_320x90 => (320f, 90f),
            _ => (320f, 50f),
        };
        SceneObject page = Ui.Page("FakeBanner", SortOrder);
        m_banner = page.Parent;
        float top = banner.Position == Banner.AdPosition.Top ? 0 : Theme.Page.Height - height;
        SceneObject strip = page.Card((Theme.Page.Width - width) / 2, top, width, height);
        Label text = strip.Text(8, 0, width - 16, height, "", TextStyle.Body.Centred);
        strip.Add<FakeBannerAdUI>(item => item.Text = text);
    }

    public void HideBanner()
    {
        m_banner?.Destroy();
        m_banner = null;
    }

    public void ShowOfferwall(Offerwall offerwall, Action closed)
    {
        (SceneObject canvas, SceneObject page) = Cover("FakeOfferwall", Theme.Plum);
        page.Text(40, 380, 640, 60, offerwall.PlacementId, TextStyle.On(Theme.Plum, 34));
        Label total = page.Text(40, 470, 640, 120, "", TextStyle.On(Theme.Plum, 90));
        Add(0);
        page.Button(60, 700, 190, 84, Theme.Green, null, () => Add(10)).SetText("+10");
        page.Button(265, 700, 190, 84, Theme.Green, null, () => Add(150)).SetText("+150");
        page.Button(470, 700, 190, 84, Theme.Red, null, () =>
        {
            canvas.Destroy();
            closed();
        }).SetText("Close");

        void Add(int credits)
        {
            if (credits > 0)
            {
                offerwall.Credits += credits;
            }

            total.Text = offerwall.Credits.ToString("N0", CultureInfo.InvariantCulture);
        }
    }

    private static (SceneObject Canvas, SceneObject Page) Cover(string name, uint colour)
    {
        SceneObject canvas = Canvas.Create(name, SortOrder);
        canvas.AddRect("Back").Fill(Shades.Even, colour).Add<Touchable>();
        return (canvas, canvas.AddRect("Page", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height)));
    }
}

/// <summary>Counts an advert down. One that is left alone succeeds.</summary>
public sealed class FakeAdUI : Component
{
    public float TimeLeft { get; set; }

    public Label TimeText { get; set; } = null!;

    public Action<bool>? Finished { get; set; }

    public void Finish(bool isSuccessful)
    {
        Action<bool>? finished = Finished;
        Finished = null;
        Object.Destroy();
        finished?.Invoke(isSuccessful);
    }

    protected override void OnFrame()
    {
        TimeLeft -= Time.UnscaledDelta;
        TimeText.Text = MathF.Ceiling(TimeLeft).ToString(CultureInfo.InvariantCulture);
        if (TimeLeft <= 0)
        {
            Finish(true);
        }
    }

    /// <summary>Nobody may wait for an advert that is gone.</summary>
    protected override void OnDestroyed() => Finished?.Invoke(false);
}

/// <summary>Changes the text of a banner now and then.</summary>
public sealed class FakeBannerAdUI : Component
{
    private const float RefreshTime = 10;

    private static readonly string[] s_fakeBannerText =
        ["Bunkers! Now with a ceiling", "Used fallout, hardly glowing", "Mutants near you want to dig", "Your tail could be longer"];

    private int m_index;
    private float m_delta;

    public Label Text { get; set; } = null!;

    protected override void OnFrame()
    {
        m_delta -= Time.UnscaledDelta;
        if (m_delta <= 0)
        {
            m_delta = RefreshTime;
            Text.Text = s_fakeBannerText[m_index++ % s_fakeBannerText.Length];
        }
    }
}
#endif
