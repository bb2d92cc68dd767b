/*
 * Turns what happens on the screens into reports to TolvinAnalytics. When it starts, it subscribes
 * to the popups, the wheel, the space base and the sharing manager, and most handlers end in
 * Report, whose first argument is true for an offer seen and false for one taken. The question
 * about rating goes to the tutorial funnel instead. The offers about friends have no event here,
 * so other code calls their static methods. The singletons and popups must exist before this
 * component starts, because their events are reached through them at once.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Listens to the screens and has <see cref="TolvinAnalytics"/> tell which offers the player sees and takes.</summary>
public sealed class OfferReports : Component
{
    private const string Video = "IVI";
    private const string Social = "Social";
    private const string Premium = "Premium";

    /// <summary>These two steps follow the tutorials.</summary>
    private const int RateGameShown = 18;
    private const int RateGameAnswered = 19;

    /// <summary>The space base has offered the login to the social network.</summary>
    public static void FriendsConnectShown() => Report(true, "Facebook Connect", Social, "Connect");

    /// <summary>The player has logged in there.</summary>
    public static void FriendsConnectTaken() => Report(false, "Facebook Connect", Social, "Connect");

    /// <summary>There is room among the friends' tanks.</summary>
    public static void InviteFriendShown() => Report(true, "Invite Friend", Social, "Invite");

    public static void InviteFriendTaken() => Report(false, "Invite Friend", Social, "Invite");

    protected override void OnStarted()
    {
        WelcomeBackController.Instance.CallToAction += static isSeen => Report(isSeen, "Double IVI", Video, Premium);
        IviPopup.Instance.CallToAction += static isSeen => Report(isSeen, "Drone IVI", Video, Premium);
        SpecialEnemyPopup.Instance.CallToAction += static (isSeen, name) => Report(isSeen, name, "Brand", "Guest Monster Popup");
        // This event passes the name first and the flag second, the reverse of the one above, so
        // the lambda puts them in order for Report.
        PopupManager.Instance.Get(PopupNames.Wheel)!.Get<AdBoostController>()!.CallToAction +=
            static (name, isSeen) => Report(isSeen, name, Video, Premium);
        // Both entering and leaving are reported as visits, but only entering counts as having
        // seen the offer to buy.
        TolvinUIController.Instance.arrowSelector!.SpaceBaseVisited += static isEntered =>
        {
            TolvinAnalytics.Instance.ReportSpaceBase(isEntered);
            if (isEntered)
            {
                Report(true, "Buy An Oddball", "Currency Consumption", Premium);
            }
        };
        ListenToCapsules(PopupManager.Instance.Get(PopupNames.OddballResult)!.Get<RavozorUIResultPopup>()!);
        FriendComparePopup.Instance.Popup.OnEnterAnimationStart += static () => Report(true, "Share Friend", Social, "Share");
        // The search has to include inactive objects, since the reward may be hidden while its
        // popup is closed, and a null result would stop the start right here.
        PopupManager.Instance.Get(PopupNames.Brakmor)!.Object.GetBelow<BrakmorReward>(alsoInactive: true)!.Shown +=
            static () => Report(true, "Share Brakmor", Social, "Share");
        RateGamePopup.Instance.Asked += static () => TolvinAnalytics.Instance.ReportNUFFunnel(RateGameShown);
        // Both buttons of the question raise Answered, so step 19 says that the player chose, not
        // what.
        RateGamePopup.Instance.Answered += static () => TolvinAnalytics.Instance.ReportNUFFunnel(RateGameAnswered);
        // The place is "File" after saving and the destination's name after posting. An invitation
        // yields no name below, so it's reported as a share but not a second time as an offer
        // taken.
        SocialShareManager.Instance.Shared += static (type, place) =>
        {
            TolvinAnalytics.Instance.ReportSocialShare(place, type.ToString());
            if (NameOf(type) is { } name)
            {
                Report(false, name, Social, "Share");
            }
        };
    }

    private static void ListenToCapsules(RavozorUIResultPopup card)
    {
        // The buttons are looked at each time the card opens, because what they offer can differ
        // from one opening to the next.
        card.Popup.OnEnterAnimationStart += () =>
        {
            if (card.ShareButton.Object.Active)
            {
                Report(true, "Share Oddball", Social, "Share");
            }

            // A video button that is visible but can't be pressed isn't counted as an offer.
            if (card.ActualVideoButton is { Object.Active: true, Interactable: true })
            {
                Report(true, "Retry IVI", Video, Premium);
            }
        };
        card.ActualVideoButton.Clicked += static () => Report(false, "Retry IVI", Video, Premium);
    }

    /// <summary>An invitation counts as taken at its button.</summary>
    private static string? NameOf(ShareOpportunityType type) => type switch
    {
        ShareOpportunityType.BRAKMOR => "Share Brakmor",
        ShareOpportunityType.NEW_ODDBALL => "Share Oddball",
        ShareOpportunityType.SPACE_INVITER => null,
        _ => "Share Friend",
    };

    private static void Report(bool isSeen, string name, string category, string subCategory) =>
        TolvinAnalytics.Instance.ReportCTAEvent(isSeen, name, category, subCategory);
}
