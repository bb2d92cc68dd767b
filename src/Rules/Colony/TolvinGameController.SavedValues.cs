namespace BrakmorTolvin.Rules;

/// <content>Which single values the profile holds.</content>
public sealed partial class TolvinGameController
{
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

        // A stamp at either end of the calendar is none.
        values.Moment("TimeStamp", 1, () => m_paidUntil, moment => m_paidUntil = moment.Year is >= 1970 and < 9999 ? moment : Time.UtcNow);
        values.Add("LatestStampUtc", () => (m_latestStamp - DateTime.UnixEpoch).TotalSeconds, ReadLatestStamp);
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
    }

    private void ReadLatestStamp(ValueMap profile)
    {
        DateTime stamp = ProfileDates.FromSeconds(profile.GetDouble("LatestStampUtc")) ?? m_paidUntil;
        m_latestStamp = stamp > m_paidUntil ? stamp : m_paidUntil;
    }

    private void ReadSeed(ValueMap profile) =>
        EvolutionManagerSeed = profile.GetInt("EvolutionManagerSeed", unchecked((int)RandomSource.Shared.State));
}
