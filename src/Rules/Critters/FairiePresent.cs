namespace BrakmorTolvin.Rules;

/// <summary>
/// Something that walks to and fro over the horizon until it is tapped or its time is over. Its ways are measured in widths of the
/// place that it walks in. Nobody has to see it.
/// </summary>
/// <param name="name">Names its figure, and the kind for those who count.</param>
public class FairiePresent(string name)
{
    private const int MostDraws = 21;

    private float m_currentTimer;
    private float m_startAnchor;
    private float m_targetAnchor;

    private FairieManager m_manager = null!;

    /// <summary>It has taken a tap.</summary>
    public event Action? Tapped;

    public event Action<PaidPrize>? PrizePaid;

    /// <summary>It can't be tapped any more. True when it takes its leave, false when it is just gone.</summary>
    public event Action<bool>? Removed;

    public string Name => name;

    /// <summary>How far it stays away from both ends when it chooses a new goal.</summary>
    public float InitialAnchor { get; set; } = -.2f;

    public float MinAnchor { get; set; } = .2f;

    public float MaxAnchor { get; set; } = 1;

    /// <summary>Widths a second.</summary>
    public float Speed { get; set; } = .1f;

    /// <summary>Taps that it takes; each pays.</summary>
    public int NumTaps { get; set; } = 1;

    public int SectorIndex { get; private set; }

    /// <summary>It has come with an event and pays in the event's currency.</summary>
    public bool IsEvent { get; private set; }

    public int CurrentTaps { get; protected set; }

    public bool IsFinalTap => CurrentTaps == NumTaps;

    /// <summary>Names what it wears, for an event or its environment.</summary>
    public string? Visual { get; init; }

    /// <summary>It can be tapped.</summary>
    public bool IsAlive { get; private set; }

    /// <summary>Where it is now.</summary>
    public float Anchor { get; private set; }

    /// <summary>1 to the right, -1 to the left.</summary>
    public int Direction { get; private set; } = 1;

    /// <summary>Seconds until it leaves by itself.</summary>
    protected virtual float GetAliveTime(float ordinary) => ordinary;

    public void Initialise(FairieManager manager, int sector, float aliveTime, bool isEvent)
    {
        (m_manager, SectorIndex, IsEvent) = (manager, sector, isEvent);
        m_currentTimer = GetAliveTime(aliveTime);
        m_startAnchor = RandomSource.Shared.Next(2) == 0 ? MinAnchor : MaxAnchor;
        m_targetAnchor = RandomSource.Shared.Next(MinAnchor, MaxAnchor);
        IsAlive = true;
        Anchor = m_startAnchor;
    }

    /// <summary>One frame, also while it can't be seen. Nobody leaves while the raccoon explains critters.</summary>
    public virtual void UpdatePresent()
    {
        m_currentTimer -= TutorialManager.Instance.IsInProgress(TutorialType.Presents1) ? 0 : Time.Delta;
        if (m_currentTimer <= 0)
        {
            Kill(false);
            return;
        }

        Walk();
    }

    public virtual void OnTapPrize()
    {
        if (!IsAlive)
        {
            return;
        }

        CurrentTaps++;
        Tapped?.Invoke();
        if (CurrentTaps < NumTaps)
        {
            Pay();
        }
        else
        {
            Kill(true);
        }

        Save();
    }

    public void KillNoAnimation() => Stop(false);

    protected void Kill(bool createPrize)
    {
        if (createPrize)
        {
            Pay();
        }

        Stop(true);
    }

    protected static void Save() => TolvinGameController.Instance.SaveAction();

    protected void Walk()
    {
        Direction = m_targetAnchor >= m_startAnchor ? 1 : -1;
        Anchor += Speed * Time.Delta * Direction;
        if (MathF.Abs(Anchor - m_startAnchor) <= MathF.Abs(m_targetAnchor - m_startAnchor))
        {
            return;
        }

        m_startAnchor = Anchor;
        int draws = 0;
        do
        {
            float margin = MathF.Abs(InitialAnchor);
            m_targetAnchor = RandomSource.Shared.Next(MinAnchor + margin, MaxAnchor - margin);
        }
        while (++draws < MostDraws && MathF.Abs(m_targetAnchor - m_startAnchor) < 2 * Speed);
    }

    /// <summary>Moves on to the left, past every goal.</summary>
    protected void WalkAway()
    {
        Anchor -= Speed * Time.Delta;
        Direction = -1;
    }

    private void Pay()
    {
        if (m_manager.CreatePrize(this) is { } prize)
        {
            PrizePaid?.Invoke(prize);
        }
    }

    private void Stop(bool takesLeave)
    {
        IsAlive = false;
        m_manager.RemovePresent(this);
        Removed?.Invoke(takesLeave);
    }
}
