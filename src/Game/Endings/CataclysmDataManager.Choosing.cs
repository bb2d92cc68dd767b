namespace BrakmorTolvin.Game;

/// <content>The draw.</content>
public sealed partial class CataclysmDataManager
{
    private const float Whole = 100;

    private readonly RandomWeightedPool<CataclysmFilm> m_randomPool = new();
    private CataclysmFilm? m_eventBrakmor;

    // Per cent.
    private float m_eventBrakmorChance;

    /// <summary>For developers: from now on worlds end this way.</summary>
    public BrakmorData Debug_GetNextBrakmor(int index)
    {
        BrakmorData data = CataclysmDatabase[index];
        InsertEventBrakmor(new EventData { ID = data.ID, BrakmorData = data, BrakmorChance = (int)Whole });
        return data;
    }

    /// <summary>The event's way for the world to end comes with its own chance; all others share the rest evenly.</summary>
    public CataclysmFilm GetRandomLoadedBrakmor()
    {
        m_randomPool.Clear();
        float rest = Whole;
        if (m_eventBrakmor is not null && m_eventBrakmorChance > 0)
        {
            m_randomPool.Add(m_eventBrakmor, m_eventBrakmorChance);
            rest = MathF.Max(Whole - m_eventBrakmorChance, 0);
        }

        List<CataclysmFilm> candidates = LoadedBrakmors.FindAll(entry => entry.CurrentUsageState != UsageState.PendingUnload
            && !m_randomPool.Contains(entry));
        foreach (CataclysmFilm entry in candidates)
        {
            m_randomPool.Add(entry, rest / candidates.Count);
        }

        // The world is over by now, so something has to be shown.
        return m_randomPool.GetRandom()?.Object ?? CataclysmNUF;
    }
}
