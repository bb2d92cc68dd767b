namespace BrakmorTolvin.Rules;

/// <content>Which single values the profile holds.</content>
public sealed partial class TolvinGameController
{
    private const double LastUnixSecond = 253402300799;

    private readonly SavedValues m_savedValues = new();

    private void DeclareSavedValues(SavedValues values)
    {
        values.Amount("CurrentCashTotal", () => CurrentCashLerpTotal, SetCash);
        values.Amount("CurrentSessionCashTotal", () => CurrentSessionCashTotal, cash => CurrentSessionCashTotal = cash);
        values.Flag("EverGotMutantPerk", () => EverGotMutantPerk, flag => EverGotMutantPerk = flag);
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
        values.Amount("CurrentGoldTotal", () => CurrentGoldTotal, SetGold);
        values.Flag("HasSeenStats", () => HasSeenStats, flag => HasSeenStats = flag);

        // Local time repeats an hour when the clocks change; the second stamp, in seconds since 1970, doesn't, and holds where it is sound.
        values.Date("TimeStamp", 1, () => LastTimeStamp, date => m_paidUntil = ToUtc(date));
        values.Add("TimeStampUtc", () => (m_paidUntil - DateTime.UnixEpoch).TotalSeconds, ReadUniversalStamp);
        values.Flag("Bought4xWheel", () => HasBought4xWheel, flag => HasBought4xWheel = flag);
        values.Flag("FreeFairyGold", () => HasFreeFairyGold, flag => HasFreeFairyGold = flag);
        values.Flag("HasBoughtGold", () => HasBoughtGold, flag => HasBoughtGold = flag);
        values.Flag("ConnectedToFacebook", () => ConnectedToFacebook, flag => ConnectedToFacebook = flag);
        values.Add("EvolutionManagerSeed", () => EvolutionManagerSeed, ReadSeed);
        values.Date("IVIDroneNextSeen", 2, () => IVIDroneNextSeen, date => IVIDroneNextSeen = date);
        values.Date("SpecialEnemyLastSeen", 3, () => SpecialEnemyLastSeen, date => SpecialEnemyLastSeen = date);
        values.Date("WelcomeBackVideoNextAvailable", 4, () => WelcomeBackVideoNextAvailable, date => WelcomeBackVideoNextAvailable = date);
        values.Count("SaveableActions", () => SaveableActions, count => SaveableActions = count);
        values.Count("LifeTimeUpgrades", () => LifeTimeUpgrades, count => LifeTimeUpgrades = count);
        values.Count("PurchaseCount", () => LifeTimeGoldPurchaseCount, count => LifeTimeGoldPurchaseCount = count);
        values.Date("FTONextAvailable", 5, () => FTONextAvailable, date => FTONextAvailable = date);
        values.Count("FTOLastShownOnSession", () => FTOLastShownOnSession, count => FTOLastShownOnSession = count);
    }

    private void ReadUniversalStamp(ValueMap profile)
    {
        if (profile.GetDouble("TimeStampUtc") is > 0 and < LastUnixSecond and double seconds)
        {
            m_paidUntil = DateTime.UnixEpoch.AddSeconds(seconds);
        }
    }

    private void ReadSeed(ValueMap profile) =>
        EvolutionManagerSeed = profile.GetInt("EvolutionManagerSeed", unchecked((int)RandomSource.Shared.State));

    /// <summary>A date at either end of the calendar is none, and has no neighbour in another time zone.</summary>
    private static DateTime ToUtc(DateTime local) => local.Year is > 1970 and < 9999
        ? DateTime.SpecifyKind(local - Time.Clock.LocalTimeZone.GetUtcOffset(local), DateTimeKind.Utc)
        : Time.UtcNow;
}
