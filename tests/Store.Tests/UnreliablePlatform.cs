namespace BrakmorTolvin.Store.Tests;

/// <summary>
/// A billing service that remembers what was paid, whatever becomes of the game, and whose answers are lost, late, repeated and out of
/// order by chance.
/// </summary>
public sealed class UnreliablePlatform(int seed) : IAndroidStore
{
    private readonly Random m_random = new(seed);
    private readonly Dictionary<string, ValueMap> m_owned = [];
    private readonly List<(double Due, Action Answer)> m_answers = [];
    private AndroidStoreInterface m_game = null!;

    /// <summary>From 0, for a platform that works, to 1.</summary>
    public double Unreliability { get; set; } = .4;

    /// <summary>Now and then the player changes his mind.</summary>
    public bool Cancels { get; init; } = true;

    /// <summary>What is bought now is paid later.</summary>
    public bool DelaysPayment { get; set; }

    /// <summary>The products that were paid, by their platform ids.</summary>
    public List<string> Paid { get; } = [];

    public int Unfinished => m_owned.Count;

    public void Init(AndroidStoreInterface answers)
    {
        m_game = answers;
        answers.RequestOnIAPSupported();
    }

    /// <summary>Brings the answers whose time has come.</summary>
    public void Act()
    {
        foreach ((double Due, Action Answer) answer in m_answers.Where(static answer => answer.Due <= Time.UnscaledNow).ToArray())
        {
            m_answers.Remove(answer);
            answer.Answer();
        }
    }

    /// <summary>The player never pays for what was to be paid later.</summary>
    public void Lapse() => m_owned.Clear();

    /// <summary>What was to be paid later is paid, and only now has an order's number.</summary>
    public void PayAll()
    {
        DelaysPayment = false;
        foreach ((string token, ValueMap purchase) in m_owned)
        {
            purchase["orderId"] = "order of " + token;
        }
    }

    /// <summary>The game is gone, and with it all answers to it.</summary>
    public void Forget() => m_answers.Clear();

    public void RequestProductInfo(IReadOnlyList<string> productIds, IReadOnlyList<string> subscriptionIds) => Answer(game =>
        game.RequestProductInfoReceived(productIds.Select(static id => JSON.Serialise(new ValueMap { ["productId"] = id, ["price"] = "1" }))));

    public void Purchase(string productId, bool isSubscription)
    {
        if (m_owned.Values.Any(purchase => (string)purchase["productId"]! == productId))
        {
            Answer(static game => game.RequestPurchaseFailed("{\"billingResponse\": 7, \"message\": \"owned\"}", 1));
            return;
        }

        if (Cancels && m_random.Next(5) == 0)
        {
            Answer(static game => game.RequestPurchaseFailed("{\"billingResponse\": 1}", 1));
            return;
        }

        Paid.Add(productId);
        string token = "token" + Paid.Count;
        m_owned[token] = new ValueMap { ["productId"] = productId, ["purchaseToken"] = token, ["acknowledged"] = false };
        string json = JSON.Serialise(m_owned[token]);
        if (DelaysPayment)
        {
            Answer(game => game.RequestPurchasePending(new PurchaseData(json, "")));
            return;
        }

        Answer(game => game.RequestPurchaseSuccess(new PurchaseData(json, "")));
    }

    public void QueryPurchases()
    {
        PurchaseData[] owned = [.. m_owned.Values.Select(static purchase => new PurchaseData(JSON.Serialise(purchase), ""))];
        Answer(DelaysPayment
            ? game => game.RequestPurchaseInfoReceived([], owned)
            : game => game.RequestPurchaseInfoReceived(owned, []));
    }

    public void Consume(string purchaseToken, string productId, string transactionId) => Finish(
        () => m_owned.Remove(purchaseToken), new FinishedPurchase(purchaseToken, productId, transactionId));

    public void Acknowledge(string purchaseToken, string productId, string transactionId) => Finish(
        () => m_owned[purchaseToken]["acknowledged"] = true, new FinishedPurchase(purchaseToken, productId, transactionId));

    private void Finish(Action finish, FinishedPurchase purchase)
    {
        if (m_random.NextDouble() < Unreliability)
        {
            Answer(game => game.RequestConsumeFailed(purchase));
            return;
        }

        finish();
        Answer(game => game.RequestConsumeSuccess(purchase));
    }

    private void Answer(Action<AndroidStoreInterface> answer)
    {
        AndroidStoreInterface game = m_game;
        int times = m_random.NextDouble() >= Unreliability ? 1 : m_random.Next(3);
        for (int time = 0; time < times; time++)
        {
            double delay = m_random.NextDouble() < Unreliability ? m_random.NextDouble() * 60 : 0;
            m_answers.Add((Time.UnscaledNow + delay, () => answer(game)));
        }
    }
}
