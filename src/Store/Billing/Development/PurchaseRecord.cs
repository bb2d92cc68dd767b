/*
 * Holds one purchase with its state and converts it to and from the form in which it is saved. New
 * sets how and when the outcome comes, ToDict writes the record, and Load reads it back and
 * settles what fell due in between. IAPManager_StubBehaviour owns the records and changes their
 * state as outcomes arrive and purchases are finished.
 */
using System.Globalization;
using static BrakmorTolvin.Store.IAPManager_StubBehaviour;

namespace BrakmorTolvin.Store;

/// <summary>A purchase of the development store, with the outcome that is still to come.</summary>
public sealed class PurchaseRecord
{
    private const double SecondsUntilOutcome = 15;

    public enum ExecutionType
    {
        Auto = 0,
        Manual = 1,
    }

    /// <summary>
    /// PendingConsume is paid but not finished; Consumed is finished. The numbers are saved, so
    /// they have to stay as they are.
    /// </summary>
    public enum ConsumeState
    {
        None = 0,
        PendingConsume = 1,
        Consumed = 2,
    }

    /// <summary>Whether the outcome comes by itself.</summary>
    public ExecutionType ExecuteType { get; private init; }

    public PurchaseModeType PurchaseType { get; set; }

    public ConsumeState ConsumeType { get; set; }

    /// <summary>When the outcome comes, in ticks of local time.</summary>
    public long ExecuteTime { get; private init; }

    public required Transaction Transaction { get; init; }

    /// <summary>The outcome has come since the start.</summary>
    public bool HasSentTransactionEvent { get; set; }

    public string ProductBundleId => Transaction.ProductIdentifier ?? "";

    public static PurchaseRecord New(PurchaseModeType type, Transaction transaction)
    {
        // Only the two Auto modes get a time: bought at 12:00:00, the outcome is due at 12:00:15.
        // The others, Success included, become Manual with the largest possible time, so OnFrame
        // passes them over.
        bool isAuto = type is PurchaseModeType.SuccessDelayedAuto or PurchaseModeType.FailDelayedAuto;
        return new PurchaseRecord
        {
            Transaction = transaction,
            PurchaseType = type,
            ExecuteType = isAuto ? ExecutionType.Auto : ExecutionType.Manual,
            ExecuteTime = (isAuto ? Time.LocalNow.AddSeconds(SecondsUntilOutcome) : DateTime.MaxValue).Ticks,
        };
    }

    public static PurchaseRecord Load(ProductCatalogue catalogue, ValueMap data)
    {
        string productId = Text("Transaction.ProductIdentifier");
        var type = (PurchaseModeType)Number("PurchaseType");
        var execution = (ExecutionType)Number("ExecuteType");
        // An outcome that fell due while nothing ran is settled here. A SuccessDelayedAuto whose
        // time was ten seconds ago becomes Success and counts as paid; one due in five seconds
        // keeps its type and is left to OnFrame.
        if (execution == ExecutionType.Auto && Number("ExecuteTime") <= Time.LocalNow.Ticks)
        {
            type = type switch
            {
                PurchaseModeType.SuccessDelayedAuto => PurchaseModeType.Success,
                PurchaseModeType.FailDelayedAuto => PurchaseModeType.Fail,
                _ => type,
            };
        }

        var consumed = (ConsumeState)Number("ConsumeType");
        // Only a Consumed record counts as sent. An automatic one that is paid but unfinished is
        // thus reported again by OnFrame after a restart.
        return new PurchaseRecord
        {
            ExecuteType = execution,
            PurchaseType = type,
            ConsumeType = consumed,
            ExecuteTime = Number("ExecuteTime"),
            HasSentTransactionEvent = consumed == ConsumeState.Consumed,
            Transaction = new Transaction.Builder()
                .SetProduct(catalogue.GetProductFromPurchaseProductIdentifier(productId))
                .SetProductIdentifier(productId)
                .SetTransactionId(Text("Transaction.TransactionIdentifier"))
                .SetReceipt(Text("Transaction.Receipt"))
                .Build(),
        };

        string Text(string key) => ProductDefinition.ToText(data.GetValueOrDefault(key));

        // Text that isn't a whole number gives 0, which stands for Auto, Success or None in the
        // enums.
        long Number(string key) => long.TryParse(Text(key), CultureInfo.InvariantCulture, out long number) ? number : 0;
    }

    /// <summary>
    /// Load looks the values up by the same keys, so both have to change together. It takes the
    /// product from Transaction.ProductIdentifier and doesn't read ProductBundleId.
    /// </summary>
    public ValueMap ToDict() => new()
    {
        ["ExecuteType"] = (long)ExecuteType,
        ["PurchaseType"] = (long)PurchaseType,
        ["ConsumeType"] = (long)ConsumeType,
        ["ExecuteTime"] = ExecuteTime,
        ["ProductBundleId"] = ProductBundleId,
        ["Transaction.TransactionIdentifier"] = Transaction.TransactionId,
        ["Transaction.Receipt"] = Transaction.Receipt,
        ["Transaction.ProductIdentifier"] = Transaction.ProductIdentifier,
    };
}
