namespace BrakmorTolvin.Rules;

/// <content>The room's entry in the saved profile.</content>
public sealed partial class CurrencyGenerator
{
    /// <summary>Adds the room's entry under its <see cref="ObjectId"/>.</summary>
    public void ToDictionary(ValueMap parent) => parent[ObjectId] = new ValueMap
    {
        ["IsPurchased"] = m_isPurchased,
        ["IsActive"] = m_isActive,

        // Only bought units: those that upgrades add come back with the upgrades.
        ["CurrentCount"] = m_currentCount,
        ["CurrentBasePrice"] = CurrentBasePrice,
        ["CurrentValue"] = CurrentValue,
        ["EverPurchased"] = EverPurchased,
        ["Casino"] = GeneratorList.Name,
        ["WaitTimer"] = m_waitTimer,
    };

    /// <summary>
    /// Restores the room without its levels; <see cref="FinishRestoring"/> follows when the upgrades are known. It comes back
    /// active, and whoever restores the incidents stops it again.
    /// </summary>
    public void FromDictionary(ValueMap data)
    {
        EverPurchased = data.GetBool("EverPurchased");
        IsPurchased = data.GetBool("IsPurchased");
        m_isActive = true;
        m_currentCount = m_isPurchased ? Math.Max(data.GetDouble("CurrentCount"), 1) : 0;
        CurrentBasePrice = Math.Max(data.GetDouble("CurrentBasePrice", StartingPrice), StartingPrice);
        m_waitTimer = data.GetDouble("WaitTimer");
        ForgetLevels();
    }

    public void FinishRestoring()
    {
        RefreshGeneratorLevel(true);
        m_waitTimer = Math.Clamp(m_waitTimer, 0, CurrentTimer);
        RefreshPrice(TolvinGameController.Instance.PurchaseMulitplier);
        FireOnDataChangedEvent();
    }
}
