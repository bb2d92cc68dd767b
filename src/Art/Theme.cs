namespace BrakmorTolvin.Art;

/// <summary>
/// Every colour, type size and measure that screens share, in design units on a page of 720 x 1280. Colours are 0xRRGGBB.
/// </summary>
public static class Theme
{
    // ---- colours

    public const uint Ink = 0x3B2354;
    public const uint Plum = 0x3D2A66;
    public const uint DeepPlum = 0x241640;
    public const uint Cream = 0xFFF2E4;
    /// <summary>A cream window as it looks once painted, for tints that must vanish in it.</summary>
    public const uint WindowFace = 0xFFF9E7;
    public const uint Sand = 0xEAD6BC;
    public const uint DarkSand = 0xD9C4AC;
    public const uint MutedText = 0x7A6390;

    /// <summary>The one main action of a decision.</summary>
    public const uint Green = 0x4CC93F;
    /// <summary>The harmless other action.</summary>
    public const uint Purple = 0x7A5FC0;
    /// <summary>No, close, and the end of the world.</summary>
    public const uint Red = 0xF0414E;
    /// <summary>Selected tabs, and bars of gold and chests.</summary>
    public const uint Amber = 0xFFB52E;
    /// <summary>Bars of time and of what is running.</summary>
    public const uint Blue = 0x3FA0F0;
    /// <summary>What cannot be had yet.</summary>
    public const uint Grey = 0xA99FBA;
    public const uint Launcher = 0x6A4FB0;
    public const uint TitleBar = 0x6A4FB8;
    public const uint LevelBar = 0x3FB8F5;
    public const uint CycleBar = 0xFFA42E;

    public const uint GainOnDark = 0x9FF07A;
    public const uint GainOnCream = 0x2E9A3A;
    public const uint GoldOnCream = 0xB5650A;
    public const uint GoldOnDark = 0xFFE784;

    /// <summary>A tab that is not open.</summary>
    public const uint ClosedTab = 0xE6D2BA;
    /// <summary>A card whose thing costs more than the player has.</summary>
    public const uint DearCard = 0xEDE2D1;
    /// <summary>A card that waits, or whose thing cannot be had yet.</summary>
    public const uint WaitingCard = 0xE6D6C8;
    public const uint SwitchedOff = 0xB9AEC6;
    /// <summary>What runs for a limited time, such as a boost.</summary>
    public const uint Pink = 0xE85FA8;
    public const uint DoneBar = 0x63C94A;
    public const uint Trough = 0x3A2750;

    /// <summary>A card whose reward can be collected, and its edge.</summary>
    public const uint ReadyCard = 0xFFF6C8;
    public const uint ReadyEdge = 0xFFC52E;

    public const uint Bronze = 0xE08A50;
    public const uint Silver = 0xC4D2EC;
    public const uint Gold = 0xFFC928;
    public const uint Platinum = 0xA8F4F4;

    /// <summary>Lies over the game under a popup, this strongly.</summary>
    public const uint Shade = 0x140824;
    public const float Dim = .68f;

    /// <summary>The dark tone that rims a text on a coloured button.</summary>
    public static uint RimOf(uint colour) => colour switch
    {
        Green => 0x14602A,
        Red => 0x6A1020,
        Purple or TitleBar => 0x2A1648,
        Amber => 0x8A4A0A,
        Blue => 0x1A3A7A,
        Grey => 0x5A4E70,
        _ => Dark(colour, .7f),
    };

    public static uint MetalColour(Metal metal) => metal switch
    {
        Metal.Silver => Silver,
        Metal.Gold => Gold,
        Metal.Platinum => Platinum,
        _ => Bronze,
    };

    /// <summary>The tab with a room's name.</summary>
    public static uint NameTab(Metal metal) => metal switch
    {
        Metal.Gold => 0x8A4A12,
        Metal.Platinum => 0x1F6A88,
        _ => Plum,
    };

    /// <summary>Type sizes, all in Quicksand Bold.</summary>
    public static class Type
    {
        public const float Cash = 46;
        public const float Title = 36;
        public const float Price = 23;
        public const float Name = 21;
        public const float Body = 17;
        public const float Smallest = 14;

        /// <summary>A round stroke that thickens the letters, as a share of their size.</summary>
        public const float Thickening = .05f;

        /// <summary>Width of the dark rim around a text on colour.</summary>
        public static float Rim(float size) => MathF.Max(1.6f, size * .095f);
    }

    /// <summary>The page and what stays in place on it.</summary>
    public static class Page
    {
        public const float Width = 720;
        public const float Height = 1280;
        public const float Margin = 12;

        /// <summary>Top of the dock with the launchers.</summary>
        public const float DockTop = 1138;

        /// <summary>Bottom of sky and land, under whose lip the rooms slide. Three whole rooms lie between it and the dock.</summary>
        public const float Header = 266;
    }

    public static class Radius
    {
        public const float Popup = 34;
        public const float Dock = 22;
        public const float Card = 20;
        public const float Button = 17;
    }

    public static class Button
    {
        /// <summary>The visible lower edge.</summary>
        public const float Lip = 6;
        /// <summary>How far a pressed button sinks.</summary>
        public const float Press = 4;
        public const float LeastTouchHeight = 44;

        public static float RadiusOf(float height) => MathF.Min(28, MathF.Max(11, height * .27f));
    }

    /// <summary>The top of the main screen.</summary>
    public static class Hud
    {
        public static readonly Box Cash = new(12, 10, 384, 98);

        /// <summary>Below the letters of the amount, some of which reach far down.</summary>
        public static readonly Box Boost = new(264, 71, 372, 94);
        public static readonly Box Gold = new(400, 12, 626, 50);
        public static readonly Box Mutants = new(400, 56, 626, 94);
        public static readonly Box Settings = new(642, 14, 706, 78);
        public static readonly Box Event = new(10, 112, 88, 200);
        public static readonly Box Sign = new(244, 106, 476, 148);
        public static readonly Box Amount = new(632, 106, 706, 148);

        /// <summary>Signs to rooms further up, on both sides of the world's name.</summary>
        public static readonly Box TroubleAbove = new(96, 108, 192, 146);
        public static readonly Box OfferAbove = new(528, 108, 624, 146);
        public const float PlusWidth = 32;
        public const float PlusHeight = 31;
    }

    /// <summary>
    /// The bottom of the main screen: the row of worlds, and below it four launchers with the red button between them. Measured from the
    /// dock's top.
    /// </summary>
    public static class Dock
    {
        public const float LauncherWidth = 108;
        public const float LauncherHeight = 92;
        public const float LauncherTop = 46;
        public const float FirstLauncher = 72;
        /// <summary>From the middle of one place to the next.</summary>
        public const float Pitch = 144;
        public const float IconSize = 54;

        public static readonly Box Worlds = new(207, 4, 513, 42);
        public const float WorldPitch = 306 / 7f;

        /// <summary>Signs to rooms further down, on both sides of that row.</summary>
        public static readonly Box TroubleBelow = new(92, 4, 188, 42);
        public static readonly Box OfferBelow = new(532, 4, 628, 42);
    }

    public static class Window
    {
        public const float TitleHeight = 82;
        public const float CloseSize = 54;
        /// <summary>From the window's top right corner.</summary>
        public const float CloseInset = 15;
    }

    /// <summary>A room and its card. Places are measured from the room's top left corner.</summary>
    public static class Room
    {
        public const float Left = 45;
        public const float Width = 630;
        public const float Height = 176;
        /// <summary>From one room to the next.</summary>
        public const float Pitch = 288;
        public const float CardTop = 170;
        public const float CardHeight = 82;
        /// <summary>From the header's bottom to the first room.</summary>
        public const float FirstGap = 42;
        public const float FirstTop = Page.Header + FirstGap;

        /// <summary>The back wall in the room's perspective.</summary>
        public const float WallLeft = 46;
        public const float WallRight = 584;
        public const float WallTop = 24;
        public const float WallBottom = 122;
        public const float WallWidth = WallRight - WallLeft;
    }
}
