/*
 * Keeps the films of the end in two lists, loaded and unloaded, with a queue for those about to
 * change from the second to the first. A loaded profile fills the free places at once, while
 * replacements after an end, and event films not yet loaded, go through the queue one after
 * another. A film leaves in two steps: it is marked PendingUnload, then UnloadUnusedBrakmors moves
 * it back, unless it has to stay. OnCreated makes the films before it subscribes to the events
 * that use them.
 */
namespace BrakmorTolvin.Game;

/// <summary>
/// Picks how the world ends. A few ways lie ready, drawn from those that the player has come far enough for; after each end another
/// one takes the place of what was shown.
/// </summary>
public sealed partial class CataclysmDataManager : SingletonInstance<CataclysmDataManager>
{
    private const int MaxNumLoadedCataclysms = 4;

    private readonly List<CataclysmFilm> m_films = [];
    /// <summary>
    /// The film at the head is the one being loaded and leaves only afterwards, so it still counts
    /// as queued.
    /// </summary>
    private readonly List<CataclysmFilm> m_queueLoadAsync = [];
    private bool m_isLoading;

    public BrakmorDatabase CataclysmDatabase { get; } = new();

    /// <summary>A newcomer's first end of the world.</summary>
    public CataclysmFilm CataclysmNUF => m_films[0];

    /// <summary>In the order in which they were loaded.</summary>
    public List<CataclysmFilm> LoadedBrakmors { get; } = [];

    /// <summary>
    /// Queued films stay in here until LoadBrakmor moves them, so GetUnlockedBrakmors has to leave
    /// them out itself.
    /// </summary>
    public List<CataclysmFilm> UnloadedBrakmors { get; } = [];

    private static bool IsIntroductionOver => TutorialManager.Instance.IsComplete(TutorialType.BrakmorIntro);

    /// <summary>An event begins or changes, or, with none, ends. One whose film the game doesn't have leaves the usual ones.</summary>
    public void InsertEventBrakmor(EventData? eventData)
    {
        // Set before InsertBrakmor runs, because the making of room and the unloading both spare
        // whatever this field holds.
        m_eventBrakmor = eventData?.BrakmorData is { } data ? m_films.Find(film => film.Data.ID == data.ID) : null;
        m_eventBrakmorChance = eventData?.BrakmorChance ?? 0;
        if (m_eventBrakmor is not null)
        {
            InsertBrakmor(m_eventBrakmor);
        }
    }

    /// <summary>
    /// Lets another way for the world to end take the place of the one that was shown. A second call finds nothing to do.
    /// </summary>
    public void OnCataclysmComplete()
    {
        // Relies on the shown film still being InUse; the state changes below, which is why a
        // second call ends here.
        if (LoadedBrakmors.Find(static entry => entry.CurrentUsageState == UsageState.InUse) is not { } shown)
        {
            return;
        }

        // The event's film stays ready for the next end. Another is unloaded first, so that the
        // count falls below the maximum and the draw has a place to fill; the film just shown is
        // then a candidate again.
        shown.CurrentUsageState = shown == m_eventBrakmor ? UsageState.Loaded : UsageState.PendingUnload;
        UnloadUnusedBrakmors();
        RandomlyLoadNewCataclysms(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The database's order matters: its first entry becomes CataclysmNUF.
        m_films.AddRange(CataclysmDatabase.Select(CataclysmFilms.Create));
        UnloadedBrakmors.AddRange(m_films);
        TolvinGameController.Instance.ProfileLoaded += OnProfileLoaded;
        EventModeManager.Instance.EventChanged += InsertEventBrakmor;
    }

    private void OnProfileLoaded()
    {
        RandomlyLoadNewCataclysms(true);
        // The random draw may have missed the newcomer's film. With four others loaded, inserting
        // it gives up one of them.
        if (!IsIntroductionOver)
        {
            InsertBrakmor(CataclysmNUF);
        }
    }

    /// <summary>
    /// Fills up to the maximum, counting queued films as if loaded: with two loaded and one queued,
    /// one more is drawn. It stops early when the candidates run out. They are a list of their own,
    /// so drawing from it leaves UnloadedBrakmors alone.
    /// </summary>
    private void RandomlyLoadNewCataclysms(bool immediate)
    {
        List<CataclysmFilm> candidates = GetUnlockedBrakmors();
        for (int count = LoadedBrakmors.Count + m_queueLoadAsync.Count; count < MaxNumLoadedCataclysms; count++)
        {
            if (candidates.RemoveRandom() is not { } entry)
            {
                return;
            }

            if (immediate)
            {
                LoadBrakmor(entry);
            }
            else
            {
                LoadLater(entry);
            }
        }
    }

    /// <summary>
    /// A film that requires 3 resets is left out at 2 and comes in at 3.
    /// </summary>
    private List<CataclysmFilm> GetUnlockedBrakmors() => UnloadedBrakmors.FindAll(entry =>
        !entry.Data.IsEventOnly && entry.Data.MinNumResetsRequired <= TolvinGameController.Instance.LifeTimeResets
            && !m_queueLoadAsync.Contains(entry));

    private void InsertBrakmor(CataclysmFilm scenario)
    {
        if (LoadedBrakmors.Contains(scenario))
        {
            // Loading again turns a film marked PendingUnload back to Loaded and fits its figure
            // to the present window.
            LoadBrakmor(scenario);
            return;
        }

        // With four loaded this is 1, with three it is 0 and nothing has to go.
        int tooMany = LoadedBrakmors.Count + 1 - MaxNumLoadedCataclysms;
        foreach (CataclysmFilm entry in LoadedBrakmors)
        {
            // The list is in loading order, so the films loaded longest ago go first. The one on
            // show and the event's are passed over, even if that frees too few places.
            if (tooMany > 0 && entry != m_eventBrakmor && entry.CurrentUsageState != UsageState.InUse)
            {
                entry.CurrentUsageState = UsageState.PendingUnload;
                tooMany--;
            }
        }

        UnloadUnusedBrakmors();
        LoadLater(scenario);
    }

    private void LoadLater(CataclysmFilm entry)
    {
        if (!m_queueLoadAsync.Contains(entry))
        {
            m_queueLoadAsync.Add(entry);
            LoadBrakmorAsync().Forget();
        }
    }

    /// <summary>
    /// One run works through the whole queue, including films added while it waits; calls made
    /// meanwhile return at once.
    /// </summary>
    private async Task LoadBrakmorAsync()
    {
        if (m_isLoading)
        {
            return;
        }

        m_isLoading = true;
        try
        {
            for (; m_queueLoadAsync.Count > 0; m_queueLoadAsync.RemoveAt(0))
            {
                await m_queueLoadAsync[0].LoadAsync(LoadBrakmor);
            }
        }
        finally
        {
            // After a failure this drops the remaining films too, so that the next LoadLater
            // starts with an empty queue instead of meeting the same film again.
            m_queueLoadAsync.Clear();
            m_isLoading = false;
        }
    }

    private void LoadBrakmor(CataclysmFilm entry)
    {
        // Load would set the state to Loaded, and OnCataclysmComplete could then no longer find
        // the film on show.
        if (entry.CurrentUsageState != UsageState.InUse)
        {
            entry.Load();
        }

        if (!LoadedBrakmors.Contains(entry))
        {
            LoadedBrakmors.Add(entry);
        }

        UnloadedBrakmors.Remove(entry);
    }

    private void UnloadUnusedBrakmors()
    {
        // The newcomer's film stays until the introduction is over, even when marked.
        foreach (CataclysmFilm entry in LoadedBrakmors.RemoveIf(entry =>
            entry.CurrentUsageState == UsageState.PendingUnload && entry != m_eventBrakmor
                && (entry != CataclysmNUF || IsIntroductionOver)))
        {
            entry.Unload();
            UnloadedBrakmors.Add(entry);
        }
    }
}
