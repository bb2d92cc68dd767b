/*
 * Checks how the game starts: the order of the steps, features that fail or dawdle, saving for
 * newcomers, and game data that is missing, bad or replaced. The function handed to PlayedGame
 * hooks into the GameLoader before the steps run, to listen, add work or set remote data.
 * Afterwards the tests look at the loader's state, the log lines and the rooms. LogLines.Take
 * hands out what was logged so far, so a later call shows only what is new.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class GameLoaderTests
{
    [Fact]
    public void A_returning_player_passes_every_step_in_order()
    {
        List<GameLoaderState> steps = [];
        using var game = new PlayedGame(_ => GameLoader.Instance.LoadStateChanged += steps.Add);
        // Enum.GetValues returns the values in ascending order, so the steps must be passed in the
        // order of their numbers. A new step needs a fitting number, or an exception here like
        // TutorialStep, which a returning player skips.
        Assert.Equal(Enum.GetValues<GameLoaderState>().Except([GameLoaderState.None, GameLoaderState.TutorialStep]), steps);
        Assert.True(game.Controller.GoodToGo);
        Assert.Empty(LogLines.Take());
    }

    [Fact]
    public void Features_can_neither_stop_nor_hold_up_the_start()
    {
        // Stays unfinished until the test says otherwise, like a server that doesn't answer. The
        // loader has to give up on it within the 11 played.
        var late = new TaskCompletionSource();
        using var game = new PlayedGame(_ =>
        {
            GameLoader.Instance.During(GameLoaderState.TalvexStep, static () => throw new InvalidOperationException("No backend"));
            GameLoader.Instance.During(GameLoaderState.LoadRemoteDataStep, () => late.Task);
        });
        game.Play(11);
        Assert.Equal(GameLoaderState.GameLoaded, GameLoader.Instance.LoadState);
        // Exactly one line: the exception is told, while giving up on the slow task logs nothing
        // yet.
        Assert.Contains("No backend", Assert.Single(LogLines.Take()));

        // What nobody waits for any more is still told.
        game.TakeThread();
        late.SetException(new IOException("Too late"));
        game.Play(1);
        Assert.Contains("Too late", Assert.Single(LogLines.Take()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_newcomers_progress_is_saved_from_the_end_of_the_first_tutorial_on(bool canStartTutorials)
    {
        using var game = new PlayedGame(_ => GameLoader.Instance.LoadStateChanged += step =>
        {
            if (step == GameLoaderState.CloudStep)
            {
                TutorialManager.Instance.Forget(TutorialType.SilverRoom);
                if (!canStartTutorials)
                {
                    // While one runs, no other can start.
                    TutorialManager.Instance.StartTutorial(TutorialType.SilverRoom);
                }

                // Without its first tutorial the player counts as a newcomer in both cases. If
                // SilverRoom is running, the intro can't start, so the game is ready at once and
                // saves; otherwise it waits for the intro.
                TutorialManager.Instance.Forget(TutorialType.BrakmorIntro);
            }
        });
        Assert.Equal(!canStartTutorials, game.Controller.GoodToGo);
        game.Buy(0);
        // Buying a room saves nothing while the intro is pending. In the other case the purchase
        // is stored already.
        Assert.Equal(!canStartTutorials, KeyValueStorage.Contains("SavedState"));
        game.Play(20);
        // The room earns the same in both cases, so only the saving waits, not the game.
        Assert.Equal(24, game.Cash);

        // Ending the intro by hand saves at once, with no further play needed.
        TutorialManager.Instance.StopTutorial(TutorialType.BrakmorIntro);
        Assert.True(KeyValueStorage.Contains("SavedState"));
    }

    [Fact]
    public void A_game_without_data_asks_the_player_and_tries_again()
    {
        using var game = new PlayedGame(static _ => GameScreens.Register(), data: "{}");
        MessageBox question = Assert.Single(Scenes.FindAll<MessageBox>());
        question.Choose(0);
        game.Play(1);

        // The data is still empty, so the first retry must bring a new question, and the old box
        // must have gone for Single to pass.
        question = Assert.Single(Scenes.FindAll<MessageBox>());
        // Put right before the answer, because the answer starts the next try.
        game.Data = PlainGameData.Text;
        question.Choose(0);
        game.Play(1);
        Assert.Equal(GameLoaderState.GameLoaded, GameLoader.Instance.LoadState);
        Assert.True(game.Room(0).Purchase());
    }

    /// <summary>
    /// Texts that must all be refused: broken or misshapen JSON, a missing table or row, a doubled
    /// row, and values of the wrong kind or out of range. Those built with PlainGameData.With
    /// differ from good data in one place only, so a single check that is dropped shows up.
    /// </summary>
    public static TheoryData<string> BadGameData =>
    [
        "",
        "{\"results\": [",
        "[1, 2]",
        "{\"results\": [{\"name\": \"Games\", \"pattern\": 5}]}",
        PlainGameData.Without("Games"),
        PlainGameData.With("Games", static rows => rows.RemoveAt(60)),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[1]!)[1] = 5),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[7]!)[1] = -5),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[7]!)[2] = "soon"),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[7]!)[2] = 0),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[7]!)[3] = 1e308),
        PlainGameData.With("Games", static rows => ((List<object?>)rows[7]!)[5] = "Bridge"),
        PlainGameData.With("Casinos", static rows => ((List<object?>)rows[2]!)[1] = double.NaN),
        PlainGameData.With("GameLevels", static rows => rows.RemoveAt(2)),
        PlainGameData.With("Upgrades", static rows => rows.Add(rows[1])),
        PlainGameData.With("CoinCloner", static rows => ((List<object?>)rows[1]!)[1] = 0),
    ];

    [Theory]
    [MemberData(nameof(BadGameData))]
    public void Bad_game_data_from_elsewhere_gives_way_to_the_games_own(string remote)
    {
        using var game = new PlayedGame(_ => GameLoader.Instance.RemoteGameData = remote);
        // Refused data is reported once, not once per faulty value, and no data at all isn't
        // reported.
        Assert.Equal(remote == "" ? 0 : 1, LogLines.Take().Length);
        game.Buy(0);
        game.Buy(9, environment: 5);
        // One purchase raises the price by 7 percent, from 4e9 to 4.28e9. This and the two checks
        // below look at different tables, so no part of the bad data may have slipped in.
        Assert.Equal(4e9 * 1.07, game.Room(9, 5).Price, 1.0);
        Assert.Equal(4, game.Upgrades.Upgrades.Count);
        Assert.Equal(50, ShopManager.Instance.GetCoinClonerCost());
    }

    [Fact]
    public void Good_game_data_from_elsewhere_counts()
    {
        // Row 1 belongs to room 0 and its field 3 is the value, as the check below shows; row 0 is
        // not a room.
        string remote = PlainGameData.With("Games", static rows => ((List<object?>)rows[1]!)[3] = 50);
        using var game = new PlayedGame(_ => GameLoader.Instance.RemoteGameData = remote);
        Assert.Equal(50, game.Buy(0).ModifiedValue);
    }

    [Fact]
    public void A_sequencer_is_done_after_its_last_piece()
    {
        using var game = new PlayedGame();
        List<int> done = [];
        // The first piece needs three frames and the second is done as soon as it is called. The
        // order 1, 2 therefore shows that the second isn't started before the first has ended.
        var sequencer = GameLoaderSequencer.New(
            async () =>
            {
                await Wait.Frames(3);
                done.Add(1);
            },
            () =>
            {
                done.Add(2);
                return Task.CompletedTask;
            });
        Task waiting = GameLoaderSequencer.Yield(sequencer);
        game.Play(3);
        Assert.True(waiting.IsCompleted);
        Assert.Equal([1, 2], done);
    }
}
