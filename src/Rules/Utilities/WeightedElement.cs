namespace BrakmorTolvin.Rules;

/// <summary>An object of a <see cref="RandomWeightedPool{T}"/> with its chance, which can grow with every draw that it loses.</summary>
public sealed class WeightedElement<T>(T obj, float weight, float weightIncrement = 0, int missedRolls = 1, string saveKey = "")
{
    private float m_weight = weight;
    private float m_bonusWeight;

    public T Object { get; } = obj;

    public float Weight => m_weight + weightIncrement * MissedRolls + m_bonusWeight;

    public float DefaultWeight { get; } = weight;

    /// <summary>Draws since the element was last chosen, that one included.</summary>
    public int MissedRolls { get; private set; } = missedRolls;

    public string SaveKey { get; } = saveKey;

    public void SetWeight(float weight) => m_weight = weight;

    public void SetBonusWeightForNextRoll(float weight) => m_bonusWeight = weight;

    public void SetMissedRolls(int count) => MissedRolls = count;

    public void IncreaseChance() => MissedRolls++;

    public void ResetChance()
    {
        MissedRolls = 1;
        m_weight = DefaultWeight;
    }

    public void ClearBonusWeight() => m_bonusWeight = 0;
}
