namespace BrakmorTolvin.Game;

/// <summary>Takes the taps on an incident.</summary>
public sealed class RoomIncidentTrigger : Component
{
    public void OnButtonPressed() => Object.GetAbove<RoomIncident>()?.OnTap();

    protected override void OnCreated() => Get<Button>()!.Clicked += OnButtonPressed;
}
