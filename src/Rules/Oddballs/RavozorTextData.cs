/*
 * Builds translated texts from an oddball's data: each method makes a text key, translates the
 * names of world and room where needed, and fills them in.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Rules;

/// <summary>What the player reads about an oddball.</summary>
public static class RavozorTextData
{
    /// <summary>The name of somebody whom the player hasn't met.</summary>
    public const string Unknown = "???";

    private static LocalisationManager Texts => LocalisationManager.Instance;

    public static string Name(RavozorData data) => Texts.Translate(data.Name);

    public static string Description(RavozorData data) => Texts.Translate(data.Description);

    public static string Location(RavozorData data) =>
        Texts.TranslateWithParameter("Ravozor_Location", World(data), Room(data));

    /// <summary>
    /// The order of the parameters differs from kind to kind and has to match the placeholders in
    /// the texts. The drone takes the whole number, since its parameter is no fraction.
    /// </summary>
    public static string Perk(RavozorData data)
    {
        (RavozorPerkType type, int percent) = (data.PerkData.Type, data.PerkData.Percent);
        // Keys count from 1 with two digits: GlobalRoomPerkBoost, 0, gives Ravozor_Perk_01.
        // Reordering the enum would therefore pick other texts.
        string key = $"Ravozor_Perk_{(int)type + 1:00}";
        return type switch
        {
            RavozorPerkType.GlobalRoomPerkBoost => Texts.TranslateWithParameter(key, Room(data), percent),
            RavozorPerkType.MutantDropIncrease or RavozorPerkType.CoinDropIncrease =>
                Texts.TranslateWithParameter(key, World(data), percent),
            RavozorPerkType.GoldChanceIncrease => Texts.TranslateWithParameter(key, percent, World(data)),
            RavozorPerkType.BaseOutputIncrease => Texts.TranslateWithParameter(key, Room(data), World(data), percent),
            RavozorPerkType.IVIDroneMultiplier => Texts.TranslateWithParameter(key, data.PerkData.Whole),
            _ => "",
        };
    }

    /// <summary>
    /// Environments count from 0 but their keys from 1, so environment 0 reads Location1_Name.
    /// </summary>
    private static string World(RavozorData data) => Texts.Translate($"Location{data.Environment + 1}_Name");

    private static string Room(RavozorData data) => Texts.Translate($"Game{(int)data.Room + 1}_Games");
}
