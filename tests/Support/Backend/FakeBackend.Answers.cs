/*
 * Builds the table that maps a path to the function answering it; AnswerCall looks a path up there
 * and runs the function while it holds m_lock. An answer reads the message through its
 * BackendCall, changes the accounts, the inbox or the consent, and returns the tree to be sent. To
 * refuse, it throws a BackendRefusal, which AnswerCall turns into an error object. Paths that
 * behave alike share one function.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <content>What the backend says to each call of the services that every game uses.</content>
public sealed partial class FakeBackend
{
    /// <summary>
    /// Player is null when the message carries no session_id; an unknown session has been refused
    /// by AnswerCall before this point.
    /// </summary>
    private static FakeAccount Player(BackendCall call) => call.Player ?? throw new BackendRefusal(Error.InvalidSession);

    private Dictionary<string, Func<BackendCall, ValueMap>> CreateAnswers()
    {
        // The functions read SecondsAhead and Consent at the time of the call, so a test can
        // change both after the table is built.
        Dictionary<string, Func<BackendCall, ValueMap>> answers = new()
        {
            ["/handshake"] = _ => new() { ["address"] = Address },
            ["/time"] = _ => new() { ["utc"] = (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds + SecondsAhead },
            ["/device/set"] = static call => Taken(Player(call)),
            ["/device/register/apn"] = static call => Taken(Player(call)),
            ["/aws/login"] = static call => new()
            {
                ["aws_creds"] = new ValueMap { ["IdentityId"] = $"cloud-{Player(call).Id}", ["Token"] = "cloud-token" },
                ["aws_role_arn"] = "role",
            },
            ["/consent/v1/check"] = call => Player(call) is not null ? Consent : [],
            ["/consent/v1/update"] = call =>
            {
                (Consent["status"], Consent["action"]) = ("completed", call.Text("action"));
                // Consent is one object for the whole backend, so the next check returns the new
                // status to whichever player asks.
                return Taken(Player(call));
            },
            ["/remote_app_config/v2/get"] = _ => new() { ["resources"] = m_resources.Values.ToList() },
            ["/app_config/get"] = _ => new() { ["resources"] = m_resources.Values.ToList() },
        };
        AddAccountAnswers(answers);
        AddInboxAnswers(answers);
        AddStateAnswers(answers);
        AddContestAnswers(answers);
        AddExtraAnswers(answers);
        return answers;
    }

    /// <summary>
    /// The argument is ignored on purpose: evaluating Player(call) for it is what refuses a call
    /// without a session.
    /// </summary>
    private static ValueMap Taken(FakeAccount _) => new() { ["ok"] = true };

    private void AddAccountAnswers(Dictionary<string, Func<BackendCall, ValueMap>> answers)
    {
        answers["/user/login/create"] = call =>
        {
            ValueMap login = call.Object("login");
            // A token that is missing, null or not a string is replaced by a random one, which the
            // game learns from the "services" of the returned user.
            string token = login.GetValueOrDefault("token") as string ?? $"secret-{Guid.NewGuid():N}";
            // Creating opens no session; the game has to log in with the type and token
            // afterwards.
            return new() { ["user"] = AddAccount((string)login["type"]!, token).ToTree() };
        };
        answers["/user/login/login"] = call =>
        {
            ValueMap login = call.Object("login");
            // Find compares type and token together and refuses when no account has the pair.
            return Enter(Find((string)login["type"]!, (string)login["token"]!));
        };
        // Place 0 makes the new login the primary one, while attaching at Logins.Count puts it
        // last and leaves the primary as it is.
        answers["/user/login/upgrade"] = call => AddLogin(call, 0);
        answers["/user/login/attach"] = call => AddLogin(call, Player(call).Logins.Count);
        answers["/user/login/friendslist"] = call =>
            new() { ["friends"] = Accounts.Where(other => other != Player(call)).Select(static other => other.ToTree()).ToList() };
        answers["/user/alias"] = static call => new() { ["alias"] = Player(call).Alias = call.Text("alias") };

        answers["/user/v1/create"] = call => new() { ["user"] = AddAccount(call.Text("type"), Token(call)).ToTree() };
        answers["/user/v1/login"] = call => Enter(Find(call.Text("type"), Token(call)));
        answers["/user/v1/upgrade"] = call =>
        {
            Player(call).Logins.Insert(0, (call.Text("type"), Token(call)));
            return Enter(Player(call));
        };
        // Unlike the upgrade above, this opens no new session and hands back the session_id of the
        // call.
        answers["/user/v1/attach"] = call =>
        {
            Player(call).Logins.Add((call.Text("type"), Token(call)));
            return new()
            {
                ["bind"] = new ValueMap
                {
                    ["user"] = Player(call).ToTree(),
                    ["service_type"] = call.Text("type"),
                    ["service_id"] = "1",
                    ["session_id"] = call.Text("session_id"),
                },
            };
        };
        answers["/user/v1/device/find"] = _ => new() { ["users"] = Accounts.ConvertAll(static account => account.ToTree()) };
        // Reads the entry out of the table, so it has to stay below the assignment of that path.
        answers["/user/v1/friends"] = answers["/user/login/friendslist"];
    }

    /// <summary>
    /// Enter opens a further session for the same account; the earlier ones stay valid.
    /// </summary>
    private ValueMap AddLogin(BackendCall call, int place)
    {
        ValueMap login = call.Object("login");
        Player(call).Logins.Insert(place, ((string)login["type"]!, (string)login["token"]!));
        return Enter(Player(call));
    }

    /// <summary>
    /// Payload values "a" and "b" give the token "a/b". Creating and logging in must therefore send
    /// the same values in the same order, or Find won't match them.
    /// </summary>
    private static string Token(BackendCall call) => string.Join('/', call.Object("payload").Values);

    private void AddInboxAnswers(Dictionary<string, Func<BackendCall, ValueMap>> answers)
    {
        foreach (string version in (string[])["v1.1", "v1.2", "v3"])
        {
            // Messages for everybody are stored with a null recipient. Player never returns null,
            // so no message appears under both "app" and "user".
            answers[$"/inbox/{version}/get"] = call => new()
            {
                ["app"] = MessagesOf(null),
                ["user"] = MessagesOf(Player(call)),
                ["alliance"] = new List<object?>(),
            };
        }

        answers["/inbox/v3/update"] = call =>
        {
            var meta = (ValueMap)FindMessage(call, "message_id")["message_meta"]!;
            // Only the keys that the call contains are copied, so marking a message as read leaves
            // its json_data alone.
            foreach (string key in (string[])["read", "json_data"])
            {
                if (call.Message.TryGetValue(key, out object? value))
                {
                    meta[key] = value;
                }
            }

            return Taken(Player(call));
        };
        // The three paths name the message by "id", whereas the v3 update uses "message_id".
        answers["/inbox/v1.1/set_read/user"] = answers["/inbox/v1.1/set_read/alliance"] = answers["/inbox/set_message_read"] = call =>
        {
            ((ValueMap)FindMessage(call, "id")["message_meta"]!)["read"] = true;
            return Taken(Player(call));
        };
        answers["/inbox/v1.1/send_message/user"] = answers["/inbox/user_send_user_message"] = call =>
        {
            FakeAccount recipient = Accounts.Find(account => account.Id == call.Long("user_id"))
                ?? throw new BackendRefusal(Error.MessagingRecipientNotExist);
            // Send locks m_lock again although AnswerCall already holds it; that works because a
            // thread may re-enter its own lock.
            Send((int)call.Long("type"), call.Object("content"), recipient);
            return Taken(Player(call));
        };
        // Lists only the player's own messages, not those for everybody. The extra msg_id goes
        // into a new map, so the stored tree doesn't get it.
        answers["/inbox/get"] = call => new()
        {
            ["messages"] = m_inbox.Where(message => message.Recipient == Player(call)).Select(static message =>
                new ValueMap(message.Tree) { ["msg_id"] = message.Tree["id"] }).ToList(),
        };
    }

    /// <summary>
    /// Returns the stored trees themselves, so a changed read mark shows in the next answer.
    /// </summary>
    private List<ValueMap> MessagesOf(FakeAccount? recipient) =>
        [.. m_inbox.Where(message => message.Recipient == recipient).Select(static message => message.Tree)];

    /// <summary>
    /// Without a match, Find returns a default tuple whose Tree is null, and that leads to the
    /// refusal. The id is stored as an int, hence the conversion before it is compared with a long.
    /// </summary>
    private ValueMap FindMessage(BackendCall call, string key) =>
        m_inbox.Find(message => Convert.ToInt64(message.Tree["id"]) == call.Long(key)).Tree
        ?? throw new BackendRefusal(Error.MessagingInvalidMarkRead);

    private void AddStateAnswers(Dictionary<string, Func<BackendCall, ValueMap>> answers)
    {
        answers["/public/user/state/update"] = static call =>
        {
            Player(call).PublicState = call.Text("state");
            return Taken(Player(call));
        };
        answers["/public_user_storage/v1/public/storage/update"] = static call =>
        {
            Player(call).PublicStorage = call.Text("state");
            return Taken(Player(call));
        };
        answers["/public/user/state/get"] = call => Texts(call, static account => account.PublicState);
        answers["/public_user_storage/v1/public/storage/get"] = call => Texts(call, static account => account.PublicStorage);
        answers["/user/state/load"] = static call => new() { ["state"] = PrivateState(Player(call)) };
        answers["/user/state/update"] = answers["/user/state/resolve"] = static call =>
        {
            FakeAccount player = Player(call);
            ValueMap state = call.Object("state");
            // The first save is accepted whatever version it names. Later ones must name the
            // current version: at version 2, a save with "2" makes it 3, while one with "1"
            // changes nothing and gets the stored state back as a conflict.
            if (player.PrivateVersion > 0 && (string)state["version"]! != $"{player.PrivateVersion}")
            {
                return new() { ["conflict"] = PrivateState(player) };
            }

            player.PrivateVersion++;
            player.PrivateData = (ValueMap)state["data"]!;
            return new() { ["state"] = new ValueMap { ["version"] = $"{player.PrivateVersion}" } };
        };
    }

    /// <summary>
    /// A player who has never saved gets an empty map, without a version.
    /// </summary>
    private static ValueMap PrivateState(FakeAccount player) => player.PrivateVersion == 0 ? []
        : new() { ["version"] = $"{player.PrivateVersion}", ["data"] = player.PrivateData };

    /// <summary>
    /// Contains compares boxed values, so the ids in the message must be longs like account.Id. Ids
    /// without an account are left out, and the order is that of Accounts, not of the request.
    /// </summary>
    private ValueMap Texts(BackendCall call, Func<FakeAccount, string> read) => new()
    {
        ["states"] = Accounts.Where(account => ((List<object?>)call.Message["users"]!).Contains(account.Id))
            .Select(account => new ValueMap { ["id"] = account.Id, ["state"] = read(account) }).ToList(),
    };
}
