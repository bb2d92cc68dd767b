/*
 * Builds the page of an environment once, as a tree of objects under the given screen, and returns
 * the Sector that later binds environments into it. Compose first makes the layers, then the
 * Sector, since rooms, offer and horizon are all composed with it. Rooms follow, and only then
 * what refers to them: ground view, builder and selector. Locators are empty objects handed to
 * EnvironmentSelector. The same window rectangle serves to cull both ground and rooms.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>Composes the page of an environment: scenery and rooms that scroll together under the horizon.</summary>
internal static class WorldLayout
{
    /// <summary>Between the last room and the lower end of the page.</summary>
    private const float BottomSpace = 230;

    /// <summary>
    /// The dock is placed from the top of the page, but the window needs its margin from the lower
    /// end.
    /// </summary>
    private const float DockHeight = Theme.Page.Height - Theme.Page.DockTop;

    public static Sector Compose(SceneObject screen, SceneObject sign)
    {
        SceneObject scroll = screen.AddRect("Scroll");
        GroundView soil = scroll.Column("Ground").Add<GroundView>();
        SceneObject content = scroll.AddRect("Content", static rect =>
        {
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(.5f, 0);
            // Both anchors coincide, so this is the full size and not an addition to the parent's;
            // it has to grow with the number of rooms for the last one to be reachable.
            rect.SizeDelta = new Vector2(Theme.Page.Width, Theme.Room.FirstTop + NumRooms * Theme.Room.Pitch + BottomSpace);
        });
        // Lies beside the content and not in it, so it stays put while the content scrolls past.
        CanvasRect window = scroll.AddRect("Window", static rect => rect.Stretch(0, Theme.Page.Header - 20, 0, DockHeight)).Rect!;
        SceneObject wilds = content.AddRect("Wilderness");
        SceneObject[] wilderness = [.. Enumerable.Range(-1, NumRooms + 1).Select(row => AddGround(wilds, row, window))];
        SceneObject rooms = content.AddRect("Rooms");
        // Rows start at -1, one pitch above the first room, so entry 0 isn't the ground of room 0.
        // With ten rooms this gives rows -1 to 10, one more below than the wilderness, which ends
        // at 9.
        SceneObject[] ground = [.. Enumerable.Range(-1, NumRooms + 2).Select(row => AddGround(rooms, row, window))];
        SceneObject horizon = scroll.Column("Horizon");
        SceneObject air = scroll.Column("Air");

        Sector sector = screen.Add<Sector>(sector => sector.ScrollRect = scroll.Add<SproingyScrollRect>(view =>
        {
            view.Content = content.Rect;
            view.Horizontal = false;
            view.ScrollSensitivity = 110;
        }));
        Room[] places = [.. Enumerable.Range(0, NumRooms).Select(index => RoomLayout.Compose(rooms, sector, index, window))];
        (soil.Content, soil.Rooms) = (content, places);
        // The builder goes through its rooms when it is created, so they have to exist by now.
        sector.Builder = screen.Add<SectorBuilder>(builder => builder.Rooms = places);
        sector.SectorUI = EnvironmentOfferLayout.Compose(screen, sector, rooms, sign);
        sector.SectorUI.Wilderness = wilds;
        HorizonLayout.Compose(horizon, sector);
        IncidentAlert.Compose(screen, sector);
        AddPools(screen);
        screen.Add<PictureForesight>(foresight => foresight.Sector = sector);
        screen.Add<EnvironmentSelector>(selector =>
        {
            selector.RootNode = sector;
            selector.Ground = soil;
            selector.HorizonLocator = horizon.AddRect("Locator", 0, 0, 0, 0);
            // HorizonLayout has already filled the horizon; the locator goes ahead of all that.
            selector.HorizonLocator.SiblingIndex = 0;
            selector.AirLocator = air.AddRect("Locator", 0, 0, 0, 0);
            selector.ForegroundLocators = ground;
            selector.WildernessLocators = wilderness;
            // Entry 0 belongs to room 0 here, unlike in the ground lists, which are one row ahead.
            selector.OverlayLocators = [.. places.Select(static room => room.EnvironmentOverlay!)];
            selector.EnvironmentImage = sign;
        });
        return sector;
    }

    /// <summary>As wide as the page, in the middle of the window and as high as that.</summary>
    public static SceneObject Column(this SceneObject parent, string name) => parent.AddRect(name, static rect =>
    {
        rect.AnchorMin = new Vector2(.5f, 0);
        rect.AnchorMax = new Vector2(.5f, 1);
        rect.Pivot = new Vector2(.5f, 0);
        rect.SizeDelta = new Vector2(Theme.Page.Width, 0);
    });

    private static SceneObject AddGround(SceneObject content, int row, CanvasRect window)
    {
        SceneObject item = content.AddRect("Ground", 0, Theme.Room.FirstTop + row * Theme.Room.Pitch, Theme.Page.Width, Theme.Room.Pitch);
        SceneObject locator = item.AddRect("Locator", 0, 0, 0, 0);
        // Sits on the item, which keeps its rectangle, and is given only the locator inside to
        // cull.
        item.Add<RoomCullIfOffscreen>(culling => (culling.Canvas, culling.Nodes, culling.Overhang) = (window, [locator], 64));
        return locator;
    }

    private static void AddPools(SceneObject screen)
    {
        var idle = new SceneObject("Idle", screen) { Active = false };
        screen.Add<EnvironmentVisualsPool>(pool => pool.Container = idle);
        screen.Add<UpgradeEffectsPool>(pool => pool.Container = idle);
        screen.Add<RavozorPool>(pool => pool.Container = idle);
    }
}
