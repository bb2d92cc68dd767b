using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Shows a present where it walks, hands on the taps, and plays its end.</summary>
public class PresentView : Component
{
    private static int s_soundCounter;

    private float m_initialXScale;

    public FairiePresent Present { get; set; } = null!;

    /// <summary>Where the texts of its prizes appear.</summary>
    public SceneObject? ParticlesLocator { get; set; }

    public PresentFigure Figure { get; set; } = null!;

    public Button TapTarget { get; set; } = null!;

    /// <summary>False for what would look wrong the other way round.</summary>
    protected virtual bool FacesItsWay => true;

    /// <summary>Special visitors burst with presents.</summary>
    protected virtual bool HasLargePrizes => false;

    /// <summary>Otherwise it got away with its present.</summary>
    protected virtual bool IsCaught => Present.IsFinalTap;

    protected override void OnCreated()
    {
        m_initialXScale = Object.Scale.X;
        TapTarget.Clicked += Present.OnTapPrize;
        Present.Tapped += OnTapped;
        Present.PrizePaid += prize => ShowPrize(prize, HasLargePrizes);
    }

    protected override void OnEnabled() => Follow();

    protected override void OnFrame() => Follow();

    protected override void OnDisabled()
    {
        if (!Present.IsAlive)
        {
            Object.Destroy();
        }
    }

    /// <summary>Every few taps a critter has something to say about it.</summary>
    protected virtual void PlayTapSound()
    {
        WorldSounds.Play(TolvinSound.critterKill);
        if (s_soundCounter > RandomSource.Shared.Next(2, 5))
        {
            WorldSounds.Play(TolvinSound.critterKillVox);
            s_soundCounter = 0;
        }
        else
        {
            s_soundCounter++;
        }
    }

    /// <summary>Shows a prize where it was earned, as long as anybody looks.</summary>
    protected void ShowPrize(PaidPrize prize, bool isLarge)
    {
        if (ParticlesLocator is { ActiveInHierarchy: true } locator && PresentPlaces.OfEffects is { } container)
        {
            PrizeEffect.Show(container, locator.WorldPosition, prize, isLarge);
        }
    }

    /// <summary>Out of sight there is nobody to play for.</summary>
    protected internal virtual void OnRemoved(bool takesLeave)
    {
        TapTarget.Interactable = false;
        if (!takesLeave || !Figure.IsActiveAndEnabled)
        {
            Object.Destroy();
        }
        else if (IsCaught)
        {
            Figure.Die();
            Die().Forget();
        }
        else
        {
            Figure.Flee();
            Object.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = PresentFigure.FlightSeconds);
        }
    }

    /// <summary>Everything is over, and the player has seen it.</summary>
    protected virtual void OnDeathAnimationFinished()
    {
    }

    private void OnTapped()
    {
        PlayTapSound();
        if (!Present.IsFinalTap)
        {
            Figure.Flinch();
        }
    }

    private async Task Die()
    {
        await Wait.Seconds(Figure.DeathSeconds);
        Object.Destroy();
        OnDeathAnimationFinished();
    }

    private void Follow()
    {
        CanvasRect rect = Object.Rect!;
        rect.AnchorMin = rect.AnchorMin with { X = Present.Anchor };
        rect.AnchorMax = rect.AnchorMax with { X = Present.Anchor };
        if (FacesItsWay)
        {
            Object.Scale = new Vector2(Present.Direction * m_initialXScale, Object.Scale.Y);
        }
    }
}
