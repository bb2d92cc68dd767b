namespace BrakmorTolvin.Tests;

/// <summary>Takes whatever a rewarded video can bring: the wheel's boost, the drone's, and more for the time away.</summary>
internal sealed class VideoWatcher
{
    /// <summary>The wheel gives 2 to 5, and a video is enough to keep it going.</summary>
    private const int WheelMultiplier = 4;

    public VideoWatcher() => AdvertisingManager.Adverts = new FakeAdverts();

    public void Act()
    {
        AdBoostManager boosts = AdBoostManager.Instance;
        if (boosts.CurrentMultiplier < WheelMultiplier)
        {
            boosts.SetMultiplier(WheelMultiplier);
        }

        if (boosts.CanExtend)
        {
            boosts.ExtendTimer();
        }

        if (WelcomeBackController.Instance.IsVideoOffered)
        {
            WelcomeBackController.Instance.WatchVideo().Forget();
        }

        foreach (FairiePresent present in FairieManager.Instance.Presents)
        {
            if (present is IVIPresent { State: IVIPresent.IVIState.Ready } drone)
            {
                DroneConfig offer = FairieManager.Instance.DroneIVIParams;
                TolvinGameController.Instance.IVIDroneNextSeen = Time.UtcNow.AddSeconds(offer.IVIDroneCooldownSeconds);
                boosts.SetExtraMultiplier(offer.IVIDroneMultiplierValue, offer.IVIDroneMultiplierDuration);
                drone.SetState(IVIPresent.IVIState.Kill);
                return;
            }
        }
    }
}
