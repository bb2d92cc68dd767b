/*
 * Gives a special visitor his own sounds and large prizes, while movement, taps and removal stay
 * with PresentView. Everything particular to him is read from the VisitorData of his SpecialEnemy.
 */
namespace BrakmorTolvin.Game;

/// <summary>Shows a special visitor, with the sounds that he brings along and the card that he may leave.</summary>
public sealed class VisitorView : PresentView
{
    private const float StandardHitVolume = .3f;

    protected override bool HasLargePrizes => true;

    /// <summary>
    /// The cast holds because PresentLayout composes this view for a SpecialEnemy only.
    /// </summary>
    private VisitorData Visitor => ((SpecialEnemy)Present).Visitor;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        WorldSounds.Play(Visitor.WalkInAudio, Visitor.Volume);
    }

    protected override void PlayTapSound()
    {
        if (Present.IsFinalTap)
        {
            WorldSounds.Play(Visitor.DeathAudio, Visitor.Volume);
            return;
        }

        WorldSounds.Play(Visitor.HitAudio, Visitor.Volume);
        if (Visitor.OverlayWithStandardHit)
        {
            WorldSounds.Play(TolvinSound.critterKill, StandardHitVolume);
        }
    }

    /// <summary>
    /// PresentView calls this only after a caught visitor's death has played out, so one who flees
    /// leaves no card.
    /// </summary>
    protected override void OnDeathAnimationFinished()
    {
        if (Visitor.HasPopup && SpecialEnemyPopup.Exists)
        {
            SpecialEnemyPopup.Instance.LaunchPopup(Visitor);
        }
    }
}
