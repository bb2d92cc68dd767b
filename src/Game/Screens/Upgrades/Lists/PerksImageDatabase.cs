/*
 * Picks an upgrade's icon and colour by the first arm that fits: mutants, then a room, then an
 * image name that parses as an Icon, and last a gold star.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The icons and colours that stand for what an upgrade improves.</summary>
internal static class PerksImageDatabase
{
    /// <summary>
    /// Indexed by the room's topic; ten colours serve topics 0 to 9.
    /// </summary>
    private static readonly uint[] s_roomColours =
        [0x58C84A, 0xFF8A4A, 0x4FB0F5, 0xF06FB0, 0xF0604E, 0x5A8CF0, 0xA06BF0, 0xE0A040, 0x52C8C0, 0xF2B52E];

    public static (Icon Icon, uint Colour) Find(QVListItem item) => item switch
    {
        { UpgradeType: UpgradeType.Investor } => (Icon.Mutant, Theme.DoneBar),
        { ItemTopic: < TopicType.Investor and var room } => (Rooms.All[(int)room].Icon, s_roomColours[(int)room]),
        _ when Enum.TryParse(item.Image, out Icon icon) => (icon, Theme.Gold),
        _ => (Icon.Star, Theme.Gold),
    };
}
