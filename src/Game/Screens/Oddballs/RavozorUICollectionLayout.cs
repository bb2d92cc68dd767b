/*
 * Builds the album as a tree of scene objects and wires it to its components. Compose makes the
 * popup, its heading and progress bar, then a place for each room through AddPlace, and last the
 * tabs through AddTabs. The pages share this one set of places, which get other oddballs when a
 * page turns, so they carry no content here. The tabs come last because their handlers need the
 * RavozorUICollectionPopup that they turn.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the album.</summary>
internal static class RavozorUICollectionLayout
{
    public const float Rim = 9;
    public const float Radius = 22;

    private const float Width = 680;
    private const float Height = 1128;
    private const float Margin = 18;
    private const float TabTop = 12;
    /// <summary>
    /// Six tabs at this pitch span 5 × 108.4 + 101 = 643 of the 644 between the margins; more of
    /// them need a smaller pitch.
    /// </summary>
    private const float TabPitch = 108.4f;
    private const float TabWidth = 101;
    private const float TabHeight = 60;
    private const float HeadTop = 84;
    private const float PlacesTop = 140;
    private const float PlaceWidth = 208;
    private const float PlaceHeight = 222;
    /// <summary>
    /// Three places span 2 × 218 + 208 = 644, exactly the width between the margins; a change to
    /// PlaceWidth or Margin has to keep this sum.
    /// </summary>
    private const float PlacePitchX = 218;
    private const float PlacePitchY = 231;
    private const float PictureHeight = 138;
    private const float LastHeight = 178;

    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.Album, Width, Height, "Oddball_Album_Title", Icon.Album, 46);
        popup.HasPages = true;
        Label total = window.Title.Object.Parent!.Text(Width - 260, 0, 160, Theme.Window.TitleHeight, "",
            TextStyle.On(Theme.TitleBar, 27) with { Anchor = UI.TextAnchor.MiddleRight });
        SceneObject page = window.Page;
        Label name = page.Label(Margin + 6, HeadTop, 300, 44, "Location1_Name", new TextStyle(28, Theme.Ink));
        ProgressBar progress = page.Bar(Width - Margin - 290, HeadTop + 2, 290, 40, Theme.DoneBar);
        SceneObject places = page.AddRect("Places", 0, PlacesTop, Width, 3 * PlacePitchY + LastHeight);
        places.Add<FadeGroup>();
        RavozorUICollectionItem[] items = [.. Enumerable.Range(0, TolvinConstants.NumRooms).Select(room => AddPlace(places, room))];
        // The fields are set inside this callback because OnCreated of the album reads Popup and
        // Places. AddTabs runs here too, as its handlers capture the album.
        popup.Object.Add<RavozorUICollectionPopup>(album =>
        {
            (album.Popup, album.EnvironmentText, album.PageProgress, album.Total) = (popup, name, progress, total);
            (album.Places, album.Items) = (places, items);
            (QVToggle Tab, SceneObject Lock)[] tabs = AddTabs(page, album);
            (album.Tabs, album.Locks) = ([.. tabs.Select(static tab => tab.Tab)], [.. tabs.Select(static tab => tab.Lock)]);
        });
    }

    private static (QVToggle Tab, SceneObject Lock)[] AddTabs(SceneObject page, RavozorUICollectionPopup album)
    {
        SceneObject row = page.AddRect("Tabs", Margin, TabTop, Width - Margin * 2, TabHeight);
        ToggleGroup group = row.Add<ToggleGroup>();
        return [.. Enumerable.Range(0, TolvinConstants.NumEnvironments).Select(index =>
        {
            SceneObject tab = row.AddRect("Tab", index * TabPitch, 0, TabWidth, TabHeight);
            SceneObject closed = tab.AddRect("Closed").Fill(Tabs.Closed);
            SceneObject open = tab.AddRect("Open").Fill(Tabs.Open(TabHeight));
            tab.Icon(TabWidth / 2, TabHeight / 2 - 3, 42, Icon.Burrow + index);
            SceneObject padlock = tab.Icon(TabWidth / 2 + 17, TabHeight / 2 + 10, 25, Icon.Lock).Object;
            tab.Add<TolvinButtonSound>();
            return (tab.Add<QVToggle>(toggle =>
            {
                (toggle.NormalOff, toggle.PressedOff, toggle.DisabledOff) = (closed, closed, closed);
                (toggle.NormalOn, toggle.PressedOn) = (open, open);
                toggle.Group = group;
                // Set before the handler below is attached, so the first tab is lit without
                // turning a page while album.Tabs is still empty.
                toggle.IsOn = index == 0;
                toggle.ValueChanged += isOn =>
                {
                    // A tab that is switched off is ignored; the newly lit one turns the page.
                    if (isOn)
                    {
                        album.TurnTo(index);
                    }
                };
            }), padlock);
        })];
    }

    /// <summary>Nine in three rows; the last room's, who is the rarest or the best, has a row to itself.</summary>
    private static RavozorUICollectionItem AddPlace(SceneObject places, int room)
    {
        bool isLast = room == TolvinConstants.NumRooms - 1;
        (float width, float height) = isLast ? (Width - Margin * 2, LastHeight) : (PlaceWidth, PlaceHeight);
        // Room 4 lands in column 1 of row 1, at x 18 + 218 = 236 and y 231. The last room ignores
        // its column: as room 9 it starts at the margin in row 3, at y 693.
        SceneObject place = places.AddRect("Place", Margin + (isLast ? 0 : room % 3 * PlacePitchX), room / 3 * PlacePitchY, width, height);
        place.Rect!.PivotAt(.5f, .5f);
        place.AddRect("Back", static rect => rect.Stretch(4)).Fill(Panels.Card(Theme.Cream, Radius - 2, 1));
        SceneObject window = place.AddRect("Window", Rim - 2, Rim - 2, isLast ? 250 : width - Rim * 2 + 4,
            isLast ? height - Rim * 2 + 4 : PictureHeight);
        // Has no size of its own: RavozorUICollectionItem reads the size of this parent window,
        // 194 by 138 for an ordinary place, when it composes the picture.
        Sprite home = window.AddRect("Home", 0, 0, 0, 0).Add<Sprite>();
        float middle = window.Rect!.Width / 2;
        SceneObject stand = window.AddRect("Stand", middle, window.Rect.Height - 10, 0, 0);
        stand.Scale = new(isLast ? 1.1f : .9f);
        Sprite portrait = stand.Add<Sprite>();
        Label question = window.Text(middle - 30, window.Rect.Height - 88, 60, 60, "?",
            new TextStyle(46, Colours.White) { Rim = 0x5A4880 }.Centred);
        SceneObject copies = window.Pill(window.Rect.Width - 56, window.Rect.Height - 34, 50, 27);
        Label count = copies.AddRect("Text").WriteText("", new TextStyle(16, Theme.GoldOnDark).Centred);
        // Comes after the window so that the rim lies over the window's outer edges, which reach 2
        // under it.
        SceneObject frame = place.AddRect("Frame");
        SceneObject[] stars = [.. Enumerable.Range(0, 4).Select(index => place.Icon(25, 26 + index * 19, 21, Icon.Star).Object)];

        // The last place has its text beside the window, which ends at 7 + 250 = 257; the others
        // have theirs underneath, as their window ends at 7 + 138 = 145.
        float left = isLast ? 274 : 14;
        float textWidth = width - left - 14;
        TextStyle nameStyle = new(isLast ? 28 : 19, Theme.Ink);
        TextStyle perkStyle = new(isLast ? 22 : 15, Theme.GainOnCream) { Wraps = true };
        Label name = place.Text(left, isLast ? 34 : 144, textWidth, isLast ? 40 : 25, "", isLast ? nameStyle : nameStyle.Centred);
        Label perk = place.Text(left, isLast ? 78 : 168, textWidth, isLast ? 64 : 42, "", isLast ? perkStyle : perkStyle.Centred);
        RavozorUICollectionItem item = place.Add<RavozorUICollectionItem>(item =>
        {
            (item.Frame, item.Home, item.Portrait, item.Name, item.Perk) = (frame, home, portrait, name, perk);
            (item.Question, item.Copies, item.Stars) = (question.Object, count, stars);
        });
        place.Add<TolvinButtonSound>();
        place.Add<Button>(button => button.Clicked += item.OnButtonClicked);
        return item;
    }
}
