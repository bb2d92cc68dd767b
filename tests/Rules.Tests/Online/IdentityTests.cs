/*
 * Checks how the game logs its player in at a fake backend: which identity it stores, which
 * failures may replace that identity, and when it tries again by itself. Tests build the managers
 * with Compose or Start, log in with Login, and act out a new process with Restart, which closes
 * the storage but leaves the backend and its accounts as they are. Faults and refusals are set on
 * Backend and lifted with Mend. Delays are measured by the frames a test runs, given as a count
 * and a length.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules.Tests;

public sealed class IdentityTests : BackendTest
{
    private VXOTalvexManager m_manager = null!;

    [Fact]
    public void The_player_stays_the_same_and_their_token_is_in_no_plain_file()
    {
        Start();
        Assert.True(Login());
        FakeAccount player = Assert.Single(Backend.Accounts);
        Assert.Equal(player.Id, m_manager.TalvexID);
        // The backend's token must not be readable in the stored value, yet the login after the
        // restart has to reach the same account with what is stored.
        Assert.DoesNotContain(player.Logins[0].Token, (string)KeyValueStorage.GetValue("TALX_user_auth_token", "")!);

        Restart();
        Assert.True(Login());
        Assert.Single(Backend.Accounts);
        Assert.Equal(player.Id, m_manager.TalvexID);
    }

    [Theory]
    [InlineData(Fault.Offline)]
    [InlineData(Fault.LostAnswer)]
    [InlineData(Fault.Cut)]
    [InlineData(Fault.ServerError)]
    [InlineData(Fault.HotelPage)]
    public void A_login_that_fails_on_the_way_changes_nothing_about_the_player(Fault fault)
    {
        // The helper ends with a restart, so the login that is broken here is the first of a new
        // run.
        StartWithFacebook();
        Backend.Break("/user/login/login", fault);
        Assert.False(Login());
        Assert.Equal(("facebook", 1001), Stored());

        Backend.Mend();
        Restart();
        Assert.True(Login());
        Assert.Equal(1001, Users.CurrentUser!.TalvexID);
    }

    /// <summary>
    /// The first two errors speak of the service, so facebook and 1001 stay stored. The other two
    /// speak of the account, so the type falls back to guid and the id to 0.
    /// </summary>
    [Theory]
    [InlineData(Error.ServiceUnavailable, "facebook", 1001)]
    [InlineData(Error.InternalError, "facebook", 1001)]
    [InlineData(Error.InvalidFacebookToken, "guid", 0)]
    [InlineData(Error.LoginIncorrect, "guid", 0)]
    public void Only_a_word_about_the_account_brings_the_anonymous_one_back(Error error, string type, long id)
    {
        StartWithFacebook();
        Backend.Refuse("/user/login/login", error);
        Assert.False(Login());
        Assert.Equal((type, id), Stored());
        Assert.DoesNotContain(Backend.Accounts[0].Logins, static login => login.Token == KeyValueStorage.GetValue("TALX_user_auth_id", null));

        Backend.Mend();
        Restart();
        Assert.True(Login());
        // The account still carries its anonymous login behind the facebook one, so the fallback
        // finds it again instead of creating a second account.
        Assert.Single(Backend.Accounts);
    }

    [Fact]
    public void A_login_that_came_too_early_follows_the_connection()
    {
        Backend.Break("/handshake", Fault.ServerError);
        Start();
        Assert.False(Login());
        Backend.Mend();
        Run(Manager.Connect());
        // The test doesn't call LoginToTalvex again; the request that failed earlier has to be
        // taken up once Connect succeeds.
        Until(() => m_manager.TalvexID == 1001);
    }

    [Fact]
    public void A_login_that_fails_or_ends_is_made_good_while_the_game_runs()
    {
        Backend.Refuse("/user/login/create", Error.InternalError);
        Start();
        Assert.False(Login());
        Backend.Mend();
        // Five frames of 10 seconds make 50, too early for a new attempt. Two more make 70, and
        // then the login has to follow.
        RunFrames(5, 10);
        Assert.Empty(Backend.Accounts);
        RunFrames(2, 10);
        Until(() => Users.IsCurrentUserAuthenticated);

        Backend.EndSessions();
        // The client learns of the ended session through a request, and this one serves for that.
        Run(Users.UpdateCurrentFriends());
        Assert.False(Users.IsCurrentUserAuthenticated);
        RunFrames(7, 10);
        Until(() => Users.IsCurrentUserAuthenticated);
        Assert.Single(Backend.Accounts);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_that_another_program_holds_is_read_a_minute_later(bool isEarly)
    {
        Start();
        Assert.True(Login());
        // Restart would compose at once, but the key file has to be locked between the end of the
        // old run and the new Compose.
        KeyValueStorage.Close();
        MainLoop.Stop();
        MainLoop.Start();
        int failures = 0;
        using (File.Open(Path.Combine(DataFolder.Path, "Secrets.key"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Compose();
            m_manager.OnTalvexLoggedIn += _ => failures++;
            if (isEarly)
            {
                m_manager.LoginToTalvex();
            }

            Run(Manager.Connect());
            m_manager.LoginToTalvex();
            RunFrames(50, 0.1);
        }

        // The handler counts each report whatever its result. One or two login calls and 50 frames
        // must bring at least one report, but not one per frame.
        Assert.InRange(failures, 1, 3);
        RunFrames(7, 10);
        Until(() => Users.IsCurrentUserAuthenticated);
        Assert.Single(Backend.Accounts);
    }

    [Fact]
    public void A_backend_that_has_forgotten_the_player_gets_to_know_them_anew()
    {
        Start();
        Assert.True(Login());
        // The stored identity now points to an account that is gone, so the first login fails and
        // a later attempt creates exactly one new account.
        Backend.Accounts.Clear();
        Restart();
        Assert.False(Login());
        RunFrames(7, 10);
        Until(() => Users.IsCurrentUserAuthenticated);
        Assert.Single(Backend.Accounts);
    }

    [Fact]
    public void A_silent_backend_holds_up_one_start_for_a_moment_and_the_next_not_at_all()
    {
        Backend.Break("/handshake", Fault.Silent);
        Compose();
        m_manager.Connect();
        Task waiting = m_manager.WaitForTalvexConnection();
        // Eight frames of 0.1 make 0.8 seconds, still within the wait; four more make 1.2, past
        // it.
        RunFrames(8, 0.1);
        Assert.False(waiting.IsCompleted);
        RunFrames(4, 0.1);
        Assert.True(waiting.IsCompleted);

        MainLoop.Stop();
        MainLoop.Start();
        Compose();
        m_manager.Connect();
        // No frame runs between Connect and this check, so the second start must not wait even
        // briefly.
        Assert.True(m_manager.WaitForTalvexConnection().IsCompleted);
    }

    [Fact]
    public void A_game_that_is_too_old_is_told_again_and_again()
    {
        var dialog = new Dialog();
        // The factory is static and would reach into other tests, hence the finally block that
        // puts the stub back.
        AlertView.CreatePlatform = () => dialog;
        try
        {
            Backend.Refuse("/handshake", Error.OldAppVersion);
            Backend.Refuse("/time", Error.OldAppVersion);
            Compose();
            m_manager.Connect();
            Until(() => dialog.IsShown);
            // A second refusal while the dialog is open must not show another one, so the count
            // stays at 1.
            Assert.Null(Run(CoreObjectManager.ServerConnection!.PostAsync(new Request("/time")))!.Status);
            Assert.Equal(1, dialog.Count);

            dialog.Press();
            // At 4.9 seconds after the press nothing is shown yet; at 5.4 the dialog is back.
            RunFrames(49, 0.1);
            Assert.False(dialog.IsShown);
            RunFrames(5, 0.1);
            Assert.Equal(2, dialog.Count);
        }
        finally
        {
            AlertView.CreatePlatform = static () => new AlertViewPlatform_Stub();
        }
    }

    /// <summary>
    /// Builds a new set of managers and replaces the fields, so a reference taken before this call
    /// belongs to the previous run. The upgrade handler comes first because the manager's setup
    /// needs it.
    /// </summary>
    private void Compose()
    {
        TakeThread();
        using (Composition.Begin())
        {
            var home = new SceneObject("Talvex");
            VXOForcedUpgradeHandler upgrade = home.Add<VXOForcedUpgradeHandler>();
            Manager = home.Add<TalvexManager>();
            m_manager = home.Add<VXOTalvexManager>(manager => manager.ForceUpgrade = upgrade);
        }

        RunFrame();
    }

    private void Start()
    {
        Compose();
        Run(Manager.Connect());
    }

    private void Restart()
    {
        KeyValueStorage.Close();
        MainLoop.Stop();
        MainLoop.Start();
        Start();
    }

    /// <summary>A player who once was anonymous, and now comes by another service.</summary>
    private void StartWithFacebook()
    {
        Start();
        Assert.True(Login());
        // Put at index 0, the facebook login becomes the one the game stores after the next login,
        // as the check below confirms. The anonymous login moves to index 1.
        Backend.Accounts[0].Logins.Insert(0, ("facebook", "face"));
        Restart();
        Assert.True(Login());
        Assert.Equal(("facebook", 1001), Stored());
        Restart();
    }

    /// <summary>
    /// A missing id gives -1, so a test that expects 0 also proves that a 0 was really stored.
    /// </summary>
    private static (string?, long) Stored() =>
        (KeyValueStorage.GetValue("TALX_user_auth_type", null), KeyValueStorage.TryGetValue("TALX_user_id", out long id) ? id : -1);

    /// <summary>
    /// The result stays null until the callback comes, so a refused login ends the wait just as a
    /// successful one does.
    /// </summary>
    private bool Login()
    {
        bool? success = null;
        m_manager.LoginToTalvex(result => success = result);
        Until(() => success is not null);
        return success!.Value;
    }

    private sealed class Dialog : IAlertViewPlatform
    {
        private AlertViewEventsComponent? m_receiver;

        public bool IsShown { get; private set; }

        public int Count { get; private set; }

        public void Initialise(AlertViewEventsComponent messageReceiver) => m_receiver = messageReceiver;

        public void Show(string title, string message, string button0, string? button1, string? button2, bool displayAlways)
        {
            IsShown = true;
            Count++;
        }

        public bool IsVisible() => IsShown;

        public void Hide() => IsShown = false;

        public void Press()
        {
            // Hidden before the answer is passed on, so that a Show called from within the
            // response isn't undone.
            IsShown = false;
            m_receiver!.OnAlertResponse("0");
        }
    }
}
