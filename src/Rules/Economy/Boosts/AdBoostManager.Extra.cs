namespace BrakmorTolvin.Rules;

/// <content>The drone's boost, which ends by the clock.</content>
public sealed partial class AdBoostManager
{
    /// <summary>When the drone's boost ends, in local time.</summary>
    public DateTime ExtraEndingStamp { get; private set; }

    public double ExtraBoostTimeRemaining => ExtraMultiplier > 1 ? Math.Max((ExtraEndingStamp - Time.LocalNow).TotalSeconds, 0) : 0;

    /// <summary>Begins a boost and saves it with everything else that the player has got for the same video.</summary>
    public void SetExtraMultiplier(int multiplier, double seconds)
    {
        ExtraMultiplier = multiplier;
        ExtraEndingStamp = Time.LocalNow.AddSeconds(seconds);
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
        controller.Profile.Register("BoostData", ToDictionary, FromDictionary);
        controller.HardReset += ExtraProgressComplete;
        controller.Returning += ReloadExtra;
        controller.ClockSetBack += back => ExtraEndingStamp = ProfileDates.Earlier(ExtraEndingStamp, back);
    }

    protected override void OnFrame()
    {
        if (ExtraMultiplier > 1 && Time.LocalNow > ExtraEndingStamp)
        {
            ExtraProgressComplete();
        }
    }

    private ValueMap ToDictionary() => new()
    {
        ["ExtraMultiplier"] = ExtraMultiplier,
        ["ExtraEndStamp"] = ProfileDates.ToText(ExtraEndingStamp),
    };

    private void FromDictionary(ValueMap data)
    {
        ExtraMultiplier = Math.Max(data.GetInt("ExtraMultiplier", 1), 1);
        ExtraEndingStamp = ExtraMultiplier > 1 ? ProfileDates.ToDateTimeSafe(data.GetText("ExtraEndStamp"), Time.LocalNow, 8) : default;
        ReloadExtra();
    }

    /// <summary>After a time away: a boost that has ended meanwhile counts for its part of that time.</summary>
    private void ReloadExtra()
    {
        ExtraCompleteOnLogin = ExtraMultiplier > 1 && Time.LocalNow >= ExtraEndingStamp;
        if (!ExtraCompleteOnLogin)
        {
            return;
        }

        DateTime lastSave = TolvinGameController.Instance.LastTimeStamp;
        double away = (Time.LocalNow - lastSave).TotalSeconds;
        ExtraPreviousMultiplier = ExtraMultiplier;
        ExtraPreviousBonus = away > 0 ? Math.Clamp((ExtraEndingStamp - lastSave).TotalSeconds / away, 0, 1) : 0;
        ExtraProgressComplete();
    }
}
