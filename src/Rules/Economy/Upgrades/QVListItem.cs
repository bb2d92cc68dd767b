using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>One upgrade that can be bought, for cash or for investors.</summary>
public sealed class QVListItem
{
    /// <exception cref="FormatException">The row is no upgrade.</exception>
    public QVListItem(ValueMap row, int index)
    {
        Index = index;
        ObjectId = row.GetText("ObjectId");
        ItemTopic = row.GetEnum<TopicType>("Game");
        UpgradeType = row.GetEnum<UpgradeType>("Type");
        CashType = row.GetEnum<CashType>("CashType");
        Reward = row.GetAmount("Amount");
        Price = row.GetAmount("Cost");
        Image = row.GetText("Image");
        HasPiggybankGold = row.GetInt("PiggybankGold") != 0;
        Description = row.GetText("Description").Replace("{0}", Reward.ToString("N0", CultureInfo.InvariantCulture));
        if (ObjectId == "" || (ItemTopic == TopicType.Investor && UpgradeType != UpgradeType.Investor))
        {
            throw new FormatException($"Upgrade {index} (\"{ObjectId}\") lacks its name or acts on no room.");
        }
    }

    /// <summary>The place in the list.</summary>
    public int Index { get; }

    /// <summary>The name in the saved profile, and the start of the keys of its texts.</summary>
    public string ObjectId { get; }

    /// <summary>The rooms that it improves.</summary>
    public TopicType ItemTopic { get; }

    public UpgradeType UpgradeType { get; }

    public CashType CashType { get; }

    public double Reward { get; }

    public double Price { get; }

    /// <summary>The name of its picture.</summary>
    public string Image { get; }

    public string Description { get; }

    /// <summary>Buying it also puts gold into the piggy bank.</summary>
    public bool HasPiggybankGold { get; }

    public bool IsPurchased { get; internal set; }
}
