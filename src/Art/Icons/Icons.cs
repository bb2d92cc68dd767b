/*
 * Turns an Icon value into a drawing on a Brush. Paint holds the one table from icon to painter
 * method, and the painters sit in sibling classes that draw around 0, 0. PaintAt wraps Paint in a
 * move, scale and turn, and Picture wraps PaintAt in a named recipe for one fixed size. A new icon
 * therefore needs only a painter and an arm in the table to work through all three.
 */
namespace BrakmorTolvin.Art;

/// <summary>Small pictures that stand for things, painted in a box of 64 units around 0, 0.</summary>
public static class Icons
{
    /// <summary>
    /// Side of the box the painters draw in, in units. Picture divides the wanted size by it, so
    /// size 48 paints at scale .75; callers of PaintAt work out their own scale.
    /// </summary>
    private const float BoxSize = 64;

    /// <summary>An icon baked for one size; show it unscaled.</summary>
    public static Picture Picture(Icon icon, float size)
    {
        // Half the size would be .5; the extra .12 on each side makes room for outlines and for
        // shapes that touch the edge of the box. At size 64 the bounds run from -39.68 to 39.68.
        float reach = size * .62f;
        // The name carries both icon and size, as in icon.Coin.48, so two sizes of one icon do not
        // share a name.
        return Recipes.Picture($"icon.{icon}.{size}", new(-reach, -reach, reach, reach), brush =>
            PaintAt(brush, icon, 0, 0, size / BoxSize));
    }

    /// <summary>
    /// Scale is a factor on the 64 unit box, not a size in units, and turn is in degrees.
    /// </summary>
    public static void PaintAt(Brush brush, Icon icon, float x, float y, float scale, float turn = 0) =>
        brush.At(x, y, () => Paint(brush, icon), scale, turn);

    /// <summary>
    /// Draws at the brush's current origin and in its current scale. An icon without an arm throws
    /// before anything is painted, and the compiler does not enforce an arm for a new enum member.
    /// </summary>
    public static void Paint(Brush brush, Icon icon)
    {
        // The switch only chooses a method. The four arrows share one drawing that points right:
        // left is its mirror image, and because y grows downwards a turn of -90 points it up and
        // 90 points it down.
        Action<Brush> paint = icon switch
        {
            Icon.Coin => TreasureIcons.PaintCoin,
            Icon.GoldBars => TreasureIcons.PaintGoldBars,
            Icon.Mutant => TreasureIcons.PaintMutant,
            Icon.Shard => TreasureIcons.PaintShard,
            Icon.Capsule => TreasureIcons.PaintCapsule,
            Icon.Gem => TreasureIcons.PaintGem,

            Icon.Leaf => RoomIcons.PaintLeaf,
            Icon.Cup => RoomIcons.PaintCup,
            Icon.Shirt => RoomIcons.PaintShirt,
            Icon.Joystick => RoomIcons.PaintJoystick,
            Icon.Dumbbell => RoomIcons.PaintDumbbell,
            Icon.Film => RoomIcons.PaintFilm,
            Icon.Flask => RoomIcons.PaintFlask,
            Icon.Mug => RoomIcons.PaintMug,
            Icon.Robot => RoomIcons.PaintRobot,
            Icon.Bolt => RoomIcons.PaintBolt,

            Icon.Upgrades => DockIcons.PaintUpgrades,
            Icon.Missions => DockIcons.PaintMissions,
            Icon.Clipboard => DockIcons.PaintClipboard,
            Icon.Wheel => DockIcons.PaintWheel,
            Icon.Store => DockIcons.PaintStore,
            Icon.RedButton => DockIcons.PaintRedButton,
            Icon.Album => DockIcons.PaintAlbum,

            Icon.Burrow => WorldIcons.PaintBurrow,
            Icon.Reef => WorldIcons.PaintReef,
            Icon.Frost => WorldIcons.PaintFrost,
            Icon.Canopy => WorldIcons.PaintCanopy,
            Icon.Forge => WorldIcons.PaintForge,
            Icon.Stratos => WorldIcons.PaintStratos,
            Icon.Space => WorldIcons.PaintSpace,

            Icon.Close => SignIcons.PaintClose,
            Icon.Check => SignIcons.PaintCheck,
            Icon.Plus => SignIcons.PaintPlus,
            Icon.Arrow => SignIcons.PaintArrow,
            Icon.ArrowLeft => brush => brush.At(0, 0, () => SignIcons.PaintArrow(brush), mirrored: true),
            Icon.ArrowUp => brush => brush.At(0, 0, () => SignIcons.PaintArrow(brush), 1, -90),
            Icon.ArrowDown => brush => brush.At(0, 0, () => SignIcons.PaintArrow(brush), 1, 90),
            Icon.Info => SignIcons.PaintInfo,
            Icon.Question => SignIcons.PaintQuestion,
            Icon.Star => SignIcons.PaintStar,
            Icon.EmptyStar => SignIcons.PaintEmptyStar,
            Icon.Lock => SignIcons.PaintLock,
            Icon.Clock => SignIcons.PaintClock,
            Icon.Hourglass => SignIcons.PaintHourglass,
            Icon.Hand => SignIcons.PaintHand,

            Icon.Gear => SettingIcons.PaintGear,
            Icon.Music => SettingIcons.PaintMusic,
            Icon.Sound => SettingIcons.PaintSound,
            Icon.Bell => SettingIcons.PaintBell,
            Icon.FullScreen => SettingIcons.PaintFullScreen,
            Icon.Language => SettingIcons.PaintLanguage,
            Icon.Cloud => SettingIcons.PaintCloud,
            Icon.Folder => SettingIcons.PaintFolder,
            Icon.Share => SettingIcons.PaintShare,
            Icon.Mail => SettingIcons.PaintMail,
            Icon.Video => SettingIcons.PaintVideo,

            Icon.Chest => PrizeIcons.PaintChest,
            Icon.Gift => PrizeIcons.PaintGift,
            Icon.Trophy => PrizeIcons.PaintTrophy,
            Icon.Medal => PrizeIcons.PaintMedal,
            Icon.Heart => PrizeIcons.PaintHeart,
            Icon.Cap => PrizeIcons.PaintCap,
            Icon.Hammer => PrizeIcons.PaintHammer,

            Icon.Snowflake => EventIcons.PaintSnowflake,
            Icon.Bauble => EventIcons.PaintBauble,
            Icon.Sweet => EventIcons.PaintSweet,
            Icon.Lantern => EventIcons.PaintLantern,
            Icon.Envelope => EventIcons.PaintEnvelope,
            Icon.PaperDragon => EventIcons.PaintPaperDragon,
            Icon.IceLolly => EventIcons.PaintIceLolly,
            Icon.Firework => EventIcons.PaintFirework,
            _ => throw new ArgumentOutOfRangeException(nameof(icon)),
        };
        paint(brush);
    }
}
