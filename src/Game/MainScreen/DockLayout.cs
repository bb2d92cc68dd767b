/*
 * Builds the dock from the back to the front: the board, the row of worlds, then the launchers
 * with their extras. AddLauncher and AddRedButton draw different buttons, but both end in Connect,
 * which ties a toggle to its popup and to the reasons for which it may call. Sale banner and
 * padlocks come last, since they hang on finished launchers.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the bottom of the main screen: the row of worlds, the launchers and the red button between them.</summary>
internal static class DockLayout
{
    private const float Height = Theme.Page.Height - Theme.Page.DockTop;
    private const float PageMiddle = Theme.Page.Width / 2;
    /// <summary>
    /// Reach of the board beyond either side of the page, for windows that are wider.
    /// </summary>
    private const float FarOut = 2000;

    /// <summary>Gives the launchers of the screens, but for the settings.</summary>
    public static (Dictionary<HudScreen, PopupLauncher> Launchers, QVToggle Missions) Compose(
        SceneObject hud, CasinoUISelector selector, HomeButton home)
    {
        SceneObject dock = hud.AddRect("Dock", static rect =>
        {
            rect.Centre(Theme.Page.Width, Height);
            rect.InsetFromEdge(Edge.Bottom, 0, Height);
        });
        dock.Plate(-FarOut, 0, Theme.Page.Width + FarOut * 2, Height, DockPieces.Board).Add<Touchable>();
        dock.AddRect("Worlds", Theme.Dock.Worlds)
            .Fill(Pills.Pill(Theme.DeepPlum, Theme.Dock.Worlds.Height))
            .Add<WorldRow>(row => (row.Selector, row.Home) = (selector, home));

        // Place 2 is left free in the row for the red button. The missions toggle is returned on
        // its own, as it has no entry in the dictionary.
        QVToggle missions = AddLauncher(dock, 1, Icon.Clipboard, "Hud_Missions", PopupNames.Missions, ReadyTypes.Missions).Button!;
        AddMissionBars(missions);
        Dictionary<HudScreen, PopupLauncher> launchers = new()
        {
            [HudScreen.Upgrades] = AddLauncher(dock, 0, Icon.Upgrades, "Hud_Upgrades", PopupNames.Upgrades,
                ReadyTypes.RoomUpgrades, ReadyTypes.GoldBoosts),
            [HudScreen.Brakmor] = AddRedButton(dock),
            [HudScreen.Wheel] = AddLauncher(dock, 3, Icon.Wheel, "Hud_Wheel", PopupNames.Wheel, ReadyTypes.AdBoost),
            [HudScreen.Store] = AddLauncher(dock, 4, Icon.Store, "Hud_Store", PopupNames.Store, ReadyTypes.Purchases,
                ReadyTypes.Presents),
        };
        HangSaleBanner(launchers[HudScreen.Store].Object);
        // Works on the toggles that Connect stored in the launchers, so these must be connected by
        // now.
        HangLocks([missions, .. launchers.Values.Select(static launcher => launcher.Button!)]);
        return (launchers, missions);
    }

    private static PopupLauncher AddLauncher(
        SceneObject dock, int place, Icon icon, string key, string popup, params IReadOnlyList<ReadyTypes> reasons)
    {
        const float Width = Theme.Dock.LauncherWidth;
        // The middle of the launcher, not its left edge: place 3 lies three pitches right of the
        // first, and half the width is taken off below.
        float x = Theme.Dock.FirstLauncher + place * Theme.Dock.Pitch;
        SceneObject item = dock.AddRect(key, rect =>
            rect.Place(x - Width / 2, Theme.Dock.LauncherTop, Width, Theme.Dock.LauncherHeight).PivotAt(.5f, .5f));
        QVToggle toggle = item.LauncherToggle(Theme.Launcher);
        SceneObject face = toggle.Face!.Object;
        // AddMissionBars looks this object up by its name.
        face.AddRect("Middle", static rect => rect.Centre(0, 0, 0, -9)).Icon(0, 0, Theme.Dock.IconSize, icon);
        face.AddRect("Name", static rect => rect.Stretch(-2, 60, -2, 0)).Write(key,
            new TextStyle(16, Colours.White) { Rim = Theme.DeepPlum }.Centred);
        PopupLauncher launcher = Connect(toggle, popup, reasons);
        // Must follow Connect, which adds the ready state only if there are reasons. Without one,
        // the right side isn't evaluated either, so no badge is made.
        item.Get<HUDButtonReadyState>()?.Badge = item.Badge(Width - 10, 14);
        return launcher;
    }

    /// <summary>The lines on the clipboard's paper.</summary>
    private static void AddMissionBars(QVToggle missions)
    {
        const float Width = 24;
        const float Height = 7;
        const float Pitch = 9.5f;
        const float Top = -9;
        SceneObject clipboard = missions.Face!.Object.Find("Middle")!;
        // One bar for each mission slot, in slot order. Slots 0, 1 and 2 start at -9, .5 and 10,
        // which leaves 2.5 between bars 7 high.
        ProgressBar[] bars = [.. Enumerable.Range(0, MissionManager.MAX_MISSIONS).Select(slot =>
            clipboard.Bar(-Width / 2, Top + slot * Pitch, Width, Height, Theme.Amber, Theme.DarkSand))];
        foreach (ProgressBar bar in bars)
        {
            bar.Object.Rect!.PivotAt(.5f, .5f);
        }

        missions.Object.Add<MissionBars>(item => item.Bars = bars);
    }

    private static void HangSaleBanner(SceneObject launcher)
    {
        const float Width = 92;
        // Centred on the launcher; were that 80 wide, the banner would start at -6 and stand out
        // by 6 on both sides.
        SceneObject banner = launcher.AddRect("OfferBanner", (Theme.Dock.LauncherWidth - Width) / 2, -14, Width, 28);
        banner.Fill(Pills.Pill(Theme.Red, 28)).Rect!.PivotAt(.5f, .5f);
        Label text = banner.AddRect("Text", static rect => rect.Stretch(6, 0, 6, 2)).Write("Store_Sale_Title", TextStyle.On(Theme.Red, 17));
        Sprite picture = banner.AddRect("Picture", 0, 0, 0, 0).Add<Sprite>();
        banner.Angle = -4;
        banner.Active = false;
        // Sits on the launcher rather than on the banner, which starts inactive.
        launcher.Add<ShopButtonBanner>(item =>
            (item.OfferBanner, item.OfferText, item.OfferPicture) = (banner, text, picture));
    }

    private static void HangLocks(params IReadOnlyList<QVToggle> launchers)
    {
        foreach (QVToggle launcher in launchers)
        {
            // Measured from the launcher's own width, because the red button differs from the
            // others: at 130 wide its padlock lies at 110.
            SceneObject padlock = launcher.Object.AddRect("Padlock", launcher.Object.Rect!.Width - 20, 20, 0, 0);
            padlock.Icon(0, 0, 40, Icon.Lock);
            launcher.Object.Add<LauncherLock>(item => item.Padlock = padlock);
        }
    }

    private static PopupLauncher AddRedButton(SceneObject dock)
    {
        const float Width = 130;
        // Starts 6 above the other launchers; the height below is reckoned so that 4 stay free at
        // the dock's lower edge.
        const float Top = Theme.Dock.LauncherTop - 6;
        SceneObject item = dock.AddRect("Hud_Brakmor", static rect =>
            rect.Place(PageMiddle - Width / 2, Top, Width, Height - Top - 4).PivotAt(.5f, .5f));
        SceneObject button = new("Button", item) { Position = new Vector2(0, 3), Scale = new Vector2(.58f) };
        FigureView.Create(button, RedButton.Figure());
        item.AddRect("Name", static rect => rect.Stretch(0, 76, 0, 2))
            .Write("Hud_Brakmor", new TextStyle(16, Colours.White) { Rim = Theme.RimOf(Theme.Red) }.Centred);
        // The face is the drawn button alone, so the name beneath isn't part of it.
        QVToggle toggle = item.Add<QVToggle>(toggle => toggle.Face = button.Add<ButtonFace>(static face => face.Colour = Theme.Red));
        return Connect(toggle, PopupNames.Brakmor, ReadyTypes.Mutants);
    }

    /// <summary>
    /// Turns a bare toggle into a launcher. The toggle needs its object but no face yet; an empty
    /// list of reasons leaves out the ready state.
    /// </summary>
    public static PopupLauncher Connect(QVToggle toggle, string popup, params IReadOnlyList<ReadyTypes> reasons)
    {
        SceneObject item = toggle.Object;
        item.Add<ClipPlayer>(static player => player.Main = ButtonClips.Ready);
        toggle.ReadyAnimation = item.Add<ReadyAnimation>();
        item.Add<SingleUseCTA>();
        if (reasons.Count > 0)
        {
            item.Add<HUDButtonReadyState>(state => state.Reasons = reasons);
        }

        // The wheel has a launcher of its own kind. Either is filled in before the toggle is
        // subscribed, so a tap finds the popup's name and the button in place.
        PopupLauncher launcher = popup == PopupNames.Wheel ? item.Add<AdBoostPopupLauncher>(Fill) : item.Add<PopupLauncher>(Fill);
        toggle.Toggled += launcher.ShowPopup;
        return launcher;

        void Fill(PopupLauncher launcher) => (launcher.PopupName, launcher.Button) = (popup, toggle);
    }
}
