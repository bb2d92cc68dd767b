/*
 * Asks the backend for opponents, refreshes known matches and reports how a match ended. Each call
 * wraps its response in a result class whose constructor does the reading, and Tell hands that
 * result to the optional listener before the caller gets it. Match objects are the state that
 * lives on: RefreshMatches sends their IDs and writes the news into the same objects. Opponents
 * and the player's own score are read as UserScore, the type of the current leaderboards. Most
 * fields are read only if they are there, so a result may be partly filled.
 */
using BrakmorTolvin.Talvex.Leaderboard;

namespace BrakmorTolvin.Talvex.MatchMaking;

/// <summary>How a match has ended for the player.</summary>
public enum SubmitResultType
{
    /// <summary>
    /// These numbers are sent to the backend as they are, so they mustn't be renumbered.
    /// </summary>
    Loss = -1,
    Draw = 0,
    Win = 1,
}

/// <summary>Finds opponents on a leaderboard, and brings home what a match has won. Both need not play at the same time.</summary>
public sealed class MatchMakingService : OnlineService
{
    public override string ServiceURLName => "match_making";

    public override string ServiceVersionString => "v1";

    /// <summary>
    /// A result comes back even when the call fails, then with Matches and UserScore at null.
    /// FindMatchesWithUsers gives null instead.
    /// </summary>
    public async Task<FindMatchesResult> FindMatches(
        string leaderboardName, long? scoreOverride = null, int? numMatchups = null, int? partition = null,
        bool? withPublicUserState = false, bool? withPublicUserStorage = false, Action<FindMatchesResult>? onServiceCompleted = null)
    {
        // The optional values are left out when null. The two flags default to false, which is
        // sent; only an explicit null keeps them out.
        Request request = CallForPlayer("find_matches").SetArgument("lb_name", leaderboardName)
            .SetNumber("num_matchups", numMatchups)
            .SetNumber("level", partition)
            .SetNumber("public_user_state", withPublicUserState)
            .SetNumber("public_user_storage", withPublicUserStorage)
            .SetNumber("score", scoreOverride);
        return Tell(new FindMatchesResult(await m_requestManager.PostAsync(request)), onServiceCompleted);
    }

    /// <summary>None when the call failed.</summary>
    public async Task<FindMatchesWithUsersResult?> FindMatchesWithUsers(
        string leaderboardName, IReadOnlyList<long> opponentUserIDs, int? partition = null, bool? withPublicUserState = false,
        bool? withPublicUserStorage = false, Action<FindMatchesWithUsersResult?>? onServiceCompleted = null)
    {
        // The opponents go out as one JSON text, whereas RefreshMatches sends its IDs as a list.
        Request request = CallForPlayer("find_match_with_users").SetArgument("lb_name", leaderboardName)
            .SetArgument("opponent_ids", JSON.Serialise(opponentUserIDs.ToList()))
            .SetNumber("level", partition)
            .SetNumber("public_user_state", withPublicUserState)
            .SetNumber("public_user_storage", withPublicUserStorage);
        IResponse<Error>? response = await m_requestManager.PostAsync(request);
        // The listener is called after a failure too, and then gets null.
        return Tell(response is { IsSuccessful: true } ? new FindMatchesWithUsersResult(response) : null, onServiceCompleted);
    }

    /// <summary>Brings the given matches up to date.</summary>
    public async Task<RefreshMatchResult> RefreshMatches(Match[] matches)
    {
        // The IDs keep the order of the matches, and a match without an ID adds a null.
        List<string?> ids = [.. matches.Select(static match => match.MatchID)];
        return OnRefreshMatchCompleted(
            matches, await m_requestManager.PostAsync(CallForPlayer("refresh_matches").SetArgument("match_ids", ids)));
    }

    /// <summary>
    /// Also lets a caller who already holds a response apply it to matches without another call.
    /// </summary>
    public RefreshMatchResult OnRefreshMatchCompleted(Match[] matches, IResponse<Error>? response) => new(response, matches);

    /// <param name="totalLeaderboardRows">How much of the leaderboard to send back.</param>
    public async Task<SubmitScoreResult> SubmitResult(
        string matchID, SubmitResultType result, int totalLeaderboardRows = 0, Action<SubmitScoreResult>? onServiceCompleted = null)
    {
        // The result is sent as its number: a loss goes out as -1, a win as 1.
        Request request = CallForPlayer("submit_result").SetArgument("match_id", matchID)
            .SetArgument("result", (int)result)
            .SetArgument("num_lb_results", totalLeaderboardRows);
        return Tell(new SubmitScoreResult(await m_requestManager.PostAsync(request)), onServiceCompleted);
    }

    /// <summary>
    /// The listener runs before the caller's await finishes, and an exception it throws reaches the
    /// caller in place of the result.
    /// </summary>
    private static T Tell<T>(T result, Action<T>? listener)
    {
        listener?.Invoke(result);
        return result;
    }

    /// <summary>A match against another player.</summary>
    public sealed class Match
    {
        public string? MatchID { get; private set; }

        public string? LeaderboardName { get; private set; }

        public int PointsToWin { get; private set; }

        /// <summary>Seconds since 1970.</summary>
        public long ExpiryTimeStamp { get; private set; }

        public DateTime ExpiryDate { get; private set; }

        public UserScore? Opponent { get; private set; }

        /// <summary>
        /// Nothing is required of the data: from an empty map comes a match with no ID, no opponent
        /// and 0 points.
        /// </summary>
        public static Match Create(ValueMap data)
        {
            var match = new Match();
            match.Load(data);
            return match;
        }

        /// <summary>What isn't there stays as it was.</summary>
        public void Load(ValueMap data)
        {
            MatchID = Helpers.TryGetTypedValue(data, "match_id", out string? id) ? id : MatchID;
            LeaderboardName = Helpers.TryGetTypedValue(data, "lb_name", out string? name) ? name : LeaderboardName;
            PointsToWin = Helpers.TryGetTypedValue(data, "points_win", out int points) ? points : PointsToWin;
            // The number and the date come from the same value and are set together, so they can't
            // drift apart.
            if (Helpers.TryGetTypedValue(data, "valid_until", out long expiry))
            {
                (ExpiryTimeStamp, ExpiryDate) = (expiry, Helpers.EpochTimeToUTCTime(expiry));
            }

            // The opponent's fields lie in the same map as the match's own, and "user_id" tells
            // whether they are there. If so, a new Opponent replaces the old one as a whole.
            if (data.ContainsKey("user_id"))
            {
                Opponent = UserScore.Create(data);
            }
        }

        /// <summary>
        /// Null means that the answer had no list, an empty array that no match was found.
        /// </summary>
        internal static Match[]? CreateAll(ValueMap? answer) => Helpers.TryGetTypedValue(answer, "matches", out List<object?>? entries)
            ? [.. entries.Select(static entry => Create(AnswerValues.AsObject(entry)))] : null;
    }

    /// <summary>When a leaderboard begins anew.</summary>
    public sealed record MetaData(int ResetSettings, DateTime ResetTime, int Partition)
    {
        public static MetaData Create(ValueMap data) =>
            new(data.ToInt("reset_seconds"), data.ToDate("reset_time"), data.ToInt("num_partition"));
    }

    /// <summary>A piece of a leaderboard.</summary>
    public sealed record LeaderboardData(UserScore?[]? Scores, MetaData? Meta)
    {
        /// <summary>
        /// The two parts are read independently, so either may be null while the other is filled. A
        /// score that can't be read leaves a null in its place.
        /// </summary>
        public static LeaderboardData Create(ValueMap data) => new(
            Helpers.TryGetTypedValue(data, "leaderboard", out List<object?>? scores)
                ? [.. scores.Select(static score => UserScore.Create(AnswerValues.AsObject(score)))] : null,
            Helpers.TryGetTypedValue(data, "meta", out ValueMap? meta) ? MetaData.Create(meta) : null);
    }

    /// <summary>Opponents from the leaderboard.</summary>
    public sealed class FindMatchesResult : GenericResult
    {
        internal FindMatchesResult(IResponse<Error>? response) : base(response)
        {
            Matches = Match.CreateAll(response.GetData());
            UserScore = ReadUser(response.GetData());
        }

        public Match[]? Matches { get; }

        public UserScore? UserScore { get; }

        /// <summary>
        /// Shared with FindMatchesWithUsersResult. The entry is read as the local player's, so gaps
        /// are filled from the services of the logged-in user.
        /// </summary>
        internal static UserScore? ReadUser(ValueMap? answer) =>
            Helpers.TryGetTypedValue(answer, "user", out ValueMap? user) ? UserScore.CreateLocalUser(user) : null;
    }

    /// <summary>Matches against chosen players.</summary>
    public sealed class FindMatchesWithUsersResult : GenericResult
    {
        /// <summary>
        /// Made only for a successful response, but Matches may still be null if the answer has no
        /// list.
        /// </summary>
        internal FindMatchesWithUsersResult(IResponse<Error> response) : base(response)
        {
            Matches = Match.CreateAll(response.GetData());
            LocalUserScore = FindMatchesResult.ReadUser(response.GetData());
        }

        public IReadOnlyList<Match>? Matches { get; }

        public UserScore? LocalUserScore { get; }
    }

    /// <summary>The caller's own matches, brought up to date.</summary>
    public sealed class RefreshMatchResult : GenericResult
    {
        /// <summary>
        /// Writes into the caller's Match objects instead of making new ones, so everyone who holds
        /// one of them sees the change.
        /// </summary>
        internal RefreshMatchResult(IResponse<Error>? response, Match[] matches) : base(response)
        {
            // Without a list the given matches stay untouched and Matches stays null, which is how
            // a caller can tell that nothing was refreshed.
            if (!Helpers.TryGetTypedValue(response.GetData(), "matches", out List<object?>? entries))
            {
                return;
            }

            // This is the caller's own array, including matches that the answer doesn't mention.
            Matches = matches;
            foreach (object? entry in entries)
            {
                ValueMap data = AnswerValues.AsObject(entry);
                if (!Helpers.TryGetTypedValue(data, "match_id", out string? id))
                {
                    return;
                }

                // An ID that isn't among the given matches is passed over. If two of them share an
                // ID, only the first is updated.
                Array.Find(matches, match => match.MatchID == id)?.Load(data);
            }
        }

        public Match[]? Matches { get; }
    }

    /// <summary>What a match has won.</summary>
    public sealed class SubmitScoreResult : GenericResult
    {
        internal SubmitScoreResult(IResponse<Error>? response) : base(response)
        {
            // Without an answer the numbers stay 0 and Leaderboard stays null, so a 0 alone
            // doesn't show that no points were won.
            if (response.GetData() is not { } answer)
            {
                return;
            }

            RankBefore = answer.ToInt("user_rank_before");
            RankAfter = answer.ToInt("user_rank_after");
            UserPointsWon = answer.ToInt("user_points_won");
            OpponentPointsStolen = answer.ToInt("opp_points_stolen");
            // The piece of the leaderboard is optional, and its absence doesn't touch the ranks
            // and points above.
            Leaderboard = Helpers.TryGetTypedValue(answer, "leaderboard_data", out ValueMap? data) ? LeaderboardData.Create(data) : null;
        }

        public int RankBefore { get; }

        public int RankAfter { get; }

        public int UserPointsWon { get; }

        public int OpponentPointsStolen { get; }

        public LeaderboardData? Leaderboard { get; }
    }
}
