/*
 * Keeps two lists of achievements, all there are and those of the player, and fills them from the
 * backend on demand. Both getters go through Refresh, which replaces a list only when an answer
 * has come and the player is still the same. An award is sent unless the player's cached list
 * already has it, and once it is taken that list is fetched again. Lists and flags are static, and
 * a change of login empties the player's list.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>An achievement that the backend knows.</summary>
public sealed class Achievement
{
    public int Id { get; set; }

    public int MessageId { get; set; }

    public string? Name { get; set; }

    public int AchievementID { get; set; }

    public LocaleEntry[]? Locales { get; set; }

    /// <summary>
    /// Null comes out only when null goes in, which Refresh counts on.
    /// </summary>
    public static Achievement? CreateFromDataTree(ValueMap? dataTree)
    {
        if (dataTree is null)
        {
            return null;
        }

        Helpers.TryGetTypedValue(dataTree, "id", out int id);
        Helpers.TryGetTypedValue(dataTree, "message_id", out int messageId);
        Helpers.TryGetTypedValue(dataTree, "achievement_id", id, out int achievementId);
        return new Achievement
        {
            Id = id,
            MessageId = messageId,
            Name = dataTree.GetValueOrDefault("name") as string,
            AchievementID = achievementId,
            Locales = ParseLocaleData(dataTree.GetValueOrDefault("locales") as List<object?>),
        };
    }

    /// <summary>An entry that is no object leaves an empty place.</summary>
    public static LocaleEntry[]? ParseLocaleData(List<object?>? localeList) => localeList is null ? null
        : [.. localeList.Select(static entry =>
            entry is ValueMap locale ? new LocaleEntry(locale["key"] as string, locale["value"]) : default)];

    /// <summary>Something about the achievement in one language.</summary>
    public readonly record struct LocaleEntry(string? Key, object? Value);
}

/// <summary>Lists achievements and awards them to the player, each once.</summary>
public sealed class AchievementService : PlayerService
{
    // Shared by all services of the process, as the lists don't depend on who asks.
    private static readonly List<Achievement> s_allAchievements = [];
    /// <summary>
    /// The getter hands out this very list, so what a caller holds changes with the next refresh or
    /// login.
    /// </summary>
    private static readonly List<Achievement> s_userAchievements = [];
    private static bool s_allAchievementsCached;
    private static bool s_userAchievementsCached;

    public override string ServiceURLName => "achievement";

    public override string ServiceVersionString => "v2";

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        m_userService?.LoginChanged += ForgetPlayer;
    }

    public override void Stop() => m_userService?.LoginChanged -= ForgetPlayer;

    /// <summary>Those of the last answer when the backend can't be asked.</summary>
    public async Task<IReadOnlyList<Achievement>> GetAllAchievements(bool invalidateCache = false)
    {
        if (invalidateCache || !s_allAchievementsCached)
        {
            // A failed refresh can't lower the flag, so a list that was once read goes on being
            // served without another request until a caller invalidates it.
            s_allAchievementsCached |= await Refresh("list", s_allAchievements);
        }

        return s_allAchievements;
    }

    /// <inheritdoc cref="GetAllAchievements"/>
    public async Task<IReadOnlyList<Achievement>> GetUserAchievements(bool invalidateCache = false)
    {
        if (invalidateCache || !s_userAchievementsCached)
        {
            s_userAchievementsCached |= await Refresh("user/list", s_userAchievements);
        }

        return s_userAchievements;
    }

    /// <summary>
    /// Looks only at the cached list and doesn't fetch it: while that is empty, the request goes
    /// out.
    /// </summary>
    public Task AwardAchievementById(int achievementId) =>
        s_userAchievements.Exists(known => known.AchievementID == achievementId) ? Task.CompletedTask
            : AwardAchievementRequest("achievement_id", achievementId);

    public Task AwardAchievementByName(string achievementName) =>
        s_userAchievements.Exists(known => known.Name == achievementName) ? Task.CompletedTask
            : AwardAchievementRequest("achievement_name", achievementName);

    private static void ForgetPlayer(User? user)
    {
        s_userAchievements.Clear();
        s_userAchievementsCached = false;
    }

    private async Task AwardAchievementRequest(string requestParameter, object achievementIdentifier)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(
            CallForPlayer("user/add").SetArgument(requestParameter, achievementIdentifier));
        // No data counts as a refusal. It is only logged, so the caller's task ends normally
        // either way.
        if (response.GetData() is null)
        {
            Log.Warning(LogID.TALVEX, "The backend has not taken the achievement {0}: {1}", achievementIdentifier, response?.Status);
            return;
        }

        // Forced, since the flag may be set from before the award; the new list lets the next
        // award of the same achievement end without a request.
        await GetUserAchievements(invalidateCache: true);
    }

    /// <summary>
    /// An answer without a data list counts as an empty one and still gives true; entries that are
    /// no objects are dropped.
    /// </summary>
    private async Task<bool> Refresh(string call, List<Achievement> list)
    {
        // Remembered before the wait: if A asks and B has logged in when the answer arrives, it is
        // thrown away and false is returned.
        User? asking = m_userService?.CurrentUser;
        if ((await m_requestManager.PostAsync(CallForPlayer(call))).GetData() is not { } answer || asking != m_userService?.CurrentUser)
        {
            return false;
        }

        // Read whole before the old ones go.
        List<Achievement> read = [.. (answer["data"] as List<object?> ?? []).OfType<ValueMap>()
            .Select(static entry => Achievement.CreateFromDataTree(entry)!)];
        list.Clear();
        list.AddRange(read);
        return true;
    }
}
