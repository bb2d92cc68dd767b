namespace BrakmorTolvin.Game;

/// <summary>A visitor who stays until somebody has tapped him often enough, pays for every tap, and may leave a card with a link.</summary>
public sealed class SpecialEnemy : FairiePresent
{
    private const float StandardHitVolume = .3f;

    public VisitorData Visitor { get; set; } = null!;

    public override void OnTapPrize()
    {
        if (!IsAlive)
        {
            return;
        }

        CurrentTaps++;
        if (CurrentTaps < NumTaps)
        {
            WorldSounds.Play(Visitor.HitAudio, Visitor.Volume);
            if (Visitor.OverlayWithStandardHit)
            {
                WorldSounds.Play(TolvinSound.critterKill, StandardHitVolume);
            }

            ShowPrize(Manager.CreatePrize(this));
            Figure?.Flinch();
        }
        else
        {
            // The last prize is paid now and not at the height of the farewell, so that nothing can come between.
            WorldSounds.Play(Visitor.DeathAudio, Visitor.Volume);
            Kill(true);
        }

        Save();
    }

    protected override float GetAliveTime(float ordinary) => float.MaxValue;

    protected override SceneObject? GetLocator(int sector) => PresentPlaces.OfSpecialVisitor;

    protected override void ShowPrize(PaidPrize? prize) => FairieManager.ShowPrize(prize, ParticlesLocator, isLarge: true);

    protected override void OnEnabled() => WorldSounds.Play(Visitor.WalkInAudio, Visitor.Volume);

    protected override void OnDeathAnimationFinished()
    {
        if (Visitor.HasPopup && SpecialEnemyPopup.Exists)
        {
            SpecialEnemyPopup.Instance.LaunchPopup(Visitor);
        }
    }
}
