/*
 * Holds the table of achievements, with the icon, colour, text keys and amount of each.
 * AchievementList pairs its cards with All by index and asks LocalSocialPlatform by Id whether
 * each is reached, so the cards must be made in the order of this list. Tiers of one kind share
 * their name and differ in Id and Amount.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>How one achievement looks and reads.</summary>
/// <param name="Id">One of <see cref="AchievementIds"/>.</param>
/// <param name="TextKey">What the player has to do; empty when the amount says it all.</param>
internal sealed record Achievement(string Id, Icon Icon, uint Colour, string NameKey, string TextKey, double Amount = 0)
{
    /// <summary>All that can be reached, from the first hour to the last month.</summary>
    public static IReadOnlyList<Achievement> All { get; } =
    [
        new(AchievementIds.FirstBrakmor, Icon.RedButton, Theme.Red, "Press_it!_2_Name", "Press_it!_2_Desc"),
        .. AchievementIds.OfResets.Select(static item =>
            new Achievement(item.Id, Icon.RedButton, Theme.Red, "Press_it!_1_Name", "Press_it!_1_Desc", item.Resets)),
        .. Enumerable.Range(1, TolvinConstants.NumEnvironments - 1).Select(static world =>
            OfWorld(world, $"Conquer_the_World!_{world}")),
        OfRooms(Rarity.Silver, "Silver_Lining_Name"),
        OfRooms(Rarity.Gold, "Golden_Ladies_Name"),
        OfRooms(Rarity.Platinum, "So_Shiny!_Name"),
        .. AchievementIds.OfPests.Select(static item =>
            new Achievement(item.Id, Icon.Gift, Theme.Pink, "Pest_Problem_Name", "Pest_Problem_Desc", item.Pests)),
        .. AchievementIds.OfIncidents.Select(static item =>
            new Achievement(item.Id, Icon.Hammer, Theme.Green, "Incidental_2_Name", "Incidental_2_Desc", item.Incidents)),
        .. AchievementIds.OfSpins.Select(static item =>
            new Achievement(item.Id, Icon.Wheel, Theme.Purple, "Wheel_Title", "Achievement_Spins", item.Spins)),
        .. AchievementIds.OfTriples.Select(static item =>
            new Achievement(item.Id, Icon.Wheel, Theme.Blue, "Charge_it_Up!_Name", "Achievement_Triples", item.Spins)),
        .. AchievementIds.OfQuadruples.Select(static item =>
            new Achievement(item.Id, Icon.Wheel, Theme.Amber, "Four_Times_the_Fun!_Name", "Four_Times_the_Fun!_Desc", item.Spins)),
        .. AchievementIds.OfOddballs.Select(static item =>
            new Achievement(item.Id, Icon.Capsule, Theme.Purple, "Oddball_Album_Title", "Achievement_Oddballs", item.Oddballs)),
        .. AchievementIds.OfEarnings.Select(static item =>
            new Achievement(item.Id, Icon.Coin, Theme.Amber, "Settings_Lifetime_Earnings", "", item.Earnings)),
    ];

    /// <summary>
    /// Translated at each read, so a change of language shows the next time the list is refreshed.
    /// </summary>
    public string Name => LocalisationManager.Instance.Translate(NameKey);

    /// <summary>
    /// The amount fills the placeholder in the translated text. Lifetime earnings have an empty key
    /// and show just the amount.
    /// </summary>
    public string Text => TextKey.Length > 0
        ? LocalisationManager.Instance.TranslateWithParameter(TextKey, Amount)
        : TolvinHelpers.DescribeAmount(Amount, false);

    /// <summary>
    /// Gives null for an unknown id.
    /// </summary>
    public static Achievement? Find(string id) => All.FirstOrDefault(item => item.Id == id);

    /// <summary>
    /// The icons of the worlds must follow Burrow in the enum in the order of the worlds, as world
    /// 1 takes the one right after it. World 0 has no achievement. The key "Conquer_the_World!_1"
    /// becomes "Conquer_the_World!_1_Name" and "Conquer_the_World!_1_Desc".
    /// </summary>
    private static Achievement OfWorld(int world, string key) =>
        new(AchievementIds.OfEnvironment(world), Icon.Burrow + world, Theme.Blue, key + "_Name", key + "_Desc");

    /// <summary>
    /// The name of the enum value becomes part of the text key, so Silver reads
    /// "Achievement_Whole_World_Silver", and renaming the value would lose the text. The colour
    /// relies on Rarity and Metal having matching numbers.
    /// </summary>
    private static Achievement OfRooms(Rarity rarity, string nameKey) =>
        new(AchievementIds.OfRooms(rarity), Icon.Trophy, Theme.MetalColour((Metal)rarity), nameKey, $"Achievement_Whole_World_{rarity}");
}
