/*
 * Shows the prize effect at its object's place when the manager reports the end of its own room's
 * incident.
 */
namespace BrakmorTolvin.Game;

/// <summary>Shows the prize of the incident that its room is rid of.</summary>
public sealed class RoomIncidentPrize : Component
{
    protected override void OnCreated() => IncidentsManager.Instance.OnIncidentEnded += OnIncidentEnded;

    protected override void OnDestroyed()
    {
        // At shutdown the manager may be gone before this component.
        if (IncidentsManager.Exists)
        {
            IncidentsManager.Instance.OnIncidentEnded -= OnIncidentEnded;
        }
    }

    private void OnIncidentEnded(Incident incident, Prize prize, string text)
    {
        // The event reports incidents of other rooms too.
        if (Object.ActiveInHierarchy && Object.GetAbove<RoomIncident>()?.Incident == incident)
        {
            PrizeEffect.Show(Object, Object.WorldPosition, new PaidPrize(prize, text), isLarge: true);
        }
    }
}
