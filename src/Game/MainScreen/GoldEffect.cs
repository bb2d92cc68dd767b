/*
 * Restarts the clip player on its object when a reported gold total is lower than the one before;
 * enabling takes the current total as baseline, so gold spent while disabled plays nothing.
 */
namespace BrakmorTolvin.Game;

/// <summary>Plays the animation on its object whenever gold was spent.</summary>
public sealed class GoldEffect : Component
{
    private double m_previousGold;

    private ClipPlayer m_animation = null!;

    protected override void OnEnabled()
    {
        m_animation = Get<ClipPlayer>()!;
        m_previousGold = TolvinGameController.Instance.CurrentGoldTotal;
        TolvinGameController.Instance.GoldChangedEvent += OnGoldChanged;
    }

    protected override void OnDisabled() => TolvinGameController.Instance.GoldChangedEvent -= OnGoldChanged;

    private void OnGoldChanged(double gold)
    {
        if (gold < m_previousGold)
        {
            m_animation.Stop();
            m_animation.Play();
        }

        // Stored after rises too: with 50, 80, 70 the last step plays, although 70 is above 50.
        m_previousGold = gold;
    }
}
