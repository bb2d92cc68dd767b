namespace BrakmorTolvin.Rules.Tests;

public sealed class SavedGamesTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("saved-games-").FullName;
    private readonly PlayedGame m_game = new();

    private static CloudSaveManager Cloud => CloudSaveManager.Instance;

    public void Dispose()
    {
        m_game.Dispose();
        Directory.Delete(m_folder, true);
    }

    [Fact]
    public void Two_machines_go_on_from_each_other_and_the_player_chooses_when_both_went_on()
    {
        m_game.Buy(0, 5);
        Use();
        MainLoop.Quit();
        SavedGame first = Assert.Single(Read());

        // Another machine has taken this profile over and gone on.
        Put("other", Better(first, 1000) with { Follows = first.ProfileGUID });
        Restart();
        Assert.Equal(1000, m_game.Controller.CurrentGoldTotal);

        // Both go on.
        m_game.Buy(0);
        Restart();
        Put("other", Better(first, 2000));
        List<string> asked = [];
        Ask(false);
        Assert.Equal(1000, m_game.Controller.CurrentGoldTotal);
        Ask(true);
        Assert.Single(asked);
        Put("other", Better(first, 3000));
        Ask(true);
        Assert.Equal((2, 3000), (asked.Count, m_game.Controller.CurrentGoldTotal));
        Assert.Contains("\"CurrentGoldTotal\":1000", KeyValueStorage.GetValue("SavedStateReplaced", null)!.ToString(null));

        void Ask(bool takesOther)
        {
            Cloud.AskPlayer = (local, _) =>
            {
                asked.Add(local);
                return Task.FromResult(takesOther);
            };
            Run(Cloud.MeetOthers());
        }
    }

    [Fact]
    public void A_better_profile_is_never_lost_to_a_worse_one()
    {
        m_game.Investors.AddSharesBonus(50);
        Use();
        Restart();
        SavedGame best = Assert.Single(Read());
        Put("worse", best with { Profile = best.Profile.Replace("\"LifeTimeInvestorsEarned\":50", "\"LifeTimeInvestorsEarned\":5") });
        File.WriteAllText(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-torn.json"), best.ToString()[..200]);
        Restart();
        Assert.Equal(50, m_game.Investors.LifeTimeInvestorsEarned);

        m_game.Controller.HardResetGame();
        Restart();
        string kept = Assert.Single(Directory.GetFiles(m_folder, "*.kept-*"));
        Assert.Equal(50, SavedGame.Parse(File.ReadAllText(kept))!.Stats!.LifetimeMutants);
        Assert.Equal(3, Directory.GetFiles(m_folder, "*.json").Length);
    }

    [Fact]
    public void Quitting_waits_for_no_folder()
    {
        Use();
        if (!OperatingSystem.IsWindows())
        {
            // Whoever opens a pipe that nobody reads waits for ever.
            string file = Directory.GetFiles(m_folder, "*.json").FirstOrDefault()
                ?? Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-{Preferences.GetText("SavedGamesMachine")}.json");
            System.Diagnostics.Process.Start("mkfifo", file + ".new").WaitForExit();
        }

        m_game.Buy(0);
        long start = Environment.TickCount64;
        MainLoop.Quit();
        Assert.InRange(Environment.TickCount64 - start, 0, 5000);
        Restart();
        Assert.Equal(1, m_game.Room(0).CurrentCount);
    }

    private static SavedGame Better(SavedGame game, int gold)
    {
        var profile = (ValueMap)JSON.Deserialise(game.Profile)!;
        profile["CurrentGoldTotal"] = gold;
        profile.GetMap("InvestorData")!["LifeTimeInvestorsEarned"] = gold;
        profile["ProfileGUID"] = $"gold {gold}";
        return game with { Profile = JSON.Serialise(profile) };
    }

    private List<SavedGame> Read() => [.. Directory.GetFiles(m_folder, "*.json").Select(static file => SavedGame.Parse(File.ReadAllText(file))!)];

    private void Put(string machine, SavedGame game) =>
        File.WriteAllText(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-{machine}.json"), game.ToString());

    private void Restart()
    {
        m_game.Restart();
        Run(Wait.Until(() => m_game.Controller.CanSave));
    }

    private void Use() => Run(Cloud.ChooseFolder(m_folder));

    private void Run(Task task)
    {
        while (!task.IsCompleted)
        {
            m_game.RunFrame(0.001);
            Thread.Sleep(1);
        }

        task.GetAwaiter().GetResult();
    }
}
