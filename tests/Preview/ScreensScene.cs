using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using Row = System.Collections.Generic.Dictionary<string, object?>;

namespace BrakmorTolvin.Preview;

/// <summary>The screens that the main screen opens, for a player who has come some way.</summary>
internal static class ScreensScene
{
    private static readonly string[] s_rooms =
        ["Greenhouse", "Canteen", "Laundry", "Arcade", "Gym", "Cinema", "Laboratory", "Brewery", "RobotWorkshop", "Reactor"];

    public static void Register()
    {
        foreach (string name in (string[])[PopupNames.Upgrades, PopupNames.Settings, PopupNames.Credits])
        {
            Scenes.Register(name, () => Compose(name));
        }
    }

    private static void Compose(string name)
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("preview").FullName;
        Scenes.Load(GameScenes.Game, additive: true);
        Open(name).Forget();
    }

    private static async Task Open(string name)
    {
        await Wait.Frames(2);
        UpgradesManager.Instance.Upgrades.Setup([.. Upgrades("Upgrade", 3, 2.5e11, "Money")]);
        InvestorManager.Instance.Upgrades.Setup([.. Upgrades("Mutation", 2, 10, "Investor")]);
        ShopManager.Instance.Setup([Item("InvestorClaim", 250), Item("TimeWarp7", 100), Item("TimeWarp1", 20), Item("Multiplier3x", 50), Item("Wheel4x", 500)]);
        ShopManager.Instance.SetupCoinCloner([new Row { ["NumMultipliers"] = 0, ["Cost"] = 50 }]);
        TolvinGameController.Instance.AddCash(4.82e12, true);
        TolvinGameController.Instance.AddGold(240);
        InvestorManager.Instance.AddSharesBonus(386);
        PopupManager.Instance.Get(name)!.OpenPopup();
    }

    private static IEnumerable<Row> Upgrades(string kind, int perRoom, double firstPrice, string cashType)
    {
        double price = firstPrice;
        for (int level = 1; level <= perRoom; level++)
        {
            for (int room = 0; room < s_rooms.Length; room++, price *= 1.7)
            {
                yield return new Row
                {
                    ["ObjectId"] = $"{kind}_{s_rooms[room]}{level}",
                    ["Game"] = ((TopicType)room).ToString(),
                    ["Type"] = "Profit",
                    ["Amount"] = 200,
                    ["Cost"] = Math.Round(price),
                    ["CashType"] = cashType,
                };
            }
        }
    }

    private static Row Item(string objectId, int cost) => new() { ["ObjectId"] = objectId, ["Cost"] = cost, ["CashType"] = "Gold" };
}
