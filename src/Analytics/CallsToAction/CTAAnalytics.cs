namespace BrakmorTolvin.Telemetry;

/// <summary>Makes the events that tell how often something was offered to the player, and how often taken.</summary>
public static class CTAAnalytics
{
    /// <summary>Counts the offer and gives the event, which is not sent yet.</summary>
    public static AnalyticEvent GenerateCTAEvent(
        string name, CTACategory category, string subcategory, CountType countType, FlowPlacement flowPlacement,
        string recentScreen, string recentGameMode)
    {
        Analytics analytics = Analytics.Instance;
        CTAHistory history = GetHistory(name);
        history.Count(countType);
        return new AnalyticEvent(EventIDs.CTA_EVENT, true)
            .Add(ParameterIDs.IMPRESSION_NAME, name)
            .Add(ParameterIDs.COUNT_TYPE, countType.ToString())
            .Add(ParameterIDs.CTA_CATEGORY, category.ToString())
            .Add(ParameterIDs.CTA_SUBCATEGORY, subcategory)
            .AddInt(ParameterIDs.IMPRESSIONS_THIS_SESSION, history.NumberOfImpressionsThisSession)
            .Add(ParameterIDs.FLOW_PLACEMENT, flowPlacement.ToString())
            .Add(ParameterIDs.SECONDS_INTO_SESSION, analytics.Session.SecondsThisSession)
            .Add(ParameterIDs.RECENT_SCREEN, recentScreen)
            .Add(ParameterIDs.RECENT_GAME_MODE, recentGameMode)
            .AddInt(ParameterIDs.OverallIDs.OV_IMPRESSION_COUNT, history.ImpressionCount)
            .AddInt(ParameterIDs.OverallIDs.OV_CONVERSION_COUNT, history.ConversionCount);
    }

    public static CTAHistory GetHistory(string name)
    {
        Dictionary<string, CTAHistory> histories = Analytics.Instance.CTAHistories;
        return histories.TryGetValue(name, out CTAHistory? history)
            ? history : histories[name] = new CTAHistory(name, Analytics.Instance.Storage);
    }
}

/// <summary>What the player did with an offer.</summary>
public enum CountType
{
    Impression = 0,
    Click = 1,
    Conversion = 2,
    Skip = 3,
    Nofill = 4,
}

/// <summary>What an offer is about; an IVI is a rewarded video.</summary>
public enum CTACategory
{
    IVI = 0,
    IAP = 1,
    RateGame = 2,
    EnableNotifications = 3,
    FeatureConsumption = 4,
    CurrencyConsumption = 5,
    VisitCurrencyStore = 6,
    VisitContentStore = 7,
    Social = 8,
    Ads = 9,
    Brand = 10,
    Tapjoy = 11,
    Notification = 12,
    Popup = 13,
}

/// <summary>Where in the game an offer is made.</summary>
public enum FlowPlacement
{
    PreGame = 0,
    InGame = 1,
    PostGame = 2,
    Menus = 3,
}
