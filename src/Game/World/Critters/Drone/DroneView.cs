using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Shows the video drone, which hums, opens its offer, and has the last word when it bursts.</summary>
public sealed class DroneView : PresentView
{
    private const float DroneFlyingVolume = .05f;
    private const float ExplosionVolume = .2f;
    private const float SecondsUntilLastWords = .9f;

    private Voice m_flyingSound;

    protected override bool FacesItsWay => false;

    /// <summary>It bursts after its video.</summary>
    protected override bool IsCaught => true;

    private IVIPresent Drone => (IVIPresent)Present;

    protected override void OnCreated()
    {
        base.OnCreated();
        Drone.OfferRequested += ShowOffer;
        Drone.VideoStarted += StopFlyingSound;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AdvertisingManager.Instance.OnVideoPlaying += OnVideoPlaying;
        Hum();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Drone.Anchor < Drone.MinAnchor)
        {
            m_flyingSound.SetVolume(Math.Clamp(Drone.Anchor / Drone.MinAnchor, 0, 1) * DroneFlyingVolume);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (AdvertisingManager.Exists)
        {
            AdvertisingManager.Instance.OnVideoPlaying -= OnVideoPlaying;
        }

        StopFlyingSound();
    }

    protected internal override void OnRemoved(bool takesLeave)
    {
        StopFlyingSound();
        if (takesLeave)
        {
            WorldSounds.Play(TolvinSound.droneExplode, ExplosionVolume);
            SayLastWords().Forget();
        }

        base.OnRemoved(takesLeave);
    }

    private void ShowOffer()
    {
        IviPopup.Instance.SetIviPresent(Drone);
        IviPopup.Instance.ShowIviPopup();
    }

    /// <summary>Says what the video has brought, after the text of the ordinary prize.</summary>
    private async Task SayLastWords()
    {
        await Wait.Seconds(SecondsUntilLastWords);
        if (!IsDestroyed)
        {
            string text = Drone.ShowSuperchargerText ? LocalisationManager.Instance.Translate("Video_Drone_MegaCharger") : "";
            ShowPrize(new PaidPrize(Prize.Video, text), isLarge: true);
        }
    }

    /// <summary>A video has silenced everything. The drone's own is the last that is heard of it.</summary>
    private void OnVideoPlaying(bool isPlaying)
    {
        if (!isPlaying && Drone.State is IVIPresent.IVIState.Ready or IVIPresent.IVIState.Leaving)
        {
            Hum();
        }
    }

    private void Hum() => m_flyingSound = WorldSounds.Play(TolvinSound.droneFlying, DroneFlyingVolume, isLoop: true);

    private void StopFlyingSound() => m_flyingSound.Stop();
}
