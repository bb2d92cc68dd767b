/*
 * Builds the object tree of one room place and connects its components: the room, its panel, the
 * incident holders, the oddball, the popup, the press area and the culling. Room is created first,
 * because most of the later parts are given a reference to it. Incident content is later composed
 * below Incident3D and Incident2D, and finds its Room and RoomIncident by searching upwards to
 * this item.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes one of the ten places for a room.</summary>
internal static class RoomLayout
{
    private const float OddballY = 160;
    private const float OddballSize = .72f;

    public static Room Compose(SceneObject parent, Sector sector, int index, CanvasRect window)
    {
        const float Height = Theme.Room.CardTop + Theme.Room.CardHeight;
        // Places stand one Pitch apart: index 0 lies at FirstTop, index 2 at FirstTop + 2 * Pitch.
        SceneObject item = parent.AddRect($"Room{index}", Theme.Room.Left, Theme.Room.FirstTop + index * Theme.Room.Pitch,
            Theme.Room.Width, Height);
        SceneObject ground = item.AddRect("Ground", 0, 0, Theme.Room.Width, Theme.Room.CardTop);
        SceneObject trouble = null!;
        SceneObject oddball = null!;
        // The callback also makes the holders that Room refers to, and hands trouble and oddball
        // out to the steps below.
        Room room = item.Add<Room>(room =>
        {
            (room.Sector, room.RoomIndex) = (sector, index);
            room.Locator = item.AddRect("Locator", 0, 0, 0, 0);
            oddball = item.AddRect("Oddball", Art.Rooms.All[index].OddballPlace, OddballY, 0, 0);
            trouble = item.AddRect("Incident3D", 0, 0, 0, 0);
            room.EnvironmentOverlay = item.AddRect("EnvironmentOverlay", 0, 0, 0, 0);
        });
        room.RoomUI = RoomPanelLayout.Compose(item, room);
        SceneObject order = item.AddRect("Incident2D");
        // Room and both locators are set in the callback, because RoomIncident subscribes to the
        // room's events in OnCreated.
        item.Add<RoomIncident>(incident => (incident.Room, incident.Locator3D, incident.Locator2D) = (room, trouble, order));
        oddball.Scale = new(OddballSize);
        oddball.Add<RoomRavozor>(place => place.Room = room);
        SceneObject info = item.AddRect("InfoPopupLocator");
        info.Add<RoomInfoPopupLocator>(locator => locator.Room = room);
        ground.Add<Button>(button => button.Clicked += room.OnPressed);
        AddPressArea(item, info.Get<RoomInfoPopupLocator>()!, ground, room.Locator);
        // The item itself is not among the nodes, and neither is ground, so RoomIncident on the
        // item is not culled with the content it manages.
        item.Add<RoomCullIfOffscreen>(culling =>
            (culling.Canvas, culling.Nodes, culling.Overhang) = (window,
                [room.Locator, oddball, trouble, room.EnvironmentOverlay!, room.RoomUI.Object, order, info], 50));
        return room;
    }

    /// <summary>Holding a finger on the room shows what multiplies its income.</summary>
    private static void AddPressArea(SceneObject item, RoomInfoPopupLocator locator, params IReadOnlyList<SceneObject> shared)
    {
        // Starts 20 below the room's top and ends at CardTop (20 + CardTop - 20), so it leaves the
        // card free.
        SceneObject area = item.AddRect("PressArea", 0, 20, Theme.Room.Width, Theme.Room.CardTop - 20);
        area.Add<ForceTouchTrigger>(trigger =>
        {
            trigger.OnMouseDown += locator.ShowPopup;
            trigger.OnMouseUp += locator.HidePopup;
        });
        area.Add<ForceTouchable>(touchable => touchable.Shared = shared);
    }
}
