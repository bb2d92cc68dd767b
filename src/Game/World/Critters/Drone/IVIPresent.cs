/*
 * Runs the drone as a state machine that UpdatePresent advances once a frame. A tap puts it into
 * Idle and opens IviPopup, which answers through SetState with Leaving or Kill. Left removes the
 * drone silently, while Kill pays a prize, plays the death animation and lets a second text
 * follow. The humming loop belongs to the drone and has to be stopped on each of these ways out.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>
/// The drone that offers a video. It flies off when the player declines or there is no video any more, and bursts when a video was
/// watched.
/// </summary>
public sealed class IVIPresent : FairiePresent
{
    private const float DroneFlyingVolume = .05f;
    private const float ExplosionVolume = .2f;
    private const float SecondsUntilLastWords = .9f;

    /// <summary>
    /// Null while the drone is silent.
    /// </summary>
    [NotStored]
    private SoundSource? m_flyingSound;

    public enum IVIState
    {
        /// <summary>
        /// The first value is the default, so a new drone starts here.
        /// </summary>
        Ready,
        Leaving,
        Left,
        Kill,
        Idle,
        Done,
    }

    [field: NotStored]
    public IVIState State { get; private set; }

    /// <summary>The video was watched to its end, and the drone's last words say what that has brought.</summary>
    [field: NotStored]
    public bool ShowSuperchargerText { get; set; }

    public void SetState(IVIState state) => State = state;

    /// <summary>
    /// Replaces the base's countdown, so time alone doesn't remove the drone. Idle and Done have no
    /// case: it stands still while the offer is open and does nothing more once it has burst.
    /// </summary>
    public override void UpdatePresent()
    {
        switch (State)
        {
            case IVIState.Ready when AdvertisingManager.Instance.VideoAvailable:
                Walk();
                break;
            // Reached only when the case above has found no video to offer.
            case IVIState.Ready:
                State = IVIState.Leaving;
                break;
            case IVIState.Leaving:
                WalkAway();
                // Well out of view on the left: with the default MinAnchor of .2 it is gone once
                // Anchor falls below -.4.
                State = Anchor < -2 * MinAnchor ? IVIState.Left : State;
                break;
            case IVIState.Left:
                PlayDroneFlyingSFX(false);
                KillNoAnimation();
                break;
            case IVIState.Kill:
                // Set before the kill, so that a later frame can't pay the prize again.
                State = IVIState.Done;
                PlayDroneFlyingSFX(false);
                WorldSounds.Play(TolvinSound.droneExplode, ExplosionVolume);
                Kill(true);
                Save();
                break;
        }

        if (m_flyingSound is { } sound && Anchor < MinAnchor)
        {
            // Fades the hum towards the left edge: at Anchor .1 and MinAnchor .2 half the volume
            // is left, .025, and from 0 on it is silent.
            sound.Volume = Math.Clamp(Anchor / MinAnchor, 0, 1) * DroneFlyingVolume;
        }
    }

    /// <summary>Opens the offer.</summary>
    public override void OnTapPrize()
    {
        // A drone that is already leaving can still be tapped, but one in Idle can't, so the offer
        // doesn't open twice.
        if (IsAlive && State is (IVIState.Ready or IVIState.Leaving))
        {
            State = IVIState.Idle;
            IviPopup.Instance.SetIviPresent(this);
            IviPopup.Instance.ShowIviPopup();
        }
    }

    public void OnVideoWatchStart() => PlayDroneFlyingSFX(false);

    protected override float GetAliveTime(float ordinary) => float.MaxValue;

    protected override SceneObject? GetLocator(int sector) => PresentPlaces.OfDrone;

    /// <summary>
    /// Called from the base's Kill, so the last words are started along with the ordinary prize.
    /// </summary>
    protected override void ShowPrize(PaidPrize? prize)
    {
        base.ShowPrize(prize);
        EnableDeathParticles().Forget();
    }

    protected override void OnEnabled() => PlayDroneFlyingSFX(true);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        PlayDroneFlyingSFX(false);
    }

    /// <summary>Says what the video has brought, after the text of the ordinary prize.</summary>
    private async Task EnableDeathParticles()
    {
        await Wait.Seconds(SecondsUntilLastWords);
        // The drone may be removed during the wait, and then its last words are dropped.
        if (!IsDestroyed)
        {
            string text = ShowSuperchargerText ? LocalisationManager.Instance.Translate("Video_Drone_MegaCharger") : "";
            FairieManager.ShowPrize(new PaidPrize(Prize.Video, text), ParticlesLocator, isLarge: true);
        }
    }

    private void PlayDroneFlyingSFX(bool play)
    {
        if (play)
        {
            // Keeps a loop that is already held instead of starting a second one over it.
            m_flyingSound ??= WorldSounds.Play(TolvinSound.droneFlying, DroneFlyingVolume, isLoop: true);
        }
        else
        {
            m_flyingSound?.Stop();
            m_flyingSound = null;
        }
    }
}
