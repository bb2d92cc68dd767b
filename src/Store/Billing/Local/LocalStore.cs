using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Store;

/// <summary>
/// The billing service of a machine on which nothing is sold: it asks the player, and gives, as often as there are
/// <see cref="Presents"/>. Otherwise it is as strict as any other. A purchase is on disk before the game hears of it, and stays there
/// until the game has said that the player has got it.
/// </summary>
public sealed class LocalStore : IAndroidStore
{
    /// <summary>The text with which everything is priced.</summary>
    public const string PriceKey = "Store_Free";

    private const string SaveName = "LocalStore";
    private const int UserCancelled = 1;

    /// <summary>Deferred, since the data folder may not be known when the store is made.</summary>
    private readonly Lazy<KeyValueSave> m_save = new(static () => new KeyValueSave(new KeyValueSaveFileStream(SaveName)));

    private AndroidStoreInterface m_answers = null!;
    private int m_question;

    /// <summary>Puts the question to the player whether to take a product, by its id; without one the answer is yes.</summary>
    public static Func<string, Task<bool>>? Ask { get; set; }

    /// <summary>Those of the colony that is played; without them everything is always there.</summary>
    public static Presents? Presents { get; set; }

    public bool NeedsNetwork => false;

    private KVSDictionary Purchases => m_save.Value.GetDictionary("Purchases", true)!;

    public void Init(AndroidStoreInterface answers)
    {
        m_answers = answers;
        Answer(() =>
        {
            answers.RequestOnIAPSupported();
            answers.RequestOnSubsNotSupported();
        });
    }

    public void RequestProductInfo(IReadOnlyList<string> productIds, IReadOnlyList<string> subscriptionIds) =>
        Answer(() => m_answers.RequestProductInfoReceived(productIds.Select(static id => JSON.Serialise(new ValueMap
        {
            ["productId"] = id,
            ["price"] = LocalisationManager.Instance.Translate(PriceKey),
            ["price_amount_micros"] = 0L,
            ["price_currency_code"] = "",
        }))));

    public double SecondsUntil(StoreProduct product) => Presents?.SecondsUntil(product) ?? 0;

    public void Purchase(string productId, bool isSubscription) => Buy(productId).Forget();

    public void QueryPurchases() => Answer(() =>
        m_answers.RequestPurchaseInfoReceived([.. Purchases.Keys.Select(token => new PurchaseData(Purchases.GetString(token)!, ""))], []));

    public void Consume(string purchaseToken, string productId, string transactionId)
    {
        Purchases.RemoveKey(purchaseToken);
        var purchase = new FinishedPurchase(purchaseToken, productId, transactionId);
        Answer(TrySave() ? () => m_answers.RequestConsumeSuccess(purchase) : () => m_answers.RequestConsumeFailed(purchase));
    }

    public void Acknowledge(string purchaseToken, string productId, string transactionId)
    {
        if (Purchases.GetString(purchaseToken) is { } json && JSON.Deserialise(json) is ValueMap known)
        {
            known["acknowledged"] = true;
            Purchases.SetString(purchaseToken, JSON.Serialise(known));
        }

        var purchase = new FinishedPurchase(purchaseToken, productId, transactionId);
        Answer(TrySave() ? () => m_answers.RequestAcknowledgeSuccess(purchase) : () => m_answers.RequestAcknowledgeFailed(purchase));
    }

    /// <summary>As every platform, it never answers within the call.</summary>
    private static void Answer(Action answer)
    {
        AnswerSoon().Forget();

        async Task AnswerSoon()
        {
            await Wait.NextFrame();
            answer();
        }
    }

    private async Task Buy(string productId)
    {
        int question = ++m_question;
        StoreProduct? product = StoreManager.Instance.Catalogue.GetProductFromPurchaseProductIdentifier(productId);
        bool isThere = !(Presents?.SecondsUntil(product) > 0);
        bool isWanted = !isThere || Ask is null || await Ask(productId);
        await Wait.NextFrame();
        if (question != m_question)
        {
            return;
        }

        if (!isWanted)
        {
            Refuse(UserCancelled, "The player has changed their mind.");
            return;
        }

        // What is owned already is handed out once more, and not made anew.
        string? owned = Purchases.Keys.Select(token => Purchases.GetString(token)).FirstOrDefault(json =>
            JSON.Deserialise(json) is ValueMap purchase && purchase.GetValueOrDefault("productId") as string == productId);
        if (owned is null && !isThere)
        {
            Refuse(0, "There is none yet.");
            return;
        }

        if (owned is null)
        {
            string token = Guid.NewGuid().ToString("N");
            owned = JSON.Serialise(new ValueMap
            {
                ["orderId"] = "local-" + token,
                ["productId"] = productId,
                ["purchaseState"] = 0L,
                ["purchaseTime"] = new DateTimeOffset(Time.UtcNow).ToUnixTimeMilliseconds(),
                ["purchaseToken"] = token,
                ["acknowledged"] = false,
            });
            Purchases.SetString(token, owned);
            if (!TrySave())
            {
                Purchases.RemoveKey(token);
                Refuse(0, "The purchase can't be written down.");
                return;
            }
        }

        m_answers.RequestPurchaseSuccess(new PurchaseData(owned, ""));
    }

    private void Refuse(int response, string message) => m_answers.RequestPurchaseFailed(
        JSON.Serialise(new ValueMap { ["billingResponse"] = (long)response, ["message"] = message }), UserCancelled);

    private bool TrySave()
    {
        if (m_save.Value.HasUnsavedModifications)
        {
            m_save.Value.Save();
        }

        return !m_save.Value.HasUnsavedModifications;
    }
}
