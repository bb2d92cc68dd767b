using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Keeps effects for purchases, a list for each rarity, so that quick buying makes no new ones.</summary>
public sealed class UpgradeEffectsPool : VisualsPool<UpgradeEffectsPool>
{
    private readonly List<Effect>[] m_effects = [[], [], [], []];

    /// <summary>Made of each rarity at the start.</summary>
    public int InitialEffectCount { get; set; } = 1;

    /// <summary>An effect for this rarity that nobody uses; it is the caller's until it is returned.</summary>
    public Effect GetResource(Rarity rarity)
    {
        List<Effect> effects = m_effects[(int)rarity];
        int index = effects.FindIndex(static effect => !effect.InUse);
        if (index < 0)
        {
            index = effects.Count;
            effects.Add(CreateEffect(rarity));
        }

        effects[index].Use();
        return effects[index];
    }

    public void ReturnResource(Effect? effect)
    {
        if (effect is null)
        {
            return;
        }

        effect.InUse = false;
        effect.Object.Reparent(Container);
    }

    /// <summary>Takes back whatever still plays there.</summary>
    public void ReturnAll(SceneObject place)
    {
        foreach (Effect effect in m_effects.SelectMany(static effects => effects).Where(effect => effect.Object.Parent == place))
        {
            ReturnResource(effect);
        }
    }

    public Effect CreateEffect(Rarity rarity)
    {
        RoomPurchaseEffect effect = PurchaseEffects.CreateUpgrade(Container!, (Metal)rarity);
        return new Effect(effect.Object, effect);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (Rarity rarity = Rarity.Bronze; rarity < Rarity.Count; rarity++)
        {
            while (m_effects[(int)rarity].Count < InitialEffectCount)
            {
                m_effects[(int)rarity].Add(CreateEffect(rarity));
            }
        }
    }

    /// <summary>An effect and whether it is playing for somebody.</summary>
    public sealed class Effect(SceneObject item, RoomPurchaseEffect effect)
    {
        public SceneObject Object { get; } = item;

        public RoomPurchaseEffect RoomPurchaseEffect { get; } = effect;

        public bool InUse { get; internal set; }

        public void Use()
        {
            InUse = true;
            RoomPurchaseEffect.Reset();
        }
    }
}
