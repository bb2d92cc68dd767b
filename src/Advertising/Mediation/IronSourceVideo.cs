namespace BrakmorTolvin.Adverts;

/// <summary>A video of the <see cref="IronSourceProvider"/>.</summary>
public sealed class IronSourceVideo : Video
{
    private readonly IronSourceProvider m_provider;

    internal IronSourceVideo(IronSourceProvider provider, string placementId)
    {
        m_provider = provider;
        PlacementId = placementId;
        State = AdState.Ready;
    }

    /// <summary>A video is finished when it is over and its reward is decided.</summary>
    public override AdState State
    {
        get => base.State == AdState.Shown && RewardUserState != RewardState.Undetermined ? AdState.Finished : base.State;
        set => base.State = value;
    }

    public override bool Show()
    {
        if (State != AdState.Ready)
        {
            return false;
        }

        State = AdState.Showing;
        return m_provider.ShowVideo(this);
    }
}
