/*
 * Maps a tutorial to the scene object that its hand points at, chosen by the tutorial's type and,
 * for CauseBrakmor, also by its part. Every call looks the object up afresh through the singletons
 * and the scene, so no target is kept here. Null comes back for a type without an arm, a room that
 * can't be shown or a present that isn't there. Arms marked with ! count on their popup or control
 * being there already.
 */
using static BrakmorTolvin.Rules.TutorialType;

namespace BrakmorTolvin.Game;

/// <summary>Knows what on the screen each tutorial is about.</summary>
internal static class TutorialTargets
{
    private static TolvinUIController Controls => TolvinUIController.Instance;

    /// <summary>What the hand points at; nothing when the words are enough.</summary>
    public static SceneObject? Find(Tutorial tutorial) => tutorial.Type switch
    {
        // He says hello first.
        CauseBrakmor when tutorial.CurrentPart > 0 => PopupManager.Instance.Get(PopupNames.Brakmor)!.Object.Find(BrakmorStageLayout.RedButton),
        UpgradeRoom1 => FindRoom(0)?.purchasedBuyMoreItems.Object,
        UpgradeRoom2 => FindRoom(CurrencyGeneratorManager.Instance.GetCurrencyGeneratorWithLevel(1))?.expSlider.Object,
        UnlockPressureGauge => Launcher(HudScreen.Wheel),
        UsePressureGauge => PopupManager.Instance.Get(PopupNames.Wheel)!.Get<AdBoostController>()!.Spin.Button.Object,
        UnlockUpgrades => Launcher(HudScreen.Upgrades),
        UnlockBrakmor => Launcher(HudScreen.Brakmor),
        UseBrakmor => PopupManager.Instance.Get(PopupNames.Brakmor)!.Object.Find(BrakmorBoardLayout.GainCard),
        UnlockShop => Launcher(HudScreen.Store),
        Missions => Controls.arrowSelector!.MascotMissionsButton!.Object,
        UnlockEnvironment => Controls.arrowSelector!.NextButton.Object,
        UnlockSpace => Scenes.FindAll<WorldRow>().First().SpaceBase,
        GoToSpace => Controls.arrowSelector!.ScrollingContent.SpaceBase.Get<SpaceBaseController>()?.GatchaButton.Object,
        MultiBuyButton => Controls.buyMultiplierButton!.Object,
        Presents1 => Scenes.FindAll<PresentView>().FirstOrDefault()?.TapTarget.Object,
        _ => null,
    };

    /// <summary>
    /// The number of the screen is the index of its button, so Buttons must keep the order of
    /// HudScreen.
    /// </summary>
    private static SceneObject Launcher(HudScreen screen) => Controls.Buttons[(int)screen].Object;

    /// <summary>
    /// Gives null for a generator whose list isn't the current sector's; otherwise its ItemTopic
    /// serves as the index of the room.
    /// </summary>
    private static RoomUI? FindRoom(CurrencyGenerator? room) =>
        room?.GeneratorListIndex == Sector.Instance.SectorIndex ? FindRoom((int)room.ItemTopic) : null;

    /// <summary>
    /// The index must lie within Rooms. A room that isn't purchased gives null.
    /// </summary>
    private static RoomUI? FindRoom(int index) =>
        Sector.Instance.Builder.Rooms[index] is { Controller.IsPurchased: true } room ? room.RoomUI : null;
}
