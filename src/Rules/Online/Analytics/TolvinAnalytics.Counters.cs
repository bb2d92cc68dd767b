namespace BrakmorTolvin.Rules;

/// <content>Counts what the player has done since the game was installed. A reset of the profile changes none of it.</content>
public sealed partial class TolvinAnalytics
{
    private const string StorageKey = "Analytics";
    private const double REPORTING_INTERVAL_SECONDS = 60;

    private readonly Dictionary<string, Value> m_trackedValues = [];
    private bool m_isWatched = true;

    /// <summary>When the game was first started, in universal time.</summary>
    public DateTime InitialTimeStamp => GetDate("InitialTimeStamp");

    /// <summary>Default when it never was.</summary>
    public DateTime BrokePiggyBankTimeStamp => GetDate("BrokePiggyBankTimeStamp");

    public int PiggyBankBreakCount => GetCount("PiggyBankBreakCount");

    /// <summary>Minutes with the game in view.</summary>
    public double OverAllGameTimeActive => m_trackedValues.TryGetValue("OverAllGameTime", out Value? value) ? value : 0;

    /// <summary>The running minute, from 1.</summary>
    public int ActiveMinute => GetCount("ActiveMinute", 1);

    public int SpaceBaseVisits => GetCount("SpaceBaseVisits");

    public int LevelUpsActiveMinute { get; private set; }

    public int TapsActiveMinute { get; private set; }

    public int SessionCount => GetCount("SessionCount");

    /// <summary>Ends of the world, which pay mutants.</summary>
    public int ShareClaimCount => GetCount("ShareClaimCount");

    /// <summary>Since the last end of the world, or since the game was first started.</summary>
    public double SecondsSinceShareClaim => Math.Round(
        (Time.UtcNow - (GetDate("ShareClaimTimeStamp") is var claim && claim != default ? claim : InitialTimeStamp)).TotalSeconds);

    public int RealMoneyPurchaseCount => GetCount("RealMoneyPurchaseCount");

    public int WheelSpinCount => GetCount("WheelSpinCount");

    /// <summary>How often an item of the gold shop was bought; its place counts from 1.</summary>
    public int GoldShopPurchases(int position) => GetCount($"GoldShop_{position}");

    /// <summary>Puts what has changed into the store.</summary>
    public void Save()
    {
        if (!KeyValueStorage.TryGetKeyValue<DictionaryValue>(StorageKey, out DictionaryValue? stored))
        {
            KeyValueStorage.SetDictionary(StorageKey, m_trackedValues);
            return;
        }

        foreach ((string key, Value value) in m_trackedValues)
        {
            stored[key] = value;
        }
    }

    private void Load()
    {
        if (KeyValueStorage.TryGetKeyValue<DictionaryValue>(StorageKey, out DictionaryValue? stored))
        {
            foreach ((string key, Value value) in stored)
            {
                m_trackedValues[key] = value;
            }
        }

        if (InitialTimeStamp == default)
        {
            m_trackedValues["InitialTimeStamp"] = Time.UtcNow;
        }
    }

    private async Task CountMinutes()
    {
        while (!IsDestroyed)
        {
            await Wait.RealSeconds(REPORTING_INTERVAL_SECONDS);
            if (m_isWatched)
            {
                m_trackedValues["OverAllGameTime"] = OverAllGameTimeActive + 1;
            }

            m_trackedValues["ActiveMinute"] = ActiveMinute + 1;
            LevelUpsActiveMinute = TapsActiveMinute = 0;
        }
    }

    private int Count(string key)
    {
        int count = GetCount(key) + 1;
        m_trackedValues[key] = count;
        return count;
    }

    private int GetCount(string key, int otherwise = 0) => m_trackedValues.TryGetValue(key, out Value? value) ? value : otherwise;

    private DateTime GetDate(string key) => m_trackedValues.TryGetValue(key, out Value? value) ? value : default(DateTime);
}
