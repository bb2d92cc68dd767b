using BrakmorTolvin.Game;
using BrakmorTolvin.Store;
using BrakmorTolvin.Tests;

// A machine on which somebody plays the whole game without a window, as another process tells: it may be killed at any moment.
// Arguments: the data folder, the shared folder, the date in seconds since 1970, and whether the player prefers colonies from elsewhere.
// After the start and each command it writes ">" and the profile.
bool takesOther = args[3] == "other";
using var game = new PlayedGame(
    _ => GameLoader.Instance.During(GameLoaderState.TolvinGameControllerStep, () =>
    {
        CloudSaveManager.Instance.AskPlayer = (_, _) => Task.FromResult(takesOther);
        return Task.CompletedTask;
    }),
    dataFolder: args[0],
    now: DateTimeOffset.FromUnixTimeSeconds(long.Parse(args[2])));
game.Until(() => game.Controller.CanSave);
if (CloudSaveManager.Instance.Folder is null)
{
    game.TakeThread();
    Task choosing = CloudSaveManager.Instance.ChooseFolder(args[1]);
    game.Until(() => choosing.IsCompleted);
}

Tell();
while (Console.ReadLine()?.Split(' ') is [var command, .. var values])
{
    switch (command)
    {
        case "buy":
            game.Buy(0);
            break;
        case "present":
            game.TakeThread();
            PurchaseManager.Instance.PurchaseProduct(StoreManager.Instance.Catalogue["XSmall"]).Forget();
            game.Play(3);
            break;
        case "mission":
            Mission? mission = MissionManager.Instance.GetMissionSlot(0)!.Mission;
            mission?.Skip();
            mission?.Collect();
            game.RunFrame();
            game.Controller.SaveData(false);
            break;
        case "hide":
            MainLoop.SetHidden(true);
            CloudSaveManager.Instance.Finish();
            break;
        case "show":
            game.Clock.Advance(TimeSpan.FromSeconds(long.Parse(values[0])));
            game.Clock.ChangeDate(TimeSpan.FromSeconds(long.Parse(values[1])));
            MainLoop.SetHidden(false);
            game.Until(() => game.Controller.IsEarning);
            break;
        case "quit":
            MainLoop.Quit();
            Preferences.Save();
            Tell();
            Environment.Exit(0);
            break;
    }

    Tell();
}

void Tell() => Console.WriteLine(">" + KeyValueStorage.GetValue("SavedState", "")!.ToString(null).ReplaceLineEndings(""));
