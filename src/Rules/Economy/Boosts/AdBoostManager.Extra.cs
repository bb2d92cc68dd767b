namespace BrakmorTolvin.Rules;

/// <content>The drone's boost.</content>
public sealed partial class AdBoostManager
{
    /// <summary>The same as <see cref="onMultiplierChanged"/> for the drone's boost.</summary>
    public event Action? onExtraMultiplierChanged;

    /// <summary>What the drone's boost multiplies all income by; 1 while none runs.</summary>
    public int ExtraMultiplier
    {
        get;
        private set
        {
            field = Math.Max(value, 1);
            CurrencyGeneratorManager.Instance.Refresh();
            onExtraMultiplierChanged?.Invoke();
        }
    } = 1;

    /// <summary>When the drone's boost ends, in universal time.</summary>
    public DateTime ExtraEndingStamp { get; private set; }

    public bool ExtraInProgress => ExtraMultiplier > 1;

    public double ExtraBoostTimeRemaining => ExtraInProgress ? Math.Max((ExtraEndingStamp - Time.UtcNow).TotalSeconds, 0) : 0;

    /// <summary>Begins a boost and saves it with everything else that the player has got for the same video.</summary>
    public void SetExtraMultiplier(int multiplier, double seconds)
    {
        ExtraEndingStamp = Time.UtcNow.AddSeconds(seconds);
        ExtraMultiplier = multiplier;
        TolvinGameController.Instance.SaveAction();
    }

    public void ExtraProgressComplete()
    {
        ExtraEndingStamp = default;
        ExtraMultiplier = 1;
    }

    /// <summary>The player's characters add another number to the drone's boost, and so to the one that runs.</summary>
    private void OnRavozorPerkChanged()
    {
        DroneConfig offer = FairieManager.Instance.DroneIVIParams;
        if (ExtraInProgress)
        {
            ExtraMultiplier = offer.IVIDroneMultiplierValue + offer.MultiplierBonus;
        }
    }
}
