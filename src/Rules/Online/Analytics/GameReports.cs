/*
 * Turns what the rules do into calls on TolvinAnalytics, which makes the events. At start it
 * subscribes to the managers, so their instances are needed by then; the handlers run later, as
 * the rules raise their events. Purchases come another way, through the single delegate
 * PurchaseReport.Sent, which is set at start and cleared at the end. Gold from the different
 * sources passes through Gained, which gives it one currency name.
 */
using BrakmorTolvin.Store;
using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Rules;

/// <summary>Listens to the rules and has <see cref="TolvinAnalytics"/> tell what is worth counting. The rules know nothing of it.</summary>
public sealed class GameReports : Component
{
    private static TolvinAnalytics Reports => TolvinAnalytics.Instance;

    protected override void OnStarted()
    {
        // The tutorial's type counts from 0 and the funnel from 1, so type 11 is reported as step
        // 12, which TolvinAnalytics takes as the last.
        TutorialManager.Instance.OnTutorialStarted += static tutorial => Reports.ReportNUFFunnel((int)tutorial.Type + 1);
        AdvertisingManager.Instance.OnVideoRewarded += Reports.ReportIVIComplete;
        AdBoostManager.Instance.ChoseZone += static _ => Reports.RecordWheelSpin();
        TolvinGameController.Instance.BrakmorHappened += Reports.ReportShareClaim;
        // A plain assignment: there is one receiver, and setting another would silence this one.
        PurchaseReport.Sent = Tell;
        ListenToRooms();
        ListenToGold();
        ListenToOddballs();
    }

    protected override void OnDestroyed() => PurchaseReport.Sent = null;

    private static void Tell(PurchaseReport purchase)
    {
        // A pending payment has its own event and ends here, so it is neither counted as a
        // purchase nor reported as gold gained. When no event is made, nothing is sent.
        if (purchase.IsPaymentPending)
        {
            PurchaseAnalytics
                .PaymentPendingEvent(purchase.ProductId, purchase.Price, purchase.LocalisedPrice, purchase.CurrencyCode)?.Send();
            return;
        }

        Reports.ProductPurchasedEvent(purchase.ProductId, purchase.Price, purchase.LocalisedPrice, purchase.CurrencyCode);

        // The piggy bank tells of its gold when it breaks.
        if (purchase.ProductId != PiggybankManager.PiggybankProductID
            && purchase.Attributes.GetValueOrDefault("Gold") is int and > 0 and var gold)
        {
            // Reached only when the product carries a "Gold" attribute that is an int above 0; a
            // product without one reports no gain.
            Gained(gold, purchase.ProductId);
        }
    }

    private static void ListenToRooms()
    {
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        rooms.OnCurrencyGeneratorPurchasedEvent += Reports.ReportMachineFunnel;
        rooms.UnitsPurchased += static (_, _) => Reports.RecordTap();
        // Only rooms in the list at this moment are listened to.
        foreach (CurrencyGenerator room in rooms.Generators)
        {
            room.OnLevelUp += static (_, _, _) => Reports.ReportMachineLevelup();
        }
    }

    private static void ListenToGold()
    {
        FairieManager.Instance.GoldFromPest += static gold => Gained(gold, "FAIRIE_PRESENT");
        MissionManager.Instance.MissionPaid += static gold => Gained(gold, "MISSIONS");
        PurchaseRewards.Instance.Offerwall.Paid += static gold => Gained(gold, "OFFERWALL");
        // The event's own argument is ignored; the amount is the fixed grant for a friend's
        // capsule.
        FriendCapsuleManager.Instance.OnGoldCollected += static _ => Gained(FriendCapsuleManager.FriendGoldGrantAmount, "FRIEND");
        InvestorManager.Instance.PurchaseMade += static perk =>
            Reports.ReportCurrencySpent(perk.Price, perk.ObjectId, TolvinAnalytics.Mutants);
        QVInboxHandler.Instance.RewardPaid += static reward =>
        {
            if (reward.Gold > 0)
            {
                Gained(reward.Gold, "INBOX");
            }
        };
        PiggybankManager.Instance.Claimed += static gold =>
        {
            // Breaking the bank makes two events, the break and the gain. Tell passes over this
            // product so that the same gold isn't gained twice.
            Reports.ReportBreakPiggyBank(gold);
            Gained(gold, PiggybankManager.PiggybankProductID);
        };
        ShopManager.Instance.ItemBought += static (item, price) =>
        {
            // The place is the number of items before this one plus 1: two before it give 3.
            // Progress events look the purchases up by the same number.
            Reports.ReportGoldShopPurchase(ShopManager.Instance.Items.TakeWhile(other => other != item).Count() + 1);
            if (item.CashType == CashType.Gold)
            {
                Reports.ReportCurrencySpent(price, item.ObjectId, TolvinAnalytics.Gold);
            }
        };
    }

    private static void ListenToOddballs()
    {
        RavozorManager oddballs = RavozorManager.Instance;
        oddballs.DrawBought += static (draw, price) =>
        {
            // A free draw is reported as a spin that isn't paid, and spends nothing.
            Reports.ReportGatchaSpin(draw.Ravozor.RavozorID, draw.IsDuplicate, price > 0);
            if (price > 0)
            {
                Reports.ReportCurrencySpent(price, "Gatcha", TolvinAnalytics.Gold);
            }
        };
        oddballs.DuplicatePaid += static (prize, amount) =>
        {
            // Only these two prizes are currency, and shares are reported under the name of
            // mutants; other prizes gain nothing here.
            if (prize is Prize.Gold or Prize.Shares)
            {
                Reports.ReportCurrencyGained(amount, "GATCHA", prize == Prize.Gold ? TolvinAnalytics.Gold : TolvinAnalytics.Mutants);
            }
        };
    }

    private static void Gained(double gold, string source) => Reports.ReportCurrencyGained(gold, source, TolvinAnalytics.Gold);
}
