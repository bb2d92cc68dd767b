namespace BrakmorTolvin.Rules;

/// <summary>When an offer may open by itself: to players who know the game, and not often.</summary>
public sealed class OfferSchedule
{
    /// <summary>Ends of the world before the first time.</summary>
    public int PrestigesTillCanShow { get; private set; }

    public int SessionBetweenShow { get; private set; }

    /// <summary>In seconds. It is enough that either this or the sessions have passed.</summary>
    public int PopupUpCooldown { get; private set; }

    /// <summary>In universal time.</summary>
    public DateTime NextAvailable { get; set; }

    public int LastShownOnSession { get; set; }

    public bool IsDue => TolvinGameController.Instance.LifeTimeResets >= PrestigesTillCanShow
        && (Time.UtcNow >= NextAvailable || Parameters.SessionCount - LastShownOnSession >= SessionBetweenShow);

    public void Read(GameTable rows)
    {
        foreach (ValueMap row in rows)
        {
            PrestigesTillCanShow = row.GetInt("PrestigesTillCanShow", PrestigesTillCanShow);
            SessionBetweenShow = row.GetInt("SessionBetweenShow", SessionBetweenShow);
            PopupUpCooldown = Math.Max(row.GetInt("PopupUpCooldown", PopupUpCooldown), 0);
        }
    }

    /// <summary>The offer opens now.</summary>
    public void Use()
    {
        LastShownOnSession = Parameters.SessionCount;
        NextAvailable = Time.UtcNow.AddSeconds(PopupUpCooldown);
    }
}
