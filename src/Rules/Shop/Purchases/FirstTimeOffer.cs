/*
 * Decides whether the first gold pack opens by itself, with the timing left to an OfferSchedule.
 * The controller holds the schedule's two changing values, so TryUse copies them in before asking
 * and back after a use.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>Knows when a player who has never bought gold is offered a special first pack.</summary>
public sealed class FirstTimeOffer : SingletonInstance<FirstTimeOffer>
{
    private readonly OfferSchedule m_schedule = new();

    public static string FTOProductID { get; set; } = "FirstOffer";

    public static StoreProduct? Product => StoreManager.Instance.Catalogue[FTOProductID];

    /// <summary>Tells whether the offer opens now, and counts that.</summary>
    public bool TryUse()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        (m_schedule.NextAvailable, m_schedule.LastShownOnSession) = (controller.FTONextAvailable, controller.FTOLastShownOnSession);
        // Last shown in session 5, it is due again in session 15 by the defaults, even within the
        // cooldown.
        if (!m_schedule.IsDue || Product is not { Enabled: true } || controller.HasBoughtGold)
        {
            return false;
        }

        m_schedule.Use();
        (controller.FTONextAvailable, controller.FTOLastShownOnSession) = (m_schedule.NextAvailable, m_schedule.LastShownOnSession);
        return true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Defaults go in before game data is registered, since Read overwrites them and keeps
        // whatever a row lacks.
        m_schedule.Read([new ValueMap { ["PrestigesTillCanShow"] = 2, ["SessionBetweenShow"] = 10, ["PopupUpCooldown"] = 172800 }]);
        TolvinGameController.Instance.GameData.Register("FTO", m_schedule.Read);
    }
}
