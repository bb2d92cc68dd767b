using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Where a colony comes from: every run of the game in which the player did something for it, and how much. A part of the profile, so that
/// of two copies it is always known whether one has gone on from the other, whatever crashes, copied folders and wrong clocks there were.
/// </summary>
public sealed class Lineage
{
    private const string Key = "Lineage";

    /// <summary>Months of play. Copies that lie further apart are taken for strangers, and the player is asked.</summary>
    private const int MostRuns = 200;

    private readonly List<(string Run, int Deeds)> m_runs = [];
    private bool m_isOwnRun;

    /// <summary>Names the state that the player's last deed has led to; blank for a colony without any.</summary>
    public string Tip => m_runs is [.., var last] ? Write(last) : "";

    public static Lineage Of(ValueMap profile)
    {
        var lineage = new Lineage();
        lineage.Load(profile);
        return lineage;
    }

    /// <summary>The player has done something. Each process counts for itself, so that two never write the same history.</summary>
    public void NoteDeed()
    {
        if (!m_isOwnRun)
        {
            m_isOwnRun = true;
            m_runs.Add((Guid.NewGuid().ToString("N")[..10], 0));
            m_runs.RemoveRange(0, Math.Max(m_runs.Count - MostRuns, 0));
        }

        m_runs[^1] = m_runs[^1] with { Deeds = m_runs[^1].Deeds + 1 };
    }

    /// <summary>Whether this is the other colony, at that moment or later.</summary>
    public bool Includes(Lineage other) =>
        other.m_runs is not [.., var tip] || m_runs.Exists(run => run.Run == tip.Run && run.Deeds >= tip.Deeds);

    /// <summary>The player has preferred this colony to the other, which from now on counts as one that it has gone on from.</summary>
    public void Supersede(Lineage other)
    {
        foreach ((string run, int deeds) in other.m_runs)
        {
            int known = m_runs.FindIndex(item => item.Run == run);
            if (known < 0)
            {
                m_runs.Add((run, deeds));
            }
            else if (m_runs[known].Deeds < deeds)
            {
                m_runs[known] = (run, deeds);
            }
        }

        m_isOwnRun = false;
        NoteDeed();
    }

    public void Load(ValueMap profile)
    {
        m_isOwnRun = false;
        m_runs.Clear();
        foreach (string run in profile.GetText(Key).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (run.Split('.') is [var name, var deeds] && name.All(char.IsAsciiLetterOrDigit)
                && int.TryParse(deeds, NumberStyles.None, CultureInfo.InvariantCulture, out int count))
            {
                m_runs.Add((name, count));
            }
        }

        if (!profile.ContainsKey(Key) && Guid.TryParse(profile.GetText("ProfileGUID"), out Guid guid))
        {
            // From a time when colonies had no history. Copies of it are the same, and nothing else is.
            m_runs.Add((guid.ToString("N"), 1));
        }
    }

    public void SaveTo(ValueMap profile) => profile[Key] = string.Join(' ', m_runs.Select(Write));

    private static string Write((string Run, int Deeds) run) => string.Create(CultureInfo.InvariantCulture, $"{run.Run}.{run.Deeds}");
}
