/*
 * Turns parsed leaderboard answers into typed objects and sorts lists of scores. Read makes an
 * empty model and has its Load fill it from a ValueMap, so a caller only receives a model once
 * Load has run to its end. Scores have a second step, LoadFromDictionary, that a derived class can
 * extend. ScoreUtility works on loaded scores and leaves the given sequence as it is.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Something that is read out of an answer whole or, with a line in the log, not at all.</summary>
public abstract class AnswerModel
{
    internal abstract void Load(ValueMap data);

    /// <summary>
    /// No data gives null without OrNone being called. The model is created inside the lambda and
    /// leaves it only through the return after Load, so a throw halfway through Load can't hand out
    /// a half-filled one.
    /// </summary>
    internal static T? Read<T>(ValueMap? data) where T : AnswerModel, new() => data is null ? null : AnswerValues.OrNone(() =>
    {
        var model = new T();
        model.Load(data);
        return model;
    });
}

/// <summary>A player's place on a leaderboard.</summary>
public abstract class AUserScore : AnswerModel
{
    public int UserId { get; protected set; }

    public string? UserAlias { get; protected set; }

    public long Score { get; protected set; }

    public int? Rank { get; private set; }

    public int? Partition { get; private set; }

    public int? SubPartition { get; private set; }

    public string? PublicUserState { get; protected set; }

    public string? ScoreMetadata { get; private set; }

    public override string ToString() =>
        $"Corvane.Talvex.Services.Leaderboard.UserScore: UserId={UserId}, UserAlias={UserAlias}, Score={Score}, Rank={Rank}, "
        + $"Partition={Partition}, SubPartition={SubPartition}, PublicUserState={PublicUserState}, ScoreMetadata={ScoreMetadata}";

    internal override void Load(ValueMap data)
    {
        UserId = data.ToInt("user_id");
        UserAlias = data.ToText("alias");
        Score = data.ToLong("score");
        // Runs last, so an override finds the id, alias and score already set and can replace them
        // through their protected setters.
        LoadFromDictionary(data);
    }

    /// <summary>
    /// An override has to call this one to get Rank, Partition, SubPartition and ScoreMetadata, as
    /// their setters are private to this class.
    /// </summary>
    protected virtual void LoadFromDictionary(ValueMap data)
    {
        Rank = data.ToOptionalInt("rank");
        Partition = data.ToOptionalInt("partition");
        SubPartition = data.ToOptionalInt("sub_partition");
        PublicUserState = data.ToOptionalText("public_state");
        ScoreMetadata = data.ToOptionalText("score_metadata");
    }
}

/// <summary>When a leaderboard begins anew, and how large it is.</summary>
public abstract class ALeaderboardInfo : AnswerModel
{
    public int? ResetSeconds { get; private set; }

    public DateTime ResetUtcTime { get; private set; }

    public DateTime ResetLocalTime { get; private set; }

    public int? NumPartition { get; private set; }

    public int? LeaderboardSize { get; private set; }

    public override string ToString() =>
        $"Corvane.Talvex.Services.Leaderboard.LeaderboardInfo: ResetSeconds={ResetSeconds}, ResetUtcTime={ResetUtcTime}, "
        + $"ResetLocalTime={ResetLocalTime}, NumPartition={NumPartition}";

    internal override void Load(ValueMap data)
    {
        ResetSeconds = data.ToOptionalInt("reset_seconds");
        // When no time is read this becomes default, 1 January of year 1, since the property can't
        // be null.
        ResetUtcTime = data.ToOptionalDate("reset_time") ?? default;
        // The default is passed on unconverted. In a zone ahead of UTC, ToLocalTime would shift it
        // by some hours, and a comparison with default would no longer tell that there is no reset
        // time.
        ResetLocalTime = ResetUtcTime == default ? default : ResetUtcTime.ToLocalTime();
        NumPartition = data.ToOptionalInt("num_partition");
        LeaderboardSize = data.ToOptionalInt("leaderboard_size");
    }
}

/// <summary>What became of a score that was sent.</summary>
public abstract class ASubmissionResult : AnswerModel
{
    public string? LeaderboardName { get; private set; }

    public int Rank { get; private set; }

    public bool IsHighScore { get; private set; }

    public long Score { get; private set; }

    public int? Partition { get; private set; }

    public int? SubPartition { get; private set; }

    public override string ToString() =>
        $"Corvane.Talvex.Services.Leaderboard.SubmissionResult: LeaderboardName={LeaderboardName}, Rank={Rank}, IsHighScore={IsHighScore}, "
        + $"Score={Score}, Partition={Partition}, SubPartition={SubPartition}";

    internal override void Load(ValueMap data)
    {
        LeaderboardName = data.ToText("name");
        Rank = data.ToInt("rank");
        IsHighScore = data.ToFlag("highscore");
        Score = data.ToLong("score");
        Partition = data.ToInt("partition");
        SubPartition = data.ToOptionalInt("sub_partition");
    }
}

/// <summary>Sorts scores.</summary>
public static class ScoreUtility
{
    /// <summary>A new list; equal scores keep their order.</summary>
    public static List<T> Sort<T>(IEnumerable<T> scoresList, bool sortByDesc = true) where T : AUserScore =>
        [.. sortByDesc ? scoresList.OrderByDescending(static entry => entry.Score) : scoresList.OrderBy(static entry => entry.Score)];
}
