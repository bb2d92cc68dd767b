namespace BrakmorTolvin.Talvex.Deprecated.V1_1;

/// <summary>Which scores are asked for.</summary>
public enum ScoreRequestType
{
    AroundMe = 0,
    Leaders = 1,
    TopRanks = 2,
    User = 3,
    UserAndFriend = 4,
}

/// <summary>The leaderboards as they were before an answer could show the player's surroundings beside the leaders.</summary>
public sealed class LeaderboardService : ALeaderboardService<ScoreRequestType, GetScoresResult, SubmissionResult>
{
    public override string ServiceVersionString => "v1";

    protected override GetScoresResult ReadScores(ValueMap answer) =>
        new(PopulateScoreList<UserScore>(answer.ToList("scores")), AnswerModel.Read<LeaderboardInfo>(answer.ToObject("meta")));
}

/// <inheritdoc/>
public sealed class UserScore : AUserScore;

/// <inheritdoc/>
public sealed class LeaderboardInfo : ALeaderboardInfo;

/// <inheritdoc/>
public sealed class SubmissionResult : ASubmissionResult;

/// <summary>Scores that were read. An entry that couldn't be read is an empty place.</summary>
public sealed class GetScoresResult(IReadOnlyList<UserScore?> scores, LeaderboardInfo? leaderboardInfo)
{
    public IReadOnlyList<UserScore?> Scores { get; set; } = scores;

    public LeaderboardInfo? LeaderboardInfo { get; set; } = leaderboardInfo;

    public override string ToString() => "Corvane.Talvex.Services.Leaderboard.GetScoresResult:"
        + string.Concat(Scores.Select(static (score, index) => $"\n\tScores[{index}]: {score}")) + $"\n\t{LeaderboardInfo}";
}
