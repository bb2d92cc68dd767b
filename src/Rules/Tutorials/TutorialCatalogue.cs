/*
 * Builds the tutorials with their texts, moods, prerequisites and the things they open. Tutorials
 * with a single text and no delay go through After, which derives the saved id and the text key
 * from the enum name: Sale gets the id "Sale" and the key "Tutorial_Sale_1". Renaming a
 * TutorialType there therefore changes both. Those with two texts or a delay are written out in
 * full.
 */
using static BrakmorTolvin.Rules.ExpressionType;
using static BrakmorTolvin.Rules.TutorialType;

namespace BrakmorTolvin.Rules;

/// <summary>All that the raccoon has to explain.</summary>
internal static class TutorialCatalogue
{
    /// <summary>
    /// Each call makes new Tutorial objects, and these carry the progress (Complete, InProgress,
    /// CurrentPart), so a second list knows nothing of the first. When several are due, s_rules in
    /// TutorialManager sets the order, not this list.
    /// </summary>
    public static IReadOnlyList<Tutorial> Create() =>
    [
        new("CauseBrakmor", CauseBrakmor, Say("Tutorial_CauseBrakmor_1", Normal, 1.2), Say("Tutorial_CauseBrakmor_2", Manic))
        {
            // Without this line it would end with its second text, since ViewAllText is the enum's
            // zero value. The prerequisites of all the others lead back to this one through
            // BrakmorIntro.
            CompletionTrigger = CompletionType.Custom,
        },
        new("BrakmorIntro", BrakmorIntro, Say("Tutorial_BrakmorIntro_1", Deadpan), Say("Tutorial_BrakmorIntro_2", Normal))
        {
            PreRequisites = [CauseBrakmor],
        },
        After(BrakmorIntro, FirstRoom, Normal),
        After(BrakmorIntro, UpgradeRoom1, Normal),
        After(BrakmorIntro, UpgradeRoom2, Manic),
        After(BrakmorIntro, UnlockPressureGauge, Manic, Unlockable.PressureGaugeScreen),
        After(UnlockPressureGauge, UsePressureGauge, Normal),
        new("EnableNotifications", EnableNotifications, Say("Tutorial_EnableNotifications_1", Manic, 2.5)) { PreRequisites = [UsePressureGauge] },
        After(BrakmorIntro, UnlockUpgrades, Normal, Unlockable.UpgradesScreen),
        After(BrakmorIntro, Presents1, Manic, Unlockable.PresentsWithCoins),
        After(Presents1, Presents2, Normal, Unlockable.PresentsWithGold),
        new("UnlockBrakmor", UnlockBrakmor, Say("Tutorial_UnlockBrakmor_1", Manic), Say("Tutorial_UnlockBrakmor_2", Deadpan))
        {
            PreRequisites = [BrakmorIntro],
            Unlockables = [Unlockable.BrakmorScreen, Unlockable.PresentsWithShares],
        },
        After(UnlockBrakmor, UseBrakmor, Normal),
        After(BrakmorIntro, UnlockShop, Manic, Unlockable.ShopScreen),
        After(BrakmorIntro, UnlockEnvironment, Normal, Unlockable.Enviroments),
        After(UnlockShop, Sale, Manic),
        After(UnlockBrakmor, NotEnoughHumans, Deadpan),
        After(BrakmorIntro, MultiBuyButton, Deadpan, Unlockable.MultiBuyButton),
        After(BrakmorIntro, ShowRateGame, Normal),
        After(BrakmorIntro, DismissRateGame, Deadpan),
        After(UnlockEnvironment, UnlockSpace, Deadpan),
        new("GoToSpace", GoToSpace, Say("Tutorial_GoToSpace_1", Manic, .8)) { PreRequisites = [UnlockSpace] },
        After(GoToSpace, SpaceOddball, Normal),
        After(GoToSpace, SpaceFacebook, Normal),
        After(BrakmorIntro, SilverRoom, Manic),
        After(BrakmorIntro, Missions, Normal),
    ];

    /// <summary>A single text.</summary>
    private static Tutorial After(TutorialType before, TutorialType type, ExpressionType mood, params IReadOnlyList<Unlockable> opened) =>
        new(type.ToString(), type, Say($"Tutorial_{type}_1", mood)) { PreRequisites = [before], Unlockables = opened };

    /// <summary>
    /// The delay counts in seconds and holds for this one part; at 0 there is nothing to watch
    /// first.
    /// </summary>
    private static TutorialPart Say(string key, ExpressionType mood, double delay = 0) => new(key, mood, delay);
}
