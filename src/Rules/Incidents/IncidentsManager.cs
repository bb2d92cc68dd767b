using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Lets incidents strike the player's rooms in waves, each some minutes after the last one was cleared, and pays the prize for every
/// incident that is over.
/// </summary>
public sealed partial class IncidentsManager : SingletonInstance<IncidentsManager>
{
    private const float Stopped = -1;

    private readonly List<Incident> m_incidents = [];
    private float m_elapsedTime = Stopped;
    private float m_spawnTime = Stopped;

    /// <summary>An incident has struck just now.</summary>
    public event Action<Incident>? OnIncidentCreated;

    /// <summary>Gives the prize that was paid and the text that tells of it.</summary>
    public event Action<Incident, Prize, string>? OnIncidentEnded;

    /// <summary>An incident has struck, was loaded, or is over.</summary>
    public event Action<Incident>? OnIncidentStateChanged;

    /// <summary>The end of the world has taken all incidents with it.</summary>
    public event Action? OnIncidentsDestroyed;

    public IncidentDatabase Database { get; set; } = IncidentDatabase.Packed;

    /// <summary>A copy of the list, oldest first.</summary>
    public List<Incident> Incidents => [.. m_incidents];

    public bool IncidentsActive => m_incidents.Count > 0;

    /// <summary>The oldest incident in an environment.</summary>
    /// <param name="room">-1 for any room.</param>
    public Incident? GetIncidentForLocation(int environment, int room)
    {
        foreach (Incident incident in m_incidents)
        {
            if (incident.Environment == environment && (room == -1 || incident.Room == room))
            {
                return incident;
            }
        }

        return null;
    }

    /// <summary>The same, without those that are over.</summary>
    public Incident? GetActiveIncidentForLocation(int environment, int room) =>
        m_incidents.Find(incident => incident.Health > 0 && incident.Environment == environment && (room == -1 || incident.Room == room));

    public int CheckIncidentForEnvironment(int environment) => m_incidents.CountIf(incident => incident.Environment == environment);

    /// <summary>Lets incidents strike free rooms, as far as there are any.</summary>
    public void InstantiateIncidents(int incidentsToSpawn)
    {
        if (m_incidents.Count >= m_maxNumIncidents)
        {
            Log.Info(GameLog.WORLD, "Max number of incidents reached");
            return;
        }

        bool isAnyPlaced = false;
        for (int left = incidentsToSpawn; left > 0 && Strike(); left--)
        {
            isAnyPlaced = true;
        }

        if (isAnyPlaced)
        {
            TolvinGameController.Instance.SaveData(false);
        }
    }

    /// <summary>The end was shown; the next wave follows when nothing is left.</summary>
    public void DestroyIncident(Incident incident)
    {
        if (m_incidents.Remove(incident) && m_incidents.Count == 0)
        {
            StartTimer();
        }
    }

    public void StartTimer()
    {
        m_elapsedTime = 0;
        m_spawnTime = RandomSource.Shared.Next(m_minSpawnTime, m_maxSpawnTime);
    }

    /// <summary>A new run has no incidents.</summary>
    public void OnLifeTimeResetsChanged()
    {
        foreach (Incident incident in m_incidents)
        {
            incident.CurrencyGenerator.IsActive = true;
        }

        m_incidents.Clear();
        OnIncidentsDestroyed?.Invoke();
        StartTimer();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("IncidentsData", LoadData);
        controller.Profile.Register("Incidents", ToDictionary, FromDictionary, OnNewProfile);
        controller.GameDataReset += OnLifeTimeResetsChanged;
    }

    protected override void OnFrame()
    {
        if (m_elapsedTime < 0 || !TutorialManager.Instance.IsComplete(TutorialType.UnlockSpace))
        {
            return;
        }

        m_elapsedTime += Time.Delta;
        if (m_elapsedTime < m_spawnTime)
        {
            return;
        }

        m_elapsedTime = Stopped;
        InstantiateIncidents(RandomSource.Shared.Next(1, m_maxNumIncidents - m_incidents.Count));
        if (m_incidents.Count == 0)
        {
            // There was no room to strike. Whoever owns one later still gets incidents.
            StartTimer();
        }
    }

    private bool Strike()
    {
        List<CurrencyGenerator> rooms = [];
        foreach (CurrencyGenerator room in CurrencyGeneratorManager.Instance.Generators)
        {
            if (room.GeneratorList.IsPurchased && room.IsPurchased
                && GetIncidentForLocation(room.GeneratorListIndex, (int)room.ItemTopic) is null)
            {
                rooms.Add(room);
            }
        }

        if (rooms.GetRandom() is not { } struck || Database.GetRandom() is not { } kind)
        {
            return false;
        }

        int health = RandomSource.Shared.Next(m_minHealth, m_maxHealth + 1);
        var incident = new Incident(struck.GeneratorListIndex, (int)struck.ItemTopic, kind.ID, health);
        m_incidents.Add(incident);
        struck.IsActive = false;
        OnIncidentCreated?.Invoke(incident);
        OnIncidentStateChanged?.Invoke(incident);
        return true;
    }
}
