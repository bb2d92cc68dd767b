namespace BrakmorTolvin.Adverts;

/// <summary>A video that can earn the player a reward: it has when <see cref="AwardUser"/> says so, and not otherwise.</summary>
public class Video
{
    private AdState m_state;

    /// <summary>It is decided whether there is a reward.</summary>
    public event Action<Video>? Rewarded;

    public enum AdState
    {
        /// <summary>There is no video, or it broke off; nothing will come of it.</summary>
        Invalid = 0,

        Loading = 1,
        Ready = 2,
        Showing = 3,

        /// <summary>Over; the reward may still come.</summary>
        Shown = 4,

        Finished = 5,
    }

    public enum RewardState
    {
        Undetermined = 0,
        Skipped = 1,
        Reward = 2,
    }

    public string PlacementId { get; init; } = "";

    public RewardState RewardUserState { get; protected set; }

    public bool AwardUser => RewardUserState == RewardState.Reward;

    /// <summary>A video that is made ready again has forgotten its last reward.</summary>
    public virtual AdState State
    {
        get => m_state;
        set
        {
            m_state = value;
            if (State < AdState.Shown)
            {
                RewardUserState = RewardState.Undetermined;
            }
        }
    }

    /// <returns>Whether it has started.</returns>
    public virtual bool Show() => false;

    public virtual void Skipped(bool didSkip)
    {
        RewardUserState = didSkip ? RewardState.Skipped : RewardState.Reward;
        Rewarded?.Invoke(this);
    }

    public virtual void Destroy() => State = AdState.Invalid;
}
