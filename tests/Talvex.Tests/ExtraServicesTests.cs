/*
 * Runs the smaller game services against the fake Backend of BackendTest, which holds accounts,
 * scores, events and polls and records the requests it gets. A test usually logs in, fetches a
 * service with Service, waits for its tasks with Run, and then checks the returned object or the
 * last message sent to a path. Backend.Answers replaces a reply and Backend.Break spoils later
 * ones, so the order of steps within a test matters.
 */
using BrakmorTolvin.Talvex.Leaderboard;
using BrakmorTolvin.Talvex.MatchMaking;
using BrakmorTolvin.Tests;
using static BrakmorTolvin.Talvex.MatchMaking.MatchMakingService;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class ExtraServicesTests : BackendTest
{
    [Fact]
    public void Scores_go_to_leaderboards_of_every_version()
    {
        FakeAccount player = LogIn();
        player.Alias = "me";
        LeaderboardService scores = Service<LeaderboardService>();
        Assert.Null(Run(scores.GetScoresStatic(ScoreRequestType.User)));
        // 1L << 40 is 1,099,511,627,776 and would become 0 if cut to 32 bits, so the test also
        // proves that scores stay 64 bits wide on their way out and back.
        Assert.True(Run(scores.Submit(1L << 40, "board"))!.IsHighScore);
        Assert.False(Run(scores.SubmitStatic(5, "board"))!.IsHighScore);
        GetScoresResult result = Run(scores.GetScores(ScoreRequestType.User, "board"))!;
        Assert.Equal((1L << 40, "me"), (result.Scores[0]!.Score, result.Scores[0]!.UserAlias));
        Assert.Equal(60, result.LeaderboardInfo!.ResetSeconds);
        Assert.Null(result.AroundMeScores);
        // Pins the order of the first six keys; Take(6) leaves whatever follows them unchecked.
        Assert.Equal(
            ["lb_type", "lb_name", "with_public_user_state", "score_metadata", "force_get_partition_data", "limit_results"],
            Backend.Last("/leaderboard/v2/score/get").Message.Keys.Take(6));

        Deprecated.V1_1.LeaderboardService second = Service<Deprecated.V1_1.LeaderboardService>();
        Assert.Single(Run(second.GetScores(Deprecated.V1_1.ScoreRequestType.Leaders, "board"))!.Scores);
        Deprecated.V1.LeaderboardService first = Service<Deprecated.V1.LeaderboardService>();
        Assert.Equal(1L << 40, Run(first.PostScore(6, "board"))!.Submissions[0].HighestScore);
        Deprecated.V1.LeaderboardReadResult read = Run(first.RequestLeaderboardRanks([1], "board"))!;
        Assert.Equal((12, false, 1), (read.ResetSeconds, read.IsExpired, read.Scores.Count));
        // Both calls below fail from here on: the V1 service wraps the failure in a result with an
        // error code, while the current service gives null.
        Backend.Break("", Fault.ServerError);
        Assert.Equal(Error.HTTPUnhandled, Run(first.PostScore(6, "board"))!.Error!.ResponseErrorCode);
        Assert.Null(Run(scores.Submit(7, "board")));
    }

    [Fact]
    public void An_entry_that_cannot_be_read_leaves_its_place_empty()
    {
        LogIn();
        // Rank is an object in the first entry, so that entry becomes null while its two
        // neighbours keep their positions.
        Backend.Answers["/leaderboard/v2/score/get"] = static _ => (ValueMap)JSON.Deserialise("""
            { "scores": [{ "user_id": 1, "alias": "a", "score": 5, "rank": {} }, { "user_id": 2, "alias": "b", "score": 9 },
                { "user_id": 3, "alias": "c", "score": 9 }], "meta": { "reset_time": 5 } }
            """)!;
        GetScoresResult result = Run(Service<LeaderboardService>().GetScores(ScoreRequestType.User, eventId: 3))!;
        Assert.Null(result.Scores[0]);
        Assert.Null(result.LeaderboardInfo);
        // Users 2 and 3 tie at 9, so the sort has to leave them in the order they came in. OfType
        // drops the null place first.
        Assert.Equal([2, 3], ScoreUtility.Sort(result.Scores.OfType<UserScore>()).Select(static score => score.UserId));
    }

    [Fact]
    public void Matches_are_found_refreshed_and_won()
    {
        FakeAccount player = LogIn(("MatchMaking", "1.0"));
        // Creates account 1002 without logging it in; its score on the same board makes it the
        // opponent found below.
        Run(Users.CreateAnonymousUser());
        Backend.Accounts[1].Scores["board"] = 5;
        MatchMakingService matches = Service<MatchMakingService>();
        FindMatchesResult found = Run(matches.FindMatches("board"))!;
        Match match = Assert.Single(found.Matches!);
        // 4,000,000,000 is above the largest signed 32-bit number, 2,147,483,647, so the time
        // stamp needs a wider type.
        Assert.Equal((1002, 4_000_000_000), (match.Opponent!.UserId, match.ExpiryTimeStamp));
        Assert.Equal(player.Id, found.UserScore!.UserId);
        Run(matches.FindMatchesWithUsers("board", [5, 6]));
        Assert.Equal("[5,6]", Backend.Last("/match_making/v1/find_match_with_users").Text("opponent_ids"));
        // A refresh hands back the very object passed in, so references the game already holds
        // stay valid.
        Assert.Same(match, Run(matches.RefreshMatches([match])).Matches![0]);
        Assert.Equal(-10, Run(matches.SubmitResult(match.MatchID!, SubmitResultType.Loss)).UserPointsWon);
        Backend.Break("", Fault.LostAnswer);
        Assert.Equal(Error.TalvexTimeOut, Run(matches.SubmitResult(match.MatchID!, SubmitResultType.Win)).ErrorCode);
    }

    [Fact]
    public void Events_are_fetched_when_they_have_changed_and_go_when_they_are_over()
    {
        // Starts with one topic to keep, event_1, one without an event, event_5, and one that
        // isn't about events; the refresh may only touch event topics.
        var push = new Push { Topics = { "event_1", "event_5", "lang_en" } };
        CoreObjectManager.PushMessages = push;
        try
        {
            Backend.Events.AddRange(Event(1, "a", 86400), Event(2, "b", 4_000_000_000));
            ValueMap unreadable = Event(1, "a", 5);
            // The type overflows a 32-bit integer, so this second entry for id 1 is left out of
            // the lists below.
            unreadable["type"] = 4_000_000_000;
            Backend.Events.Add(unreadable);
            LogIn(("LimitedTimeEvent", "1.0"));
            LimitedTimeEventService events = Service<LimitedTimeEventService>();
            Assert.Equal([1, 2], Run(events.RefreshEvents([1, 2]))!.Select(static item => item.ID));
            Assert.Equal(["event_1", "event_2", "lang_en"], push.Topics.Where(static topic => topic[0] != 'p' && topic[0] != 't').Order());

            Backend.Events[1]["hash"] = "c";
            // Only event 2 has a new hash, so only its id is asked for, and it comes back ahead of
            // the kept event 1.
            Assert.Equal([2, 1], Run(events.RefreshEvents([1, 2]))!.Select(static item => item.ID));
            Assert.Equal([2L], (List<object?>)Backend.Last("/event/v1/ids/get").Message["ids"]!);
            Assert.Equal(2, Run(events.GetCurrentEventsUnAuthed())!.Count);
            Assert.Empty(Backend.Last("/event/v1/current").Message);

            // CurrentEvents is keyed by event id: with two events in it, 2 can't be a position.
            Assert.Null(Run(events.SubmitScoreForEvent(events.CurrentEvents[2], 50))!.Error);
            Assert.Equal(5, Run(events.GetRankedRewardData(events.CurrentEvents[2]))!.Reward!.Items[0].Quantity);

            // Event 1 ended long ago (86400 as Unix seconds is 2 January 1970), yet nothing is
            // purged until TimeService has been synchronised; Until then repeats the purge.
            Assert.False(events.PurgeAllExpiredEvents(1));
            Run(Service<TimeService>().Synchronise(true));
            Until(() => events.PurgeAllExpiredEvents(1));
            var restarted = new LimitedTimeEventService();
            // A stored entry with broken JSON has to be in place before Start, which reads the
            // saved events; it is skipped and event 2 still loads.
            DefaultSave.Instance.GetDictionary("talx.lte.all")!.SetString("7", """{"id":"\uZZ"}""");
            restarted.Start(CoreObjectManager.ServerConnection!, Manager);
            Assert.Equal("c", Assert.Single(restarted.CurrentEvents).Value.Hash);
        }
        finally
        {
            // PushMessages is static and would outlive the test, so it is cleared even when an
            // assertion fails.
            CoreObjectManager.PushMessages = null;
        }
    }

    [Fact]
    public void An_event_is_read_back_from_its_own_tree()
    {
        ValueMap tree = Event(1, "a", 5);
        tree["leaderboards"] = new List<object?> { new ValueMap { ["id"] = 2, ["name"] = "board" } };
        tree["rewards"] = new List<object?>
        {
            new ValueMap { ["lb_min_rank"] = 1, ["items"] = new List<object?> { new ValueMap { ["type"] = 3, ["amount"] = 4 } } },
        };
        // Reads the tree, writes it out and reads that again, so a board or reward lost in either
        // direction shows.
        LimitedTimeEvent copy = LimitedTimeEvent.CreateFromDataTree(LimitedTimeEvent.CreateFromDataTree(tree)!.GenerateDataTree())!;
        Assert.Equal("board", Assert.Single(copy.Leaderboards!).Name);
        Assert.Equal(new Reward.Item(3, 4, null), Assert.Single(Assert.Single(copy.Rewards!).Items));
    }

    [Fact]
    public void A_reward_is_given_once()
    {
        FakeAccount player = LogIn();
        RewardService rewards = Service<RewardService>();
        // CreateReward takes the quantity before the type: 500 and 2 come back as Item(2, 500,
        // null).
        string id = Run(rewards.CreateReward(player.Id, 500, 2, null))!;
        Assert.Equal(new Reward.Item(2, 500, null), Assert.Single(Run(rewards.ClaimReward(id)).Reward!.Items));
        RewardService.RewardClaimedData again = Run(rewards.ClaimReward(id));
        Assert.Null(again.Reward);
        Assert.Equal(Error.RewardAlreadyClaimed, again.ResponseStatus!.ResponseErrorCode);
    }

    [Fact]
    public void Achievements_belong_to_a_player()
    {
        LogIn(("Achievement", "2.0"));
        AchievementService achievements = Service<AchievementService>();
        Assert.Equal(2, Run(achievements.GetAllAchievements()).Count);
        Run(achievements.AwardAchievementById(1));
        Run(achievements.AwardAchievementById(1));
        Run(achievements.AwardAchievementByName("first"));
        // Id 1 and the name "first" mean the same achievement, so three awards send one request.
        Assert.Equal(1, Backend.CountOf("/achievement/v2/user/add"));

        UserAuthService other = Run(Users.CreateAnonymousUser()).User!.PrimaryAuthService!;
        Run(Users.Login(other.Type!, other.Token!));
        // What has been awarded is remembered per player; otherwise this award would be swallowed
        // and account 1002 would stay without it.
        Run(achievements.AwardAchievementByName("first"));
        Assert.Equal(["first"], Backend.Accounts[1].Achievements);
    }

    [Fact]
    public void Polls_and_blobs_are_read()
    {
        LogIn();
        Backend.Polls.AddRange((List<object?>)JSON.Deserialise("""
            [{ "poll": {} }, { "event": { "id": 2.5, "name": "e", "start_time": "2030-01-01", "end_time": "2030-02-01", "data": null,
                "meta": 1 }, "poll": { "id": 3, "name": "p", "completion_date": null,
                "data": [{ "language": "en", "name": "q", "responses": ["a", 5, null] }] } }]
            """)!);
        PollService polls = Service<PollService>();
        List<PollServiceModel.PollAndEvent?> all = Run(polls.GetAll());
        // The entry without an event leaves null in its place. In the other one, id 2.5 is cut to
        // 2, meta 1 becomes text, and the null response is dropped.
        Assert.Null(all[0]);
        Assert.Equal((2, "1"), (all[1]!.Event.Id, all[1]!.Event.Meta));
        Assert.Equal("[Question: Language=en, Name=q, Responses=[a, 5]]", all[1]!.Poll.Questions[0].ToString());
        Assert.Equal([3, 4], Run(polls.Vote(7, new() { ["q"] = 1 }))[0]!.Results);
        Run(polls.GetUserResponse(7, 0));
        // User id 0 stands for the current player, so the request carries 1001.
        Assert.Equal(1001, Backend.Last("/poll/v1.2/user/status").Long("user_id"));

        BlobService blobs = Service<BlobService>();
        AWSServicesService.CognitoAuthDetails cloud = Run(Service<AWSServicesService>().LoginToCognito())!;
        Assert.DoesNotContain(cloud.Token, cloud.ToString());
        Assert.Equal("save/1", Run(blobs.GetNewBlob("save", cloud))!.Path);
        Assert.Single(Run(blobs.GetBlobs())!);
        Assert.True(Run(blobs.DeleteBlobs("save", excludedIds: [3])));
        Assert.Equal(["type", "excluded_ids"], Backend.Last("/blob/delete").Message.Keys.Take(2));
    }

    [Fact]
    public void A_document_in_a_cloud_names_accounts_and_holds_no_token()
    {
        FakeAccount player = LogIn();
        var cloud = new Cloud();
        cloud.Start(CoreObjectManager.ServerConnection!, Manager);
        cloud.WriteToCloud("4", new() { ["a"] = 1 });
        Assert.Equal("""{"key":"4","version":0,"data":{"a":1},"auth":[{"type":"guid","id":"guid-1001"}]}""", cloud.Written);
        Assert.DoesNotContain(player.Logins[0].Token, cloud.Written);

        // Without data there is nothing to resolve, so no conflict is raised.
        cloud.Report("""{"key":"5","version":7.0}""");
        Assert.False(cloud.HasConflict);
        cloud.Report("""{"key":"5","version":7.0,"data":{"a":2}}""");
        Assert.Equal(7, cloud.ConflictedProfile!.Version);
        cloud.ResolveWithCloud();
        // Taking the cloud's side writes its key and data back, with version 0 in place of 7.
        Assert.StartsWith("""{"key":"5","version":0,"data":{"a":2}""", cloud.Written);
    }

    private static ValueMap Event(int id, string hash, long end) =>
        new() { ["id"] = id, ["hash"] = hash, ["data"] = new ValueMap(), ["type"] = 258, ["end_time"] = end };

    /// <summary>
    /// Catches the written JSON and lets a test raise the protected conflict callback. Report
    /// passes ProfileKey, while the key written after resolving comes from the JSON.
    /// </summary>
    private sealed class Cloud : CloudSaveService
    {
        public string Written { get; private set; } = "";

        public void Report(string data) => OnCloudDataConflicted(ProfileKey, data);

        protected override void WriteToCloud(string json) => Written = json;
    }

    /// <summary>
    /// Keeps topics in a set under category_topic names, so category event and topic 2 give
    /// event_2.
    /// </summary>
    private sealed class Push : IPushMessages
    {
        public event Action<string>? DeviceRegistered
        {
            add { }
            remove { }
        }

        public string PushToken => "";

        public HashSet<string> Topics { get; } = [];

        public IReadOnlyCollection<string> SubscribedTopics() => Topics;

        public Task SubscribeToTopic(Category category, string topic) => Task.FromResult(Topics.Add($"{category.Name}_{topic}"));

        public Task UnsubscribeFromTopic(Category category, string topic) => Task.FromResult(Topics.Remove($"{category.Name}_{topic}"));
    }
}
