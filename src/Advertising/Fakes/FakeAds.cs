/*
 * Plays adverts as screens that a tester ends by hand. FakeProvider makes these objects and
 * prepares a video or interstitial with a length before it hands one out. Show then accepts only a
 * ready advert, marks it as showing and gives the screens a callback that sets the end state. The
 * banner and the offerwall need no preparing, and the offerwall keeps its credits in Preferences.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>A countdown in place of a video.</summary>
internal sealed class FakeVideo(IFakeAdScreens screens) : Video
{
    private int m_duration;

    public void Prepare(int seconds)
    {
        // A running advert keeps its state and length, since the provider prepares the same object
        // again at each request for its placement.
        if (State != AdState.Showing)
        {
            (State, m_duration) = (AdState.Ready, seconds);
        }
    }

    public override bool Show()
    {
        if (State != AdState.Ready)
        {
            return false;
        }

        // Set before the screens are called, so that a callback that comes during ShowAd isn't
        // overwritten.
        State = AdState.Showing;
        screens.ShowAd("Video " + PlacementId, m_duration, OnAdFinished);
        return true;
    }

    private void OnAdFinished(bool successful)
    {
        State = AdState.Shown;
        Skipped(!successful);
    }
}

/// <summary>A countdown in place of an interstitial.</summary>
internal sealed class FakeInterstitial(IFakeAdScreens screens) : Interstitial
{
    private int m_duration;

    public void Prepare(int seconds)
    {
        if (State != AdState.Showing)
        {
            (State, m_duration) = (AdState.Ready, seconds);
        }
    }

    public override bool Show()
    {
        if (State != AdState.Ready)
        {
            return false;
        }

        State = AdState.Showing;
        screens.ShowAd("Interstitial " + PlacementId, m_duration, _ => State = AdState.Finished);
        return true;
    }
}

/// <summary>A strip with a text.</summary>
internal sealed class FakeBanner(Banner.AdPosition position, Banner.AdSize size, IFakeAdScreens screens) : Banner(position, size)
{
    public override void Show()
    {
        State = AdState.Showing;
        screens.ShowBanner(this);
        InvokeShown();
    }

    public override void Hide()
    {
        State = AdState.Hidden;
        screens.HideBanner();
    }

    public override void Destroy()
    {
        State = AdState.Invalid;
        screens.HideBanner();
        // The provider forgets the banner when it hears of this, so that the next LoadBanner makes
        // a new one.
        InvokeDestroyed();
    }
}

/// <summary>A page on which the tester takes as many credits as the test needs. They are kept across starts.</summary>
internal sealed class FakeOfferwall(IFakeAdScreens screens) : Offerwall
{
    public required Action Opened { get; init; }

    public required Action Closed { get; init; }

    public required Action<int, int> Credited { get; init; }

    public override int Credits
    {
        get => Preferences.GetInt(Key);
        set
        {
            // Taken before the write, because the getter reads the stored number. With 30 stored,
            // SpendCredits(10) sets 20 and reports -10 and 20.
            int added = value - Credits;
            Preferences.SetInt(Key, value);
            Credited(added, value);
        }
    }

    private string Key => "ow:" + PlacementId;

    /// <summary>
    /// Changes nothing: it reports 0 added and the stored total.
    /// </summary>
    public override void LoadCredits() => Credited(0, Credits);

    public override void SpendCredits(int amount) => Credits -= amount;

    public override bool Show()
    {
        screens.ShowOfferwall(this, Closed);
        Opened();
        return true;
    }
}
