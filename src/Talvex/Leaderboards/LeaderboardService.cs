/*
 * Reads the answers of the current leaderboards into typed scores, with the request building
 * inherited from the base service. ReadScores joins the main list, an optional second list around
 * the player and the board's own data into one result. UserScore adds the public storage to the
 * shared fields, and its CreateLocalUser fills gaps from the services of the player who is logged
 * in.
 */
namespace BrakmorTolvin.Talvex.Leaderboard;

/// <summary>Which scores are asked for.</summary>
public enum ScoreRequestType
{
    /// <summary>
    /// These numbers pick the text in the base service's m_typeMapper, so a new value needs a
    /// matching place there.
    /// </summary>
    AroundMe = 0,
    Leaders = 1,
    TopRanks = 2,
    User = 3,
    UserAndFriend = 4,
    LeadersAndAroundMe = 5,
    TopRanksAndAroundMe = 6,
}

/// <summary>The leaderboards of today.</summary>
public sealed class LeaderboardService : ALeaderboardService<ScoreRequestType, GetScoresResult, SubmissionResult>
{
    public override string ServiceVersionString => "v2";

    /// <summary>
    /// The second list is null when the answer has no "user_scores", which differs from an empty
    /// list that was sent.
    /// </summary>
    protected override GetScoresResult ReadScores(ValueMap answer) => new(
        PopulateScoreList<UserScore>(answer.ToList("scores")),
        answer.ContainsKey("user_scores") ? PopulateScoreList<UserScore>(answer.ToList("user_scores")) : null,
        LeaderboardInfo.Create(answer.ToObject("meta")));
}

/// <inheritdoc/>
public sealed class UserScore : AUserScore
{
    public string? PublicUserStorage { get; private set; }

    public static UserScore? Create(ValueMap data) => Read<UserScore>(data);

    /// <summary>The player's own entry, with what is known of them here.</summary>
    public static UserScore? CreateLocalUser(ValueMap data) => AnswerValues.OrNone(() =>
    {
        // Nobody logged in is no failure here: the ID becomes 0 and the alias stays null.
        User? user = CoreObjectManager.GetService<UserService>()?.CurrentUser;
        var score = new UserScore
        {
            UserId = unchecked((int)(user?.TalvexID ?? 0)),
            UserAlias = user?.Alias,
            Score = data.ContainsKey("score") ? data.ToLong("score") : 0,
        };
        // This must come before the two checks below, as they fill in only what the answer has
        // left empty.
        score.LoadFromDictionary(data);
        if (string.IsNullOrEmpty(score.PublicUserState))
        {
            score.PublicUserState = CoreObjectManager.GetService<PublicUserStateService>()?.GetCurrentUserState()?.State;
        }

        if (string.IsNullOrEmpty(score.PublicUserStorage))
        {
            score.PublicUserStorage = CoreObjectManager.GetService<PublicUserStorageService>()?.GetCurrentUserStorage()?.State;
        }

        return score;
    });

    /// <summary>
    /// CreateLocalUser also calls this directly, on an entry that already holds some values.
    /// </summary>
    protected override void LoadFromDictionary(ValueMap data)
    {
        base.LoadFromDictionary(data);
        PublicUserStorage = data.ToOptionalText("public_user_storage");
    }
}

/// <inheritdoc/>
public sealed class LeaderboardInfo : ALeaderboardInfo
{
    public static LeaderboardInfo? Create(ValueMap data) => Read<LeaderboardInfo>(data);
}

/// <inheritdoc/>
public sealed class SubmissionResult : ASubmissionResult;

/// <summary>Scores that were read. An entry that couldn't be read is an empty place.</summary>
public sealed class GetScoresResult(
    IReadOnlyList<UserScore?> scores, IReadOnlyList<UserScore?>? aroundMeScores, LeaderboardInfo? leaderboardInfo)
{
    public IReadOnlyList<UserScore?> Scores { get; set; } = scores;

    public IReadOnlyList<UserScore?>? AroundMeScores { get; set; } = aroundMeScores;

    public LeaderboardInfo? LeaderboardInfo { get; set; } = leaderboardInfo;

    /// <summary>
    /// AroundMeScores isn't shown. An empty place still gets its line with nothing after the colon,
    /// so the numbers match the places in Scores.
    /// </summary>
    public override string ToString() => "Corvane.Talvex.Services.Leaderboard.GetScoresResult:"
        + string.Concat(Scores.Select(static (score, index) => $"\n\tScores[{index}]: {score}")) + $"\n\t{LeaderboardInfo}";
}
