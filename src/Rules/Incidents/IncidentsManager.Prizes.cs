namespace BrakmorTolvin.Rules;

/// <content>The prize for an incident that is over.</content>
public sealed partial class IncidentsManager
{
    public const int INCIDENTS10 = 10;
    public const int INCIDENTS100 = 100;
    public const int INCIDENTS1000 = 1000;

    /// <summary>
    /// Pays the prize and lets the room earn again. Whoever listens may save: the incident counts as over from the moment on at which
    /// it pays, so no saved state has both or neither of the two.
    /// </summary>
    public void EndIncident(Incident incident)
    {
        incident.CurrencyGenerator.IsActive = true;
        (Prize prize, double amount) = DrawPrize(incident);
        TolvinGameController controller = TolvinGameController.Instance;
        incident.MarkEnded();
        controller.IncidentsFinished++;
        Prizes.Pay(prize, amount);
        OnIncidentStateChanged?.Invoke(incident);
        OnIncidentEnded?.Invoke(incident, prize, Prizes.Describe(prize, amount));
        controller.ReportAchievements(controller.IncidentsFinished, AchievementIds.OfIncidents);
    }

    private (Prize Prize, double Amount) DrawPrize(Incident incident)
    {
        if (DrawEventCurrency(incident) is > 0 and int currency)
        {
            return (Prize.Event, currency);
        }

        var chance = new ProportionChance<Prize>();
        chance.Add(Prize.Cash, m_incidentCoinProportion);
        chance.Add(Prize.Shares, m_incidentMutantProportion);
        chance.Add(Prize.Gold, m_incidentGoldProportion);
        Prize prize = chance.GetRandom(Prize.Cash);
        return (prize, prize switch
        {
            Prize.Shares => Math.Max(InvestorManager.Instance.CurrentInvestorTotal * m_incidentMutantReward * incident.MaxHealth, 1),
            Prize.Gold => m_incidentGoldReward,
            _ => CurrencyGeneratorManager.Instance.TotalValuePerSecond() * m_incidentCoinReward * incident.MaxHealth,
        });
    }

    private static int DrawEventCurrency(Incident incident)
    {
        EventModeManager events = EventModeManager.Instance;
        return events.PayingIncident?.ID == incident.IncidentId
            && events.ActiveEvent is { IncidentCurrencyRange: { Least: >= 0, End: >= 1 } range }
            ? RandomSource.Shared.Next(range.Least, range.End)
            : 0;
    }
}
