/*
 * Plays incidents in the first room through its RoomIncident view, from the entrance to the tidied
 * room. IncidentsManager creates them and keeps the list, the view shows the one in its room, and
 * Tap lowers the health by pressing a button in the 2D content. The incidents here start with 20
 * health, so the twentieth tap ends one.
 */
namespace BrakmorTolvin.Game.Tests;

/// <summary>Incidents as the page shows them.</summary>
public sealed class RoomIncidentTests : PlayedScreen
{
    private static IncidentsManager Incidents => IncidentsManager.Instance;

    private static RoomIncident View => Place(0).Get<RoomIncident>()!;

    [Fact]
    public void A_new_one_bursts_in_and_is_played_out_after_the_last_tap()
    {
        Game.Buy(0);
        Game.Play(1);
        Incidents.InstantiateIncidents(1);
        Incident incident = View.Incident!;
        Assert.False(View.Content3D!.Active);
        Game.Play(1);
        Assert.True(View.Content3D.Active);
        Assert.Equal(2, View.RoomCharacters.Count(static worker => worker.CharacterRig!.Object.ActiveInHierarchy));

        // Five taps more than the 20 needed: they must neither fail on the ended incident nor
        // count it a second time.
        for (int tap = 0; tap < 25; tap++)
        {
            Tap();
        }

        Assert.Equal(1, Game.Controller.IncidentsFinished);
        Assert.Equal(Incident.State.Ended, incident.CurrentState);
        Game.Play(1);
        Assert.False(View.Content3D.Active);
        Assert.All(View.RoomCharacters, static worker => Assert.True(worker.CharacterRig!.Get<ClipPlayer>()!.IsPlayingClip("celebration")));
        // The view holds on to the ended incident while the workers celebrate and lets go of it
        // afterwards. Both containers have to be empty by then, or remains would be left for the
        // next one.
        Game.Play(3);
        Assert.True(View.Incident is null);
        Assert.Empty(Incidents.Incidents);
        Assert.Empty(Place(0).Object.Find("Incident2D")!.Children);
        Assert.Empty(Place(0).Object.Find("Incident3D")!.Children);
    }

    [Fact]
    public void A_traveller_finds_it_as_it_was()
    {
        Game.Buy(0);
        Incidents.InstantiateIncidents(1);
        Game.Play(1);
        Tap();
        Sector.Initialise(1);
        Game.Play(1);
        // The view now shows a room of another environment. The manager keeps the incident, so its
        // health of 20 less one tap is there on return, and the content is shown at once, without
        // the wait of an entrance.
        Assert.True(View.Incident is null);
        Sector.Initialise(0);
        Assert.Equal(19, View.Incident!.Health);
        Assert.True(View.Content3D!.Active);
    }

    [Fact]
    public void Whoever_leaves_before_the_end_is_shown_has_seen_it()
    {
        Game.Buy(0);
        Incidents.InstantiateIncidents(1);
        Game.Play(1);
        for (int tap = 0; tap < 20; tap++)
        {
            Tap();
        }

        Sector.Initialise(1);
        // Leaving removes the ended incident without waiting for the celebration.
        Assert.Empty(Incidents.Incidents);
        Sector.Initialise(0);
        Game.Play(1);
        Assert.True(View.Incident is null);
    }

    [Fact]
    public void The_end_of_the_world_clears_the_room()
    {
        Game.Buy(0);
        Incidents.InstantiateIncidents(1);
        Game.Play(1);
        Game.Controller.SharesSold();
        Game.Play(1);
        Assert.True(View.Incident is null);
        Game.Buy(0);
        Game.Play(1);
        Assert.True(Place(0).Locator.Find("Life")!.Active);
    }

    [Fact]
    public void Every_kind_has_its_look_and_an_unknown_one_borrows_it()
    {
        // Two packed kinds that shared a resource would fail here.
        Assert.Distinct(IncidentDatabase.Packed.Select(static kind => IncidentKinds.Library.GetResource(kind.ID)));
        Game.Buy(0);
        // A database with a single kind leaves the manager no other choice.
        Incidents.Database = new IncidentDatabase([new() { ID = "Incident_Dragon" }]);
        Incidents.InstantiateIncidents(1);
        Game.Play(1);
        Tap();
        Assert.Equal("Incident_Dragon", View.Incident!.IncidentId);
        Assert.Equal(19, View.Incident.Health);
    }

    private void Tap() => Press(View.Content2D!.Find("Tap")!.Get<Button>()!);
}
