namespace BrakmorTolvin.Rules;

/// <summary>
/// The dog's life: it rests a moment, runs for the critter that has been in the shown environment longest, leaps and catches it as the
/// player would. Its ways are measured as those of <see cref="FairiePresent"/>.
/// </summary>
public sealed class DogIAPController : SingletonInstance<DogIAPController>
{
    /// <summary>The dog leaves those alone that are on their way in or out.</summary>
    private const float MinChasePosition = .06f;
    private const float MaxChasePosition = .94f;

    /// <summary>Further left the dog would rest behind the event's button. From here it reaches all that it chases.</summary>
    private const float MinPosition = .185f;

    /// <summary>Seconds from the start of a leap to the catch, and to its end.</summary>
    public const float CatchSeconds = .3f;
    public const float LeapSeconds = .62f;

    private float m_timer;
    private bool m_hasCaught;
    private FairiePresent? m_fairyToChase;

    /// <summary>Begins another thing.</summary>
    public event Action<DogState>? StateChanged;

    /// <summary>Widths a second.</summary>
    public float DogMoveSpeed { get; set; } = .35f;

    public float DogLeapSpeed { get; set; } = .45f;

    /// <summary>Seconds of rest after each run.</summary>
    public float DogAttackAttackDelaySpeed { get; set; } = 1.2f;

    /// <summary>How near a critter has to be for a leap.</summary>
    public float DogAttackDistance { get; set; } = .13f;

    /// <summary>The environment that the player looks at, where the dog is too.</summary>
    public int SectorIndex { get; set; }

    public DogState State { get; private set; }

    public float Anchor { get; private set; } = .3f;

    /// <summary>1 to the right, -1 to the left.</summary>
    public int Direction { get; private set; } = 1;

    /// <summary>Taps the chased critter once, if it is still there.</summary>
    public void AttackFairy()
    {
        if (m_fairyToChase is { IsAlive: true } fairy)
        {
            fairy.OnTapPrize();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetState(DogState.Idle);
    }

    protected override void OnFrame()
    {
        if (!TolvinGameController.Instance.GoodToGo || !DogCompanionManager.Instance.IsPuchased || !DogCompanionManager.Instance.IsEnabled)
        {
            return;
        }

        m_timer -= Time.Delta;
        switch (State)
        {
            case DogState.Idle:
                LookForCritter();
                break;
            case DogState.Chasing:
                Chase();
                break;
            case DogState.Attacking:
                Leap();
                break;
        }
    }

    private void SetState(DogState state)
    {
        State = state;
        if (state == DogState.Idle)
        {
            m_fairyToChase = null;
            m_timer = DogAttackAttackDelaySpeed;
        }
        else if (state == DogState.Attacking)
        {
            m_hasCaught = false;
            m_timer = LeapSeconds;
        }

        StateChanged?.Invoke(state);
    }

    private void LookForCritter()
    {
        if (m_timer > 0 || FairieManager.Instance.GetEarliestSpawnedFairy(SectorIndex) is not { } fairy
            || fairy.Anchor is < MinChasePosition or > MaxChasePosition)
        {
            return;
        }

        m_fairyToChase = fairy;
        TurnTo(fairy);
        SetState(IsInReach(fairy) ? DogState.Attacking : DogState.Chasing);
    }

    private void Chase()
    {
        if (m_fairyToChase is not { IsAlive: true } fairy || fairy.SectorIndex != SectorIndex)
        {
            SetState(DogState.Idle);
            return;
        }

        TurnTo(fairy);
        Move(DogMoveSpeed);
        if (IsInReach(fairy))
        {
            SetState(DogState.Attacking);
        }
    }

    private void Leap()
    {
        if (!m_hasCaught)
        {
            Move(DogLeapSpeed);
            if (m_timer <= LeapSeconds - CatchSeconds)
            {
                m_hasCaught = true;
                AttackFairy();
            }
        }

        if (m_timer <= 0)
        {
            SetState(DogState.Idle);
        }
    }

    private bool IsInReach(FairiePresent fairy) => MathF.Abs(fairy.Anchor - Anchor) <= DogAttackDistance;

    private void TurnTo(FairiePresent fairy) => Direction = fairy.Anchor > Anchor ? 1 : -1;

    private void Move(float speed) => Anchor = Math.Clamp(Anchor + speed * Time.Delta * Direction, MinPosition, MaxChasePosition);
}
