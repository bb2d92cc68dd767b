/*
 * Keeps the numbers that steer incidents, replaces them from the game data, and saves and restores
 * the list m_incidents. LoadData has to come before FromDictionary, which restores no more
 * incidents than the limit in force. The timer starts here only when a restored or new profile has
 * no incidents.
 */
namespace BrakmorTolvin.Rules;

/// <content>Game data and saved progress.</content>
public sealed partial class IncidentsManager
{
    /// <summary>
    /// These values hold for each key that the table doesn't name.
    /// </summary>
    private int m_maxNumIncidents = 3;
    private float m_minSpawnTime = 180;
    private float m_maxSpawnTime = 480;
    private int m_minHealth = 15;
    private int m_maxHealth = 20;

    // Seconds of income for each tap.
    private float m_incidentCoinReward = 15;

    // A share of the investors for each tap.
    private float m_incidentMutantReward = 0.06f;
    /// <summary>
    /// Paid as it stands, while the other two rewards grow with the incident's MaxHealth.
    /// </summary>
    private float m_incidentGoldReward = 5;
    /// <summary>
    /// DrawPrize uses the three proportions only when it has drawn no event currency.
    /// </summary>
    private float m_incidentCoinProportion = 79;
    private float m_incidentMutantProportion = 19;
    private float m_incidentGoldProportion = 2;

    public void LoadData(GameTable rows)
    {
        var table = new NumberTable("Key");
        table.Whole("MaxNumIncidents", value => m_maxNumIncidents = value);
        table.Number("MinSpawnTime", value => m_minSpawnTime = value);
        table.Number("MaxSpawnTime", value => m_maxSpawnTime = value);
        // At least 1, as an incident is over when a tap brings its health to 0.
        table.Whole("MinHealth", value => m_minHealth = value, least: 1);
        table.Whole("MaxHealth", value => m_maxHealth = value, least: 1);
        table.Number("CoinReward", value => m_incidentCoinReward = value);
        table.Number("MutantReward", value => m_incidentMutantReward = value);
        table.Number("GoldReward", value => m_incidentGoldReward = value);
        table.Number("CoinProportion", value => m_incidentCoinProportion = value);
        table.Number("MutantProportion", value => m_incidentMutantProportion = value);
        table.Number("GoldProportion", value => m_incidentGoldProportion = value);
        table.Read(rows);

        // A lower limit counts at once: with 2 allowed and four present, two go. The limit is
        // never below 0, so the loop stops at an empty list at the latest.
        while (m_incidents.Count > m_maxNumIncidents)
        {
            m_incidents.RemoveLast();
        }
    }

    /// <summary>Leaves out those that are over, whose prize is paid.</summary>
    public ValueMap ToDictionary()
    {
        List<object?> saved = [];
        foreach (Incident incident in m_incidents)
        {
            if (incident.CurrentState != Incident.State.Ended)
            {
                saved.Add(incident.ToDictionary());
            }
        }

        return new ValueMap { ["Incidents"] = saved };
    }

    /// <summary>Restores the incidents and stops their rooms again.</summary>
    public void FromDictionary(ValueMap section)
    {
        m_incidents.Clear();
        foreach (object? saved in section.GetList("Incidents"))
        {
            // Counts what was restored, so an entry that is passed over takes no place from a
            // later one.
            if (m_incidents.Count >= m_maxNumIncidents)
            {
                break;
            }

            // Passes over entries that can't be read, rooms no longer owned and a second incident
            // in the same room.
            if (Incident.FromDictionary(saved) is { } incident && GetIncidentForLocation(incident.Environment, incident.Room) is null)
            {
                // The room is stopped and the incident listed before listeners hear of it.
                incident.CurrencyGenerator.IsActive = false;
                m_incidents.Add(incident);
                OnIncidentStateChanged?.Invoke(incident);
            }
        }

        if (m_incidents.Count == 0)
        {
            StartTimer();
        }
    }

    /// <summary>
    /// Drops the former profile's incidents without telling listeners.
    /// </summary>
    public void OnNewProfile()
    {
        m_incidents.Clear();
        StartTimer();
    }
}
