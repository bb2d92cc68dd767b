/*
 * Shows incidents in rooms, either as a still sheet of up to four closed rooms or as a film of one
 * attack. Both use ComposeAttack, which takes the ringleader's movement as a function of time: the
 * sheet holds him still, while the film switches between entering, being hit and leaving.
 * FilmStrips picks its moments to suit the times in ComposeFilm.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

using static Fitting;

/// <summary>Rooms under attack, with health bar and closed card.</summary>
internal static class IncidentSheets
{
    /// <summary>
    /// Skips the given number of incidents and takes at most four; fewer leave rooms out. Rooms are
    /// counted from the start of Rooms.All whatever is skipped. The ground starts at row -1, one
    /// pitch above the first room.
    /// </summary>
    public static Joint Compose(int first)
    {
        Burrow world = new();
        return Joint.Group(
        [
            new Joint(null, new Stance(0, 0), world.Depth()),
            .. Enumerable.Range(-1, 5).Select(row => new Joint(null, new Stance(0, 60 + row * Theme.Room.Pitch), world.Ground(row))),
            .. Incidents.All.Skip(first).Take(4).Select((incident, i) =>
                ComposeRoom(world, Rooms.All[i], incident, i, 60 + i * Theme.Room.Pitch)),
        ]);
    }

    /// <summary>
    /// Order matters: the attack lies over the room's box but under its frame, and the spill and
    /// the card come after the frame. Positions are relative to the room's left edge and y.
    /// </summary>
    private static Joint ComposeRoom(Scenery world, RoomArt room, IncidentArt incident, int index, float y)
    {
        const float top = Theme.Room.CardTop;
        return new(null, new Stance(Theme.Room.Left, y),
            RoomFrame.Shadow(),
            new Joint(room.Box(world, Metal.Bronze), Stance.Origin),
            ComposeAttack(incident, _ => Stance.Origin),
            RoomFrame.Figure(Metal.Bronze),
            world.Growth(index),
            incident.Spill(),
            Fit(RoomCards.Card, -4, top, 638, Theme.Room.CardHeight, IncidentPieces.Card),
            At(IncidentPieces.Tape, 0, top + 2),
            Mark(room.Icon, 40, top + 44, 44, .8f),
            Text($"{room.GetType().Name} is closed", 76, top + 41, 21, Theme.Ink),
            Text("Tap to help!", 76, top + 64, 17, IncidentPieces.OrderText),
            Fit(Panels.Well(IncidentPieces.RewardWell, 17), IncidentPieces.Reward),
            Fit(Pills.Pill(Theme.DeepPlum, 42), IncidentPieces.HealthTab),
            Bar(IncidentPieces.HealthBar.Left, IncidentPieces.HealthBar.Top, IncidentPieces.HealthBar.Width,
                IncidentPieces.HealthBar.Height, .8f, Theme.Red),
            new Joint(null, IncidentPieces.BadgePlace, IncidentPieces.Badge(incident)));
    }

    /// <summary>
    /// The movement is nested inside the joint at the incident's spot, so it is an offset from that
    /// spot and not a place in the room.
    /// </summary>
    private static Joint ComposeAttack(IncidentArt incident, Func<double, Stance> move) => Joint.Group(
        incident.Trouble(),
        new Joint(null, incident.Spot, new Joint(null, move, incident.Ringleader())),
        incident.People());

    /// <summary>Enters, is hit, and gives up.</summary>
    public static Joint ComposeFilm(IncidentArt incident)
    {
        const double hit = 2;
        const double end = 3;
        Burrow world = new();
        // From 1 to 3 the ringleader's stance comes from Hit(time - hit), which is negative until
        // the blow: at 1.5 it gets -.5. The attack stays until 3.3 and the spill until 3.2, so
        // both overlap the farewell that starts at 3.
        return new(null, new Stance(30, 60),
            new Joint(Rooms.All[1].Box(world, Metal.Bronze), Stance.Origin),
            Joint.Group(ComposeAttack(incident, time => time < 1 ? IncidentArt.Enter(time) : time < end ? IncidentArt.Hit(time - hit)
                : incident.Leave(time - end))).Between(0, end + .3),
            new Joint(null, new Stance(360, 70), Blasts.Hit().StartingAt(hit)),
            RoomFrame.Figure(Metal.Bronze),
            incident.Spill().Between(0, end + .2),
            incident.Farewell().StartingAt(end));
    }
}
