/*
 * Checks how colonies travel between machines through a shared folder, and when the player is
 * asked which of two to keep. A single PlayedGame plays both machines in turn: GoTo switches it
 * between the data folders m_home and m_laptop, and Use or PlayWithoutFolder joins it to the
 * shared folder or cuts it off. Put writes files as if other machines had saved them. Questions to
 * the player are recorded in m_questions and answered with m_takesOther, and colonies that were
 * put aside are read with Kept.
 */
namespace BrakmorTolvin.Rules.Tests;

/// <summary>Machines that share a folder, each with a data folder of its own.</summary>
public sealed class SavedGamesTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("saved-games-").FullName;
    /// <summary>
    /// The limit is static. It is read here, before the constructor body raises it, so that Dispose
    /// can put the old value back.
    /// </summary>
    private readonly TimeSpan m_mostForFolder = CloudSaveManager.MostForFolder;
    private readonly string m_home;
    private readonly string m_laptop = PlayedGame.NewFolder();
    private readonly PlayedGame m_game;
    private readonly List<string> m_questions = [];
    /// <summary>
    /// Read at the moment of the question, so a test can set it after the game has started.
    /// </summary>
    private bool m_takesOther;

    public SavedGamesTests()
    {
        // The disk may be busy with other tests.
        CloudSaveManager.MostForFolder = TimeSpan.FromMinutes(1);
        // The answer is installed during a loading step, so that it's in place before the game can
        // ask about a colony found in the folder.
        m_game = new PlayedGame(_ => GameLoader.Instance.During(GameLoaderState.TolvinGameControllerStep, () =>
        {
            Cloud.AskPlayer = (_, other) =>
            {
                m_questions.Add(other.Machine);
                return Task.FromResult(m_takesOther);
            };
            return Task.CompletedTask;
        }));
        m_home = DataFolder.Path;
    }

    private static CloudSaveManager Cloud => CloudSaveManager.Instance;

    private double Gold => m_game.Controller.CurrentGoldTotal;

    public void Dispose()
    {
        CloudSaveManager.MostForFolder = m_mostForFolder;
        m_game.Dispose();
        // Deleted last, since the game may use the folder until it is disposed of.
        Directory.Delete(m_folder, true);
    }

    [Fact]
    public void The_player_goes_on_where_they_have_left_off_and_collects_nothing_twice()
    {
        ShareColony();
        Mission mission = MissionManager.Instance.GetMissionSlot(0)!.Mission!;
        mission.Skip();
        m_game.Buy(0);
        GoTo(m_laptop);
        MissionManager.Instance.GetMissionSlot(0)!.Mission!.Collect();
        m_game.RunFrame();
        double gold = Gold;
        // The colony started with 7 gold, so anything above that is the mission's reward,
        // collected on the laptop.
        Assert.True(gold > 7);

        GoTo(m_home);
        Assert.Equal(gold, Gold);
        // The slot may be empty or hold another mission, but a completed one could be collected a
        // second time at home.
        Assert.NotEqual(true, MissionManager.Instance.GetMissionSlot(0)!.Mission?.Complete);

        // A crash right after taking over doesn't make a stranger of the other machine. Unlike a killed process, this one has to stop writing.
        Cloud.Finish();
        m_game.Kill();
        Run(Wait.Until(() => m_game.Controller.CanSave));
        Run(Wait.Until(() => m_game.Controller.CanSave));
        m_game.Controller.AddGold(1);
        GoTo(m_laptop);
        Assert.Equal(gold + 1, Gold);
        Assert.Empty(m_questions);
        Assert.Empty(Kept());
    }

    [Fact]
    public void A_colony_that_was_not_chosen_is_kept_through_ordinary_evenings_until_it_is_taken_back()
    {
        ShareColony();
        // From the shared 7 gold the laptop goes to 107 and home to 27, each without knowing of
        // the other. The one question comes at home, where the laptop's colony is taken and the 27
        // are put aside.
        PlayWithoutFolder(m_laptop, 100);
        PlayWithoutFolder(m_home, 20);
        m_game.Give(1000);
        Assert.True(m_game.Rooms.GetGeneratorList(1)!.Purchase());
        m_takesOther = true;
        Use();
        GoTo(m_laptop);
        Use();
        Assert.Equal(107, Gold);
        GoTo(m_home);
        Assert.Equal((1, 107), (m_questions.Count, Gold));
        // The purchase was made in the colony that was put aside and must not leak into the chosen
        // one.
        Assert.False(m_game.Rooms.GetGeneratorList(1)!.EverPurchased);

        // Four visits with 1 gold each raise 107 to 111. None may ask again or push the kept
        // colony out.
        foreach (string machine in (string[])[m_laptop, m_home, m_laptop, m_home])
        {
            m_game.Controller.AddGold(1);
            GoTo(machine);
        }

        Assert.Single(m_questions);
        SavedGame kept = Assert.Single(Kept());
        Assert.Equal(1, kept.Environment);
        Assert.True(kept.TimePlayed > TimeSpan.Zero);
        // Taking back is an exchange: the 27 return to play and the 111 are kept instead.
        Run(Cloud.TakeBack(kept));
        Assert.Equal(27, Gold);
        Assert.Equal(111, GoldOf(Assert.Single(Kept())));

        // The choice holds everywhere.
        GoTo(m_laptop);
        Assert.Equal((1, 27), (m_questions.Count, Gold));
        Assert.Equal(111, GoldOf(Assert.Single(Kept())));
    }

    [Fact]
    public void Who_comes_back_to_a_game_left_open_goes_on_with_the_evening_on_the_other_machine()
    {
        ShareColony();
        MainLoop.SetHidden(true);
        // Hiding the game has to write it to the folder, and the next step needs that file.
        Until(() => Files().Any(static file => GoldOf(file) == 7));
        SavedGame left = Files().MaxBy(static file => file.Saved)!;
        m_game.Clock.Advance(TimeSpan.FromHours(10));
        Put("laptop", GoOn(left, 500, m_game.Clock.GetUtcNow().AddHours(-1)));
        double cash = m_game.Cash;
        MainLoop.SetHidden(false);
        Until(() => Gold == 500);
        // The other machine left the colony one hour ago, so five rooms earn 3600 × 5 = 18000 on
        // top, not the pay for the ten hours since this one was hidden.
        Assert.Equal(cash + 3600 * 5, m_game.Cash, 100.0);
        Assert.Empty(m_questions);
    }

    [Fact]
    public void A_folder_that_is_given_up_while_it_is_read_holds_nobody_up()
    {
        // The test needs a named pipe made by mkfifo, which Windows lacks.
        if (OperatingSystem.IsWindows())
        {
            return;
        }

        ShareColony();
        SavedGame left = Files().MaxBy(static file => file.Saved)!;
        MainLoop.SetHidden(true);
        // A colony that would normally raise a question. The folder is given up before the reading
        // ends, so it must neither be taken nor asked about.
        Put("stranger", new SavedGame("", "", Stranger(left)));
        string pipe = MakePipe(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-slow.json"));
        m_game.RunFrame(3600);
        MainLoop.SetHidden(false);
        Cloud.ChooseFolder(null).Forget();
        // Opening the pipe's other end releases the reader, whose late result must then be
        // ignored.
        File.WriteAllText(pipe, "");
        Until(() => m_game.Controller.IsEarning);
        Assert.Equal(7, Gold);
        Assert.Empty(m_questions);
    }

    [Fact]
    public void A_copied_data_folder_becomes_a_machine_of_its_own()
    {
        ShareColony();
        // The game has to let go of its files before they are copied.
        MainLoop.Quit();
        foreach (string file in Directory.GetFiles(m_home))
        {
            File.Copy(file, Path.Combine(m_laptop, Path.GetFileName(file)), overwrite: true);
        }

        Restart();
        PlayWithoutFolder(m_home, 200);
        PlayWithoutFolder(m_laptop, 100);
        Use();
        GoTo(m_home);
        Use();
        Assert.Empty(m_questions);
        GoTo(m_laptop);
        Assert.Single(m_questions);
        // Home has 7 + 200 and the laptop 7 + 100. Both being present shows that the copy doesn't
        // write over the file of the machine it was copied from.
        Assert.Superset(new HashSet<double> { 107, 207 }, Files().Select(GoldOf).ToHashSet());
    }

    [Fact]
    public void A_better_profile_is_never_lost_to_a_worse_one()
    {
        m_game.Investors.AddSharesBonus(50);
        Use();
        m_game.Controller.AddGold(1);
        Restart();
        SavedGame best = Assert.Single(Files());
        Put("worse", new SavedGame("", "", best.Profile.Replace("\"LifeTimeInvestorsEarned\":50", "\"LifeTimeInvestorsEarned\":5")));
        // Only the first 200 characters, like a file whose writing was cut short; it must not keep
        // the others from being read.
        File.WriteAllText(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-torn.json"), best.ToString()[..200]);
        Restart();
        Assert.Equal(50, m_game.Investors.LifeTimeInvestorsEarned);

        m_game.Controller.HardResetGame();
        Restart();
        Assert.Equal(50, Assert.Single(Kept()).Stats!.LifetimeMutants);

        // The folder helps when nothing on this machine can be read.
        Cloud.Finish();
        // Neither the current profile nor the last sound one is left, so the folder has to help.
        // The colony with 50 was put aside by the reset, which leaves the one with 5 as the best
        // on offer.
        m_game.KillAndChange(static () =>
        {
            KeyValueStorage.SetValue("SavedState", "damaged");
            KeyValueStorage.Remove("SavedStateSound");
        });
        LogLines.Take();
        Run(Wait.Until(() => m_game.Controller.CanSave));
        Assert.Equal(5, m_game.Investors.LifeTimeInvestorsEarned);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_is_held_for_long_still_brings_the_evening_on_the_other_machine(bool hasPlayedMeanwhile)
    {
        ShareColony();
        Put("evening", GoOn(Files().MaxBy(static file => file.Saved)!, 500, m_game.Clock.GetUtcNow()));
        FileStream held = File.Open(Directory.GetFiles(m_folder, "*-evening.json")[0], FileMode.Open, FileAccess.Read, FileShare.None);
        // With 100 milliseconds the start gives up on the locked file and goes on with its own 7
        // gold. The long limit returns afterwards, for the late reading.
        CloudSaveManager.MostForFolder = TimeSpan.FromMilliseconds(100);
        Restart();
        Assert.Equal(7, Gold);
        CloudSaveManager.MostForFolder = TimeSpan.FromMinutes(1);
        m_takesOther = true;
        // Without a purchase the other evening simply continues this colony and is taken silently.
        // With one the two have parted, so the player is asked and the 7 gold are kept.
        if (hasPlayedMeanwhile)
        {
            m_game.Buy(0);
        }

        held.Dispose();
        Until(() => Gold == 500);
        Assert.Equal(hasPlayedMeanwhile ? 1 : 0, m_questions.Count);
        Assert.Equal(hasPlayedMeanwhile ? [7.0] : [], Kept().Select(GoldOf));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_bought_while_a_colony_is_put_aside_goes_with_it(bool isAsked)
    {
        m_game.Buy(0);
        m_game.Controller.AddGold(7);
        Use();
        TaskCompletionSource<bool>? answer = null;
        // The answer is left open, so the test decides when the choice falls and what happens
        // right after it.
        Cloud.AskPlayer = (_, _) => (answer = new()).Task;
        var other = new SavedGame("", "", Stranger(CloudSaveManager.GetLocal()!));
        Put("stranger", other);
        m_game.TakeThread();
        Task change = isAsked ? Cloud.MeetOthers() : Cloud.TakeBack(other);
        if (isAsked)
        {
            Until(() => answer is not null);
            answer!.SetResult(true);
        }

        // The colony is on its way to the folder, and no frame has run since.
        m_game.Controller.ChangeAtOnce(() => m_game.Controller.AddGold(300));
        Run(change);
        Assert.Equal(500, Gold);
        Assert.Equal(307, GoldOf(Assert.Single(Kept())));
    }

    [Fact]
    public void A_choice_also_holds_where_the_folder_is_slow()
    {
        m_game.Buy(0);
        Use();
        Put("stranger", new SavedGame("", "", Stranger(CloudSaveManager.GetLocal()!)));
        Cloud.AskPlayer = static (_, _) =>
        {
            // The folder becomes slow only after the colonies were read and the question asked, so
            // this tests the carrying out of the choice alone.
            CloudSaveManager.MostForFolder = TimeSpan.Zero;
            return Task.FromResult(true);
        };
        m_game.TakeThread();
        Run(Cloud.MeetOthers());
        Assert.Equal(500, Gold);
    }

    [Fact]
    public void Nobody_knows_how_long_an_old_colony_was_played()
    {
        m_game.Buy(0);
        var profile = (ValueMap)JSON.Deserialise(CloudSaveManager.GetLocal()!.Profile)!;
        // Play that follows must not start the count at zero, which would pass off a few seconds
        // as the whole age of the colony.
        Assert.True(profile.Remove("SecondsPlayed"));
        m_game.KillAndChange(() => KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile)));
        Run(Wait.Until(() => m_game.Controller.CanSave));
        m_game.Play(1);
        m_game.Buy(0);
        Assert.Null(CloudSaveManager.GetLocal()!.TimePlayed);
    }

    [Fact]
    public void Quitting_waits_for_no_folder()
    {
        Use();
        if (!OperatingSystem.IsWindows())
        {
            // The game may not have written its file yet; then the name is put together from the
            // machine's stored identity.
            string file = Directory.GetFiles(m_folder, "*.json").FirstOrDefault()
                ?? Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-{Preferences.GetText("SavedGamesMachine")}.json");
            // Saving goes through a file with this ending, so a pipe in its place blocks the
            // writer. Quit must return all the same, and the purchase must come back from the
            // machine's own data folder.
            MakePipe(file + ".new");
        }

        m_game.Buy(0);
        CloudSaveManager.MostForFolder = TimeSpan.FromMilliseconds(100);
        MainLoop.Quit();
        Restart();
        Assert.Equal(1, m_game.Room(0).CurrentCount);
    }

    /// <summary>Whoever opens a pipe waits until somebody opens its other end.</summary>
    private static string MakePipe(string file)
    {
        System.Diagnostics.Process.Start("mkfifo", file).WaitForExit();
        return file;
    }

    private static double GoldOf(SavedGame game) => ((ValueMap)JSON.Deserialise(game.Profile)!).GetDouble("CurrentGoldTotal");

    /// <summary>The colony as somebody has left it on another machine.</summary>
    private static SavedGame GoOn(SavedGame game, int gold, DateTimeOffset left)
    {
        var profile = (ValueMap)JSON.Deserialise(game.Profile)!;
        var lineage = Lineage.Of(profile);
        // A deed noted on the game's own lineage makes the result its successor, which the game
        // can follow without asking.
        lineage.NoteDeed();
        lineage.SaveTo(profile);
        profile["CurrentGoldTotal"] = gold;
        profile["TimeStampUtc"] = ProfileDates.ToSeconds(left.UtcDateTime);
        // Without the saved clock, the stamp set above decides how long the colony has been left.
        profile.Remove("Clock");
        return new SavedGame("Laptop", "", JSON.Serialise(profile));
    }

    /// <summary>A colony that has come further and has nothing to do with this one.</summary>
    private static string Stranger(SavedGame game)
    {
        var profile = (ValueMap)JSON.Deserialise(game.Profile)!;
        // An unrelated lineage, so the colony can't be taken for a continuation, and 1000
        // investors put it ahead of the test's own.
        profile["Lineage"] = "stranger.1";
        profile.GetMap("InvestorData")!["LifeTimeInvestorsEarned"] = 1000;
        profile["CurrentGoldTotal"] = 500;
        return JSON.Serialise(profile);
    }

    /// <summary>
    /// Files that parse to null are dropped by OfType, so a count covers readable games only.
    /// </summary>
    private List<SavedGame> Files() =>
        [.. Directory.GetFiles(m_folder, "*.json").Select(static file => SavedGame.Parse(FileSwap.ReadText(file))).OfType<SavedGame>()];

    private IReadOnlyList<SavedGame> Kept()
    {
        m_game.TakeThread();
        Task<IReadOnlyList<SavedGame>> kept = Cloud.ReadKept();
        Run(kept);
        return kept.Result;
    }

    private void Put(string machine, SavedGame game) =>
        File.WriteAllText(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-{machine}.json"), game.ToString());

    /// <summary>Both machines have the colony, with five greenhouses and 7 gold.</summary>
    private void ShareColony()
    {
        m_game.Buy(0, 5);
        m_game.Controller.AddGold(7);
        Use();
        // The laptop joins with an untouched colony and takes the shared one without a question.
        // The way back leaves home as the machine in play, which the tests rely on.
        GoTo(m_laptop);
        Use();
        GoTo(m_home);
        Assert.Empty(m_questions);
    }

    private void PlayWithoutFolder(string machine, int gold)
    {
        // GoTo would also start the game anew, so it's skipped when the machine is already in
        // play.
        if (DataFolder.Path != machine)
        {
            GoTo(machine);
        }

        m_game.TakeThread();
        Run(Cloud.ChooseFolder(null));
        m_game.Controller.AddGold(gold);
        m_game.Give(gold * 1e6);
        m_game.Controller.SaveAction();
    }

    private void GoTo(string machine)
    {
        m_game.GoTo(machine);
        // Until the game may save, a colony from the folder can still replace the one in play, and
        // a test's changes with it.
        Run(Wait.Until(() => m_game.Controller.CanSave));
    }

    private void Restart()
    {
        m_game.Restart();
        Run(Wait.Until(() => m_game.Controller.CanSave));
    }

    private void Use()
    {
        m_game.TakeThread();
        Run(Cloud.ChooseFolder(m_folder));
    }

    private void Until(Func<bool> condition) => m_game.Until(condition);

    private void Run(Task task)
    {
        m_game.Until(() => task.IsCompleted);
        // A failed task counts as completed too; this call throws its exception into the test.
        task.GetAwaiter().GetResult();
    }
}
