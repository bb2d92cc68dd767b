/*
 * Answers the calls about leaderboards, matches, events, rewards, achievements, polls and blobs,
 * and adds them to the same table as the basic services. Scores live in each account; Submit keeps
 * the best one per board, and Ranking works out the order afresh for each answer, also for
 * matchmaking. Tests fill Events, Rewards, Achievements and Polls to decide what is offered, while
 * poll results and blobs are fixed.
 */
using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <content>What the backend says to the services that only some games use.</content>
public sealed partial class FakeBackend
{
    /// <summary>The limited-time events, as the backend describes them.</summary>
    public List<ValueMap> Events { get; } = [];

    /// <summary>Rewards that wait to be claimed, by their id. Each is given once.</summary>
    public Dictionary<string, ValueMap> Rewards { get; } = [];

    /// <summary>The names of all achievements; their ids count from 1.</summary>
    public List<string> Achievements { get; } = ["first", "second"];

    /// <summary>The polls, each with the event that it belongs to.</summary>
    public List<object?> Polls { get; } = [];

    private void AddContestAnswers(Dictionary<string, Func<BackendCall, ValueMap>> answers)
    {
        // Four families of paths behave alike and share the same boards, because the path plays no
        // part in the board's name.
        foreach (string path in (string[])["v1/score", "v1/static/score", "v2/score", "v2/static/score"])
        {
            answers[$"/leaderboard/{path}/submit"] = call => Submit(call, call.Message);
            answers[$"/leaderboard/{path}/get"] = call => new()
            {
                ["scores"] = Ranking(BoardOf(call.Message)),
                ["meta"] = new ValueMap { ["reset_seconds"] = 60, ["reset_time"] = "2030-05-02T00:00:00Z", ["num_partition"] = 1 },
            };
        }

        // Here the fields sit in a nested "leaderboards" object instead of at the top of the
        // message.
        answers["/leaderboards/post"] = call => Submit(call, call.Object("leaderboards"));
        answers["/leaderboards/get"] = call => new()
        {
            ["leaderboard"] = Ranking(BoardOf(call.Object("leaderboards"))),
            ["meta"] = new ValueMap { ["reset_seconds"] = 12.9, ["reset_time"] = "2030-05-02T00:00:00Z", ["num_partition"] = 1 },
        };
        // Copies an entry that the loop above creates, so it must come after it. BoardOf falls
        // back to event_id when the message names no board.
        answers["/event/v1/submit_score"] = answers["/leaderboard/v2/score/submit"];

        // Opponents are all others with a score on the same board. A player without a score there
        // gets 0.
        answers["/match_making/v1/find_matches"] = answers["/match_making/v1/find_match_with_users"] = call => new()
        {
            ["matches"] = Ranking(BoardOf(call.Message)).Where(score => (long)score["user_id"]! != Player(call).Id)
                .Select(score => Match(score, $"match-{score["user_id"]}")).ToList(),
            ["user"] = new ValueMap { ["score"] = Player(call).Scores.GetValueOrDefault(BoardOf(call.Message)) },
        };
        // Looks up no scores: each id comes back with only the fixed values from Match.
        answers["/match_making/v1/refresh_matches"] = static call => new()
        {
            ["matches"] = ((List<object?>)call.Message["match_ids"]!).ConvertAll(static id => Match([], (string)id!)),
        };
        // A result of 1 moves the player from rank 2 to 1 and wins 10 points; a result of 0 leaves
        // rank 2 and wins none.
        answers["/match_making/v1/submit_result"] = static call => new()
        {
            ["user_rank_before"] = 2,
            ["user_rank_after"] = 2 - call.Long("result"),
            ["user_points_won"] = 10 * call.Long("result"),
            ["opp_points_stolen"] = 1,
        };
    }

    /// <summary>
    /// The first of lb_name, name and event_id that isn't null names the board. A numeric event_id
    /// becomes text, so event 7 has the board "7".
    /// </summary>
    private static string BoardOf(ValueMap message) =>
        Convert.ToString(message.GetValueOrDefault("lb_name") ?? message.GetValueOrDefault("name") ?? message["event_id"],
            CultureInfo.InvariantCulture)!;

    private static ValueMap Match(ValueMap score, string id) =>
        new(score) { ["match_id"] = id, ["lb_name"] = "board", ["points_win"] = 10, ["valid_until"] = 4_000_000_000 };

    /// <summary>
    /// Accounts without a score on the board are left out. The sort is stable and ranks don't
    /// repeat: scores of 50, 80 and 50 in account order get the ranks 2, 1 and 3.
    /// </summary>
    private List<ValueMap> Ranking(string board) =>
        [.. Accounts.Where(account => account.Scores.ContainsKey(board)).OrderByDescending(account => account.Scores[board])
            .Select((account, index) => new ValueMap
            {
                ["user_id"] = account.Id,
                ["alias"] = account.Alias,
                ["score"] = account.Scores[board],
                ["rank"] = index + 1,
                ["partition"] = 0,
                ["public_state"] = account.PublicState,
            })];

    private ValueMap Submit(BackendCall call, ValueMap message)
    {
        string board = BoardOf(message);
        long score = Convert.ToInt64(message["score"], CultureInfo.InvariantCulture);
        // The default of long.MinValue lets a first score count as the best even when it is zero
        // or negative. An equal score doesn't count as a new best.
        bool isBest = score > Player(call).Scores.GetValueOrDefault(board, long.MinValue);
        if (isBest)
        {
            Player(call).Scores[board] = score;
        }

        // A score above long.MinValue has put the player on the board by now, so there is an entry
        // to find. It shows the stored best: 50 submitted after 80 returns 80, with highscore
        // false.
        ValueMap place = Ranking(board).Find(entry => (long)entry["user_id"]! == Player(call).Id)!;
        var result = new ValueMap(place) { ["name"] = board, ["highscore"] = isBest };
        return new() { ["submissions"] = new List<object?> { result } };
    }

    private void AddExtraAnswers(Dictionary<string, Func<BackendCall, ValueMap>> answers)
    {
        // Reports only events that the call lists with a different hash; an event that the game
        // doesn't list is not mentioned.
        answers["/event/v1/hashes/valid"] = call => new()
        {
            ["changed_hashes"] = Events.Where(item => call.Object("hashes").TryGetValue($"{item["id"]}", out object? hash)
                && (string)hash! != (string)item["hash"]!).Select(static item => item["id"]).ToList(),
        };
        // The id is converted to long because Contains compares boxed values, and a boxed int
        // never equals a boxed long.
        answers["/event/v1/ids/get"] = call => new()
        {
            ["events"] = Events.Where(item => ((List<object?>)call.Message["ids"]!).Contains(Convert.ToInt64(item["id"]))).ToList(),
        };
        // All three return the whole list; no dates are checked, so the test decides what counts
        // as current or upcoming.
        answers["/event/v1/current"] = answers["/event/v1/upcoming"] = answers["/event/v1/between"] =
            _ => new() { ["events"] = Events };
        // The score is the real one and must have been submitted before; rank and reward are
        // fixed.
        answers["/event/v1/get_ranked_reward"] = call => new()
        {
            ["score"] = Player(call).Scores[BoardOf(call.Message)],
            ["rank"] = 1,
            ["reward"] = new ValueMap { ["items"] = new List<object?> { new ValueMap { ["type"] = 1, ["amount"] = 5 } } },
        };

        answers["/reward/create"] = call =>
        {
            string id = Guid.NewGuid().ToString();
            Rewards[id] = new() { ["guid"] = id, ["items"] = new List<object?> { Item(call.Object("reward")) } };
            return new() { ["guid"] = id };
        };
        // Remove finds the reward and takes it away in one step, so a second claim is refused,
        // just like an unknown guid. The null check is there for Player, which throws without a
        // session.
        answers["/reward/award"] = call => Player(call) is not null && Rewards.Remove(call.Text("guid"), out ValueMap? reward) ? reward
            : throw new BackendRefusal(Error.RewardAlreadyClaimed);

        answers["/achievement/v2/list"] = _ => new() { ["data"] = Achievements.ConvertAll(Achievement) };
        answers["/achievement/v2/user/list"] = call => new()
        {
            ["data"] = Player(call).Achievements.Select(Achievement).ToList(),
        };
        answers["/achievement/v2/user/add"] = call =>
        {
            // An achievement is given by name or else by an id that counts from 1: id 2 reads
            // index 1, "second".
            string name = call.Message.TryGetValue("achievement_name", out object? given) ? (string)given!
                : Achievements[(int)call.Long("achievement_id") - 1];
            // Add returns false when the player already has the name, which becomes the refusal.
            return Player(call).Achievements.Add(name) ? Taken(Player(call)) : throw new BackendRefusal(Error.AchivementAlreadyAchieved);
        };

        answers["/poll/v1.2/all"] = _ => new() { ["polls"] = Polls };
        answers["/poll/v1.2/user/vote"] = answers["/poll/v1.2/results"] = answers["/poll/v1.2/user/status"] = static call => new()
        {
            ["results"] = new List<object?>
            {
                new ValueMap
                {
                    ["language"] = "en",
                    ["name"] = $"Event {call.Long("event_id")}",
                    ["responses"] = new List<object?> { "yes", "no" },
                    ["results"] = new List<object?> { 3, 4 },
                },
            },
        };

        answers["/blob/get_new"] = static call => new() { ["path"] = $"{call.Text("type")}/1", ["id"] = 1 };
        // The second blob has an id but no path, so the game also meets an incomplete entry.
        answers["/blob/get"] = static _ => new()
        {
            ["blobs"] = new List<object?> { new ValueMap { ["path"] = "save/1", ["id"] = 1 }, new ValueMap { ["id"] = 2 } },
        };
        answers["/blob/delete"] = static call => Taken(Player(call));
    }

    /// <summary>
    /// The game sends the kind under "item", but a reward lists it under "type".
    /// </summary>
    private static ValueMap Item(ValueMap reward) => new() { ["type"] = reward["item"], ["amount"] = reward["amount"] };

    /// <summary>
    /// The id is the index plus one, so "first" is 1; a name that isn't in the list gets 0.
    /// </summary>
    private ValueMap Achievement(string name) => new() { ["id"] = Achievements.IndexOf(name) + 1, ["name"] = name };
}
