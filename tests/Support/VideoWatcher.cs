namespace BrakmorTolvin.Tests;

/// <summary>Takes whatever a rewarded video can bring: the wheel's boost, the drone's, and more for the time away.</summary>
internal sealed class VideoWatcher
{
    /// <summary>Of a film, and of the wheel that turns after it.</summary>
    private const int SecondsOfSpin = 12;

    private int m_seconds;

    public VideoWatcher() => AdvertisingManager.Adverts = new FakeAdverts();

    public void Act()
    {
        if (++m_seconds % SecondsOfSpin == 0)
        {
            TurnWheel();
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
                AdBoostManager.Instance.SetExtraMultiplier(
                    offer.IVIDroneMultiplierValue + offer.MultiplierBonus, offer.IVIDroneMultiplierDuration);
                drone.SetState(IVIPresent.IVIState.Kill);
                return;
            }
        }
    }

    /// <summary>Spins until there is no more to win, and then makes it last.</summary>
    private static void TurnWheel()
    {
        AdBoostManager wheel = AdBoostManager.Instance;
        if (wheel.ExtraInProgress)
        {
            return;
        }

        if (!wheel.WheelAtMaxValue)
        {
            wheel.StartSpin();
            wheel.FinishSpin();
        }
        else if (wheel.CanExtend)
        {
            wheel.ExtendTimer();
        }
    }
}
