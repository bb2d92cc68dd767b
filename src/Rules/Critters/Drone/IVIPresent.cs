namespace BrakmorTolvin.Rules;

/// <summary>
/// The drone that offers a video. It flies off when the player declines or there is no video any more, and bursts when a video was
/// watched.
/// </summary>
public sealed class IVIPresent(string name) : FairiePresent(name)
{
    public enum IVIState
    {
        Ready,
        Leaving,
        Left,
        Kill,
        Idle,
        Done,
    }

    /// <summary>The player wants to see the offer.</summary>
    public event Action? OfferRequested;

    public event Action? VideoStarted;

    public IVIState State { get; private set; }

    /// <summary>The video was watched to its end, and the drone's last words say what that has brought.</summary>
    public bool ShowSuperchargerText { get; set; }

    public void SetState(IVIState state) => State = state;

    public override void UpdatePresent()
    {
        switch (State)
        {
            case IVIState.Ready when AdvertisingManager.Instance.VideoAvailable:
                Walk();
                break;
            case IVIState.Ready:
                State = IVIState.Leaving;
                break;
            case IVIState.Leaving:
                WalkAway();
                State = Anchor < -2 * MinAnchor ? IVIState.Left : State;
                break;
            case IVIState.Left:
                KillNoAnimation();
                break;
            case IVIState.Kill:
                State = IVIState.Done;
                Kill(true);
                Save();
                break;
        }
    }

    /// <summary>Opens the offer.</summary>
    public override void OnTapPrize()
    {
        if (IsAlive && State is (IVIState.Ready or IVIState.Leaving))
        {
            State = IVIState.Idle;
            OfferRequested?.Invoke();
        }
    }

    public void OnVideoWatchStart() => VideoStarted?.Invoke();

    protected override float GetAliveTime(float ordinary) => float.MaxValue;
}
