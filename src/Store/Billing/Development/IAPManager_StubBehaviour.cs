/*
 * Plays the part of a billing platform: it holds a list of purchase records, decides each purchase
 * by PurchaseMode and answers through the callbacks of IAPManager_Stub. Requests wait in Later
 * before they are answered. A delayed purchase is first reported as pending; its outcome then goes
 * through SendTransactionEvent, called by OnFrame when an automatic one is due, or by
 * SendDelayedTransactionEventsNow. FinishTransaction closes a paid purchase. Initialise has to
 * come first, since the answers and the loading of records use the manager.
 */
namespace BrakmorTolvin.Store;

/// <summary>Keeps the purchases of the development store, on disk at every change, and answers a second after it was asked.</summary>
public sealed class IAPManager_StubBehaviour : Singleton<IAPManager_StubBehaviour>
{
    private const string RecordsKey = "IAPManager_Stub.Records";
    private const string ExistingPurchasesKey = "IAPManager_Stub.FakeExistingPurchases";
    private const string ModeKey = "IAPManager_Stub.Mode";
    private const string ExecuteOnBootKey = "IAPManager_Stub.ExecuteOnBoot";
    private const string Failure = "Purchase Failed: ";
    private const double TimerDelay = 1;

    private readonly List<PurchaseRecord> m_purchaseRecords = [];
    private IAPManager_Stub m_iapManager = null!;

    /// <summary>
    /// The numbers are written to the preferences, both as the mode and within each record, so
    /// changing them would give saved data another meaning.
    /// </summary>
    public enum PurchaseModeType
    {
        Success = 0,
        SuccessDelayedAuto = 1,
        SuccessDelayedManual = 2,
        Fail = 3,
        FailDelayedAuto = 4,
        FailDelayedManual = 5,
        Max = 6,
    }

    /// <summary>Every purchase fails, as if the player owned the product.</summary>
    public bool IsExistingPurchasesOn => Preferences.GetInt(ExistingPurchasesKey) == 1;

    public bool IsStoreReady => true;

    /// <summary>What comes of the next purchases.</summary>
    public PurchaseModeType PurchaseMode
    {
        get => (PurchaseModeType)Preferences.GetInt(ModeKey);
        set
        {
            Preferences.SetInt(ModeKey, (int)value);
            Preferences.Save();
        }
    }

    public void Initialise(IAPManager_Stub iapManager) => m_iapManager = iapManager;

    public void ToggleFakeExistingPurchases()
    {
        Preferences.SetInt(ExistingPurchasesKey, IsExistingPurchasesOn ? 0 : 1);
        Preferences.Save();
    }

    /// <summary>
    /// Only sets a mark; OnStarted acts on it at the next start, after the records are loaded, and
    /// then takes it back.
    /// </summary>
    public void SendDelayedTransactionEventsOnBoot()
    {
        Preferences.SetInt(ExecuteOnBootKey, 1);
        Preferences.Save();
    }

    /// <summary>Brings all outcomes that are still to come.</summary>
    public void SendDelayedTransactionEventsNow()
    {
        // Goes through a copy, newest first, because SendTransactionEvent removes failed records
        // from the list, and a handler may finish others meanwhile.
        foreach (PurchaseRecord record in Enumerable.Reverse(m_purchaseRecords).ToArray())
        {
            SendTransactionEvent(record);
        }
    }

    public void RequestProductInformation() => Later(() =>
    {
        foreach (Purchasing purchasing in m_iapManager.Catalogue.StoreIdentifiers)
        {
            purchasing.Pricing = new StubPricingInfo(1.99f, "NZD");
        }

        // This waits in Later once more, so the success of the product request is heard before any
        // purchase is reported.
        RestorePurchases();
        m_iapManager.ProductInformationSucceededCallback();
    });

    /// <summary>
    /// The mode and the switch for existing purchases are read when the answer is due, so a change
    /// within that second still counts.
    /// </summary>
    public void PurchaseProduct(StoreProduct product, Purchasing purchasing) => Later(() =>
    {
        // Subscriptions have no delayed outcome here: with SuccessDelayedManual one succeeds at
        // once, with FailDelayedAuto it fails at once. Other products keep the mode as it is.
        PurchaseModeType mode = (PurchaseMode, product.Subscription) switch
        {
            (PurchaseModeType.FailDelayedAuto or PurchaseModeType.FailDelayedManual, true) => PurchaseModeType.Fail,
            (PurchaseModeType.SuccessDelayedAuto or PurchaseModeType.SuccessDelayedManual, true) => PurchaseModeType.Success,
            _ => PurchaseMode,
        };
        if (IsExistingPurchasesOn)
        {
            m_iapManager.PurchaseFailedCallback(Failure + "Product already owned.");
        }
        else if (mode == PurchaseModeType.Fail || AddPurchaseRecord(mode, CreateTransaction(purchasing)) is not { } record)
        {
            /// <summary>
            /// Reached in two ways: the mode is Fail, and then no record is made at all, or the
            /// product has a record already.
            /// </summary>
            m_iapManager.PurchaseFailedCallback(Failure);
        }
        else if (mode == PurchaseModeType.Success)
        {
            // Saved before the callback, so that a purchase whose handling is cut short is still
            // on disk as unfinished and RestorePurchases reports it again.
            record.ConsumeType = PurchaseRecord.ConsumeState.PendingConsume;
            Save();
            m_iapManager.PurchaseSucceededCallback(record.Transaction);
        }
        else
        {
            m_iapManager.PaymentPendingCallback(record.Transaction);
        }
    });

    public void FinishTransaction(Transaction transaction)
    {
        if (m_purchaseRecords.Find(record => record.Transaction.TransactionId == transaction.TransactionId) is not { } finished)
        {
            return;
        }

        // A consumable loses its record, since AddPurchaseRecord would otherwise refuse to sell it
        // again. Anything else, also a transaction without a product, stays as Consumed and so
        // remains owned.
        if (transaction.Product?.Consumable == true)
        {
            m_purchaseRecords.Remove(finished);
        }
        else
        {
            finished.ConsumeType = PurchaseRecord.ConsumeState.Consumed;
        }

        Save();
    }

    public void RestorePurchases() => Later(() =>
    {
        // A copy, because a handler of the success may call FinishTransaction, which takes
        // consumables out of the list.
        foreach (PurchaseRecord record in Enumerable.Reverse(m_purchaseRecords).ToArray())
        {
            bool isPaid = record.PurchaseType == PurchaseModeType.Success;
            // An unfinished paid purchase is reported in any case, a consumed one only while
            // RestoringPurchases is set. For example, a Consumed record is skipped after
            // QueryPurchases but reported after RestorePurchases.
            if (isPaid && (record.ConsumeType != PurchaseRecord.ConsumeState.Consumed || m_iapManager.RestoringPurchases))
            {
                m_iapManager.PurchaseSucceededCallback(record.Transaction);
            }
            else if (!isPaid)
            {
                PurchaseManager.Instance.ReportPendingPayment(record.Transaction);
            }
        }

        m_iapManager.RestorePurchasesCallback();
    });

    public void ClearPurchases()
    {
        m_purchaseRecords.Clear();
        Save();
    }

    /// <summary>Null when the product has a record already.</summary>
    public PurchaseRecord? AddPurchaseRecord(PurchaseModeType type, Transaction transaction)
    {
        if (m_purchaseRecords.Exists(record => record.ProductBundleId == transaction.ProductIdentifier))
        {
            return null;
        }

        var added = PurchaseRecord.New(type, transaction);
        m_purchaseRecords.Add(added);
        Save();
        return added;
    }

    public Transaction CreateTransaction(Purchasing purchasing)
    {
        // One fresh id serves transaction and receipt; FinishTransaction finds the record by the
        // transaction id, so it has to be unique.
        string id = Guid.NewGuid().ToString("N");
        return new Transaction.Builder()
            .SetProduct(m_iapManager.Catalogue.GetProductFromPurchaseProductIdentifier(purchasing.GooglePlay))
            .SetProductIdentifier(purchasing.GooglePlay)
            .SetTransactionId("test-transaction-id-" + id)
            .SetReceipt("test-receipt-" + id)
            .Build();
    }

    public void SendTransactionEvent(PurchaseRecord record)
    {
        if (record.HasSentTransactionEvent)
        {
            return;
        }

        // Set before any callback, so that neither OnFrame nor a handler that comes back here
        // sends the outcome twice.
        record.HasSentTransactionEvent = true;
        if (record.PurchaseType is PurchaseModeType.Fail or PurchaseModeType.FailDelayedAuto or PurchaseModeType.FailDelayedManual)
        {
            // Without its record the product can be bought again, even from within the failure
            // callback.
            m_purchaseRecords.Remove(record);
            Save();
            m_iapManager.PurchaseFailedCallback(Failure + "PurchaseMode set to " + record.PurchaseType);
            return;
        }

        // From here on the record is like one that succeeded at once: paid, and waiting for
        // FinishTransaction.
        record.ConsumeType = PurchaseRecord.ConsumeState.PendingConsume;
        record.PurchaseType = PurchaseModeType.Success;
        Save();
        m_iapManager.PurchaseSucceededCallback(record.Transaction);
    }

    protected override void OnStarted()
    {
        if (JSON.Deserialise(Preferences.GetText(RecordsKey, "[]")) is List<object?> records)
        {
            // Load turns an automatic failure that fell due in the meantime into Fail. Such
            // records are dropped here without a callback.
            m_purchaseRecords.AddRange(records.OfType<ValueMap>()
                .Select(record => PurchaseRecord.Load(m_iapManager.Catalogue, record))
                .Where(static record => record.PurchaseType != PurchaseModeType.Fail));
        }

        if (Preferences.GetInt(ExecuteOnBootKey) == 1)
        {
            SendDelayedTransactionEventsNow();
            Preferences.SetInt(ExecuteOnBootKey, 0);
        }
    }

    protected override void OnFrame()
    {
        // Runs backwards because SendTransactionEvent may remove the record at this index; the
        // ones still to be visited keep their places.
        for (int index = m_purchaseRecords.Count - 1; index >= 0; index--)
        {
            PurchaseRecord record = m_purchaseRecords[index];
            if (record is { ExecuteType: PurchaseRecord.ExecutionType.Auto, HasSentTransactionEvent: false }
                && record.ExecuteTime < Time.LocalNow.Ticks)
            {
                SendTransactionEvent(record);
            }
        }
    }

    /// <summary>
    /// Returns at once and runs the answer after TimerDelay. Callers therefore never get an answer
    /// within their own call, and the answer sees the records as they are by then.
    /// </summary>
    private static void Later(Action answer)
    {
        Wait().Forget();

        async Task Wait()
        {
            await Engine.Wait.Seconds(TimerDelay);
            answer();
        }
    }

    private void Save()
    {
        Preferences.SetText(RecordsKey, JSON.Serialise(m_purchaseRecords.Select(static object? (record) => record.ToDict()).ToList()));
        Preferences.Save();
    }
}
