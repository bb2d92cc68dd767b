using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// Something that walks to and fro over the horizon until it is tapped or its time is over. Its ways are measured in widths of the
/// place that it walks in.
/// </summary>
public class FairiePresent : Component
{
    private const int MostDraws = 21;

    private float m_currentTimer;
    private float m_startAnchor;
    private float m_targetAnchor;
    private float m_initialXScale;

    /// <summary>Where the texts of its prizes appear.</summary>
    public SceneObject? ParticlesLocator { get; set; }

    /// <summary>What it carries for an event, of which the one with the attachment's name is shown.</summary>
    public IReadOnlyList<SceneObject> EventVisuals { get; set; } = [];

    public PresentFigure? Figure { get; set; }

    public Button? TapTarget { get; set; }

    /// <summary>False for what would look wrong the other way round.</summary>
    public bool FacesItsWay { get; set; } = true;

    /// <summary>How far it stays away from both ends when it chooses a new goal.</summary>
    public float InitialAnchor { get; set; } = -.2f;

    public float MinAnchor { get; set; } = .2f;

    public float MaxAnchor { get; set; } = 1;

    /// <summary>Widths a second.</summary>
    public float Speed { get; set; } = .1f;

    /// <summary>Taps that it takes; each pays.</summary>
    public int NumTaps { get; set; } = 1;

    [field: NotStored]
    public int SectorIndex { get; private set; }

    /// <summary>It has come with an event and pays in the event's currency.</summary>
    [field: NotStored]
    public bool IsEvent { get; private set; }

    [field: NotStored]
    public int CurrentTaps { get; protected set; }

    public bool IsFinalTap => CurrentTaps == NumTaps;

    /// <summary>It can be tapped.</summary>
    [field: NotStored]
    public bool IsAlive { get; private set; }

    /// <summary>Where it is now.</summary>
    public float Anchor
    {
        get => Object.Rect!.AnchorMin.X;
        private set
        {
            CanvasRect rect = Object.Rect!;
            rect.AnchorMin = rect.AnchorMin with { X = value };
            rect.AnchorMax = rect.AnchorMax with { X = value };
        }
    }

    [field: NotStored]
    protected FairieManager Manager { get; private set; } = null!;

    /// <summary>Seconds until it leaves by itself.</summary>
    protected virtual float GetAliveTime(float ordinary) => ordinary;

    public void Initialise(FairieManager manager, PestAttachData? attachData, int sector, float aliveTime, bool isEvent)
    {
        (Manager, SectorIndex, IsEvent) = (manager, sector, isEvent);
        m_currentTimer = GetAliveTime(aliveTime);
        m_startAnchor = RandomSource.Shared.Next(2) == 0 ? MinAnchor : MaxAnchor;
        m_targetAnchor = RandomSource.Shared.Next(MinAnchor, MaxAnchor);
        m_initialXScale = Object.Scale.X;
        IsAlive = true;
        Anchor = m_startAnchor;
        foreach (SceneObject visual in EventVisuals)
        {
            visual.Active = visual.Name == attachData?.Attachment;
        }

        if (GetLocator(sector) is { } locator)
        {
            Object.SetParent(locator);
        }
    }

    /// <summary>One frame, also while it can't be seen.</summary>
    public virtual void UpdatePresent()
    {
        m_currentTimer -= Time.Delta;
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
        Manager.PlayPresentSound();
        if (CurrentTaps < NumTaps)
        {
            ShowPrize(Manager.CreatePrize(this));
            Figure?.Flinch();
        }
        else
        {
            Kill(true);
        }

        Save();
    }

    /// <summary>It can't be tapped any more.</summary>
    public void Stop()
    {
        IsAlive = false;
        TapTarget?.Interactable = false;
        Manager.RemovePresent(this);
    }

    public void KillNoAnimation()
    {
        Stop();
        Object.Destroy();
    }

    protected virtual void Kill(bool createPrize)
    {
        if (createPrize)
        {
            ShowPrize(Manager.CreatePrize(this));
        }

        Stop();
        PlayDeathAnimation();
    }

    protected virtual SceneObject? GetLocator(int sector) => PresentPlaces.Of(sector);

    protected virtual void ShowPrize(PaidPrize? prize) => FairieManager.ShowPrize(prize, ParticlesLocator);

    /// <summary>Out of sight there is nobody to play for.</summary>
    protected void PlayDeathAnimation()
    {
        if (Figure is { IsActiveAndEnabled: true } figure)
        {
            figure.Die();
            RemoveLater(figure.DeathSeconds).Forget();
        }
        else
        {
            Object.Destroy();
        }
    }

    /// <summary>Everything is over, and the player has seen it.</summary>
    protected virtual void OnDeathAnimationFinished()
    {
    }

    protected static void Save() => TolvinGameController.Instance.SaveAction();

    protected override void OnDisabled()
    {
        if (!IsAlive)
        {
            Object.Destroy();
        }
    }

    protected void Walk()
    {
        int direction = m_targetAnchor >= m_startAnchor ? 1 : -1;
        Anchor += Speed * Time.Delta * direction;
        Face(direction);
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
        Face(-1);
    }

    private async Task RemoveLater(float seconds)
    {
        await Wait.Seconds(seconds);
        Object.Destroy();
        OnDeathAnimationFinished();
    }

    private void Face(int direction)
    {
        if (FacesItsWay)
        {
            Object.Scale = new Vector2(direction * m_initialXScale, Object.Scale.Y);
        }
    }
}
