/*
 * Builds the object tree of the space base and connects it to its controller. Compose sets up the
 * moon scene from back to front, adds the flash, the controls page and the area that takes
 * hurrying clicks, then creates the animator and the controller. AddControls and AddFriends
 * follow, because their buttons need the controller's handlers and are stored in its properties.
 * Several names are part of the contract: the controller looks up parts such as "Ball", "Lid",
 * "Bowl" and "Page" by them.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;
using Parts = BrakmorTolvin.Game.SpaceBaseAnimation.Parts;

namespace BrakmorTolvin.Game;

/// <summary>Composes the space base: the moon with its machines, and the card with which the player opens a capsule.</summary>
internal static class SpaceBaseLayout
{
    public const float MachineX = 176;

    /// <summary>Where a capsule is opened.</summary>
    public const float CapsuleX = 360;
    /// <summary>
    /// Y grows downwards: the wheel, at CapsuleY - 20, stands at 570, slightly higher than the
    /// capsule.
    /// </summary>
    public const float CapsuleY = 590;

    /// <summary>Where somebody stands who came out of it.</summary>
    public const float GuestY = 690;

    /// <summary>The feet of somebody who looks out of the rocket, above the ground.</summary>
    public const float PassengerY = -229;

    private const float CardLeft = 24;
    private const float CardTop = 852;
    /// <summary>
    /// Takes the left margin off twice, so the card keeps the same distance from both sides of the
    /// page.
    /// </summary>
    private const float CardWidth = Theme.Page.Width - CardLeft * 2;
    private const float CardHeight = 246;
    private const float AlbumWidth = 290;
    /// <summary>
    /// How far the dimming reaches beyond the scene on every side, so that its edges stay out of
    /// view.
    /// </summary>
    private const float FarAway = 3000;

    /// <param name="place">The space base's place in the carousel.</param>
    /// <param name="sign">The board with the name of the place.</param>
    public static SpaceBaseController Compose(SceneObject place, SceneObject sign)
    {
        SceneObject scene = place.Page(Parts.Scene);
        ChangingFigure.CreateScenery(scene, "Scenery", SpaceScenery.Figure);
        TanksController.Compose(scene);
        SceneObject passenger = AddRocket(scene);
        AddMachine(scene);
        scene.Mascot(384, SpaceScenery.Ground + 8, SpaceRaccoon.Figure);
        Label message = AddMessage(scene);
        // Added after the moon and its machines but before capsule, guest and wheel, so it darkens
        // the surroundings and not the show.
        scene.AddRect("Dim", static rect => rect.Stretch(-FarAway)).Shaded();
        SceneObject capsule = AddCapsule(scene);
        // GuestPlace holds the position and the guest sits inside it, so the guest can be moved or
        // scaled from a zero offset.
        SceneObject guest = new("Guest", scene.AddRect("GuestPlace", CapsuleX, GuestY, 0, 0));
        SceneObject turn = AddWheel(scene);
        // Belongs to the place and not to the scene, and comes after it, so it covers the whole
        // scene with 4 to spare at each edge.
        SceneObject flash = place.AddRect("Flash", static rect => rect.Stretch(-4));
        flash.Add<FadeGroup>();
        flash.Fill(Shades.Even, Colours.White);
        // The controller finds "Page" by name and shows the prize effects in it.
        SceneObject controls = place.Page("Page").AddRect("Controls");
        SceneObject hurry = HurryArea.Compose("SpaceBaseHurry", Theme.Page.Height - Theme.Page.DockTop);
        Animator animator = place.Add<Animator>(static animator => animator.Definition = SpaceBaseAnimation.Definition);
        // OnCreated adds its events to GatchaAnimator, so the animator has to be assigned in this
        // callback. The buttons and the collection bar are set only further down, and OnEnabled
        // uses them, so it must not run before Compose is done.
        SpaceBaseController controller = place.Add<SpaceBaseController>(controller =>
        {
            (controller.GatchaAnimator, controller.SkipAnimationButton, controller.Sign) = (animator, hurry, sign);
            controller.MessageBoxText = message;
            (controller.RavozorLocators, controller.Capsule, controller.WheelTurn) = ([guest, passenger], capsule, turn);
        });
        hurry.Get<Button>()!.Clicked += controller.OnSkipAnimationClicked;
        AddControls(controls, controller);
        AddFriends(controls, controller);
        return controller;
    }

    /// <summary>What is seen on arrival, and when the first capsule opens.</summary>
    public static IEnumerable<Picture> PicturesToForesee()
    {
        // The same count goes to the scenery and the party, so the pictures loaded ahead are those
        // for the present number of neighbours.
        int neighbours = EnvironmentVisualsPool.CountNeighbours();
        return SpaceScenery.Figure(neighbours).AllPictures()
            .Concat(TolvinUIController.Instance.arrowSelector!.ScrollingContent.SpaceBase.PicturesBelow())
            .Concat(OddballParty.Figure(neighbours).AllPictures());
    }

    private static void AddMachine(SceneObject scene)
    {
        // A rectangle without size serves as origin: everything in the machine is measured from
        // its foot on the ground.
        SceneObject machine = scene.AddRect("Machine", MachineX, SpaceScenery.Ground, 0, 0);
        FigureView.Create(machine, CapsuleMachine.Back);
        // The balls go between back and front, so they appear inside the machine.
        SceneObject balls = new("Balls", machine);
        for (int ball = 0; ball < CapsuleMachine.BallCount; ball++)
        {
            // The index is both the name of the ball and the choice of its picture.
            new SceneObject($"{ball}", balls).Add<Sprite>(sprite => sprite.Picture = Capsules.Small(ball));
        }

        FigureView.Create(machine, CapsuleMachine.Front);
        machine.AddRect("Crank", CapsuleMachine.Crank.X, CapsuleMachine.Crank.Y, 0, 0).Add<Sprite>(static sprite =>
            sprite.Picture = CapsuleMachine.Handle);
    }

    /// <summary>Gives the place at its window.</summary>
    private static SceneObject AddRocket(SceneObject scene)
    {
        SceneObject pad = scene.AddRect("Pad", MoonRocket.X, SpaceScenery.Ground, 0, 0);
        pad.Picture(112, -2, MoonRocket.Gantry);
        FigureView.Create(pad, Joint.Group(Lights.Shadow(0, 0, 96, 18, .6f), MoonRocket.Steam));
        // Flame, hull, passenger and pane hang on the rocket and move with it, while gantry, steam
        // and cloud stay on the pad.
        SceneObject rocket = pad.AddRect("Rocket", 0, 0, 0, 0);
        FigureView.Create(rocket.AddRect("Flame", 0, -14, 0, 0), MoonRocket.Flame);
        rocket.Picture(0, 0, MoonRocket.Hull);
        // Comes after the hull and before the pane, so the passenger is seen behind the glass.
        SceneObject passenger = rocket.AddRect("Passenger", 0, PassengerY, 0, 0);
        rocket.Picture(MoonRocket.Window.X, MoonRocket.Window.Y, MoonRocket.Pane);
        // Empty until LaunchRocket puts a fresh cloud in it.
        pad.AddRect("Cloud", 0, 0, 0, 0);
        return passenger;
    }

    /// <summary>It stands between the machine and the rocket, and grows out of the raccoon's helmet.</summary>
    private static Label AddMessage(SceneObject scene)
    {
        const float Width = 196;
        const float Height = 116;
        SceneObject place = scene.AddRect("Message", 386, 558, 0, 0);
        // The plate runs from -134 to -18, which leaves 18 for the tail above the origin of the
        // message.
        SceneObject bubble = place.Plate(-Width / 2, -Height - 18, Width, Height, SpeechBubbles.Bubble);
        // The pivot lies below the plate: 1.15 * 116 is about 133 from its top at -134, so almost
        // exactly on the origin. When Say scales the bubble up from zero, it grows out of that
        // point.
        bubble.Rect!.PivotAt(.5f, 1.15f);
        bubble.Picture(Width / 2, Height - 4, SpeechBubbles.Tail).Object.Scale = new(.8f);
        // The label must sit directly in the bubble, because Say scales the label's parent. The
        // text given here lasts only until OnEnabled picks a sentence.
        return bubble.Label(12, 6, Width - 24, Height - 18, "SpaceBase_Message_Offline_01",
            (new TextStyle(20, Theme.Ink) with { Wraps = true }).Centred);
    }

    private static SceneObject AddCapsule(SceneObject scene)
    {
        SceneObject capsule = scene.AddRect("Capsule", CapsuleX, CapsuleY, 0, 0);
        SceneObject rays = new("Rays", capsule);
        FigureView.Create(rays, Joint.Group(Effects.Rays(620, 0xFFF0B8), Lights.Glow(0, 0, 260, 0xFFE9B0, .9f)));
        // The sprites start without pictures; DoGatcha finds them by these names and fills them to
        // suit the rarity of the draw.
        foreach (string part in (string[])["Bowl", "Lid", "Ball"])
        {
            new SceneObject(part, capsule).Add<Sprite>();
        }

        return capsule;
    }

    /// <summary>Gives the part whose angle says where the wheel will stop.</summary>
    private static SceneObject AddWheel(SceneObject scene)
    {
        SceneObject wheel = scene.AddRect("Wheel", CapsuleX, CapsuleY - 20, 0, 0);
        FigureView.Create(wheel, Lights.Glow(0, 0, 260, 0xFFE9B0, .8f));
        // Only the disc is inside the turning part. The pointer is attached to the wheel itself
        // and keeps still while the disc turns.
        SceneObject turn = new("Turn", wheel);
        new SceneObject("Disc", turn).Add<Sprite>(static sprite => sprite.Picture = PrizeWheel.Disc);
        wheel.Picture(0, 22 - PrizeWheel.Radius, PrizeWheel.Pointer);
        return turn;
    }

    private static void AddControls(SceneObject controls, SpaceBaseController controller)
    {
        const float Margin = 20;
        SceneObject card = controls.AddRect("Card", CardLeft, CardTop, CardWidth, CardHeight)
            .Fill(Panels.Card(Theme.Cream, 28, 7, throwsShadow: true));
        card.Label(Margin, 12, AlbumWidth, 40, "Oddball_Album_Title", new TextStyle(27, Theme.Ink));
        ProgressBar met = card.Bar(Margin, 60, AlbumWidth, 44, Theme.DoneBar);
        // Ends at 128 + 92 = 220, level with the open button, which ends at 20 + 200.
        card.Button(Margin, 128, AlbumWidth, 92, Theme.Purple, "SpaceBase_Album", controller.OnRavozorCollectionClicked, Icon.Album, 27);

        // Album column plus a margin on either side: 2 * 20 + 290 = 330.
        const float OpenLeft = Margin * 2 + AlbumWidth;
        const float OpenWidth = CardWidth - OpenLeft - Margin;
        const float OpenHeight = CardHeight - 46;
        // Has no caption of its own, since the face gets a title and a price line below. The click
        // is silent because DoGatcha plays the sound of the draw.
        QVButton open = card.Button(OpenLeft, Margin, OpenWidth, OpenHeight, Theme.Green, null, controller.OnPurchaseRavozorClicked)
            .WithCallToAction().WithoutSound();
        // A refused press takes the same way as an accepted one, and the handler then opens the
        // store if the draw cannot be paid.
        open.Refused += controller.OnPurchaseRavozorClicked;
        SceneObject face = open.Face!.Object;
        face.Label(0, 26, OpenWidth - 16, 72, "SpaceBase_Open", TextStyle.On(Theme.Green, 52));
        SceneObject cost = face.AddRect("Cost", 0, 104, OpenWidth - 16, 54);
        Label price = cost.IconText(Icon.GoldBars, null, TextStyle.On(Theme.Green, 38));
        // Lies exactly over the cost; RefreshGatchaCost shows one of the two, depending on whether
        // free spins are left.
        SceneObject free = face.AddRect("Free", 0, 104, OpenWidth - 16, 54);
        Label freeText = free.Label(0, 0, OpenWidth - 16, 54, "Oddball_Free_Capsules", TextStyle.On(Theme.Green, 34));
        (controller.GatchaButton, controller.GatchaCollectionBar) = (open, met);
        (controller.GatchaCostContainer, controller.GatchaCostText) = (cost, price);
        (controller.GatchaCostFreeContainer, controller.GatchaFreeText) = (free, freeText);
    }

    /// <summary>Login and invitation share a place above what the raccoon says about friends.</summary>
    private static void AddFriends(SceneObject controls, SpaceBaseController controller)
    {
        // 288 plus half of 196 is 386, the x of the speech bubble. The buttons end at 364 + 54 =
        // 418, just above the bubble's top at 558 - 134 = 424.
        const float Left = 288;
        const float Top = 364;
        const float Width = 196;
        const float Height = 54;
        controller.ConnectButton = controls.Button(Left, Top, Width, Height, Theme.Blue, "CONTINUE_WITH_FACEBOOK",
            controller.OnFBConnectButtonPressed, Icon.Heart, 20);
        // Same rectangle as the login button. RefreshFriends decides which is seen: login while it
        // is possible, invitation once logged in.
        controller.InviteButton = controls.Button(Left, Top, Width, Height, Theme.Blue, "SpaceBase_Invite",
            controller.OnInviteClicked, Icon.Mail, 22);
        controller.RadioButton = controls.IconButton(642, 98, 62, 56, Theme.Purple, Icon.Music,
            static () => MusicManager.Instance.ToggleSpaceBaseAlbum());
    }

    private static void Shaded(this SceneObject item)
    {
        // Lets the shade be faded as a whole.
        item.Add<FadeGroup>();
        item.Fill(Shades.Even, Theme.Shade);
    }

    /// <summary>
    /// Centred at the fixed page size, so the coordinates inside do not depend on the size of the
    /// parent.
    /// </summary>
    private static SceneObject Page(this SceneObject parent, string name) =>
        parent.AddRect(name, static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
}
