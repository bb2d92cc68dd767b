/*
 * Plays the guidance as a player meets it and checks when tutorials start, end or stay away. Most
 * tests begin with PassStory, which goes through the opening story and leaves BrakmorIntro
 * complete; they then give money or rooms, let time pass with Game.Play and ask the
 * TutorialManager and the speech popup what happened. Press aims at a certain button, while Click
 * presses a fixed point and demands that a speech is open. The random clicking and the rating test
 * do without the story and start from a fresh screen.
 */
using System.Numerics;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game.Tests;

public sealed class GuidanceTests() : PlayedScreen(isGuided: true)
{
    /// <summary>
    /// Play time that covers the scene after the red button in PassStory. The random clicking test
    /// uses the same span for a round of coming to rest.
    /// </summary>
    private const double Film = 18;

    /// <summary>
    /// Click aims at no control: with a speech open, a press at this point is enough to go on.
    /// </summary>
    private static readonly Vector2 s_anywhere = new(360, 300);

    private static TutorialManager Tutorials => TutorialManager.Instance;

    /// <summary>
    /// Looked up anew at each use, so it follows the manager's present Stage, also after
    /// Game.Restart. It throws if there is no Stage or if that isn't a TutorialPopupController.
    /// </summary>
    private static Popup Speech => ((TutorialPopupController)Tutorials.Stage!).Popup;

    [Fact]
    public void The_first_minutes_explain_themselves()
    {
        PassStory();
        Assert.True(Game.Controller.GoodToGo);
        // The story alone doesn't open the upgrades; the button is pressed further down, once
        // UnlockUpgrades runs.
        Assert.False(Controls.Buttons[(int)HudScreen.Upgrades].Button!.Interactable);
        Press(Place(0).Object.GetBelow<RoomUI>()!.unpurchasedBuyItems);
        Assert.True(Game.Room(0).IsPurchased);

        // What he points at comes into sight.
        Sector.ScrollRect.VerticalNormalizedPosition = 0;
        Game.Give(20);
        Game.Play(6);
        Assert.True(Tutorials.IsInProgress(TutorialType.UpgradeRoom1));

        // Who presses what the hand points at has bought, and is let alone.
        Press(Place(0).Object.GetBelow<RoomUI>()!.purchasedBuyMoreItems);
        Game.Play(1);
        // The count of 2 is the first purchase above plus this one. The speech must have gone
        // without a Click, because the purchase itself completes the tutorial.
        Assert.Equal((2, false, true), (Game.Room(0).CurrentCount, Speech.Object.Active, Tutorials.IsComplete(TutorialType.UpgradeRoom1)));

        Game.Give(500);
        // Holds the pause between two lessons from both sides: 7 after the money came nothing runs
        // yet, and at 7 + 5 = 12 UnlockUpgrades does.
        Game.Play(7);
        Assert.Null(Tutorials.CurrentTutorial);
        Game.Play(5);
        Assert.True(Tutorials.IsInProgress(TutorialType.UnlockUpgrades));
        Press(Controls.Buttons[(int)HudScreen.Upgrades]);
        Game.Play(1);
        Assert.True(PopupManager.Instance.Get(PopupNames.Upgrades)!.IsOpen);
        Assert.False(Speech.Object.Active);
    }

    [Fact]
    public void The_rocket_can_be_pressed_while_it_is_explained_and_somebody_waits_at_the_space_base()
    {
        PassStory();
        Game.Buy(0, 4);
        // Set by hand, so the loop below only has to wait for tutorials and not to buy its way
        // there.
        Game.Controller.LifeTimeUpgrades = 460;
        // Gives up after 60 rounds of 2, which is 120 of play time; a tutorial that never starts
        // then fails the test further down instead of hanging it.
        for (int wait = 0; wait < 60 && !Tutorials.IsInProgress(TutorialType.UnlockSpace); wait++)
        {
            Game.Play(2);
            // Asked again because UnlockSpace may have started during the Play just above.
            // Clicking its speech away would spoil the test, which needs the rocket pressed while
            // it is still being explained.
            if (Speech.IsOpen && !Tutorials.IsInProgress(TutorialType.UnlockSpace))
            {
                Click();
            }
        }

        Game.Play(1);
        Press(Scenes.FindAll<WorldRow>().First().SpaceBase.Get<Button>()!);
        Game.Play(4);
        // The press has to do two things at once: end the running explanation and really travel to
        // the space base, where GoToSpace then takes over.
        Assert.Equal(ItemScrollAnimation.SpaceBaseIndex, Controls.arrowSelector!.ScrollingContent.CurrentIndex);
        Assert.True(Tutorials.IsComplete(TutorialType.UnlockSpace));
        Assert.True(Tutorials.IsInProgress(TutorialType.GoToSpace));
    }

    [Fact]
    public void What_was_explained_stays_open_after_a_restart_and_isnt_explained_again()
    {
        PassStory();
        Press(Place(0).Object.GetBelow<RoomUI>()!.unpurchasedBuyItems);
        Game.Give(500);
        Game.Play(6);
        // Click fails when nobody speaks, so the waits of 6 and 12 also check that the next speech
        // has come by then.
        Click();
        Game.Play(12);
        Click();
        Assert.True(Tutorials.IsComplete(TutorialType.UnlockUpgrades));
        Game.Restart();
        Game.Play(6);
        // The same wait of 6 brought a speech before the restart, so silence here means that the
        // finished tutorials were remembered.
        Assert.False(Speech.Object.Active);
        Assert.True(Controls.Buttons[(int)HudScreen.Upgrades].Button!.Interactable);
        // Guards against a restart that simply opens everything: what wasn't explained yet stays
        // locked.
        Assert.False(Tutorials.IsUnlocked(Unlockable.BrakmorScreen));
    }

    [Fact]
    public void Who_played_before_there_was_guidance_isnt_sent_back_to_school()
    {
        PassStory();
        Game.Buy(0, 5);
        Game.Give(1e6);
        Game.Play(1);
        // Must come before the change below, so that the stored profile holds the rooms and the
        // money.
        Game.Controller.SaveData(true);
        Game.KillAndChange(static () =>
        {
            var profile = (Dictionary<string, object?>)JSON.Deserialise(KeyValueStorage.GetValue("SavedState", null)!.ToString(null))!;
            // Leaves a profile with progress but no word about tutorials. The game has to conclude
            // from the progress that the player needs no lessons, and open the buttons all the
            // same.
            profile.Remove("TutorialData");
            KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
        });
        Game.Play(10);
        Assert.Null(Tutorials.CurrentTutorial);
        Assert.All([HudScreen.Settings, HudScreen.Upgrades, HudScreen.Brakmor], static screen =>
            Assert.True(Controls.Buttons[(int)screen].Button!.Interactable));
    }

    [Fact]
    public void The_arrow_calls_from_when_it_is_explained_until_the_first_journey()
    {
        PassStory();
        Game.Buy(0, 4);
        Game.Give(1e9);
        QVButton arrow = Controls.arrowSelector!.NextButton;
        // Unlike the wait for the rocket, this one clicks away any speech, that of
        // UnlockEnvironment included, since the test wants the tutorial finished.
        for (int wait = 0; wait < 20 && !Tutorials.IsComplete(TutorialType.UnlockEnvironment); wait++)
        {
            Game.Play(2);
            if (Speech.IsOpen)
            {
                Click();
            }
        }

        Assert.True(arrow.NormalCTA!.Active);
        Press(arrow);
        Game.Play(2);
        // One journey is enough to quiet the arrow, though it was still calling just before the
        // press.
        Assert.False(arrow.NormalCTA.Active);
    }

    /// <summary>Presses whatever there is, again and again, in a game that gets richer all the time.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Wild_clicking_never_gets_stuck(int seed)
    {
        // It would choose any folder of this machine and write there.
        AboutController.ShowSavedGames = null;
        // The seed makes the clicks repeatable, so a run that gets stuck can be played again.
        var chance = new Random(seed);
        for (int click = 0; click < 1800; click++)
        {
            Vector2 place = new(chance.Next(720), chance.Next(1280));
            IReadOnlyList<Touchable> targets = TouchableRegistry.Instance.Touchables;
            // Looks up to ten times for a place where the ray meets a Selectable. The centre of a
            // target may be covered by something else, so it is tested like the random point.
            // After ten misses the last place is pressed anyway. There must be at least one
            // touchable, or the pick from the list throws.
            for (int look = 0; look < 10 && TouchableRaycaster.Raycast(place) is not Selectable; look++)
            {
                place = targets[chance.Next(targets.Count)].Object.Rect!.WorldBox.Centre;
            }

            Feed(place, true, .09);
            Feed(place, false, .09);
            // Happens at clicks 0, 25, 50 and so on up to 1775, so at most 72 times. Cash more
            // than doubles, which keeps pace with rising prices.
            if (click % 25 == 0 && Game.Controller.GoodToGo)
            {
                Game.Give(1000 + Game.Cash);
                Game.Controller.LifeTimeUpgrades += 20;
            }
        }

        // The window and the language outlive the game.
        if (Screen.IsFullScreen)
        {
            Screen.ToggleFullScreen();
        }

        LocalisationManager.Instance.ChangeLanguage("english").Forget();

        // Then the player comes to rest, and escape leads out of everything.
        for (int step = 0; step < 12 && (PopupManager.Instance.IsAnyOpen || Controls.IsInputBlocked); step++)
        {
            Game.Play(Film);
            if (PopupManager.Instance.IsAnyOpen)
            {
                GoBack();
                Game.Play(1);
            }
        }

        Assert.False(Controls.IsInputBlocked);
        Assert.False(PopupManager.Instance.IsAnyOpen);
        Assert.True(Game.Controller.GoodToGo);
        Assert.True(Tutorials.IsComplete(TutorialType.UnlockUpgrades));
        Assert.True(Tutorials.IsComplete(TutorialType.UnlockEnvironment));
    }

    [Fact]
    public void The_player_is_asked_to_rate_the_game_ever_more_rarely_and_only_where_there_is_a_page()
    {
        RateGamePopup rating = RateGamePopup.Instance;
        // Without link settings nothing may open. This call also uses up nothing, because the
        // first occasion counted below still asks.
        rating.ShowRateGame();
        Assert.False(rating.Box.Popup.IsOpen);

        var settings = new LinkSettings { ShortLinkAddress = "https://example.org" };
        ConfigManager.Instance.SetConfig(settings);
        try
        {
            List<int> asked = [];
            for (int occasion = 1; occasion <= 60; occasion++)
            {
                rating.ShowRateGame();
                if (rating.Box.Popup.IsOpen)
                {
                    asked.Add(occasion);
                    // Answered at once, or the box would still be open at the next occasion and be
                    // counted again.
                    rating.Box.Choose(1);
                    Game.Play(1);
                }
            }

            // The gaps are 3, 5, 10, 20 and 20: they grow and then stay at 20, so the next
            // question would come at 79, beyond the 60 occasions tried.
            Assert.Equal([1, 4, 9, 19, 39, 59], asked);
        }
        finally
        {
            // Taken out even when an assertion fails, so that the page address doesn't stay among
            // the settings.
            ConfigManager.Instance.AllConfigs.Remove(settings);
        }
    }

    /// <summary>
    /// Only works at the start of a game that hasn't seen the story. Two speeches, the red button,
    /// the film and two more speeches follow in this order, and a step that comes too early fails
    /// in Click or in Press.
    /// </summary>
    private void PassStory()
    {
        Game.Play(2);
        Click();
        Click();
        Game.Play(1);
        Press(PopupManager.Instance.Get(PopupNames.Brakmor)!.Object.GetAllBelow<QVButton>()
            .First(static button => button.Object.Name == "RedButton"));
        Game.Play(Film);
        Click();
        Click();
        Game.Play(1);
        Assert.True(Tutorials.IsComplete(TutorialType.BrakmorIntro));
    }

    /// <summary>Reads what the raccoon says, and goes on.</summary>
    private void Click()
    {
        // Checked first, because without a speech the press would go to whatever lies at that
        // point.
        Assert.True(Speech.IsOpen);
        Feed(s_anywhere, true);
        Feed(s_anywhere, false);
        Game.Play(1);
    }
}
