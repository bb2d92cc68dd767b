/*
 * Creates four signs, one for trouble and one for offers at each end of the page. Compose gives
 * each RoomSign its direction, the test for rooms that call and the badge for the nearest of them;
 * Add builds the shared button, number and arrow. At run time RoomSign does the counting and calls
 * these functions back.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the signs that lead to rooms out of sight: red ones to trouble, green ones to rooms for sale.</summary>
internal static class RoomSignLayout
{
    private const float Height = 38;
    private const float BadgeSize = .62f;

    /// <param name="top">Holds the signs to rooms further up, beside the world's name.</param>
    /// <param name="dock">Holds those to rooms further down, beside the row of worlds.</param>
    public static void Compose(SceneObject top, SceneObject dock, Sector sector)
    {
        foreach (bool pointsUp in (bool[])[true, false])
        {
            SceneObject parent = pointsUp ? top : dock;
            Add(parent, pointsUp ? Theme.Hud.TroubleAbove : Theme.Dock.TroubleBelow, Theme.Red, sign =>
                (sign.Sector, sign.PointsUp, sign.Calls, sign.Badge) = (sector, pointsUp, IsInTrouble, BadgeOfIncident));
            Add(parent, pointsUp ? Theme.Hud.OfferAbove : Theme.Dock.OfferBelow, Theme.Green, sign =>
                (sign.Sector, sign.PointsUp, sign.Calls, sign.Badge) = (sector, pointsUp, IsForSale, BadgeOfRoom));
        }
    }

    /// <summary>
    /// Trouble requires a purchased room and an offer an unpurchased one, so no room counts for
    /// both signs at once.
    /// </summary>
    private static bool IsInTrouble(CurrencyGenerator room) => room is { IsPurchased: true, IsActive: false };

    private static bool IsForSale(CurrencyGenerator room) => !room.IsPurchased && room.IsOneAffordable;

    private static void Add(SceneObject parent, Box place, uint colour, Action<RoomSign> setUp)
    {
        QVButton button = parent.Button(place.Left, place.Top, place.Width, Height, colour, null).WithCallToAction(colour);
        // Stays on for good, since the button is only visible while a room calls.
        button.CallToActionEnabled = true;
        button.Object.Add<Pulse>(static pulse => pulse.Strength = .05f);
        SceneObject face = button.Face!.Object;
        Label number = face.GetBelow<Label>()!;
        SceneObject badgePlace = face.AddRect("Badge", static rect => (rect.AnchorMin, rect.AnchorMax) = (new(0, .5f), new(0, .5f)));
        badgePlace.Rect!.AnchoredPosition = new(14, 0);
        SceneObject arrow = face.AddRect("Arrow", static rect => (rect.AnchorMin, rect.AnchorMax) = (new(1, .5f), new(1, .5f)));
        arrow.Rect!.AnchoredPosition = new(-10, 0);
        // Matches RoomSign's start without a nearest room: it switches the button only when that
        // room changes, so a button left active would stay up with nothing to lead to.
        button.Object.Active = false;
        // The component gets an object of its own beside the button, so hiding the button doesn't
        // stop the checks that bring it back.
        parent.AddRect("RoomSign").Add<RoomSign>(sign =>
        {
            // Has to run before the arrow is drawn, because it sets PointsUp.
            setUp(sign);
            (sign.Button, sign.Number, sign.BadgePlace) = (button, number, badgePlace);
            arrow.Icon(0, 0, 22, sign.PointsUp ? Icon.ArrowUp : Icon.ArrowDown);
        });
    }

    private static Joint BadgeOfIncident(CurrencyGenerator room)
    {
        Incident? incident = IncidentsManager.Instance.GetIncidentForLocation(room.GeneratorListIndex, (int)room.ItemTopic);
        IncidentArt art = IncidentKinds.Library.GetResource(incident?.IncidentId ?? "").Art;
        return new Joint(null, Stance.Sized(0, 0, BadgeSize), IncidentPieces.Badge(art));
    }

    /// <summary>
    /// The room's ItemTopic serves as the index into Rooms.All, so that list must keep the order of
    /// the topics.
    /// </summary>
    private static Joint BadgeOfRoom(CurrencyGenerator room) => new(Icons.Picture(Rooms.All[(int)room.ItemTopic].Icon, 30), Stance.Origin);
}
