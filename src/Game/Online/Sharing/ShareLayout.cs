/*
 * Builds the stage on which shared pictures are laid out, the popup that previews them, and the
 * contents of each picture. Compose runs first and hands the stage, the zone, the flash and the
 * popup to SocialShareManager. For each share the manager empties the zone, switches the stage on,
 * calls one of the Fill methods and photographs the zone, then destroys what was filled in. The
 * Fill methods therefore count on an empty zone, and place things by hand in a square of 680 by
 * 680.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the pictures that are shared, and the popup that shows them.</summary>
internal static class ShareLayout
{
    /// <summary>
    /// SocialShareManager makes the preview picture at this size too, so the picture and the well
    /// around it change together.
    /// </summary>
    public const float PreviewSize = 520;

    private const float Size = 680;
    private const float Middle = Size / 2;
    private const float WindowWidth = 600;
    private const float WindowHeight = 850;

    public static void Compose(SceneObject layer)
    {
        GetSocialPopup popup = ComposePopup(layer);
        SceneObject stage = Canvas.Create("Share", ScreenLayers.OverShield).AddRect("Stage");
        stage.Fill(Shades.Even, Theme.Shade);
        SceneObject zone = stage.AddRect("Zone", static rect => rect.Centre(Size, Size));
        // Cuts off what reaches beyond the square, such as the party in the backdrop, which is
        // placed by the width of a whole page.
        zone.Add<ClipRect>();
        // Begin makes this white sheet opaque while the pictures load, and Photograph clears it a
        // frame before the shot, so that it isn't photographed.
        SceneObject flash = stage.AddRect("Flash").Fill(Shades.Even, Colours.White);
        layer.Add<SocialShareManager>(manager =>
            (manager.Stage, manager.ScreenShotZone, manager.Flash, manager.Popup) = (stage, zone, flash.Add<FadeGroup>(), popup));
        // The stage lies over the game, so it stays off until a share begins.
        stage.Active = false;
    }

    /// <summary>
    /// The home is centred: (680 - 430) / 2 puts it at 125, and it reaches from 104 down to 544.
    /// The name plate starts at 502 and so overlaps its lower edge, and the description fills 590
    /// to 660, just inside the square.
    /// </summary>
    public static void FillOddball(SceneObject zone, RavozorData data)
    {
        const float Width = 430;
        const float Height = 440;
        const float Left = (Size - Width) / 2;
        const float Top = 104;
        AddBackdrop(zone, 330);
        SceneObject home = zone.AddRect("Home", Left, Top, Width, Height);
        home.Picture(12, 12, CollectorCards.Home(data.Environment, (int)data.Room, Width - 24, Height - 24));
        home.Figure(Width / 2, Height - 56, Art.Oddballs.Get(data.ResourcesName).Figure, 2.45f);
        // Added after the picture, which is inset by 12, so that the frame covers its edges. The
        // cast needs Rarity and Metal to keep matching numbers.
        home.AddRect("Frame").Fill(CollectorCards.Frame(Theme.MetalColour((Metal)data.Rarity), 17, 38));
        zone.Plate(Left - 6, Top + Height - 42, Width + 12, 70, Ribbons.Ribbon(Theme.Purple, 70))
            .Text(16, 0, Width - 20, 66, RavozorTextData.Name(data), TextStyle.On(Theme.Purple, 42));
        zone.Text(40, Top + Height + 46, Size - 80, 70, RavozorTextData.Description(data),
            new TextStyle(27, Colours.White) { Rim = 0x4A1A50, Wraps = true }.Centred);
    }

    public static void FillWorld(SceneObject zone, string worlds, string mutants)
    {
        AddBackdrop(zone, 400);
        zone.Mascot(Middle, 520, static age => Raccoon.Figure(RaccoonPose.Triumph with { Stage = age }), 1.12f);
        // An invitation passes empty texts and gets the backdrop and the raccoon without a card.
        if (worlds.Length == 0)
        {
            return;
        }

        SceneObject card = zone.AddRect("Card", 60, 530, Size - 120, 118).Fill(Panels.Card(Theme.Cream, 30, 7, throwsShadow: true));
        card.Text(20, 10, Size - 160, 46, worlds, new TextStyle(33, Theme.Ink).Centred);
        card.Text(20, 56, Size - 160, 46, mutants, new TextStyle(33, Theme.GainOnCream).Centred);
    }

    /// <summary>
    /// There is room for two players: the first card spans 28 to 328, and any other starts at 680 -
    /// 28 - 300 = 352.
    /// </summary>
    public static void FillFriends(SceneObject zone, params ReadOnlySpan<(FacebookFriend Who, IReadOnlyList<string> Texts)> players)
    {
        const float Width = 300;
        AddBackdrop(zone, 340);
        for (int index = 0; index < players.Length; index++)
        {
            (FacebookFriend who, IReadOnlyList<string> column) = players[index];
            float x = index == 0 ? 28 : Size - 28 - Width;
            SceneObject card = zone.AddRect("Card", x, 130, Width, 440).Fill(Panels.Card(Theme.Cream, 30, 7, throwsShadow: true));
            // The first text is the name and is larger. Rows are 94 apart, so the fourth starts at
            // 326 and ends at 410 on a card 440 high; a fifth would run over the edge.
            for (int row = 0; row < column.Count; row++)
            {
                TextStyle style = new(row == 0 ? 36 : 27, Theme.Ink) { Wraps = true };
                card.Text(16, 44 + row * 94, Width - 32, 84, column[row], style.Centred);
            }

            FriendFace.Compose(card, Width / 2, 0, 92).Show(who);
        }
    }

    /// <summary>
    /// Has to be called before the rest of a picture is added, so that it lies behind. A larger y
    /// moves the party down: 330 puts its origin at -90, above the square.
    /// </summary>
    private static void AddBackdrop(SceneObject zone, float y)
    {
        zone.AddRect("Party", (Size - Theme.Page.Width) / 2, y - 420, 0, 0).Figure(0, 0, OddballParty.Figure());
        zone.Figure(0, 0, Effects.Confetti(new(0, 0, Size, Size), 40));
        SceneObject logo = zone.AddRect("Logo", Middle, 46, 0, 0);
        logo.Scale = new(.36f);
        logo.Picture(0, 0, Logo.Picture);
    }

    private static GetSocialPopup ComposePopup(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.Share, WindowWidth, WindowHeight, "Share_Title", Icon.Share);
        SceneObject page = window.Page;
        const float Left = (WindowWidth - PreviewSize) / 2;
        page.Well(Left - 8, 16, PreviewSize + 16, PreviewSize + 16);
        Sprite image = page.AddRect("Image", Left, 24, 0, 0).Add<Sprite>();
        Label result = page.Label(Left, PreviewSize + 42, PreviewSize, 62, "Share_Hint",
            new TextStyle(22, Theme.MutedText) { Wraps = true }.Centred);
        GetSocialPopup share = popup.Object.Add<GetSocialPopup>(share =>
            (share.Popup, share.ShareImage, share.Result) = (popup, image, result));
        // This also sets SaveButton, which LaunchPopup uses, so it must happen before the popup is
        // first opened.
        share.AddButtons(page.AddRect("Buttons", Left, PreviewSize + 114, PreviewSize, 88));
        return share;
    }

    /// <summary>They share the width.</summary>
    private static void AddButtons(this GetSocialPopup share, SceneObject row)
    {
        const float Gap = 12;
        // The buttons are made once, so the destinations must be set before this runs. The one
        // extra is for saving.
        int count = SocialShareManager.Destinations.Count + 1;
        // Adding one gap before dividing makes the row end flush. With one destination, (520 + 12)
        // / 2 - 12 gives 254, and the buttons start at 0 and 266 and end at 520.
        float width = (PreviewSize + Gap) / count - Gap;
        float textSize = count == 1 ? 34 : 24;
        share.SaveButton = row.Button(0, 0, width, 88, Theme.Green, "Share_Save", share.Share, Icon.Share, textSize);
        foreach ((int index, IShareDestination destination) in SocialShareManager.Destinations.Index())
        {
            // The first slot belongs to saving, hence index + 1. A destination's name isn't a key
            // for translation, so the button gets no key and its label is written directly.
            row.Button((index + 1) * (width + Gap), 0, width, 88, Theme.Blue, null,
                () => share.ShareWith(destination).Forget(), null, textSize)
                .Face!.Object.GetBelow<Label>()!.Text = destination.Name;
        }
    }
}
