/*
 * Translates the game's events into the few names that attribution receives. ProcessAppEvent
 * checks consent, picks a name and adds one converted event to the caller's list; for anything
 * else it returns false and leaves the list alone. The end of the tutorials also passes a flag in
 * KeyValueStorage, which lets it through once.
 */
using System.Globalization;
using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Rules;

/// <summary>Knows the few events of this game that count for attribution. They go there as names, without any value.</summary>
public sealed class QVAppsFlyerProcessor : UAAppEventHandler
{
    /// <summary>
    /// Has to equal the constant of the same name in TolvinAnalytics, which numbers the steps.
    /// </summary>
    private const int LastStepOfTutorials = 12;
    private const string NufCompletedKey = AppsFlyerEventIDs.NUF_COMPLETED;

    /// <summary>The player doesn't mind.</summary>
    public Func<bool> IsAllowed { get; init; } = static () => ConsentManager.Instance.GetConsentStatus(ConsentType.DataUsage) != false;

    public override bool ProcessAppEvent(AnalyticEvent appEvent, List<UAAnalyticEvent> convertedEvents)
    {
        // Consent comes first and IsFirstTime last, because IsFirstTime writes its flag. Asked
        // earlier, it would use up the only chance on step 1 or while the player still refuses.
        string? name = !IsAllowed() ? null : appEvent.Name switch
        {
            EventIDs.FUNNEL_NUF when IsLastStep(appEvent) && IsFirstTime() => AppsFlyerEventIDs.NUF_COMPLETED,
            EventIDs.IVI_COMPLETED => EventIDs.IVI_COMPLETED,
            "ivicompleted_monetized" => appEvent.Name,
            EventIDs.REAL_PURCHASE_SUCCESS when Text(appEvent, ParameterIDs.IAP_NAME) == FirstTimeOffer.FTOProductID =>
                AppsFlyerEventIDs.FIRST_TIME_OFFER,
            EventIDs.USER_INFO => AppsFlyerEventIDs.APP_OPENING,
            _ => null,
        };
        if (name is null)
        {
            return false;
        }

        Log.Info(GameLog.ANALYTICS, "{0} counts for attribution as {1}", appEvent.Name, name);
        convertedEvents.Add(new UAAnalyticEvent(name, false));
        return true;
    }

    /// <summary>
    /// Gives null for a missing attribute, which then matches no product and parses as no step.
    /// </summary>
    private static string? Text(AnalyticEvent appEvent, string attribute) =>
        appEvent.Attributes.GetValueOrDefault(attribute)?.ToString(CultureInfo.InvariantCulture);

    private static bool IsLastStep(AnalyticEvent appEvent) =>
        int.TryParse(Text(appEvent, ParameterIDs.PROGRESSION_ID), CultureInfo.InvariantCulture, out int step)
        && step == LastStepOfTutorials;

    /// <summary>It counts once in the life of the game.</summary>
    private static bool IsFirstTime()
    {
        if (KeyValueStorage.TryGetValue(NufCompletedKey, out bool isCompleted) && isCompleted)
        {
            return false;
        }

        // Flushed at once, so that a crash soon afterwards doesn't let the event count again at
        // the next start.
        KeyValueStorage.SetValue(NufCompletedKey, true);
        KeyValueStorage.Flush();
        return true;
    }
}
