/*
 * Builds the requests for sending and reading leaderboard scores, and leaves the shape of the
 * answer to the subclass. The public methods only choose the call and fill in what their kind
 * doesn't use, then go to SubmitInternal or GetScoresInternal. Both first ask VerifyRequest and
 * send nothing if it finds a fault. A successful read goes on to ReadScores, while a submission is
 * read here as TSubmission. The request type is turned into text by its number, which ties the
 * subclasses' enums to the order of m_typeMapper.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>How much of a leaderboard an answer describes.</summary>
public enum LeaderboardSizeType
{
    None = 0,
    Full = 1,
    SubPartition = 2,
}

/// <summary>
/// Sends and reads scores, of leaderboards by name or by event. None stands for a call that failed. The versions differ in what their
/// answers hold.
/// </summary>
public abstract class ALeaderboardService<TType, TScores, TSubmission> : PlayerService
    where TType : struct, Enum
    where TScores : class
    where TSubmission : ASubmissionResult, new()
{
    /// <summary>
    /// The place in this array is the number of the request type, for every enum used as TType.
    /// Reordering it changes what is asked for: 2 gives "ranks", 4 gives "user_and_friends". A
    /// number above 6 throws.
    /// </summary>
    private static readonly string[] m_typeMapper =
        ["all", "all_top", "ranks", "user", "user_and_friends", "all_top_with_user", "ranks_with_user"];

    public override string ServiceURLName => "leaderboard";

    public Task<TSubmission?> Submit(long score, string? leaderboardName = null, int? eventId = null, string? scoreMeta = null) =>
        SubmitInternal("score/submit", score, leaderboardName, eventId, null, scoreMeta);

    /// <summary>
    /// No event can be given here, so without a leaderboard name VerifyRequest refuses the call.
    /// </summary>
    public Task<TSubmission?> SubmitStatic(long score, string? leaderboardName = null, int? partition = null, string? scoreMeta = null) =>
        SubmitInternal("static/score/submit", score, leaderboardName, null, partition, scoreMeta);

    public Task<TScores?> GetScores(
        TType requestType, string? leaderboardName = null, int? eventId = null, int? rankPartition = null, bool withPublicState = false,
        bool withScoreMeta = true, bool withUserPartition = true, int numResults = 32,
        LeaderboardSizeType leaderboardSizeType = LeaderboardSizeType.None) =>
        GetScoresInternal("score/get", requestType, leaderboardName, eventId, rankPartition, withPublicState, withScoreMeta,
            withUserPartition, numResults, leaderboardSizeType);

    /// <summary>
    /// As with SubmitStatic, the name is the only way to say which leaderboard is meant.
    /// </summary>
    public Task<TScores?> GetScoresStatic(
        TType requestType, string? leaderboardName = null, int? rankPartition = null, bool withPublicState = false,
        bool withScoreMeta = true, bool withUserPartition = true, int numResults = 32,
        LeaderboardSizeType leaderboardSizeType = LeaderboardSizeType.None) =>
        GetScoresInternal("static/score/get", requestType, leaderboardName, null, rankPartition, withPublicState, withScoreMeta,
            withUserPartition, numResults, leaderboardSizeType);

    /// <summary>
    /// Called only with the data of an answer, never after a failed call.
    /// </summary>
    protected abstract TScores ReadScores(ValueMap answer);

    /// <summary>An entry that can't be read leaves an empty place, so that the others keep theirs.</summary>
    protected static List<T?> PopulateScoreList<T>(List<object?> entries) where T : AnswerModel, new() =>
        entries.ConvertAll(static entry => AnswerModel.Read<T>(AnswerValues.AsObject(entry)));

    private async Task<TSubmission?> SubmitInternal(
        string call, long score, string? leaderboardName, int? eventId, int? partition, string? scoreMeta)
    {
        if (!VerifyRequest(leaderboardName, eventId))
        {
            return null;
        }

        // Only the score is always sent. The other arguments are left out when null, and the two
        // texts also when empty.
        Request request = CallForPlayer(call).SetArgument("score", score)
            .SetText("lb_name", leaderboardName)
            .SetNumber("event_id", eventId)
            .SetNumber("partition", partition)
            .SetText("score_metadata", scoreMeta);
        // One score is sent per call, so only the first submission is read. A missing answer and
        // an empty list both give null.
        return (await m_requestManager.PostAsync(request)).GetData() is { } answer && answer.ToList("submissions") is { Count: > 0 } results
            ? AnswerModel.Read<TSubmission>(AnswerValues.AsObject(results[0])) : null;
    }

    private async Task<TScores?> GetScoresInternal(
        string call, TType type, string? leaderboardName, int? eventId, int? rankPartition, bool withPublicState, bool withScoreMeta,
        bool withUserPartition, int numResults, LeaderboardSizeType leaderboardSizeType)
    {
        if (!VerifyRequest(leaderboardName, eventId))
        {
            return null;
        }

        Request request = CallForPlayer(call)
            .SetArgument("lb_type", m_typeMapper[Convert.ToInt32(type)])
            .SetText("lb_name", leaderboardName);
        // With None the argument isn't sent at all.
        if (leaderboardSizeType != LeaderboardSizeType.None)
        {
            request.SetArgument("leaderboard_size", leaderboardSizeType == LeaderboardSizeType.Full ? "full" : "");
        }

        // The three flags and the limit are sent even when false or zero, unlike the event and the
        // partition, which are left out when null.
        request.SetNumber("event_id", eventId)
            .SetNumber("ranks_partition", rankPartition)
            .SetArgument("with_public_user_state", withPublicState)
            .SetArgument("score_metadata", withScoreMeta)
            .SetArgument("force_get_partition_data", withUserPartition)
            .SetArgument("limit_results", numResults);
        return (await m_requestManager.PostAsync(request)).GetData() is { } answer ? ReadScores(answer) : null;
    }

    /// <summary>
    /// The checks run in order and the first fault wins, since the later ones need what the earlier
    /// ones have found. An empty name counts as no name, but event 0 counts as given.
    /// </summary>
    private bool VerifyRequest(string? leaderboardName, int? eventId)
    {
        string? fault = m_userService is not { } users ? "User Service not found."
            : !users.IsCurrentUserAuthenticated
                ? $"User not authenticated. Talvex ID={users.CurrentUser?.TalvexID}, alias={users.CurrentUser?.Alias}."
            : string.IsNullOrEmpty(leaderboardName) && eventId is null ? "Learderboard name nor event ID given."
            : null;
        if (fault is not null)
        {
            // The caller sees only null, so the reason is found in the log alone.
            Log.Error(LogID.TALVEX, "{0}", fault);
        }

        return fault is null;
    }
}

/// <summary>Sets arguments that are left out when there is nothing to say.</summary>
internal static class OptionalArguments
{
    public static Request SetText(this Request request, string key, string? value) =>
        string.IsNullOrEmpty(value) ? request : request.SetArgument(key, value);

    /// <summary>
    /// Only null is left out: 0 and false are values and are sent.
    /// </summary>
    public static Request SetNumber<T>(this Request request, string key, T? value) where T : struct =>
        value is { } given ? request.SetArgument(key, given) : request;
}
