/*
 * Ties the controller's single values to named entries of the profile, each with a delegate that
 * reads the value for saving and one that puts it back. Load hands the profile to m_savedValues
 * before rooms, rarities and listeners catch up, so the setters here work on values alone. Some of
 * them lean on values restored earlier: the cash record on the cash, and the clock on m_paidUntil.
 * The clock, the seed and the seconds played read the profile themselves, because they need their
 * own answer to a missing entry.
 */
namespace BrakmorTolvin.Rules;

/// <content>Which single values the profile holds.</content>
public sealed partial class TolvinGameController
{
    private readonly SavedValues m_savedValues = new();

    /// <summary>
    /// The texts are the keys in saved profiles and some differ from their property, such as
    /// "PurchaseCount" for LifeTimeGoldPurchaseCount. A renamed key would no longer find what older
    /// profiles hold.
    /// </summary>
    private void DeclareSavedValues(SavedValues values)
    {
        // Saves the total that includes cash not yet eased in, so none is lost on quitting.
        // SetCash then sets both totals, and nothing is left to ease.
        values.Amount("CurrentCashTotal", () => CurrentCashLerpTotal, SetCash);
        values.Amount("CurrentSessionCashTotal", () => CurrentSessionCashTotal, cash => CurrentSessionCashTotal = cash);
        values.Flag("EverGotMutantPerk", () => EverGotMutantPerk, flag => EverGotMutantPerk = flag);
        // Replaces the record of the profile before, but never falls below the restored cash: a
        // saved record of 20 with 50 in cash becomes 50. The cash therefore has to be restored
        // first.
        values.Amount(
            "MaxCashUserSeenPreviously",
            () => MaxCashUserSeenPreviously,
            cash => MaxCashUserSeenPreviously = Math.Max(cash, CurrentCashTotal));
        values.Count("MaxUnlockedRoomsPrevious", () => MaxUnlockedRoomsPrevious, count => MaxUnlockedRoomsPrevious = count);
        values.Count("MaxSilverRoomsPrevious", () => MaxSilverRoomsPrevious, count => MaxSilverRoomsPrevious = count);
        values.Count("IncidentsFinished", () => IncidentsFinished, count => IncidentsFinished = count);
        values.Count("MaxGoldRoomsPrevious", () => MaxGoldRoomsPrevious, count => MaxGoldRoomsPrevious = count);
        values.Count("MaxPlatinumRoomsPrevious", () => MaxPlatinumRoomsPrevious, count => MaxPlatinumRoomsPrevious = count);
        values.Count("PestsSquished", () => PestsSquished, count => PestsSquished = count);
        values.Amount("LifeTimeEarnings", () => LifeTimeEarnings, cash => LifeTimeEarnings = cash);
        values.Count("LifeTimeResets", () => LifeTimeResets, count => LifeTimeResets = count);
        // SetGold turns a negative amount into 0 and raises GoldChangedEvent while the profile is
        // still loading.
        values.Amount("CurrentGoldTotal", () => CurrentGoldTotal, SetGold);
        values.Flag("HasSeenStats", () => HasSeenStats, flag => HasSeenStats = flag);

        // A stamp at either end of the calendar is none.
        values.Moment("TimeStamp", 1, () => m_paidUntil, moment => m_paidUntil = moment.Year is >= 1970 and < 9999 ? moment : Time.UtcNow);
        // Comes after "TimeStamp", since LoadClock compares the saved time with m_paidUntil.
        values.Add("Clock", SaveClock, LoadClock);
        values.Flag("Bought4xWheel", () => HasBought4xWheel, flag => HasBought4xWheel = flag);
        values.Flag("FreeFairyGold", () => HasFreeFairyGold, flag => HasFreeFairyGold = flag);
        values.Flag("HasBoughtGold", () => HasBoughtGold, flag => HasBoughtGold = flag);
        values.Flag("ConnectedToFacebook", () => ConnectedToFacebook, flag => ConnectedToFacebook = flag);
        values.Add("EvolutionManagerSeed", () => EvolutionManagerSeed, ReadSeed);
        values.Moment("IVIDroneNextSeen", 2, () => IVIDroneNextSeen, moment => IVIDroneNextSeen = moment);
        values.Moment("SpecialEnemyLastSeen", 3, () => SpecialEnemyLastSeen, moment => SpecialEnemyLastSeen = moment);
        values.Moment(
            "WelcomeBackVideoNextAvailable",
            4,
            () => WelcomeBackVideoNextAvailable,
            moment => WelcomeBackVideoNextAvailable = moment);
        values.Count("SaveableActions", () => SaveableActions, count => SaveableActions = count);
        values.Count("LifeTimeUpgrades", () => LifeTimeUpgrades, count => LifeTimeUpgrades = count);
        values.Count("PurchaseCount", () => LifeTimeGoldPurchaseCount, count => LifeTimeGoldPurchaseCount = count);
        values.Moment("FTONextAvailable", 5, () => FTONextAvailable, moment => FTONextAvailable = moment);
        values.Count("FTOLastShownOnSession", () => FTOLastShownOnSession, count => FTOLastShownOnSession = count);

        // An empty profile is a new game and counts from 0; one with other entries but without
        // this one gives null.
        values.Add("SecondsPlayed", () => m_secondsPlayed,
            profile => m_secondsPlayed = profile.Count == 0 ? 0 : ReadSecondsPlayed(profile));
    }

    /// <returns>Null for a colony from a time when nobody counted. It stays so, because the months before would be missing.</returns>
    internal static double? ReadSecondsPlayed(ValueMap profile) =>
        profile.GetValueOrDefault("SecondsPlayed") is null ? null : Math.Clamp(profile.GetDouble("SecondsPlayed"), 0, int.MaxValue);

    /// <summary>
    /// Takes the record once, so that all four numbers belong to the same moment. LoadClock reads
    /// them back under the same keys, in seconds.
    /// </summary>
    private static ValueMap SaveClock()
    {
        ClockRecord clock = Time.Judge.Record;
        return new()
        {
            ["Now"] = ProfileDates.ToSeconds(clock.Now),
            ["Begun"] = ProfileDates.ToSeconds(clock.Begun),
            ["Correction"] = clock.Correction.TotalSeconds,
            ["Doubted"] = clock.Doubted.TotalSeconds,
        };
    }

    /// <summary>Everything that the profile dates was dated by its clock, which so comes before the rest.</summary>
    private void LoadClock(ValueMap profile)
    {
        ValueMap clock = profile.GetMap("Clock") ?? [];
        // The later of the two times wins, so the clock never resumes before the moment up to
        // which income was paid. With m_paidUntil at 12:00, a saved 11:50 gives 12:00 and a saved
        // 12:05 stays. A date that can't be converted, or lies in the year 9999, also gives
        // m_paidUntil.
        DateTime now = ProfileDates.FromSeconds(clock.GetDouble("Now")) is { Year: < 9999 } saved && saved > m_paidUntil ? saved : m_paidUntil;
        Time.Judge.Record = new(
            now,
            ProfileDates.FromSeconds(clock.GetDouble("Begun")) ?? now,
            ProfileDates.ToSpan(clock.GetDouble("Correction")),
            ProfileDates.ToSpan(clock.GetDouble("Doubted")));
    }

    /// <summary>
    /// Without a saved seed it takes one from the shared random source; unchecked lets a state too
    /// large for an int wrap instead of throwing.
    /// </summary>
    private void ReadSeed(ValueMap profile) =>
        EvolutionManagerSeed = profile.GetInt("EvolutionManagerSeed", unchecked((int)RandomSource.Shared.State));
}
