/*
 * Maps a product's description to its title, colour and figure, with the figure's height so that
 * it can be scaled to fit a place. Of picks the entry; the gold packs go through Pack, which takes
 * the figure from the same description.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>What the store's products look like and are called.</summary>
/// <param name="Height">Of the figure, which stands on 0, 0.</param>
internal sealed record StoreLook(string TitleKey, string? DescriptionKey, uint Colour, Joint Figure, float Height)
{
    /// <summary>
    /// The pieces are listed from back to front, with the savings between body and porthole;
    /// another order would cover some of them.
    /// </summary>
    private static readonly Joint s_pig = Joint.Group(
        [.. ((Picture[])[Piggybank.Body, Piggybank.SavingsOf(.5f), Piggybank.Porthole, Piggybank.Head])
            .Select(static piece => new Joint(piece, Stance.Origin))]);

    public static StoreLook Of(StoreProduct product) => product.Description switch
    {
        "Dog" => new StoreLook("Dog_Title", "Dog_Description", Theme.Amber, Dog.Idle, 96),
        "Piggybank" => new StoreLook("Piggybank_Title", "Piggybank_Description", 0xF07AB0, s_pig, 300),
        "XSmall" => Pack("Store_Gold_XSmall", product, 0x5FB8F0, 76),
        "Small" => Pack("Store_Gold_Small", product, 0x6BD08A, 122),
        "Medium" => Pack("Store_Gold_Medium", product, 0xB07BF0, 132),
        "Large" => Pack("Store_Gold_Large", product, 0xFF8A5A, 140),
        "XLarge" => Pack("Store_Gold_XLarge", product, 0xF0609A, 150),
        _ => Pack("Store_Gold_First", product, 0x4FC8C0, 118),
    };

    /// <summary>
    /// Packs have no description text, so the key is null. The height belongs to the figure of that
    /// size, from 76 to 150, and has to change with it.
    /// </summary>
    private static StoreLook Pack(string key, StoreProduct product, uint colour, float height) =>
        new(key, null, colour, new Joint(GoldPacks.Of(product.Description), Stance.Origin), height);
}
