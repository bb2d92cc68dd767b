using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>What a message of the inbox gives. Title and text are keys of texts, or texts as they stand; empty ones have a default.</summary>
public sealed record InboxReward(
    string Title, string Text, double Cash = 0, int Gold = 0, double Mutants = 0, MessageIAPReward Product = MessageIAPReward.None)
{
    public bool IsEmpty => !(Cash > 0) && Gold <= 0 && !(Mutants > 0) && Product != MessageIAPReward.DogCompanion;

    /// <exception cref="OverflowException">A number is beyond everything that the game can pay.</exception>
    public static InboxReward Read(ValueMap? data)
    {
        Helpers.TryGetTypedValue(data, "PC", out int gold);
        Helpers.TryGetTypedValue(data, "IAP", out int product);
        return new InboxReward(Text("title"), Text("text"), Amount("SC"), Math.Max(gold, 0), Amount("Mutants"), (MessageIAPReward)product);

        string Text(string key) => data?.GetValueOrDefault(key) as string ?? "";

        // Written the same for players of every country, whatever their own way to write numbers.
        double Amount(string key) =>
            double.TryParse(Text(key), NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double amount)
                && double.IsFinite(amount) ? Math.Max(amount, 0) : 0;
    }
}

/// <summary>A product that a message gives. The backend names it by its number.</summary>
public enum MessageIAPReward
{
    None = 0,
    DogCompanion = 1,
}
