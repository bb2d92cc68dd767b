/*
 * Keeps events by id, filled from the local store at Start and from the backend's answers
 * afterwards. RefreshEvents splits the wanted ids into known and unknown: DoCacheValidationCheck
 * sends the hashes of the known ones, and DoActualEventRefresh fetches what is new or changed. The
 * calls that need no player go through List, which updates events already kept but adds none.
 * Refreshes and purges that change the kept events end in StoreEvents, which rewrites the store
 * and then aligns the push topics, so new code that alters m_events has to call it too.
 */
using System.Globalization;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// Knows the backend's events. They are kept on this machine and asked for again only when they have changed; the device follows a push
/// topic for each.
/// </summary>
public sealed class LimitedTimeEventService : PlayerService
{
    private const string c_lteStorageKey = "talx.lte.all";

    /// <summary>
    /// CurrentEvents exposes this same dictionary as a read-only view, so whoever holds it sees
    /// later changes.
    /// </summary>
    private readonly Dictionary<int, LimitedTimeEvent> m_events = [];

    public override string ServiceURLName => "event";

    public override string ServiceVersionString => "v1";

    public IReadOnlyDictionary<int, LimitedTimeEvent> CurrentEvents => m_events;

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        LoadEventsFromDisc();
    }

    /// <summary>The events that messages of the inbox name. None when the backend can't be asked.</summary>
    public async Task<IReadOnlyList<LimitedTimeEvent>?> RefreshInboxEvents(bool force = false) =>
        CoreObjectManager.GetService<MessagingService>() is { } inbox
            ? await RefreshEvents([.. inbox.AllMessages.Select(static message => message.EventID).Where(static id => id > 0)], force)
            : null;

    /// <summary>The events of these ids. None when the backend can't be asked.</summary>
    /// <param name="force">Fetches also what seems to be unchanged.</param>
    public Task<IReadOnlyList<LimitedTimeEvent>?> RefreshEvents(IReadOnlyList<int> eventIds, bool force = false)
    {
        // A lookup yields an empty sequence for a missing key, so both lists below exist even when
        // all ids fall on one side. With force every id counts as uncached, which skips the hash
        // check.
        ILookup<bool, int> isCached = eventIds.ToLookup(id => !force && m_events.ContainsKey(id));
        List<int> cached = [.. isCached[true]];
        List<int> uncached = [.. isCached[false]];
        return cached.Count > 0 ? DoCacheValidationCheck(cached, uncached) : DoActualEventRefresh(uncached, []);
    }

    /// <summary>Needs no player. None when the backend can't be asked.</summary>
    public Task<IReadOnlyList<LimitedTimeEvent>?> GetCurrentEventsUnAuthed() => List(OpenCall("current"));

    /// <inheritdoc cref="GetCurrentEventsUnAuthed"/>
    public Task<IReadOnlyList<LimitedTimeEvent>?> GetUpcomingEventsUnAuthed() => List(OpenCall("upcoming"));

    /// <inheritdoc cref="GetCurrentEventsUnAuthed"/>
    public Task<IReadOnlyList<LimitedTimeEvent>?> GetPastEventsUnAuthed(long startTime = -1, long endTime = -1) => List(OpenCall("between")
        .SetNumber("start_time", startTime > 0 ? startTime : null as long?)
        .SetNumber("end_time", endTime > 0 ? endTime : null as long?));

    /// <summary>None when nobody is logged in or the call failed.</summary>
    public async Task<RankedRewardResult?> GetRankedRewardData(LimitedTimeEvent limitedTimeEvent)
    {
        if (!IsPlayerLoggedIn)
        {
            return null;
        }

        IResponse<Error>? response = await m_requestManager.PostAsync(
            CallForPlayer("get_ranked_reward").SetArgument("event_id", limitedTimeEvent.ID));
        return response.GetData() is { } answer ? RankedRewardResult.CreateFromDataTree(answer, response!.Status) : null;
    }

    /// <summary>None when nobody is logged in.</summary>
    public async Task<LeaderboardSubmitResult?> SubmitScoreForEvent(
        LimitedTimeEvent limitedTimeEvent, long score, string? scoreMetaData = null)
    {
        if (!IsPlayerLoggedIn)
        {
            return null;
        }

        var result = new LeaderboardSubmitResult();
        // The result is returned even when the call failed, so null from this method means only
        // that no player was logged in.
        result.Load(await m_requestManager.PostAsync(CallForPlayer("submit_score").SetArgument("score", score)
            .SetArgument("event_id", limitedTimeEvent.ID).SetText("score_metadata", scoreMetaData)));
        return result;
    }

    public void PurgeEvents(IReadOnlyList<int> eventIds)
    {
        // Count is used for its side effect: the predicate removes the event and tells whether it
        // was there. Unknown ids count as 0, and when nothing was removed the store isn't
        // rewritten.
        if (eventIds.Count(id => m_events.Remove(id)) > 0)
        {
            StoreEvents();
        }
    }

    /// <summary>False, and all stay, as long as the backend's time isn't known for sure.</summary>
    public bool PurgeAllExpiredEvents(double withDaysGrace, IReadOnlyCollection<int>? excluded = null)
    {
        if (CoreObjectManager.GetService<TimeService>() is not { ServerTimeReliability: TimeService.Reliability.TimeReliable } time)
        {
            return false;
        }

        // With a grace of 2 days at noon on 10 March, events that ended before noon on 8 March go;
        // one that ended exactly then stays. Excluded ids stay whatever their end.
        DateTime end = time.ComputedCurrentServerTime.AddDays(-withDaysGrace);
        PurgeEvents([.. m_events.Values.Where(item => item.EndTime < end && excluded?.Contains(item.ID) != true)
            .Select(static item => item.ID)]);
        return true;
    }

    /// <summary>
    /// The cast works because both enums share their bits. The flag makes CreateRequestBody return
    /// before it adds version, nonce and hash, and as RequireAuth isn't set, no session is added
    /// either.
    /// </summary>
    private Request OpenCall(string call) => new(GetServiceURL(call), (Request.Options)TalvexRequestOptions.NoVerification);

    private async Task<IReadOnlyList<LimitedTimeEvent>?> DoCacheValidationCheck(List<int> cached, List<int> uncached)
    {
        // Distinct is needed because ToDictionary throws on a repeated key. Each id in cached must
        // be in m_events here, which RefreshEvents has just checked.
        var hashes = cached.Distinct().ToDictionary(
            static id => id.ToString(CultureInfo.InvariantCulture), id => (object?)m_events[id].Hash);
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("hashes/valid").SetArgument("hashes", hashes));
        if (!Helpers.TryGetTypedValue(response.GetData(), "changed_hashes", out List<object?>? changed))
        {
            return null;
        }

        // Moves changed ids from cached to uncached. With cached 1 and 2, uncached 3 and a changed
        // 2, cached ends as 1 and uncached as 3 and 2. Except drops ids that are to be fetched
        // anyway, as well as repeats, and ToArray completes the query before the loop adds to
        // uncached.
        foreach (int id in changed.OfType<long>().Select(static id => unchecked((int)id)).Except(uncached).ToArray())
        {
            uncached.Add(id);
            cached.RemoveAll(known => known == id);
        }

        // Looks the ids up again because a purge may have removed some while the answer was
        // awaited.
        return uncached.Count > 0 ? await DoActualEventRefresh(uncached, cached)
            : [.. cached.Where(m_events.ContainsKey).Select(id => m_events[id])];
    }

    /// <summary>
    /// Fetches eventIds, keeps what arrives, and appends the events of additionalEventsToReturn
    /// from memory, so that the caller gets fresh and unchanged ones in a single list. When the
    /// answer can't be read it returns null and the kept events stay untouched.
    /// </summary>
    private async Task<IReadOnlyList<LimitedTimeEvent>?> DoActualEventRefresh(List<int> eventIds, List<int> additionalEventsToReturn)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("ids/get").SetArgument("ids", eventIds));
        if (ReadEvents(response) is not { } events)
        {
            return null;
        }

        foreach (LimitedTimeEvent item in events)
        {
            m_events[item.ID] = item;
        }

        if (events.Count > 0)
        {
            StoreEvents();
        }

        foreach (int id in additionalEventsToReturn)
        {
            // Passes over ids that were purged in the meantime and those already in the list. As
            // events grows in this loop, a repeated id is added just once.
            if (m_events.TryGetValue(id, out LimitedTimeEvent? known) && !events.Exists(item => item.ID == id))
            {
                events.Add(known);
            }
        }

        return events;
    }

    private async Task<IReadOnlyList<LimitedTimeEvent>?> List(Request request)
    {
        List<LimitedTimeEvent>? events = ReadEvents(await m_requestManager.PostAsync(request));
        // Only events that are already kept are replaced. The others are handed to the caller
        // without being stored, so browsing past or upcoming events doesn't subscribe the device
        // to their topics.
        List<LimitedTimeEvent> known = events?.FindAll(item => m_events.ContainsKey(item.ID)) ?? [];
        foreach (LimitedTimeEvent item in known)
        {
            m_events[item.ID] = item;
        }

        if (known.Count > 0)
        {
            StoreEvents();
        }

        return events;
    }

    /// <summary>
    /// Null means that there was no successful answer with an "events" list, an empty list that it
    /// held no readable event. Entries that can't be read are left out without failing the others.
    /// </summary>
    private static List<LimitedTimeEvent>? ReadEvents(IResponse<Error>? response) =>
        Helpers.TryGetTypedValue(response.GetData(), "events", out List<object?>? entries)
            ? [.. entries.Select(static entry => LimitedTimeEvent.CreateFromDataTree(entry as ValueMap)).OfType<LimitedTimeEvent>()] : null;

    private void LoadEventsFromDisc()
    {
        KVSDictionary? kept = DefaultSave.Instance.GetDictionary(c_lteStorageKey);
        foreach (string key in kept?.Keys ?? [])
        {
            // The try stands inside the loop so that one damaged entry doesn't cost the remaining
            // ones.
            try
            {
                if (int.TryParse(key, CultureInfo.InvariantCulture, out int id)
                    && LimitedTimeEvent.CreateFromDataTree(JSON.Deserialise(kept!.GetString(key)) as ValueMap) is { } item)
                {
                    m_events[id] = item;
                }
            }
            catch (Exception exception) when (exception is FormatException or KVSTypeException)
            {
                Log.Warning(LogID.TALVEX, "A kept event is damaged and left out.");
            }
        }
    }

    private void StoreEvents()
    {
        KVSDictionary kept = DefaultSave.Instance.GetDictionary(c_lteStorageKey, createIfDoesntExist: true)!;
        // Without this, events that were removed from memory would still be in the store and
        // return at the next Start.
        kept.Clear();
        foreach (LimitedTimeEvent item in m_events.Values)
        {
            kept.SetString(item.ID.ToString(CultureInfo.InvariantCulture), JSON.Serialise(item.GenerateDataTree()));
        }

        DefaultSave.Instance.Save();
        SyncEventPushNotifications();
    }

    /// <summary>
    /// Compares the topics that the device follows with the ids in m_events and changes only the
    /// difference. With topics for 1 and 2 and events 2 and 3, it leaves 1, joins 3 and doesn't
    /// touch 2. Without a push service nothing happens.
    /// </summary>
    private void SyncEventPushNotifications()
    {
        if (CoreObjectManager.PushMessages is not { } push)
        {
            return;
        }

        string prefix = Topic.EVENT.Name + "_";
        HashSet<int> subscribed = [];
        foreach (string topic in push.SubscribedTopics())
        {
            // Topics of other kinds, or with something other than a number after the prefix, are
            // passed over and so aren't unsubscribed below.
            if (topic.StartsWith(prefix, StringComparison.Ordinal)
                && int.TryParse(topic.AsSpan(prefix.Length), CultureInfo.InvariantCulture, out int id))
            {
                subscribed.Add(id);
            }
        }

        foreach (int id in subscribed.Except(m_events.Keys))
        {
            // Not awaited, so StoreEvents returns before the subscriptions have changed.
            push.UnsubscribeFromTopic(Topic.EVENT, id.ToString(CultureInfo.InvariantCulture)).Forget();
        }

        foreach (int id in m_events.Keys.Except(subscribed))
        {
            push.SubscribeToTopic(Topic.EVENT, id.ToString(CultureInfo.InvariantCulture)).Forget();
        }
    }

    /// <summary>The player's place in an event, and what it earns.</summary>
    public sealed class RankedRewardResult
    {
        public long Score { get; private set; }

        public long Rank { get; private set; }

        public short? Partition { get; private set; }

        public string? ScoreMetaData { get; private set; }

        public Reward? Reward { get; private set; }

        public ResponseStatus<Error>? RequestResult { get; private init; }

        /// <summary>
        /// Score, rank and reward are taken only together. If one is missing, all properties but
        /// RequestResult keep their defaults, so a Score of 0 alone doesn't prove that the player
        /// scored 0; partition and meta are optional.
        /// </summary>
        public static RankedRewardResult CreateFromDataTree(ValueMap? dataTree, ResponseStatus<Error>? status)
        {
            var result = new RankedRewardResult { RequestResult = status };
            if (Helpers.TryGetTypedValue(dataTree, "score", out long score)
                && Helpers.TryGetTypedValue(dataTree, "rank", out long rank)
                && Helpers.TryGetTypedValue(dataTree, "reward", out ValueMap? reward))
            {
                (result.Score, result.Rank, result.Reward) = (score, rank, Reward.CreateFromDataTree(reward));
                result.Partition = Helpers.TryGetTypedValue(dataTree, "partition", out short partition) ? partition : null;
                result.ScoreMetaData = dataTree!.GetValueOrDefault("meta") as string;
            }

            return result;
        }
    }
}
