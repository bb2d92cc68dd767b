#if DEBUG
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the developer menu. No scene has it: it comes when a developer presses F10.</summary>
public static class DebugMenuLayout
{
    public const string PopupName = "DebugMenu";

    private const float Width = 652;
    private const float Left = 20;
    private const float Inner = Width - Left * 2;
    private const float SliderHeight = 44;
    private const float CommandWidth = 198;
    private const float CommandHeight = 50;

    public static void Open()
    {
        if (!PopupManager.Exists)
        {
            return;
        }

        PopupManager popups = PopupManager.Instance;
        if (popups.Get(PopupName) is null)
        {
            using (Composition.Begin())
            {
                Compose(popups.Object);
            }
        }

        popups.Get(PopupName)!.OpenPopup();
    }

    private static void Compose(SceneObject layer)
    {
        SceneObject item = layer.Popup(PopupName).Object;
        SceneObject page = item.Sheet(Width, 1086);
        page.IconButton(Width - 74, 16, 56, 56, Theme.Red, Icon.Close, item.Get<Popup>()!.ClosePopup).WithSound(TolvinSound.close);
        Label amount = page.Text(Left, 20, 300, 48, "", TextStyle.Name);
        Label language = page.Text(Left + 300, 20, 230, 48, "", TextStyle.Name);
        Scrollbar coins = AddSlider(page, 84);
        Scrollbar thousands = AddSlider(page, 84 + SliderHeight + 10);
        DebugMenu menu = item.Add<DebugMenu>(menu =>
            (menu.CoinSlider, menu.CoinMultiplier, menu.CoinSuffix, menu.LanguageLabel) = (coins, thousands, amount, language));

        SceneObject grid = page.AddRect("Commands", Left, 200, Inner, 870);
        grid.Add<GridLayout>(static layout =>
            (layout.Columns, layout.CellSize, layout.Spacing) = (3, new Vector2(CommandWidth, CommandHeight), new Vector2(9, 8)));
        foreach ((string name, Action command) in Commands(menu))
        {
            AddCommand(grid, Theme.Purple, command).Text = name;
        }

        List<Action> names = [];
        foreach ((Func<string> name, Action command) in Choices(menu))
        {
            Label label = AddCommand(grid, Theme.Blue, command + WriteNames);
            names.Add(() => label.Text = name());
        }

        item.Get<Popup>()!.OnEnterAnimationStart += WriteNames;

        void WriteNames() => names.ForEach(static write => write());
    }

    private static Label AddCommand(SceneObject grid, uint colour, Action command) =>
        grid.Button(0, 0, CommandWidth, CommandHeight, colour, null, command, textSize: 18).Face!.Object.GetBelow<Label>()!;

    private static Scrollbar AddSlider(SceneObject page, float y)
    {
        SceneObject track = page.Plate(Left, y, Inner, SliderHeight, ScrollBars.Track);
        SceneObject handle = track.AddRect("Handle").Fill(ScrollBars.Handle);
        return track.Add<Scrollbar>(bar => (bar.Direction, bar.Handle, bar.HandleSize, bar.Value) = (Axis.Horizontal, handle.Rect, .1f, 0));
    }

    private static void ToggleBanner()
    {
        if (Advertising.GetExistingBanner() is { } banner)
        {
            banner.Destroy();
        }
        else
        {
            Advertising.LoadBanner(Banner.AdPosition.Bottom, Banner.AdSize.Size_320x50);
        }
    }

    /// <summary>These say what they are set to.</summary>
    private static (Func<string> Name, Action Command)[] Choices(DebugMenu menu) =>
    [
        (static () => $"Only new oddballs: {OnOrOff(RavozorManager.Instance.AlwaysUniqueRavozor)}",
            static () => RavozorManager.Instance.AlwaysUniqueRavozor ^= true),
        (static () => $"Only visitors: {OnOrOff(FairieManager.Instance.SpecialEnemyParams.OnlySpawnSpecialEnemy)}",
            DebugMenu.SetSpecialEnemyToSpawn),
        (() => $"End by: {menu.NextEnd}", menu.IncrementBrakmor),
        (() => $"Tanks: {menu.TankState}", menu.SetTankAnimationState),
        (static () => "Previous oddball", menu.PreviousRavozor),
        (() => $"Add {menu.NextOddball}", menu.AddRavozor),
        (static () => "Next oddball", menu.NextRavozor),
    ];

    private static string OnOrOff(bool isOn) => isOn ? "on" : "off";

    private static (string Name, Action Command)[] Commands(DebugMenu menu) =>
    [
        ("Add coins", menu.AddCoins),
        ("Add gold", menu.AddGold),
        ("Add mutants", menu.AddMutants),
        ("No coins", menu.ZeroCoins),
        ("An hour", static () => DebugMenu.AddTime(3600)),
        ("A day", static () => DebugMenu.AddTime(86400)),
        ("Language -", menu.DecrementLanguage),
        ("Language +", menu.IncrementLanguage),
        ("Next tutorial", DebugMenu.AdvanceNUF),
        ("All tutorials", DebugMenu.SkipNUF),
        ("Open everything", DebugMenu.UnlockAll),
        ("Buy all rooms", DebugMenu.PurchaseAll),
        ("No boost", DebugMenu.ResetMultiplier),
        ("Boost -10 min", static () => DebugMenu.ReduceMultiplierTime(10)),
        ("Boost -1 min", static () => DebugMenu.ReduceMultiplierTime(1)),
        ("Critter", DebugMenu.SpawnCritter),
        ("Drone", DebugMenu.SpawnIVIDrone),
        ("Drone is due", DebugMenu.ResetIVIDrone),
        ("Visitor", DebugMenu.SpawnSpecialCritter),
        ("Incident", DebugMenu.SpawnIncidentNow),
        ("Incident soon", static () => DebugMenu.SpawnIncidentWithDelay().Forget()),
        ("190 pests", static () => DebugMenu.SetPestsSquished(190)),
        ("1990 pests", static () => DebugMenu.SetPestsSquished(1990)),
        ("9990 pests", static () => DebugMenu.SetPestsSquished(9990)),
        ("9 incidents", static () => DebugMenu.SetIncidentsFinished(9)),
        ("99 incidents", static () => DebugMenu.SetIncidentsFinished(99)),
        ("999 incidents", static () => DebugMenu.SetIncidentsFinished(999)),
        ("Test adverts", FakeAdScreens.TakeOver),
        ("Service's adverts", static () => Advertising.GetProvider<IronSourceProvider>()?.LaunchTestSuite()),
        ("Banner", ToggleBanner),
        ("Offerwall", static () => Advertising.ShowOfferwall()),
        ("Missions now", static () => MissionManager.Instance.ResetTimersDebug()),
        ("10 free capsules", static () => RavozorManager.Instance.AddFreeSpins(10)),
        ("All oddballs", DebugMenu.AddAllRavozors),
        ("Reset profile", menu.ResetProfile),
        ("Reset everything", menu.HardReset),
    ];
}
#endif
