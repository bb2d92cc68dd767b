namespace BrakmorTolvin.Rules;

/// <content>Game data and saved progress.</content>
public sealed partial class IncidentsManager
{
    private int m_maxNumIncidents = 3;
    private float m_minSpawnTime = 180;
    private float m_maxSpawnTime = 480;
    private int m_minHealth = 15;
    private int m_maxHealth = 20;

    // Seconds of income for each tap.
    private float m_incidentCoinReward = 15;

    // A share of the investors for each tap.
    private float m_incidentMutantReward = 0.06f;
    private float m_incidentGoldReward = 5;
    private float m_incidentCoinProportion = 79;
    private float m_incidentMutantProportion = 19;
    private float m_incidentGoldProportion = 2;

    public void LoadData(GameTable rows)
    {
        foreach (ValueMap row in rows)
        {
            if (row.ContainsKey("Key") && row.ContainsKey("Value"))
            {
                Set(row.GetText("Key"), row);
            }
        }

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
            if (m_incidents.Count >= m_maxNumIncidents)
            {
                break;
            }

            if (Incident.FromDictionary(saved) is { } incident && GetIncidentForLocation(incident.Environment, incident.Room) is null)
            {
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

    public void OnNewProfile()
    {
        m_incidents.Clear();
        StartTimer();
    }

    private void Set(string key, ValueMap row)
    {
        switch (key)
        {
            case "MaxNumIncidents":
                m_maxNumIncidents = row.GetInt("Value");
                break;
            case "MinSpawnTime":
                m_minSpawnTime = ReadFloat();
                break;
            case "MaxSpawnTime":
                m_maxSpawnTime = ReadFloat();
                break;
            case "MinHealth":
                m_minHealth = Math.Max(row.GetInt("Value"), 1);
                break;
            case "MaxHealth":
                m_maxHealth = Math.Max(row.GetInt("Value"), 1);
                break;
            case "CoinReward":
                m_incidentCoinReward = ReadFloat();
                break;
            case "MutantReward":
                m_incidentMutantReward = ReadFloat();
                break;
            case "GoldReward":
                m_incidentGoldReward = ReadFloat();
                break;
            case "CoinProportion":
                m_incidentCoinProportion = ReadFloat();
                break;
            case "MutantProportion":
                m_incidentMutantProportion = ReadFloat();
                break;
            case "GoldProportion":
                m_incidentGoldProportion = ReadFloat();
                break;
        }

        float ReadFloat() => (float)Math.Max(row.GetDouble("Value"), 0);
    }
}
