namespace BrakmorTolvin.Game;

/// <content>What is heard and seen of a prize.</content>
public sealed partial class FairieManager
{
    private int m_soundCounter;

    /// <summary>Every few taps a critter has something to say about it.</summary>
    public void PlayPresentSound()
    {
        WorldSounds.Play(TolvinSound.critterKill);
        if (m_soundCounter > RandomSource.Shared.Next(2, 5))
        {
            WorldSounds.Play(TolvinSound.critterKillVox);
            m_soundCounter = 0;
        }
        else
        {
            m_soundCounter++;
        }
    }

    /// <summary>Shows a prize where it was earned, as long as anybody looks.</summary>
    /// <param name="isLarge">For prizes of special visitors.</param>
    public static void ShowPrize(PaidPrize? prize, SceneObject? locator, bool isLarge = false)
    {
        if (prize is not null && locator is { ActiveInHierarchy: true } && PresentPlaces.OfEffects is { } container)
        {
            PrizeEffect.Show(container, locator.WorldPosition, prize, isLarge);
        }
    }
}
