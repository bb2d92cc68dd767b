namespace BrakmorTolvin.Rules;

/// <content>The drone's boost, which ends by the clock.</content>
public sealed partial class AdBoostManager
{
    /// <summary>When the drone's boost ends, in universal time.</summary>
    public DateTime ExtraEndingStamp { get; private set; }

    public double ExtraBoostTimeRemaining => ExtraMultiplier > 1 ? Math.Max((ExtraEndingStamp - Time.UtcNow).TotalSeconds, 0) : 0;

    /// <summary>Begins a boost and saves it with everything else that the player has got for the same video.</summary>
    public void SetExtraMultiplier(int multiplier, double seconds)
    {
        ExtraMultiplier = multiplier;
        ExtraEndingStamp = Time.UtcNow.AddSeconds(seconds);
        CurrencyGeneratorManager.Instance.Refresh();
        TolvinGameController.Instance.SaveAction();
    }

    public void ExtraProgressComplete()
    {
        ExtraMultiplier = 1;
        ExtraEndingStamp = default;
        CurrencyGeneratorManager.Instance.Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        var values = new SavedValues();
        values.Count("ExtraMultiplier", () => ExtraMultiplier, multiplier => ExtraMultiplier = Math.Max(multiplier, 1));
        values.Moment("ExtraEndStamp", 8, () => ExtraEndingStamp, moment => ExtraEndingStamp = moment);
        controller.Profile.Register("BoostData", values.Save, Load);

        void Load(ValueMap saved)
        {
            values.Load(saved);
            ReloadExtra();
        }

        controller.HardReset += ExtraProgressComplete;
        controller.Returning += ReloadExtra;
        controller.ClockSetBack += back => ExtraEndingStamp = ProfileDates.Earlier(ExtraEndingStamp, back);
    }

    protected override void OnFrame()
    {
        if (ExtraMultiplier > 1 && Time.UtcNow > ExtraEndingStamp)
        {
            ExtraProgressComplete();
        }
    }

    /// <summary>After a time away: a boost that has ended meanwhile counts for its part of that time.</summary>
    private void ReloadExtra()
    {
        ExtraCompleteOnLogin = ExtraMultiplier > 1 && Time.UtcNow >= ExtraEndingStamp;
        if (!ExtraCompleteOnLogin)
        {
            return;
        }

        double away = TolvinGameController.Instance.SecondsSinceLastSave();
        double awayWithout = (Time.UtcNow - ExtraEndingStamp).TotalSeconds;
        ExtraPreviousMultiplier = ExtraMultiplier;
        ExtraPreviousBonus = away > 0 ? Math.Clamp(1 - awayWithout / away, 0, 1) : 0;
        ExtraProgressComplete();
    }
}
