/*
 * Picks an icon and a colour by the type of the mission, with the mutant for types that aren't
 * listed.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The picture of a mission.</summary>
internal readonly record struct MissionLook(Icon Icon, uint Colour)
{
    /// <summary>
    /// Sums such as Icon.Burrow + Sector need the icons to stand in the order of the sectors, rooms
    /// count from Icon.Leaf likewise, so an icon inserted among them shifts the pictures. A pest
    /// mission with a RequiredSector below 0 fails the first pest case and gets the gift.
    /// </summary>
    public static MissionLook Of(Mission mission) => mission switch
    {
        ComplexBuildMission => new(Icon.Burrow, Theme.Green),
        ConquerMission conquer => new(Icon.Burrow + conquer.Sector, Theme.Blue),
        PestProblemMission { RequiredSector: >= 0 } pests => new(Icon.Burrow + pests.RequiredSector, Theme.Pink),
        PestProblemMission => new(Icon.Gift, Theme.Pink),
        GoldenPestMission => new(Icon.GoldBars, Theme.Amber),
        RedecoratingMission rooms => new(Icon.Leaf + rooms.RoomType, Theme.Blue),
        UpgradeToRarityMission rooms => new(Icon.Trophy, Theme.MetalColour((Metal)rooms.Rarity)),
        RoomToMoveMission => new(Icon.Hammer, Theme.Amber),
        PerkedUpMission => new(Icon.Upgrades, Theme.Green),
        CashMoneyMission => new(Icon.Coin, Theme.Amber),
        PressItMission => new(Icon.RedButton, Theme.Red),
        BleepBorpBoomMission => new(Icon.Video, Theme.Purple),
        MovingInMission => new(Icon.Capsule, Theme.Pink),
        ChargeItUpMission => new(Icon.Wheel, Theme.Purple),
        IncidentalMission => new(Icon.Hand, Theme.Red),
        _ => new(Icon.Mutant, Theme.DoneBar),
    };
}
