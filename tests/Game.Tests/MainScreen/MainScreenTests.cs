/*
 * Drives the main screen as a player would, with presses, the back key and played time, and reads
 * the result from the controls and the game's controller. The base class supplies the running
 * game, its controls and the helpers that press and go back. Most steps act, play some time so
 * that animations and popups can follow, and then assert. Where no time is played in between, the
 * effect has to be there at once. Tasks that scroll are started with Forget and advance during the
 * next Play.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class MainScreenTests : PlayedScreen
{
    [Fact]
    public void Escape_asks_whether_to_leave_and_only_yes_does()
    {
        GoBack();
        Game.Play(1);
        MessageBox box = MessagePopup.Instance.Box;
        Assert.True(box.Popup.IsActiveAndEnabled);
        // Going back a second time closes the question and counts as a no: the box is gone and no
        // quit is wanted.
        GoBack();
        Game.Play(1);
        Assert.False(box.Popup.IsActiveAndEnabled);
        Assert.False(MainLoop.IsQuitWanted);

        GoBack();
        Game.Play(1);
        // The first button is the yes. Its spinner shows at once, while the wish to quit is set
        // only after more time has been played.
        Press(box.Buttons[0]);
        Assert.True(Controls.QuitSpinner!.Active);
        Game.Play(1);
        Assert.True(MainLoop.IsQuitWanted);
    }

    [Fact]
    public void The_number_to_buy_at_once_goes_round_and_survives_a_restart()
    {
        BuyMultiplierButton amount = Controls.buyMultiplierButton!;
        Press(amount.multibuyButton);
        Assert.Equal(10, Game.Controller.PurchaseMulitplier);

        // Nobody begins with ten units of the first room.
        Game.Restart();
        Game.Play(1);
        Assert.Equal(1, Game.Controller.PurchaseMulitplier);

        // With room 0 bought, the chosen 10 outlives the restart; without it, the start above fell
        // back to 1.
        Game.Buy(0);
        Press(Controls.buyMultiplierButton!.multibuyButton);
        Game.Restart();
        Game.Play(1);
        Assert.Equal(10, Game.Controller.PurchaseMulitplier);
        // Two presses lead from 10 back to 1, so the round has one more step between them.
        Press(Controls.buyMultiplierButton!.multibuyButton);
        Press(Controls.buyMultiplierButton.multibuyButton);
        Assert.Equal(1, Game.Controller.PurchaseMulitplier);

        // Moves the amount off 1 again, as otherwise the check after the sale would pass without
        // any reset.
        Press(Controls.buyMultiplierButton.multibuyButton);
        Game.Controller.SharesSold();
        Assert.Equal(1, Game.Controller.PurchaseMulitplier);
    }

    [Fact]
    public void A_world_that_ends_at_the_space_base_begins_anew_at_home()
    {
        // Raised first so that the "+1" expected at the end proves the button's label was reset
        // too, and not merely left alone.
        Press(Controls.buyMultiplierButton!.multibuyButton);
        Controls.arrowSelector!.GoTo(ItemScrollAnimation.SpaceBaseIndex).Forget();
        Game.Play(2);
        Assert.Equal(GameMainState.SpaceBase, Game.Controller.MainState);
        Game.Controller.SharesSold();
        Game.Play(1);
        Assert.Equal(GameMainState.Earth, Game.Controller.MainState);
        Assert.Equal("+1", Controls.buyMultiplierButton.Object.GetBelow<TextGraphic>()!.Content);
    }

    [Fact]
    public void An_achievement_is_told_beside_windows_and_not_over_them()
    {
        AchievementNotice notice = Scenes.FindAll<AchievementNotice>().Single();
        Popup window = PopupManager.Instance.Get(PopupNames.Settings)!;
        window.OpenPopup();
        Game.Play(1);
        // Reported while the settings window is open. The notice has to wait through these five
        // seconds and play once the window has closed.
        new LocalSocialPlatform().ReportProgress(AchievementIds.FirstBrakmor, 100);
        Game.Play(5);
        Assert.False(notice.Player.IsPlaying);

        window.ClosePopup();
        Game.Play(1);
        Assert.True(notice.Player.IsPlaying);
        // A window opened in the middle of the notice stops it within half a second.
        window.OpenPopup();
        Game.Play(.5);
        Assert.False(notice.Player.IsPlaying);
    }

    [Fact]
    public void The_input_shield_keeps_presses_and_escape_away()
    {
        // Blocks are counted: after two of them a single unblock leaves the shield up, so neither
        // the purchase nor the back key gets through. The second unblock lifts it.
        Controls.BlockInput();
        Controls.BlockInput();
        Controls.UnblockInput();
        Press(Place(0).RoomUI.unpurchasedBuyItems);
        GoBack();
        Assert.False(Game.Room(0).IsPurchased);
        Assert.False(MessagePopup.Instance.Box.Popup.IsActiveAndEnabled);

        Controls.UnblockInput();
        Press(Place(0).RoomUI.unpurchasedBuyItems);
        Assert.True(Game.Room(0).IsPurchased);
    }

    [Fact]
    public void An_arrow_calls_to_where_there_is_trouble()
    {
        CasinoUISelector arrows = Controls.arrowSelector!;
        Game.Buy(0);
        IncidentsManager.Instance.InstantiateIncidents(1);
        // The view still stands at the room with the incident, so no arrow has to call.
        Game.Play(.25);
        Assert.False(arrows.NextButton.CallToActionEnabled);

        // From far away the way round by the space base is shorter.
        arrows.GoTo(4).Forget();
        Game.Play(5);
        Assert.Equal((false, true), (arrows.PreviousButton.CallToActionEnabled, arrows.NextButton.CallToActionEnabled));

        // The rocket stands in for the arrow there.
        arrows.GoTo(5).Forget();
        Game.Play(2);
        Assert.True(arrows.RightRocketButton is { IsActiveAndEnabled: true, CallToActionEnabled: true });

        // Ending the incident silences the arrow at once; no time is played before the check.
        IncidentsManager.Instance.EndIncident(IncidentsManager.Instance.Incidents[0]);
        Assert.False(arrows.NextButton.CallToActionEnabled);
    }

    [Fact]
    public void A_screen_tells_once_that_it_closes_whoever_closes_it()
    {
        int closed = 0;
        PopupManager.Instance.ScreenClosed += () => closed++;
        PopupLauncher launcher = Controls.Buttons[(int)HudScreen.Upgrades];
        // Three ways to close the same screen: the back key, the popup's own method, and a second
        // press on the launcher that opened it. The loop opens it anew for each. The count must
        // equal way + 1, so an event raised twice on the first round would give 2 instead of 1.
        Action[] ways = [GoBack, launcher.GetPopup()!.ClosePopup, launcher.Button!.OnPointerClick];
        for (int way = 0; way < ways.Length; way++)
        {
            Press(launcher);
            Game.Play(1);
            ways[way]();
            Game.Play(1);
            Assert.Equal((way + 1, false), (closed, launcher.Button!.IsOn));
        }
    }

    [Fact]
    public void Cash_is_true_and_in_sight_while_it_is_spent()
    {
        Game.Give(1000);
        Press(Controls.Buttons[(int)HudScreen.Upgrades]);
        Game.Play(1);
        Assert.True(Controls.GameView!.IsFrozen);
        SceneObject cash = Controls.mainCashLabel!.Object;
        // While the upgrades are open, the label sits on a canvas above the popups and outside the
        // frozen view; beneath a frozen view its text could not be seen to change as cash is
        // spent.
        Assert.True(cash.GetAbove<Canvas>()!.SortOrder > ScreenLayers.Popups);
        Assert.Null(cash.GetAbove<FrozenView>());
        QVListItem bought = Game.Upgrades.Upgrades[0];
        Assert.True(Game.Upgrades.Purchase(bought));
        Game.Play(1);
        // The sum starts at 1004: the 1000 given above and 4 more. The label must show what is
        // left after the purchase.
        Assert.Equal((1004 - bought.Price).ToString("0"), cash.Get<Label>()!.Text);

        // The red button's screen has its own numbers.
        Controls.OpenBrakmorPopup();
        Game.Play(1);
        Assert.True(cash.GetAbove<Canvas>()!.SortOrder < ScreenLayers.Popups);
    }

    [Fact]
    public void A_boost_says_how_strong_it_is_and_when_it_ends()
    {
        BoostPill boost = Controls.mainCashLabel!.Object.GetAbove<BoostPill>()!;
        Assert.False(boost.Pill.Active);
        AdBoostManager.Instance.SetExtraMultiplier(15, 60);
        // Of 60 seconds 41.5 are left, shown as 0:42. The 43 seconds played next bring the total
        // to 61.5, past the end, and the pill goes away.
        Game.Play(18.5);
        Assert.Equal((true, "x15 0:42"), (boost.Pill.Active, boost.Text.Text));
        Game.Play(43);
        Assert.False(boost.Pill.Active);
    }

    [Theory]
    [InlineData(HudScreen.Store, true)]
    [InlineData(HudScreen.Upgrades, true)]
    public void Only_launchers_with_a_screen_are_open(HudScreen screen, bool isOpen)
    {
        PopupLauncher launcher = Controls.Buttons[(int)screen];
        Press(launcher);
        Game.Play(.25);
        Assert.Equal(isOpen, launcher.Button!.IsOn);
        Assert.Equal(isOpen, PopupManager.Instance.IsAnyOpen);
        Assert.Equal(!isOpen, Note.Instance.Animation.IsPlaying);
    }

    [Fact]
    public void What_the_player_has_not_unlocked_is_closed()
    {
        TutorialManager.Instance.Lock(Unlockable.UpgradesScreen, Unlockable.Enviroments, Unlockable.MultiBuyButton);
        // Locking alone is not relied on to change the buttons; the refresh applies it. The
        // Brakmor launcher was not locked and must stay usable.
        Controls.RefreshButtons();
        Assert.False(Controls.Buttons[(int)HudScreen.Upgrades].Button!.Interactable);
        Assert.True(Controls.Buttons[(int)HudScreen.Brakmor].Button!.Interactable);
        // The check passes only if all three are off: the arrows, swiping and the multi-buy
        // button.
        Assert.False(Controls.arrowSelector!.Object.Active || SwipeGesture.SwipeEnabled || Controls.buyMultiplierButton!.Object.Active);
    }

    [Fact]
    public void Signs_count_the_rooms_out_of_sight_that_call_and_lead_to_the_nearest()
    {
        Game.Buy(0);
        Game.Buy(7);
        Game.Room(7).IsActive = false;
        // The price of room 3 also covers the cheaper rooms 1 and 2. Those are in sight from the
        // top, so the green sign counts 1, while the stopped room 7 gives the red sign its 1.
        Game.Give(Game.Room(3).Price);
        Game.Play(1);
        RoomSign trouble = Sign(false, Theme.Red);
        RoomSign offer = Sign(false, Theme.Green);
        Assert.True(trouble.Button.Object.Active);
        Assert.Equal(("1", "1"), (trouble.Number.Text, offer.Number.Text));

        Press(offer.Button);
        Game.Play(1);
        Assert.True(Place(3).RoomUI.IsActiveAndEnabled);
        Assert.False(offer.Button.Object.Active);
        Press(trouble.Button);
        Game.Play(1);
        Assert.False(trouble.Button.Object.Active);
        // From room 7 the three affordable rooms, 1 to 3, all lie above, so the upward green sign
        // counts 3.
        Assert.Equal("3", Sign(true, Theme.Green).Number.Text);

        // Finds a sign by direction and face colour; Single fails the test unless exactly one
        // matches.
        static RoomSign Sign(bool pointsUp, uint colour) => Controls.GameView!.Object.GetAllBelow<RoomSign>(true)
            .Single(sign => sign.PointsUp == pointsUp && sign.Button.Face!.Colour == colour);
    }

    [Fact]
    public void The_first_room_calls_until_it_is_bought_and_never_again()
    {
        QVButton button = Place(0).RoomUI.unpurchasedBuyItems;
        Assert.True(button.CallToActionEnabled);
        Press(button);
        Assert.True(Game.Room(0).IsPurchased);
        // Shares are added before the sale. Afterwards room 0 is unbought as at the very
        // beginning, yet its button must stay quiet.
        Game.Investors.AddSharesBonus(1);
        Game.Controller.SharesSold();
        Game.Play(1);
        Assert.False(Game.Room(0).IsPurchased || button.CallToActionEnabled);
    }
}
