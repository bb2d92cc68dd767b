/*
 * Plays the end of the world on the Brakmor screen, from the glass over the red button to the
 * counted reward. The first press opens the glass, and a second press after a pause resets the
 * world at once. The film that follows is for show: input is blocked while it runs and must come
 * back however it ends. Most tests earn mutants, open the popup, press twice with a second
 * between, and then let the film play, break it off or hurry it.
 */
using System.Numerics;
using static BrakmorTolvin.Game.BrakmorScreenController;

namespace BrakmorTolvin.Game.Tests;

public sealed class BrakmorScreenTests : IDisposable
{
    /// <summary>
    /// Seconds to wait after the second press until the film is over and the input is free again.
    /// </summary>
    private const double Film = 18;

    private readonly PlayedGame m_game = new(static _ => GameScreens.Register());

    public BrakmorScreenTests() => m_game.RunFrame();

    private static Popup Popup => PopupManager.Instance.Get(PopupNames.Brakmor)!;

    private static BrakmorScreenController Screen => Popup.Get<BrakmorScreenController>()!;

    private static bool IsBlocked => TolvinUIController.Instance.IsInputBlocked;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Two_presses_end_the_world_and_the_reward_is_counted_up()
    {
        EarnInvestors();
        // Scrolls away from 1, so that the check after closing shows that the new world puts the
        // view back.
        Sector.Instance.ScrollRect.VerticalNormalizedPosition = 0;
        Open();
        Screen.OnRedButtonClicked();
        Assert.Equal(0, m_game.Controller.LifeTimeResets);
        m_game.Play(1);

        Screen.OnRedButtonClicked();
        // A further press in the same frame must not end a second world: the count of resets stays
        // at 1.
        Screen.OnRedButtonClicked();
        // The reset, the fresh cash of 4 and the new mutants are booked at the press, before any
        // of the film has played.
        Assert.Equal((1, 4, 151), (m_game.Controller.LifeTimeResets, m_game.Cash, Math.Round(m_game.Investors.CurrentInvestorTotal)));
        Assert.True(IsBlocked);
        m_game.Play(Film);

        Assert.False(IsBlocked);
        Assert.Equal("+151", Screen.Reward.DetonationGainPraise.Text);
        Assert.Equal(State.RedButtonClosed, Screen.CurrentState);
        Assert.Empty(Screen.CataclysmLocator.Children);

        Popup.ClosePopup();
        m_game.Play(1);
        Assert.False(Popup.Object.Active);
        Assert.Equal(1, Sector.Instance.ScrollRect.VerticalNormalizedPosition);
        Open();
        // The glass has closed after the film, so one press opens it again and ends nothing.
        Screen.OnRedButtonClicked();
        Assert.Equal(State.RedButtonOpen, Screen.CurrentState);
    }

    [Fact]
    public void Quick_clicks_never_end_the_world()
    {
        Open();
        Vector2 place = Button("Lift").Object.Rect!.WorldBox.Centre;
        // Twelve clicks, 0.4 seconds apart, last 4.8 seconds. That is longer than the second that
        // suffices after a single press, yet none ends the world while they keep coming. After a
        // quiet second one click does.
        for (int click = 0; click < 12; click++)
        {
            Feed(true);
            m_game.Play(.2);
            Feed(false);
            m_game.Play(.2);
        }

        Assert.Equal((State.RedButtonOpen, 0), (Screen.CurrentState, m_game.Controller.LifeTimeResets));
        m_game.Play(1);
        Feed(true);
        Feed(false);
        Assert.Equal(1, m_game.Controller.LifeTimeResets);

        void Feed(bool isDown)
        {
            Pointer.Feed(new PointerInput(place, isDown));
            m_game.RunFrame();
        }

        static QVButton Button(string name) =>
            Popup.Object.GetAllBelow<QVButton>().Single(button => button.Object.Parent!.Name == name);
    }

    [Fact]
    public void Who_hesitates_finds_the_glass_closed()
    {
        Open();
        Screen.OnRedButtonClicked();
        // Left alone for 20 seconds the glass closes by itself, so the next press opens it instead
        // of ending the world.
        m_game.Play(20);
        Assert.Equal(State.RedButtonClosed, Screen.CurrentState);
        Screen.OnRedButtonClicked();
        m_game.Play(1);
        Assert.Equal((State.RedButtonOpen, 0), (Screen.CurrentState, m_game.Controller.LifeTimeResets));
    }

    [Fact]
    public void Another_colony_finds_the_glass_closed()
    {
        EarnInvestors();
        Open();
        Screen.OnRedButtonClicked();
        // Taking over a saved profile, even the game's own local one, counts as another colony.
        // The opened glass must not carry over to it.
        m_game.Controller.OnCloudConflictResolved(CloudSaveManager.GetLocal()!.Profile);
        Assert.Equal(State.RedButtonClosed, Screen.CurrentState);
        Screen.OnRedButtonClicked();
        m_game.Play(1);
        Assert.Equal((State.RedButtonOpen, 0), (Screen.CurrentState, m_game.Controller.LifeTimeResets));
    }

    [Fact]
    public void A_kill_at_any_moment_neither_loses_nor_doubles_anything()
    {
        EarnInvestors();
        // Kills the game at eight moments, from 0 to 17.5 seconds after the press. The gain is
        // read beforehand, and after each kill it must have been added exactly once.
        for (double moment = 0; moment < Film; moment += 2.5)
        {
            double before = m_game.Investors.CurrentInvestorTotal;
            double gain = m_game.Investors.InvestorsGainedOnRestart;
            int resets = m_game.Controller.LifeTimeResets;
            Open();
            Screen.OnRedButtonClicked();
            m_game.Play(1);
            Screen.OnRedButtonClicked();
            m_game.Play(moment);
            m_game.Kill();

            Assert.Equal(before + gain, m_game.Investors.CurrentInvestorTotal, 1e-6);
            Assert.Equal((resets + 1, 4), (m_game.Controller.LifeTimeResets, m_game.Cash));
            Assert.False(IsBlocked);
            // Earns again in the new world, so that the next round has something to gain.
            m_game.Give(1e14);
            m_game.RunFrame();
        }
    }

    [Fact]
    public void Only_who_has_seen_a_world_end_can_hurry_and_the_reward_is_the_same()
    {
        for (int end = 1; end <= 2; end++)
        {
            m_game.Give(1e14);
            m_game.RunFrame();
            double promised = m_game.Investors.CurrentInvestorTotal + m_game.Investors.InvestorsGainedOnRestart;
            Open();
            Screen.OnRedButtonClicked();
            m_game.Play(1);
            Screen.OnRedButtonClicked();
            m_game.Play(2);
            // In the first round no world has ended yet, so the film cannot be hurried. In the
            // second it can.
            Assert.Equal(end == 2, Screen.HurryArea.Active);
            if (end == 2)
            {
                // Two clicks, 2 and 7 seconds into the film, finish it within 10 seconds instead
                // of 18. The animator must be back at speed 1 afterwards.
                Screen.HurryArea.Get<Button>()!.OnPointerClick();
                m_game.Play(5);
                Screen.HurryArea.Get<Button>()!.OnPointerClick();
                m_game.Play(3);
            }
            else
            {
                m_game.Play(Film);
            }

            Assert.Equal(promised, m_game.Investors.CurrentInvestorTotal, 1e-6);
            Assert.Equal((false, false, 1), (IsBlocked, Screen.HurryArea.Active, Screen.Animator.Speed));
            Popup.ClosePopup();
            m_game.Play(1);
        }
    }

    [Theory]
    [InlineData(.1)]
    [InlineData(1.6)]
    [InlineData(6)]
    [InlineData(12)]
    public void Whatever_switches_the_screen_off_the_input_comes_back(double moment)
    {
        Open();
        Screen.OnRedButtonClicked();
        m_game.Play(1);
        Screen.OnRedButtonClicked();
        m_game.Play(moment);
        // Switching the object off skips the usual closing of the popup, so the clean-up has to
        // work without it at each of these moments of the film.
        Popup.Object.Active = false;
        m_game.Play(Film);
        Assert.False(IsBlocked);
        Assert.Empty(Screen.CataclysmLocator.Children);
    }

    [Fact]
    public void A_film_that_never_ends_gives_way_to_the_new_world()
    {
        Open();
        Screen.OnRedButtonClicked();
        m_game.Play(1);
        Screen.OnRedButtonClicked();
        m_game.Play(2);
        // Without its scene the film cannot report its end. The input must still come free within
        // twice the usual time.
        Screen.CataclysmLocator.Children[0].Destroy();
        m_game.Play(2 * Film);
        Assert.False(IsBlocked);
    }

    /// <summary>
    /// Each mutant adds 2% income, so 151 add 302%. With 252 held, income grows from 604% to 906%,
    /// which is 50% more and worth it. With 253 it goes from 606% to 908%, just under 50%, and the
    /// raccoon advises waiting. With 30,000 the growth is about half a percent.
    /// </summary>
    [Theory]
    [InlineData(252, "New mutants: 151.\nIncome +302%, for ever.")]
    [InlineData(253, "The next world would be only 49% richer. Earn a little more first.")]
    [InlineData(30_000, "The next world would be only <1% richer. Earn a little more first.")]
    public void The_raccoon_says_whether_it_is_worth_it(double held, string advice)
    {
        EarnInvestors();
        m_game.Investors.AddSharesBonus(held);
        Open();
        Assert.Equal(advice, Screen.CataclysmWarning.Text);
    }

    /// <summary>Mutants come in fractions.</summary>
    [Theory]
    [InlineData(0, "+7")]
    [InlineData(7.4, "+1")]
    [InlineData(7.7, "+2")]
    public void The_count_rises_by_what_was_promised(double held, string gain)
    {
        m_game.Investors.AddSharesBonus(held);
        m_game.Buy(0);
        m_game.Give(2.1e10);
        m_game.RunFrame();
        double before = m_game.Investors.WholeInvestors;
        Open();
        Screen.OnRedButtonClicked();
        m_game.Play(1);
        double promised = Screen.DetonationGain.Value;
        Screen.OnRedButtonClicked();
        Assert.Equal(before + promised, m_game.Investors.WholeInvestors);
        m_game.Play(Film);
        Assert.Equal(gain, Screen.Reward.DetonationGainPraise.Text);
    }

    [Fact]
    public void The_raccoon_changes_his_mind_while_the_player_watches()
    {
        m_game.Investors.AddSharesBonus(30);
        Open();
        Assert.StartsWith("No new mutants yet. Earn ", Screen.CataclysmWarning.Text, StringComparison.Ordinal);
        // The earnings arrive while the popup is open, and the advice must follow without
        // reopening it.
        EarnInvestors();
        m_game.Play(1);
        Assert.Equal("New mutants: 121.\nIncome +242%, for ever.", Screen.CataclysmWarning.Text);
    }

    [Fact]
    public void A_young_world_after_rich_ones_lacks_more_than_nothing()
    {
        // Next to 1e90 a double cannot hold another 1e70, since it keeps about 16 digits. The text
        // must still speak of a tiny growth, not of nothing gained.
        m_game.Buy(0);
        m_game.Give(1e90);
        m_game.RunFrame();
        m_game.Controller.SharesSold();
        m_game.Buy(0);
        m_game.Give(1e70);
        Open();
        Assert.Equal("The next world would be only <1% richer. Earn a little more first.", Screen.CataclysmWarning.Text);
    }

    [Fact]
    public void A_newcomers_first_end_of_the_world_is_part_of_the_story()
    {
        TutorialManager tutorials = TutorialManager.Instance;
        // Both tutorials are forgotten first, so that they can run as for a newcomer.
        tutorials.Forget(TutorialType.CauseBrakmor, TutorialType.BrakmorIntro);
        tutorials.StartTutorial(TutorialType.CauseBrakmor);
        Open();
        Assert.Equal(5, Screen.CataclysmCharacterController.CharacterObjects.Count);
        m_game.Play(2);
        tutorials.SkipText();
        m_game.Play(1);
        // The story opens the glass itself, so a single press starts the film.
        Assert.Equal(State.RedButtonOpen, Screen.CurrentState);
        m_game.Play(1);
        Screen.OnRedButtonClicked();
        m_game.Play(Film);

        // This end belongs to the story and resets nothing. It leads on to the BrakmorIntro
        // tutorial, and stopping that closes the popup.
        Assert.Equal((0, false), (m_game.Controller.LifeTimeResets, IsBlocked));
        Assert.Empty(Screen.CataclysmCharacterController.CharacterObjects);
        Assert.True(tutorials.IsInProgress(TutorialType.BrakmorIntro));
        tutorials.StopTutorial(TutorialType.BrakmorIntro);
        m_game.Play(1);
        Assert.False(Popup.Object.Active);
        Assert.False(Screen.NUFEvent);
    }

    private void EarnInvestors()
    {
        m_game.Buy(0);
        // Tops the lifetime earnings up to exactly 1e13, whatever was earned before, so that the
        // expected counts of mutants hold. The frame lets the game work out the gain.
        m_game.Give(1e13 - m_game.Controller.LifeTimeEarnings);
        m_game.RunFrame();
    }

    private void Open()
    {
        Popup.OpenPopup();
        m_game.Play(1);
    }
}
