/*
 * Builds the game's events and keeps the counters that some of them carry. A report method usually
 * starts with New, adds its values and ends in SendEvent, which adds the player's progress; a few
 * call Send directly and go without it. Counters live in m_trackedValues, which is loaded on
 * creation and copied back by Save before the storage is flushed. The start opens a session and
 * sets the minute loop going, and changes of focus close and reopen sessions. Within a method the
 * order of counting and building matters, since an event takes the numbers as they stand.
 */
using System.Globalization;
using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Makes the game's counted events. <see cref="GameReports"/> calls it for what the rules do; none of its events tells who plays, because
/// the events take no such thing in.
/// </summary>
public sealed partial class TolvinAnalytics : SingletonInstance<TolvinAnalytics>
{
    public const string Gold = "Gold";
    public const string Mutants = "Mutants";

    /// <summary>
    /// QVAppsFlyerProcessor has its own copy of this number; change both together.
    /// </summary>
    private const int LastStepOfTutorials = 12;

    /// <summary>
    /// When each offer was last shown, by impression name. It isn't stored, so it begins empty in
    /// each run.
    /// </summary>
    private readonly Dictionary<string, double> m_lastSeen = [];
    /// <summary>
    /// Set anew by ReportSessionStart, so the seconds into the session restart when the game
    /// regains focus.
    /// </summary>
    private double m_sessionStart;

    private static TolvinGameController Controller => TolvinGameController.Instance;

    /// <summary>An offer was shown to the player (an impression), or taken.</summary>
    public void ReportCTAEvent(bool impression, string impName, string category, string subCategory)
    {
        // The history is read into the event first and counted afterwards, so the numbers sent are
        // those from before this impression or conversion.
        CTAHistory history = CTAAnalytics.GetHistory(impName);
        double now = Time.UnscaledNow;
        AnalyticEvent report = New(EventIDs.CTA_EVENT)
            .AddString(ParameterIDs.COUNT_TYPE, impression ? "Impression" : "Conversion")
            .AddString(ParameterIDs.IMPRESSION_NAME, impName)
            .AddString(ParameterIDs.CTA_CATEGORY, category)
            .AddString(ParameterIDs.CTA_SUBCATEGORY, subCategory)
            .AddInt(ParameterIDs.IMPRESSION_VERSION, 1)
            .AddDouble(ParameterIDs.SECONDS_INTO_SESSION, now - m_sessionStart)
            .AddDouble("SecondsSincePriorImpression", m_lastSeen.TryGetValue(impName, out double seen) ? now - seen : 0)
            .AddInt(ParameterIDs.IMPRESSIONS_THIS_SESSION, history.NumberOfImpressionsThisSession)
            .AddInt(ParameterIDs.OverallIDs.OV_IMPRESSION_COUNT, history.ImpressionCount)
            .AddInt(ParameterIDs.OverallIDs.OV_CONVERSION_COUNT, history.ConversionCount);
        history.Count(impression ? CountType.Impression : CountType.Conversion);
        // Only an impression moves the time. Shown at 10 and 40 seconds and taken at 45, an offer
        // reports 0, 30 and 5 seconds since the prior impression.
        if (impression)
        {
            m_lastSeen[impName] = now;
        }

        SendEvent(report);
    }

    public void ReportSpaceBase(bool enter)
    {
        RavozorManager.Instance.GetUniqueRavozorCount(out int owned, out int total);
        AnalyticEvent report = New(enter ? "SpaceBaseEnter" : "SpaceBaseExit")
            .AddInt("VisitCount", SpaceBaseVisits)
            .AddInt("Oddballs", owned)
            .AddInt("MaxOddballs", total)
            .AddString("Connected", RavozorSocialManager.Instance.FacebookLoggedIn.ToString());
        // Without friends the attribute is left out, not sent as 0.
        if (RavozorSocialManager.Instance.HasFriends())
        {
            report.AddInt("Friends", RavozorSocialManager.Instance.FriendsData.Count);
        }

        // Counted after the event has taken its number, and only on entering, so one visit raises
        // the count once.
        if (enter)
        {
            Count("SpaceBaseVisits");
        }

        report.Send();
    }

    /// <param name="position">The item's place in the shop, from 1.</param>
    public void ReportGoldShopPurchase(int position)
    {
        // GoldShopPurchases reads this key back by the same place, so the numbering from 1 must
        // stay alike in both.
        Count($"GoldShop_{position}");
        SendEvent(New("GoldShopPurchase").AddInt("Item", position));
    }

    public void ReportGatchaSpin(int oddball, bool duplicate, bool paid) => New("Gatcha")
        .AddString("GatchaType", "SpaceStation")
        .AddString("GachaIsPaid", paid.ToString())
        .AddInt("PrizeID", oddball)
        .AddString("PrizeIsDupe", duplicate.ToString())
        .Send();

    public void ReportSessionStart()
    {
        // Runs at the start and at each return of focus, so a session is a stretch with the game
        // in view, not a run of the program.
        Count("SessionCount");
        m_sessionStart = Time.UnscaledNow;
        SendEvent(New("SessionStart"));
    }

    public void ReportSessionStop() => SendEvent(New("SessionStop"));

    /// <param name="type"><see cref="Gold"/> or <see cref="Mutants"/>.</param>
    public void ReportCurrencySpent(double amount, string itemBought, string type)
    {
        AnalyticEvent report = New("Currency_Spent")
            .AddString(ParameterIDs.CURRENCY_TYPE, type)
            .AddDouble(ParameterIDs.AMOUNT, amount)
            .AddString("Item Bought", itemBought)
            .AddInt("PayingUser", Controller.HasBoughtGold ? 1 : 0);
        // Only spending gold tells the player's level, which is the mutants earned in a lifetime.
        SendEvent(type == Gold ? report.AddDouble("PlayerLevel", InvestorManager.Instance.LifeTimeInvestorsEarned) : report);
    }

    /// <param name="source">Where it came from, such as "INBOX", or the product that was bought.</param>
    /// <param name="type"><see cref="Gold"/> or <see cref="Mutants"/>.</param>
    public void ReportCurrencyGained(double amountReceived, string source, string type)
    {
        // The type chooses which balance and lifetime total go along. Anything but Gold is taken
        // as mutants, so a new currency needs a case of its own here.
        InvestorManager investors = InvestorManager.Instance;
        (double balance, double gained) = type == Gold
            ? (Controller.CurrentGoldTotal, Controller.LifeTimeEarnings)
            : (investors.CurrentInvestorTotal, investors.LifeTimeInvestorsEarned);
        SendEvent(New("Currency_Gained")
            .AddString(ParameterIDs.CURRENCY_TYPE, type)
            .AddDouble(ParameterIDs.AMOUNT, amountReceived)
            .AddString("Source", source)
            .AddInt("PayingUser", Controller.HasBoughtGold ? 1 : 0)
            .AddDouble(ParameterIDs.NEW_BALANCE, balance)
            .AddDouble("PlayerLevel", investors.LifeTimeInvestorsEarned)
            .AddDouble("ov:Gained:", gained));
    }

    /// <summary>A room was bought. The very first one tells nothing.</summary>
    public void ReportMachineFunnel(CurrencyGenerator room)
    {
        // Rooms count from 0: the first is passed over, and the second reports step 1.
        if (room.Index > 0)
        {
            SendEvent(Funnel("funnel.room", room.Index));
        }
    }

    /// <summary>The player has come to a step of the tutorials.</summary>
    public void ReportNUFFunnel(int position)
    {
        // The last step sends two events, the funnel step and then the completion.
        // QVAppsFlyerProcessor recognises the end by the funnel step and its number.
        SendEvent(Funnel(EventIDs.FUNNEL_NUF, position));
        if (position == LastStepOfTutorials)
        {
            SendEvent(New(AppsFlyerEventIDs.NUF_COMPLETED));
        }
    }

    public void ReportPermissions(bool internalPopupDecision, bool systemPopupDecision) => SendEvent(New("IVI_Permission")
        .AddInt("InternalPopupAllowed", internalPopupDecision ? 1 : 0)
        .AddInt("SystemPopupAllowed", systemPopupDecision ? 1 : 0));

    public void ReportSocialShare(string provider, string content) =>
        SendEvent(New("Social Share").AddString("SocialNetwork", provider).AddString("ContentID", content));

    public void ReportBreakPiggyBank(int goldgiven)
    {
        // Read before it is overwritten, since the event needs the previous break. With no earlier
        // break it is default, and the time sent is 0.
        DateTime last = BrokePiggyBankTimeStamp;
        m_trackedValues["BrokePiggyBankTimeStamp"] = Time.UtcNow;
        // Count raises the number while the event is being built, so the first break reports 1.
        SendEvent(New("PiggyBankBroken")
            .AddInt("BreakCount", Count("PiggyBankBreakCount"))
            .AddInt("GoldInBank", goldgiven)
            .AddInt("BrakmorCount", Controller.LifeTimeResets + 1)
            .AddDouble("TimeSinceLastBreak", last == default ? 0 : (last - Time.UtcNow).TotalSeconds));
    }

    /// <summary>A video has earned its reward.</summary>
    public void ReportIVIComplete()
    {
        // Both names are needed: QVAppsFlyerProcessor passes each of them on to attribution under
        // its own name.
        SendEvent(New(EventIDs.IVI_COMPLETED));
        SendEvent(New("ivicompleted_monetized"));
    }

    /// <summary>The player has opened the game with a notification.</summary>
    public void ReportNotificationClickThrough(string deepLinkingID) =>
        SendEvent(New("Push Opened").AddString("NotificationID", deepLinkingID).AddString("IsLocal", true.ToString()));

    /// <summary>The player has opened the game with a message, of the game's own or from outside. The game itself doesn't use it.</summary>
    public void ReportPushOpened(bool isLocal) => SendEvent(New("Push Opened").AddString("IsLocal", isLocal.ToString()));

    /// <summary>Counts a purchase with real money, and tells of it without its receipt.</summary>
    public void ProductPurchasedEvent(string productId, float price, string localisedPrice, string currencyCode)
    {
        // When no event is made for the purchase, it isn't counted either.
        if (PurchaseAnalytics.ProductPurchasedEvent(productId, price, localisedPrice, currencyCode) is { } report)
        {
            Count("RealMoneyPurchaseCount");
            SendEvent(report);
        }
    }

    /// <summary>Where the player stands, as an event that isn't sent yet.</summary>
    public AnalyticEvent GetBaseProgressMadeEvent()
    {
        InvestorManager investors = InvestorManager.Instance;
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        RavozorManager.Instance.GetUniqueRavozorCount(out int owned, out int total);
        // Active time is in minutes times 60: at minute 25, with the last claim at minute 10, it
        // is 900 seconds. Before any claim the subtracted minute is 0. The lists are numbers
        // joined by commas in the order of their managers; a room that isn't bought is -1, so
        // "25,3,-1" is two rooms owned and one not.
        return New("ProgressMade")
            .AddInt("ov:Active Minute #", ActiveMinute)
            .AddInt("Active Time since World Reset", (ActiveMinute - GetCount("ShareClaimActiveMinute")) * 60)
            .AddDouble("Real Time since World Reset", SecondsSinceShareClaim)
            .AddInt("ov:App Session Count", SessionCount)
            .AddInt("ov:Share Claim Count", ShareClaimCount)
            .AddDouble("Lifetime Earnings", Controller.LifeTimeEarnings)
            .AddDouble("Mutants", Math.Round(investors.CurrentInvestorTotal, 2))
            .AddDouble("Humans", Math.Round(investors.InvestorsGainedOnRestart, 2))
            .AddDouble("Bonus Per Mutant", investors.Bonus)
            .AddString("Room Unlocks", Join(rooms.Generators, static room => room.IsPurchased ? room.CurrentLevel.Level : -1))
            .AddString("Max Unlocked Room", rooms.Generators.Count(static room => room.IsPurchased).ToString(CultureInfo.InvariantCulture))
            .AddString("Unlocks", Join(UpgradesManager.Instance.Upgrades, static item => item.IsPurchased ? 1 : 0))
            .AddString("Mutant Perk Unlocks", Join(investors.Upgrades, static item => item.IsPurchased ? 1 : 0))
            .AddString("Gold Shop Unlocks", Join(ShopManager.Instance.Items.Index(), item => GoldShopPurchases(item.Index + 1)))
            .AddString("Area Unlocks", Join(rooms.GeneratorLists, static list => list.IsPurchased ? 1 : 0))
            .AddInt("Tap Count over last active minute", TapsActiveMinute)
            .AddInt("ov:Total Wheel Spins", WheelSpinCount)
            .AddInt("Oddballs", owned)
            .AddInt("MaxOddballs", total);
    }

    /// <summary>
    /// This and the taps below are held in memory only, and CountMinutes sets both to 0 after each
    /// 60 seconds.
    /// </summary>
    public void ReportMachineLevelup() => LevelUpsActiveMinute++;

    /// <summary>
    /// One for each purchase of units, however many units it brings.
    /// </summary>
    public void RecordTap() => TapsActiveMinute++;

    /// <summary>The end of the world has paid its mutants.</summary>
    public void ReportShareClaim()
    {
        // Sends nothing itself. It stores the time and the running minute, from which the progress
        // event measures both spans since the world's reset.
        Count("ShareClaimCount");
        m_trackedValues["ShareClaimTimeStamp"] = Time.UtcNow;
        m_trackedValues["ShareClaimActiveMinute"] = ActiveMinute;
    }

    public void RecordWheelSpin() => Count("WheelSpinCount");

    protected override void OnCreated()
    {
        base.OnCreated();
        // Must come before anything is counted: loading overwrites the values in memory, so a
        // session counted earlier would be lost.
        Load();
        KeyValueStorage.OnBeforeFlushed += Save;
    }

    protected override void OnStarted()
    {
        ReportSessionStart();
        // Not awaited, because the loop runs until this object is destroyed.
        CountMinutes().Forget();
    }

    protected override void OnFocusChanged(bool focused)
    {
        // Also read by CountMinutes: out of focus, the time in view stands still while
        // ActiveMinute goes on.
        m_isWatched = focused;
        if (focused)
        {
            ReportSessionStart();
        }
        else
        {
            ReportSessionStop();
        }
    }

    protected override void OnQuitting()
    {
        // Losing focus has already reported the stop, so quitting from the background doesn't
        // report a second one.
        if (m_isWatched)
        {
            ReportSessionStop();
        }
    }

    /// <summary>
    /// Otherwise the storage would keep hold of this object and go on calling its Save.
    /// </summary>
    protected override void OnDestroyed() => KeyValueStorage.OnBeforeFlushed -= Save;

    private static AnalyticEvent New(string name) => Analytics.Event(name, true);

    private static AnalyticEvent Funnel(string name, int progression) =>
        New(name).AddInt(ParameterIDs.PROGRESSION_ID, progression).AddInt("Branch", 0).AddInt(ParameterIDs.VERSION, 1);

    /// <summary>
    /// Gives "1,0,1" for three items, and an empty text for none.
    /// </summary>
    private static string Join<T>(IEnumerable<T> items, Func<T, int> select) => string.Join(',', items.Select(select));

    /// <summary>
    /// Both numbers are read at the moment of sending and raised by 1, so a player who has never
    /// reset is at 1.
    /// </summary>
    private static void SendEvent(AnalyticEvent report) => report
        .AddInt(ParameterIDs.OverallIDs.OV_WORLD_PROGRESS, CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased + 1)
        .AddInt(ParameterIDs.OverallIDs.OV_PLAYER_PROGRESS, Controller.LifeTimeResets + 1)
        .Send();
}
