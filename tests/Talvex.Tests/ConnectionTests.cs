using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class ConnectionTests : BackendTest
{
    [Fact]
    public void A_request_is_signed_and_carries_the_session_last()
    {
        LogIn();
        Assert.True(Run(Users.ChangeCurrentUserAlias("Łąka 火")).Success);

        BackendCall call = Backend.Last("/user/alias");
        Assert.Equal(["alias", "session_id", "app_version", "nonce"], call.Message.Keys);
        Assert.Equal("Łąka 火", call.Player!.Alias);
        Assert.Equal("1.2.3", call.Headers["game-version"]);
        Assert.Matches("^(?!(..)*00)[0-9a-f]{64}$", call.Headers["nonce"]);
        Assert.Matches("^[0-9a-f]{40}$", call.Headers["rhash"]);
    }

    [Theory]
    [InlineData(Fault.Offline, Error.TalvexTimeOut)]
    [InlineData(Fault.LostAnswer, Error.TalvexTimeOut)]
    [InlineData(Fault.Cut, Error.Unknown)]
    [InlineData(Fault.Endless, Error.Unknown)]
    [InlineData(Fault.ServerError, Error.HTTPUnhandled)]
    [InlineData(Fault.HotelPage, Error.HTTPUnhandled)]
    [InlineData(Fault.Redirect, Error.HTTPUnhandled)]
    public void No_fault_on_the_way_is_read_as_success(Fault fault, Error code)
    {
        LogIn(("PublicUserStorage", "1.0"));
        Backend.Break("/consent/v1/update", fault);
        Assert.False(Run(Service<ConsentService>().UpdateConsent(ConsentAction.OptIn)));

        Backend.Break("/public_user_storage/v1/public/storage/get", fault);
        UserStorageResult result = Run(Service<PublicUserStorageService>().FetchStores([1001]));
        Assert.False(result.IsSuccessful);
        Assert.Equal(code, result.ErrorCode);

        Backend.Mend();
        Assert.True(Run(Service<ConsentService>().UpdateConsent(ConsentAction.OptIn)));
    }

    [Fact]
    public void A_silent_backend_is_given_up_after_the_time_out()
    {
        Connect();
        Backend.Break("/user/login/create", Fault.Silent);
        Task<UserOpCompleted> creation = Users.CreateAnonymousUser();
        Clock.Advance(TimeSpan.FromSeconds(14));
        RunFrames(3);
        Assert.False(creation.IsCompleted);

        // The time-out runs from when a worker thread begins, and that may be late.
        Until(() =>
        {
            Clock.Advance(TimeSpan.FromSeconds(1));
            return creation.IsCompleted;
        });
        Assert.Equal(ResponseErrorType.Timeout, Run(creation).ResponseStatus!.ErrorType);
    }

    [Theory]
    [InlineData("""{"error":{"code":1201,"message":"x"}}""", Error.InvalidFacebookToken)]
    [InlineData("""{"error":{"code":1201}}""", Error.InvalidFacebookToken)]
    [InlineData("""{"error":{"message":"x"}}""", Error.Unknown)]
    [InlineData("""{"error":{"code":99999999999}}""", Error.Unknown)]
    [InlineData("""{"error":"x"}""", Error.Unknown)]
    [InlineData("""{"error":null,"utc":5}""", Error.Unknown)]
    public void Every_error_member_is_an_error(string answer, Error code)
    {
        Connect();
        Backend.Answers["/time"] = _ => (ValueMap)JSON.Deserialise(answer)!;
        IResponse<Error> response = Run(CoreObjectManager.ServerConnection!.PostAsync(new Request("/time")))!;
        Assert.False(response.IsSuccessful);
        Assert.Equal(code, response.Status!.ResponseErrorCode);
    }

    [Fact]
    public void A_call_that_must_be_alone_is_refused_only_while_its_like_is_under_way()
    {
        Connect();
        ARequestManager<Error> requests = CoreObjectManager.ServerConnection!;
        Task<IResponse<Error>?> first = requests.PostAsync(new Request("/time"));
        Assert.Null(Run(requests.PostAsync(new Request("/time", Request.Options.OneAtATime))));
        Assert.True(Run(first)!.IsSuccessful);
        Assert.True(Run(requests.PostAsync(new Request("/time", Request.Options.OneAtATime)))!.IsSuccessful);

        // Nothing leaves the game without a player, and the path is free again at once.
        var call = new Request("/device/set", Request.Options.RequireAuth | Request.Options.OneAtATime);
        Assert.IsAssignableFrom<OperationCanceledException>(Record.Exception(() => Run(requests.PostAsync(call))));
        Assert.IsAssignableFrom<OperationCanceledException>(Record.Exception(() => Run(requests.PostAsync(call))));
        Assert.Equal(0, Backend.CountOf("/device/set"));
    }

    [Theory]
    [InlineData("https://safe.example/api", true)]
    [InlineData("http://other.example", true)]
    [InlineData("", false)]
    [InlineData("ftp://other.example", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("//other.example", false)]
    [InlineData("http://user:pass@other.example", false)]
    [InlineData("http://other.example/?to=", false)]
    public void Only_a_safe_address_is_followed(string address, bool isFollowed)
    {
        Backend.Answers["/handshake"] = _ => new() { ["address"] = address };
        Connect();
        Assert.True(Manager.IsReady);
        Assert.Equal(isFollowed ? address : Backend.Address, ConnectionConfig.Current!.ServerURL);
    }

    [Fact]
    public void A_protected_connection_is_never_left_for_an_open_one()
    {
        var config = new ConnectionConfig { ServerURL = "https://prod.example" };
        Assert.False(config.AllowsRedirectTo("http://prod.example"));
        Assert.True(config.AllowsRedirectTo("https://staging.example"));
        Assert.False(config.IsAsSafe(new Uri("http://files.example/GameData.zip")));
        Assert.True(config.IsAsSafe(new Uri("https://files.example/GameData.zip?signed=1")));
        Assert.Equal("production", config.GetEnvironmentName(true));
    }

    [Fact]
    public void The_backend_is_greeted_again_until_it_answers()
    {
        Backend.Break("/handshake", Fault.ServerError);
        List<bool> heard = [];
        Connect();
        Manager.ReadyStateChanged += (_, isReady) => heard.Add(isReady);
        Assert.False(Manager.IsReady);

        Backend.Mend();
        RunFrames(5);
        Assert.Equal(1, Backend.CountOf("/handshake"));
        RunFrame(4);
        RunFrame(4);
        RunFrame(4);
        Until(() => Manager.IsReady);
        Assert.Equal([true], heard);
    }

    [Fact]
    public void Without_an_address_or_a_secret_nothing_begins()
    {
        ConnectionConfig.Current!.AppSecretBytes = default;
        Connect();
        Assert.Null(CoreObjectManager.ServerConnection);
        Assert.Null(Manager.GetService<UserService>());
        Assert.Empty(Backend.Calls);
    }
}
