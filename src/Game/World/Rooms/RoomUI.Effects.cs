using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

// Purchases and what they set off.
public sealed partial class RoomUI
{
    /// <summary>With so many purchases on their way, a further one brings the oldest to its end.</summary>
    private const int MostUpgrades = 3;

    /// <summary>Light of purchases that follow each other quickly; together they would hide the numbers that the player watches.</summary>
    private const float HurriedLight = .25f;

    private const float StarVolume = .05f;
    private const float RarityVolume = .1f;

    private readonly Queue<LevelUpVisuals> m_upgradeInProgress = [];

    private RoomPurchaseEffect? m_unlockEffect;

    public SceneObject effectLocator { get; set; } = null!;

    /// <summary>Out of sight there is nothing to do: the room is brought up to date when it comes back.</summary>
    public void ShowPurchaseEffects(PurchaseInfo purchase)
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        if (purchase.IsUnlocked)
        {
            m_unlockEffect = PurchaseEffects.CreateUnlock(effectLocator);
            m_unlockEffect.Trigger(effectLocator, this, null);
            UpdateEXP(Room.Controller!);
        }
        else
        {
            UpgradeEffectsPool.Effect effect = TakeEffect(purchase.CurrentLevel.Rarity);
            var visuals = new LevelUpVisuals(purchase, effect);
            bool isHurried = m_upgradeInProgress.Count > 0 && purchase.PreviousLevel.Rarity == purchase.CurrentLevel.Rarity;
            effect.RoomPurchaseEffect.Light.Alpha = isHurried ? HurriedLight : 1;
            m_upgradeInProgress.Enqueue(visuals);
            effect.RoomPurchaseEffect.Trigger(effectLocator, this, visuals);
            if (purchase.PreviousLevel.Rarity != purchase.CurrentLevel.Rarity)
            {
                // The new furniture has to be painted by the time the effect uncovers it.
                Atlas.Preload(RoomModel.PicturesOf(Room.Controller!)).Forget();
            }
        }

        UpdateStars();
        UpdatePurchasedValue();
        UpdatePurchasedPrice(Room.Controller!);
        UpdatePurchasedCount();
    }

    /// <summary>Shows what a purchase has changed, unless that was done already, and of older ones as well.</summary>
    public void OnUpgradeEvent(LevelUpVisuals? visuals)
    {
        while (visuals is not null && m_upgradeInProgress.Contains(visuals))
        {
            ApplyOldest();
        }
    }

    /// <summary>Brings everything on show up to date at once.</summary>
    public void ForgetEffects()
    {
        m_upgradeInProgress.Clear();
        if (effectLocator.Children.Count > 0)
        {
            UpgradeEffectsPool.Instance.ReturnAll(effectLocator);
        }
    }

    protected override void OnDisabled()
    {
        if (m_unlockEffect.IsAlive())
        {
            m_unlockEffect.OnDestroyEvent();
        }

        m_unlockEffect = null;
    }

    private UpgradeEffectsPool.Effect TakeEffect(Rarity rarity)
    {
        if (m_upgradeInProgress.Count < MostUpgrades)
        {
            return UpgradeEffectsPool.Instance.GetResource(rarity);
        }

        UpgradeEffectsPool.Effect oldest = m_upgradeInProgress.Peek().Effect;
        ApplyOldest();
        if (oldest.RoomPurchaseEffect.Rarity == rarity)
        {
            oldest.Use();
            return oldest;
        }

        UpgradeEffectsPool.Instance.ReturnResource(oldest);
        return UpgradeEffectsPool.Instance.GetResource(rarity);
    }

    private void ApplyOldest()
    {
        PurchaseInfo purchase = m_upgradeInProgress.Dequeue().PurchaseInfo;
        (GeneratorLevel before, GeneratorLevel now) = (purchase.PreviousLevel, purchase.CurrentLevel);
        UpdateStars();
        if (now.StarCount > before.StarCount && now.StarCount <= stars.Count)
        {
            AddStarEffect(stars[now.StarCount - 1]);
            TolvinSound.levelUpSmall.Play(StarVolume).SetPitch(1 + .05f * now.StarCount);
        }

        if (now.Level > before.Level)
        {
            LevelUpPraise.Show(effectLocator, before, now);
        }

        if (now.Rarity != before.Rarity)
        {
            RaritySound(now.Rarity)?.Play(RarityVolume);
        }

        Room.SetRarityAnimationState();
        Room.FireOnRarityChangedAnimEvent(before, now);
        RefreshData();
        UpdateEXP(Room.Controller!);
    }

    private static TolvinSound? RaritySound(Rarity rarity) => rarity switch
    {
        Rarity.Silver => TolvinSound.silverUpgrade,
        Rarity.Gold => TolvinSound.goldUpgrade,
        Rarity.Platinum => TolvinSound.platinumUpgrade,
        _ => null,
    };

    private static void AddStarEffect(SceneObject star)
    {
        SceneObject effect = FigureView.Create(star, Effects.Sparkles(new Box(-14, -14, 14, 14), 5));
        effect.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = 1.5f);
    }
}
