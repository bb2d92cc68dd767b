/*
 * Takes players through creating an account, logging in, renewing a token, signing in with another
 * service and logging out. Users and AuthService are called directly, while RunMachine drives the
 * task machines of UserLoginTaskMachineFactory, which get their input in a ValueMap. Account ids
 * start at 1001, and creating an anonymous account doesn't log it in.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class PlayerTests : BackendTest
{
    [Fact]
    public void A_login_tells_everybody_and_brings_friends_and_a_device()
    {
        Connect();
        Run(Users.CreateAnonymousUser());
        List<long?> heard = [];
        Users.LoginChanged += user => heard.Add(user?.TalvexID);
        LogInAgain("guid", Backend.Accounts[0].Logins[0].Token);
        // The device report may still be on its way when the login returns, so the test has to
        // wait for it.
        Until(() => Backend.CountOf("/device/set") == 1);
        Assert.Equal([1001], heard);
        Assert.Equal("BrakmorTolvin.Talvex.User", Users.CurrentUser!.ToString());

        Run(Users.CreateAnonymousUser());
        Assert.Equal(1002, Assert.Single(Run(Users.UpdateCurrentFriends()).Users).TalvexID);
        Assert.Single(Users.CurrentUserFriends);

        // An account of another service takes the place of the anonymous one, without a new login.
        Assert.True(Run(Users.UpgradeUser("facebook", "face")).Success);
        Assert.False(Users.CurrentUser.IsAnonymous);
        Users.Logout();
        // The upgrade raised no event, and the logout raises one with a null user.
        Assert.Equal([1001, null], heard);
    }

    /// <summary>
    /// The first row has no primary and fails, yet its id is already set, so go by the return value
    /// of Load and not by TalvexID. The second row loads with primary present but false.
    /// </summary>
    [Theory]
    [InlineData("""{"id":1,"name":"n","alias":"a","services":[{"type":"guid","id":"1"}]}""", false, 1)]
    [InlineData("""{"id":1,"name":"n","alias":"a","services":[{"type":"guid","id":5,"primary":false}]}""", true, 1)]
    [InlineData("""{"id":1,"name":"n","alias":"a","services":[3,{"type":"guid","primary":true}]}""", false, 0)]
    [InlineData("""{"id":"1","name":"n","alias":"a"}""", false, 0)]
    public void An_account_needs_a_primary_way_to_log_in(string json, bool isGood, long id)
    {
        var user = new User();
        Assert.Equal(isGood, user.Load((ValueMap)JSON.Deserialise(json)!));
        Assert.Equal(id, user.TalvexID);
    }

    [Fact]
    public void A_token_that_has_run_out_is_renewed_where_it_comes_from()
    {
        Connect();
        Run(Users.CreateAuthenticatedUser("facebook", "new"));
        // Backend knows the token "new", so the stored "old" one fails while no handler can fetch
        // another.
        var stored = new ValueMap { ["user"] = new User("facebook", "1", "old") };
        Assert.Equal(ServerTaskMachine.Result.Failure, RunMachine(UserLoginTaskMachineFactory.CreateAutoLogin(), stored));

        AuthServiceManager.Instance.AuthServiceHandlers = [new SceneObject("Facebook").Add<Facebook>()];
        Assert.Equal(ServerTaskMachine.Result.Success, RunMachine(UserLoginTaskMachineFactory.CreateAutoLogin(),
            new() { ["user"] = new User("facebook", "1", "old") }));
        Assert.Equal("new", Users.CurrentUser!.PrimaryAuthService!.Token);
    }

    [Fact]
    public void Whoever_signs_in_for_the_first_time_keeps_the_account_they_play_with()
    {
        FakeAccount player = LogIn();
        AuthServiceManager.Instance.AuthServiceHandlers = [new SceneObject("Facebook").Add<Facebook>()];
        // Backend has no account for this facebook token yet, so the flow ties it to the current
        // account instead of switching, and it becomes that account's first login.
        Assert.Equal(ServerTaskMachine.Result.Success,
            RunMachine(UserLoginTaskMachineFactory.CreateSignInWith(), new() { ["service"] = "facebook" }));
        Assert.Equal(player.Id, Users.CurrentUser!.TalvexID);
        Assert.Equal(("facebook", "new"), player.Logins[0]);
    }

    [Fact]
    public void A_step_that_breaks_down_ends_the_flow()
    {
        Connect();
        // A failing step must still end the machine; RunMachine would otherwise wait for a
        // callback that doesn't come.
        Assert.Equal(ServerTaskMachine.Result.Failure, RunMachine(UserLoginTaskMachineFactory.CreateAttach(), new()
        {
            ["service"] = "guid",
            ["user"] = new User("guid", "1", "1"),
        }));
    }

    [Fact]
    public void The_account_service_checks_before_it_asks_and_shows_no_secret()
    {
        Connect();
        AuthService accounts = Service<AuthService>();
        Assert.Null(Run(accounts.Login("token", "google", "android")));
        Assert.Null(Run(accounts.Login("token", "guid", "")));
        Assert.Null(Run(accounts.Create(new AppleGameCentreParams("url", "bundle", "player", 0, "salt", "signature"))));
        // The three refused calls sent nothing to these paths, which is also why the next account
        // gets the first id, 1001.
        Assert.DoesNotContain(Backend.Calls, static call => call.Path.StartsWith("/user/"));

        Assert.Equal(1001, Run(accounts.Create("secret", "guid"))!.Id);
        AuthResult login = Run(accounts.Login("secret", "guid", "android"))!;
        Assert.True(Users.IsCurrentUserAuthenticated);
        Assert.DoesNotContain("secret", login.ToString());
        Assert.DoesNotContain(login.SessionId, login.ToString());

        AttachResult attached = Run(accounts.Attach("face", "facebook"))!;
        Assert.Equal(2, attached.Account.AuthMethods.Count);
        Assert.Equal("guid", attached.Account.PrimaryAuthMethod!.AuthType);
        Assert.Single(Run(accounts.FindUsers("odin1_id", "1"))!);
        Assert.Empty(Run(accounts.Friends())!);
        // Creates the Netflix user only when the login gives null; "as object" lets the two
        // results meet in one expression.
        Assert.NotNull(Run(Users.LoginNetflix("profile", "access", "tv")) ?? Run(Users.CreateNetflixUser("profile", "access")) as object);
    }

    private void LogInAgain(string type, string token) => Assert.True(Run(Users.Login(type, token)).Success);

    /// <summary>
    /// TaskResult is read after the callback from Begin has come, since a machine may need several
    /// turns to finish.
    /// </summary>
    private ServerTaskMachine.Result RunMachine(ServerTaskMachine machine, ValueMap data)
    {
        bool isDone = false;
        machine.Begin(_ => isDone = true, data);
        Until(() => isDone);
        return machine.TaskResult;
    }

    private sealed class Facebook : AuthServiceHandler
    {
        public override string AuthServiceName => "facebook";

        public override Task<string> AuthenticateUser(bool presentUi) => Task.FromResult("new");
    }
}
