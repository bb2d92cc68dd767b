/*
 * Maps each effect to the name under which SoundManager.Open asks the bank for its takes.
 */
namespace BrakmorTolvin.Game;

/// <summary>The names of the effects' scores, where they differ from those of the effects.</summary>
internal static class SoundList
{
    /// <summary>
    /// Effects not listed go by their own enum name: close gives "close", but buyComplex gives
    /// "buyCasino". Renaming an unlisted member therefore changes which clip is looked up, unless
    /// an entry here keeps the old name.
    /// </summary>
    public static string NameOf(TolvinSound sound) => sound switch
    {
        TolvinSound.buyComplex => "buyCasino",
        TolvinSound.robotCataclysm => "robots",
        TolvinSound.workshop => "unlockWorkshop",
        TolvinSound.power => "unlockPower",
        TolvinSound.water => "unlockWater",
        TolvinSound.food => "unlockFood",
        TolvinSound.kitchen => "unlockKitchen",
        TolvinSound.science => "unlockScience",
        TolvinSound.training => "unlockTraining",
        TolvinSound.housing => "unlockHousing",
        TolvinSound.hobbies => "unlockHobbies",
        TolvinSound.fun => "unlockFun",
        TolvinSound.piggyBankAddGold => "addGold",
        TolvinSound.piggyBankBuyAllAddGold => "addGolds",
        TolvinSound.xmasBrakmor => "christmasBrakmor",
        _ => sound.ToString(),
    };
}
