/*
 * Posts scores to the first leaderboard calls and reads boards back, with results that carry the
 * backend's status. Both kinds of request are put together as one map under "leaderboards", and
 * nothing is sent unless a player is logged in. Reading goes through Read, which makes a
 * LeaderboardReadResult only if there is an answer. Posting makes a LeaderboardSubmitResult in any
 * case and lets its Load decide between submissions and an error. Entries are checked field by
 * field, but the two results differ: a bad score is skipped, while a bad submission marks the
 * result as failed.
 */
using System.Globalization;

namespace BrakmorTolvin.Talvex.Deprecated.V1;

/// <summary>The first leaderboards. Unlike their followers they tell what went wrong.</summary>
public sealed class LeaderboardService : PlayerService
{
    /// <summary>
    /// Indexed by the number of ScoreRequestType, so both must keep the same order. "ranks" isn't
    /// here because RequestLeaderboardRanks writes it itself.
    /// </summary>
    private static readonly string[] s_scoreRequestMapping = ["all", "user_and_friends", "all_top"];

    /// <summary>Which scores are asked for.</summary>
    public enum ScoreRequestType
    {
        All = 0,
        UserAndFriends = 1,
        TopScores = 2,
    }

    /// <summary>None when nobody is logged in.</summary>
    public async Task<LeaderboardSubmitResult?> PostScore(long score, string? leaderboardName, string? scoreMetaData = null)
    {
        if (!IsPlayerLoggedIn)
        {
            return null;
        }

        var leaderboard = new ValueMap { ["name"] = leaderboardName, ["score"] = score };
        // The key is left out when there is no text, so an empty text isn't sent either.
        if (!string.IsNullOrEmpty(scoreMetaData))
        {
            leaderboard["score_metadata"] = scoreMetaData;
        }

        // The result is made before the outcome is known: a failed call gives a result with Error
        // set, not null.
        var result = new LeaderboardSubmitResult();
        result.Load(await m_requestManager.PostAsync(CallForPlayer("/leaderboards/post").SetArgument("leaderboards", leaderboard)));
        return result;
    }

    /// <summary>None when nobody is logged in or the call failed.</summary>
    public Task<LeaderboardReadResult?> RequestLeaderboard(
        ScoreRequestType type, string? leaderboardName, int maxResults, bool withPublicUserState = false, bool withScoreMetadata = false,
        bool forceRetreiveUserPartition = false) => Read(new()
        {
            ["name"] = leaderboardName,
            ["type"] = s_scoreRequestMapping[(int)type],
            ["max_results"] = maxResults,
            ["with_states"] = withPublicUserState,
            ["force_get_partition"] = forceRetreiveUserPartition,
            ["score_metadata"] = withScoreMetadata,
        });

    /// <inheritdoc cref="RequestLeaderboard"/>
    public Task<LeaderboardReadResult?> RequestLeaderboardRanks(
        List<int> ranksToRequest, string? leaderboardName, bool withPublicUserState = false, bool withScoreMetaData = false) => Read(new()
        {
            ["name"] = leaderboardName,
            ["type"] = "ranks",
            ["with_states"] = withPublicUserState,
            ["score_metadata"] = withScoreMetaData,
            ["ranks"] = ranksToRequest,
        });

    /// <summary>
    /// Both public requests end here, and differ only in the map they bring.
    /// </summary>
    private async Task<LeaderboardReadResult?> Read(ValueMap leaderboard)
    {
        if (!IsPlayerLoggedIn)
        {
            return null;
        }

        IResponse<Error>? response = await m_requestManager.PostAsync(
            CallForPlayer("/leaderboards/get").SetArgument("leaderboards", leaderboard));
        // An answer can't come without a response, which is why the null check on the response is
        // waived.
        return response.GetData() is { } answer ? new LeaderboardReadResult(response!, answer) : null;
    }
}

/// <summary>A player's place on a leaderboard. The game itself doesn't use it.</summary>
public sealed record LeaderboardScore(
    long UserID, long Score, string Alias, long Rank, string? PublicUserState = null, short? Partition = null, string? ScoreMetaData = null)
{
    /// <summary>
    /// Declared again so that the rank can be changed later. The other values are fixed once the
    /// record is made.
    /// </summary>
    public long Rank { get; set; } = Rank;

    public override string ToString() => $"[LeaderboardScore: UserID={UserID}, Score={Score}, Rank={Rank}, Alias={Alias}, "
        + $"PublicUserState={PublicUserState}, Partition={Partition}, Meta={ScoreMetaData}]";
}

/// <summary>A leaderboard that was read, and when it begins anew.</summary>
public sealed class LeaderboardReadResult
{
    private readonly List<LeaderboardScore> m_scores = [];

    /// <summary>
    /// Fields that the answer lacks keep their defaults, so a caller can't tell a missing
    /// "leaderboard" from an empty one.
    /// </summary>
    public LeaderboardReadResult(IResponse<Error> response, ValueMap dataNode)
    {
        Error = response.Status;
        // Only the status is kept for a failed response. Scores stays empty and ResetTime stays at
        // its last possible moment.
        if (!response.IsSuccessful)
        {
            return;
        }

        Helpers.TryGetTypedValue(dataNode, "leaderboard", out List<object?>? entries);
        foreach (object? entry in entries ?? [])
        {
            AddScore(entry as ValueMap);
        }

        if (Helpers.TryGetTypedValue(dataNode, "meta", out ValueMap? meta))
        {
            LoadMeta(meta);
        }

        UserPartition = Helpers.TryGetTypedValue(dataNode, "user_partition", out short partition) ? partition : null;
    }

    /// <summary>
    /// Holds the response's status after a success too, so a value here doesn't by itself mean
    /// failure.
    /// </summary>
    public ResponseStatus<Error>? Error { get; set; }

    public IReadOnlyList<LeaderboardScore> Scores => m_scores;

    /// <summary>Local time; the last moment of all when it never does.</summary>
    public DateTime ResetTime { get; set; } = DateTime.MaxValue;

    /// <summary>
    /// Whole seconds, cut off towards zero from the number in the answer.
    /// </summary>
    public long ResetSeconds { get; set; }

    public short? NumPartitions { get; set; }

    public bool IsExpired { get; set; }

    public short? UserPartition { get; set; }

    /// <summary>
    /// The time, the seconds and IsExpired are set together or not at all. The number of partitions
    /// is read on its own, so it may be there without them.
    /// </summary>
    private void LoadMeta(ValueMap meta)
    {
        // A time without a zone is taken as UTC and then turned into local time: 12:00 becomes
        // 14:00 on a machine two hours ahead.
        if (Helpers.TryGetTypedValue(meta, "reset_time", out string? time)
            && Helpers.TryGetTypedValue(meta, "reset_seconds", out double seconds)
            && DateTime.TryParse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTime reset))
        {
            (ResetTime, ResetSeconds) = (reset, (long)seconds);
            // Judged after the seconds are cut to a whole number, so 0.9 seconds left already
            // counts as expired.
            IsExpired = ResetSeconds <= 0;
        }

        NumPartitions = Helpers.TryGetTypedValue(meta, "num_partition", out long partitions) ? unchecked((short)partitions) : null;
    }

    /// <summary>An entry that lacks something is left out.</summary>
    private void AddScore(ValueMap? entry)
    {
        // All four fields are needed. A null entry fails the first check, so below it the entry is
        // surely there.
        if (Helpers.TryGetTypedValue(entry, "user_id", out long user)
            && Helpers.TryGetTypedValue(entry, "score", out long score)
            && Helpers.TryGetTypedValue(entry, "alias", out string? alias)
            && Helpers.TryGetTypedValue(entry, "rank", out long rank))
        {
            // The last three values are optional and become null when missing or of another type.
            // The partition is taken only if it is held as a long.
            m_scores.Add(new LeaderboardScore(user, score, alias, rank, entry!.GetValueOrDefault("public_state") as string,
                entry!.GetValueOrDefault("partition") is long partition ? unchecked((short)partition) : null,
                entry!.GetValueOrDefault("score_metadata") as string));
        }
    }
}

/// <summary>What became of scores that were sent.</summary>
public class LeaderboardSubmitResult
{
    private readonly List<Submission> m_submissions = [];

    /// <summary>None when all went well.</summary>
    public ResponseStatus<Error>? Error { get; set; }

    public IReadOnlyList<Submission> Submissions => m_submissions;

    /// <summary>False for an entry that lacks something.</summary>
    public bool AddSubmission(object? submissionSource)
    {
        // Anything that isn't a map becomes null here and is refused by the first check below.
        var source = submissionSource as ValueMap;
        if (!Helpers.TryGetTypedValue(source, "name", out string? name)
            || !Helpers.TryGetTypedValue(source, "rank", out long rank)
            || !Helpers.TryGetTypedValue(source, "highscore", out bool isHighScore)
            || !Helpers.TryGetTypedValue(source, "score", out long score))
        {
            return false;
        }

        // The partition is the one field that may be missing without the entry being refused.
        m_submissions.Add(new Submission(name, isHighScore, rank, score,
            Helpers.TryGetTypedValue(source, "partition", out long partition) ? unchecked((short)partition) : null));
        return true;
    }

    /// <summary>
    /// Meant to run once on a fresh result, as it adds to the submissions and never clears an
    /// earlier Error.
    /// </summary>
    internal void Load(IResponse<Error>? response)
    {
        var badData = new ResponseStatus<Error>(
            "Bad Data on Leaderboard Response!", ResponseErrorType.ResponseError, Talvex.Error.Unknown);
        // Without a list of submissions the response's own status tells the reason. If there is no
        // response or it has no status, the general bad data error stands in, so Error is set
        // either way.
        if (!Helpers.TryGetTypedValue(response.GetData(), "submissions", out List<object?>? entries))
        {
            Error = response?.Status ?? badData;
        }
        else if (!entries.All(AddSubmission))
        {
            Error = badData;
        }
    }

    /// <summary>One score on one leaderboard.</summary>
    public readonly record struct Submission(string Name, bool IsHighScore, long Rank, long HighestScore, short? Partition);
}
