/*
 * Sends poll requests for the player and turns the answers into lists of models. Vote, GetResult
 * and GetUserResponse share Fill and differ in request and list. The returned list is the
 * property's own, so copy it to keep it past the next call of the same kind. That call should wait
 * for the first to end, as a list is cleared at the start and filled after the answer.
 */
using BrakmorTolvin.Talvex.PollServiceModel;

namespace BrakmorTolvin.Talvex;

/// <summary>Asks players for their opinion. Each call fills its own list anew; what can't be read is an empty place in it.</summary>
public sealed class PollService : PlayerService
{
    public List<PollAndEvent?> AllPolls { get; } = [];

    public List<QuestionAndResult?> VoteResults { get; } = [];

    public List<QuestionAndResult?> PollResults { get; } = [];

    public List<QuestionAndResult?> UserResponse { get; } = [];

    public override string ServiceURLName => "poll";

    public override string ServiceVersionString => "v1.2";

    public async Task<List<PollAndEvent?>> GetAll()
    {
        AllPolls.Clear();
        // Without data the list stays empty.
        if ((await m_requestManager.PostAsync(CallForPlayer("all"))).GetData() is { } answer)
        {
            AllPolls.AddRange(answer.ToList("polls").Select(static poll => PollAndEvent.CreateFromDataTree(poll as ValueMap)));
        }

        return AllPolls;
    }

    public Task<List<QuestionAndResult?>> Vote(int eventId, Dictionary<string, int> response) =>
        Fill(VoteResults, CallForPlayer("user/vote").SetArgument("event_id", eventId).SetArgument("response", response));

    public Task<List<QuestionAndResult?>> GetResult(int eventId) =>
        Fill(PollResults, CallForPlayer("results").SetArgument("event_id", eventId));

    /// <param name="userId">Below 1 for the player.</param>
    public Task<List<QuestionAndResult?>> GetUserResponse(int eventId, int userId) =>
        Fill(UserResponse, CallForPlayer("user/status").SetArgument("event_id", eventId)
            .SetArgument("user_id", userId >= 1 ? userId : m_userService!.CurrentUser!.TalvexID));

    private async Task<List<QuestionAndResult?>> Fill(List<QuestionAndResult?> list, Request request)
    {
        list.Clear();
        if ((await m_requestManager.PostAsync(request)).GetData() is { } answer)
        {
            // No key is expected by name: the lists under all of them are joined, so two entries
            // under one key and one under another give three.
            foreach (string key in answer.Keys)
            {
                list.AddRange(answer.ToList(key).Select(static entry => QuestionAndResult.CreateFromDataTree(entry as ValueMap)));
            }
        }

        return list;
    }
}
