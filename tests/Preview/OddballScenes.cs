/*
 * Shows the oddballs in their rooms and the space base with its machine, album, cards and friends.
 * All scenes go through Start, which loads the game and gives the player a number of oddballs.
 * ShowRooms then buys rooms and scrolls to some of them, while Visit moves to the space base and
 * performs an act there once everything has settled.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Rules;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Preview;

/// <summary>The space base, the draws of its machine, the album and the cards. The time counts from the first sight.</summary>
internal static class OddballScenes
{
    public static void Register()
    {
        Scenes.Register("OddballRooms", static () => ShowRooms(0).Forget());
        Scenes.Register("WaitingOddballs", static () => ShowRooms(-1).Forget());
        Scenes.Register("OddballRooms2", static () => ShowRooms(3).Forget());
        Scenes.Register("OddballRooms3", static () => ShowRooms(6).Forget());
        Scenes.Register("OddballRooms4", static () => ShowRooms(8).Forget());
        Scenes.Register("SpaceBase", static () => Visit(static _ => { }, 2).Forget());
        Scenes.Register("FindFriends", static () => Visit(static _ => { }, 2, new FakeFriendsNetwork()).Forget());
        Scenes.Register("Friends", static () => Visit(static _ => LogIn(), 2, new FakeFriendsNetwork()).Forget());
        Scenes.Register("Friend", static () => Visit(static _ => CompareFriend(), 2, new FakeFriendsNetwork()).Forget());
        // The two draws differ only in how many oddballs the player has beforehand: 1 here, 10 for
        // the duplicate.
        Scenes.Register("NewOddball", static () => Visit(static space => Draw(space).Forget(), 1).Forget());
        Scenes.Register("Duplicate", static () => Visit(static space => Draw(space).Forget(), 10).Forget());
        Scenes.Register("Album", static () => Visit(static space => space.OnRavozorCollectionClicked(), 7).Forget());
        // Start gives the first seven, numbers 0 to 6, so number 3 is one the player has and
        // number 8 below is not.
        Scenes.Register("OddballCard", static () => Visit(static _ => Open(3), 7).Forget());
        Scenes.Register("UnknownOddball", static () => Visit(static _ => Open(8), 7).Forget());
    }

    private static void Open(int oddball) => PopupManager.Instance.Get(PopupNames.Oddball)!.Get<RavozorUIIndividualPopup>()!
        .OpenPopup(RavozorManager.Instance.Ravozors[oddball]);

    private static void LogIn()
    {
        string[] names = ["Ada Turnip", "Bo", "Cornelius", "Dot", "Emil"];
        RavozorSocialManager friends = RavozorSocialManager.Instance;
        friends.LogIn(new FacebookFriend("Doc", 0, 0, 0, "Doc"), true);
        // The position in the list serves as the friend's key, and times 7 as a figure that
        // differs for each: 0, 7, 14, 21 and 28.
        friends.SetFriends(names.Index().ToDictionary(static name => (long)name.Index, static name =>
            new FacebookFriend(name.Item, name.Index * 7, 386e6, 4.8e21, name.Item)));
    }

    private static void CompareFriend()
    {
        // The friends must be there before a tank can be clicked.
        LogIn();
        FriendCapsuleManager.Instance.OnTankClicked(1);
    }

    /// <summary>Accepts whoever it is after a look at the card.</summary>
    private static async Task Draw(SpaceBaseController space)
    {
        space.OnPurchaseRavozorClicked();
        Popup card = PopupManager.Instance.Get(PopupNames.OddballResult)!;
        // The click does not open the card at once, so closing it has to wait until it is open.
        await Wait.Until(() => card.IsOpen);
        await Wait.Seconds(1);
        card.ClosePopup();
    }

    /// <summary>Six rooms with their oddballs, and some who wait for theirs.</summary>
    private static async Task ShowRooms(int first)
    {
        await Start(10);
        TolvinGameController.Instance.AddCash(1e15, true);
        // A negative number buys a single room, which leaves most of the ten oddballs without one,
        // and scrolls to position 0. Otherwise ten rooms are bought, and 3 scrolls to position 4.
        foreach (CurrencyGenerator room in CurrencyGeneratorManager.Instance.Generators.Take(first < 0 ? 1 : 10))
        {
            room.Purchase();
        }

        await Wait.Seconds(1);
        Sector.Instance.ScrollTo(first + 1);
    }

    private static async Task Visit(Action<SpaceBaseController> act, int oddballs, IFriendsNetwork? network = null)
    {
        // Set before the game loads, and also when null, so that a network from an earlier showing
        // in the same process does not stay.
        RavozorSocialManager.Network = network;
        await Start(oddballs);
        ItemScrollAnimation places = TolvinUIController.Instance.arrowSelector!.ScrollingContent;
        TolvinUIController.Instance.arrowSelector.ShiftLeft();
        // The act works on the space base, so it waits until the shift to the left has finished
        // and then until no atlas is still on its way.
        await Wait.Until(() => !places.ScreenAnimation.IsPlaying);
        await Wait.Until(static () => Atlas.Waiting == 0);
        act(places.SpaceBase.Get<SpaceBaseController>()!);
    }

    private static async Task Start(int oddballs)
    {
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        TolvinGameController.Instance.AddGold(1240);
        // Take gives no error when there are fewer oddballs than asked for; the player then gets
        // them all.
        foreach (Ravozor oddball in RavozorManager.Instance.Ravozors.Take(oddballs))
        {
            RavozorManager.Instance.AddRavozor(oddball);
        }
    }
}
