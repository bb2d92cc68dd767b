/*
 * Enters its object in the list of the RoomIncident above it, which switches the listed objects.
 */
namespace BrakmorTolvin.Game;

/// <summary>Hides its object while the room has an incident.</summary>
public sealed class RoomIncidentDisabledObject : Component
{
    private RoomIncident? m_incident;

    protected override void OnCreated()
    {
        m_incident = Object.GetAbove<RoomIncident>();
        m_incident?.DisabledObjects.Add(Object);
    }

    protected override void OnEnabled()
    {
        // Catches an object that is enabled while an incident is already going on.
        if (m_incident is { Active: true })
        {
            Object.Active = false;
        }
    }

    protected override void OnDestroyed() => m_incident?.DisabledObjects.Remove(Object);
}
