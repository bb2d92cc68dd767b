namespace BrakmorTolvin.Game;

/// <summary>
/// Celebrates a purchase on a room's panel, and tells the panel when to show what has changed. A purchase that brings another
/// rarity has a second part, in which that comes.
/// </summary>
public sealed class RoomPurchaseEffect : Component
{
    private Animator m_animationController = null!;

    private LevelUpVisuals? m_visuals;

    private RoomUI? m_room;

    /// <summary>The rarity that the effect is made for.</summary>
    public Rarity Rarity { get; set; }

    /// <summary>How bright all of it is.</summary>
    public FadeGroup Light { get; set; } = null!;

    public bool IsUpgrade { get; private set; }

    public void Trigger(SceneObject parent, RoomUI room, LevelUpVisuals? visuals)
    {
        Object.Reparent(parent);
        m_room = room;
        m_visuals = visuals;
        IsUpgrade = visuals is { PurchaseInfo: var purchase } && purchase.PreviousLevel.Rarity != purchase.CurrentLevel.Rarity;
        m_animationController.SetTrigger(PurchaseEffectClips.Tap);
    }

    public void Reset()
    {
        for (int layer = 0; layer < 2; layer++)
        {
            m_animationController.Play(PurchaseEffectClips.Setup, layer);
        }

        m_animationController.ResetTrigger(PurchaseEffectClips.Tap);
        m_animationController.ResetTrigger(PurchaseEffectClips.UpgradeRarity);
    }

    internal void ListenTo(Animator animator)
    {
        m_animationController = animator;
        animator.Events.Add(nameof(OnUpgradeEvent), OnUpgradeEvent);
        animator.Events.Add(nameof(OnRarityChangeEvent), OnRarityChangeEvent);
        animator.Events.Add(nameof(OnFinishEvent), OnFinishEvent);
        animator.Events.Add(nameof(OnDestroyEvent), OnDestroyEvent);
    }

    internal void OnDestroyEvent() => Object.Destroy();

    private void OnUpgradeEvent()
    {
        if (IsUpgrade)
        {
            m_animationController.SetTrigger(PurchaseEffectClips.UpgradeRarity);
        }
        else
        {
            OnRarityChangeEvent();
        }
    }

    private void OnRarityChangeEvent() => m_room?.OnUpgradeEvent(m_visuals);

    private void OnFinishEvent()
    {
        if (IsUpgrade)
        {
            IsUpgrade = false;
        }
        else
        {
            UpgradeEffectsPool.Instance.ReturnResource(m_visuals?.Effect);
        }
    }
}
