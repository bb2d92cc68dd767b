/*
 * Follows one incident in the first room of a played game: how it appears, takes taps, ends and
 * leaves the room clear. The static properties look up manager, room and view afresh at each use,
 * so they still hold after the sector is initialised again. Each test buys room 0 before it asks
 * for an incident, and plays time where the view needs it to follow the manager.
 */
namespace BrakmorTolvin.Game.Tests;

/// <summary>Incidents as the page shows them.</summary>
public sealed class RoomIncidentTests : IDisposable
{
    private readonly PlayedGame m_game = PlayedGame.OnScreen();

    private static IncidentsManager Incidents => IncidentsManager.Instance;

    private static Room FirstRoom => Sector.Instance.Builder.Rooms[0];

    private static RoomIncident View => FirstRoom.Get<RoomIncident>()!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void ANewOneBurstsInAndIsPlayedOutAfterTheLastTap()
    {
        m_game.Buy(0);
        m_game.Play(1);
        Incidents.InstantiateIncidents(1);
        Incident incident = View.Incident!;
        Assert.False(View.Content3D!.Active);
        m_game.Play(1);
        Assert.True(View.Content3D.Active);
        Assert.False(FirstRoom.Locator.Find("Life")!.Active);

        // One tap leaves a health of 19 in the next test, so twenty taps are enough here. The five
        // left over must not finish the incident a second time.
        for (int tap = 0; tap < 25; tap++)
        {
            Tap();
        }

        Assert.Equal(1, m_game.Controller.IncidentsFinished);
        Assert.Equal(Incident.State.Ended, incident.CurrentState);
        // The state is Ended straight after the taps, but view and list let go of the incident
        // only once time has been played.
        m_game.Play(4);
        Assert.True(View.Incident is null);
        Assert.Empty(Incidents.Incidents);
        Assert.True(FirstRoom.Locator.Find("Life")!.Active);
        Assert.Empty(FirstRoom.Object.Find("Incident2D")!.Children);
        Assert.Empty(FirstRoom.Object.Find("Incident3D")!.Children);
    }

    [Fact]
    public void ATravellerFindsItAsItWas()
    {
        m_game.Buy(0);
        Incidents.InstantiateIncidents(1);
        m_game.Play(1);
        Tap();
        Sector.Instance.Initialise(1);
        m_game.Play(1);
        Assert.True(View.Incident is null);
        // No time is played after the return, so the view must hold the damaged incident at once,
        // with its 3D content already showing.
        Sector.Instance.Initialise(0);
        Assert.Equal(19, View.Incident!.Health);
        Assert.True(View.Content3D!.Active);
    }

    [Fact]
    public void WhoeverLeavesBeforeTheEndIsShownHasSeenIt()
    {
        m_game.Buy(0);
        Incidents.InstantiateIncidents(1);
        m_game.Play(1);
        for (int tap = 0; tap < 20; tap++)
        {
            Tap();
        }

        // Leaves without playing any time after the last tap, so the ending has not been shown.
        // The manager must drop the incident nonetheless.
        Sector.Instance.Initialise(1);
        Assert.Empty(Incidents.Incidents);
        Sector.Instance.Initialise(0);
        m_game.Play(1);
        Assert.True(View.Incident is null);
    }

    [Fact]
    public void TheEndOfTheWorldClearsTheRoom()
    {
        m_game.Buy(0);
        Incidents.InstantiateIncidents(1);
        m_game.Play(1);
        m_game.Controller.SharesSold();
        m_game.Play(1);
        Assert.True(View.Incident is null);
        m_game.Buy(0);
        m_game.Play(1);
        Assert.True(FirstRoom.Locator.Find("Life")!.Active);
    }

    private static void Tap() => View.Content2D!.Find("Tap")!.Get<Button>()!.OnPointerClick();
}
