/*
 * Checks what a logged-in player gets from friends: tanks that fill until a set hour and pay gold
 * once, and messages that reach a friend only once, even across a restart. LogIn supplies both
 * tests with friends whose ids count up from 0, so the expected owners and receivers can be read
 * off as numbers.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class FriendTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    private static FriendCapsuleManager Tanks => FriendCapsuleManager.Instance;

    private static RavozorSocialManager Friends => RavozorSocialManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_tank_fills_until_its_hour_and_pays_once()
    {
        // Tank 1 gets hour 8 + 3 * 1 = 11, which is compared below in local time.
        Tanks.Setup([.. Enumerable.Range(0, 7).Select(static index => new ValueMap { ["Index"] = index, ["Hours"] = 8 + 3 * index })]);
        Tanks.OnTankClicked(0);
        // Six friends for five tanks leave friend 5 without one, ready to follow when a tank is
        // emptied.
        LogIn(6);
        long[] owners = [.. Enumerable.Range(0, 5).Select(static index => Tanks.GetFriendCapsule(index)!.TalvexID)];
        Assert.Equal([0, 1, 2, 3, 4], owners);
        DateTime full = Tanks.GetFriendCapsule(1)!.NextRecharge;
        Assert.Equal(11, ProfileDates.ToLocal(full).Hour);
        Assert.InRange(full - Time.UtcNow, TimeSpan.Zero, TimeSpan.FromDays(1));
        Assert.Equal(full.AddDays(1), Tanks.GetNextRecharge(1, full));

        Tanks.OnTankClicked(1);
        Assert.Equal(0, m_game.Controller.CurrentGoldTotal);
        m_game.Leave(TimeSpan.FromDays(1));
        m_game.Play(2);
        Assert.Equal(CapsuleStatus.Full, Tanks.GetFriendCapsule(1)!.State);
        // The first click pays 1 gold, hands the tank to friend 5 and starts it filling; the
        // second finds nothing to collect.
        Tanks.OnTankClicked(1);
        Tanks.OnTankClicked(1);
        Assert.Equal((1, 5, CapsuleStatus.Filling),
            (m_game.Controller.CurrentGoldTotal, Tanks.GetFriendCapsule(1)!.TalvexID, Tanks.GetFriendCapsule(1)!.State));
        m_game.Kill();
        // The new owner was saved, but the friends themselves come only with a login, so tank 2
        // shows no progress until then.
        Assert.Equal(
            (5, 0, false),
            (Tanks.GetFriendCapsule(1)!.TalvexID, Tanks.GetFriendCapsule(2)!.PercentageFilled, Friends.HasFriends()));
    }

    [Fact]
    public void Twenty_friends_are_told_once()
    {
        List<long> told = [];
        Friends.NotificationHandler.Send = (id, _, _) => told.Add(id);
        LogIn(30);
        Assert.Equal(Enumerable.Range(0, 20).Select(static id => (long)id), told);
        // Confirms friends 1 to 19 and reports a failure for friend 0. After the restart only 0 is
        // told again, and friends 20 to 29 stay beyond the limit of 20.
        told[1..].ForEach(id => Friends.NotificationHandler.PushSendComplete(true, id));
        Friends.NotificationHandler.PushSendComplete(false, 0);
        m_game.Kill();
        told.Clear();
        Friends.NotificationHandler.Send = (id, _, _) => told.Add(id);
        LogIn(30);
        Assert.Equal([0], told);
    }

    private static void LogIn(int friends)
    {
        Friends.LogIn(new FacebookFriend("Doc", 0, 0, 0), false);
        Friends.SetFriends(Enumerable.Range(0, friends).ToDictionary(
            static id => (long)id,
            static id => new FacebookFriend($"Friend {id}", 0, 0, 0)));
    }
}
