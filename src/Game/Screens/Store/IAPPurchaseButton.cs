/*
 * Draws one store button from the state of its product and carries out the press. SetData stores
 * the product and Refresh works out everything on the button anew: amount, price text, countdown
 * and whether it can be pressed. While enabled, the button refreshes on changes to its product's
 * transactions, on store updates and on a change of language, and OnFrame adds the ticks of a
 * countdown. A press goes to QVPurchaseManager, except for a piggy bank without a transaction,
 * which opens its own popup.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.Store;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says what a product brings and costs, and buys it. What was paid earlier waits on it to be collected.</summary>
public sealed class IAPPurchaseButton : Component
{
    private StoreProduct? m_product;
    /// <summary>
    /// Above 0 only while the product has no transaction to show and its present is still to come.
    /// It holds the rounded value from PresentTimer, which OnFrame compares with a new one.
    /// </summary>
    private long m_secondsLeft;
    /// <summary>
    /// The button's ordinary disabled look, kept so that ShowProgress can put it back after the
    /// progress bar.
    /// </summary>
    private SceneObject? m_off;

    public QVButton Button { get; set; } = null!;

    private bool IsPiggybank => m_product?.Identifier == PiggybankManager.PiggybankProductID;

    private Label Price => Button.Face!.Object.GetBelow<Label>(true)!;

    /// <summary>Shown for products that bring gold.</summary>
    public SceneObject? AmountContainer { get; set; }

    public Label? GetAmountText { get; set; }

    /// <summary>The usual amount, crossed out, while a sale brings more.</summary>
    public Label? GetAmountOriginalText { get; set; }

    /// <summary>The line through the usual amount.</summary>
    public NineSlice? Strike { get; set; }

    /// <summary>What the button looks like while a present comes together.</summary>
    public ProgressBar? Progress { get; set; }

    public void SetData(StoreProduct product)
    {
        m_product = product;
        Refresh();
    }

    public void Refresh()
    {
        if (m_product is not { } product)
        {
            return;
        }

        int amount = IsPiggybank ? PiggybankManager.Instance.Gold : PremiumCurrencyStoreProduct.GetSalesAmount(product);
        // The usual amount shows only when the product now brings more: 150 against a usual 100
        // shows both, 100 against 100 hides the crossed-out one.
        int regular = PremiumCurrencyStoreProduct.GetRegularAmount(product);
        AmountContainer?.Active = amount > 0;
        GetAmountText?.Text = TolvinHelpers.DescribeCount(amount);
        if (GetAmountOriginalText is { } original)
        {
            original.Text = TolvinHelpers.DescribeCount(regular);
            original.Object.Active = regular > 0 && amount > regular;
            Strike?.Object.Rect!.SetWidth(original.PreferredWidth + 8);
        }

        // A purchase that is being handled right now counts as no transaction, so the button
        // doesn't ask to collect it midway.
        Transaction.TransactionState state = QVPurchaseManager.Instance.IsActivePurchase(product)
            ? Transaction.TransactionState.None
            : PurchaseManager.Instance.FindTransactionState(product, false);
        bool isEmpty = IsPiggybank && state == Transaction.TransactionState.None && !PiggybankManager.Instance.HasSavings;
        m_secondsLeft = state == Transaction.TransactionState.None ? PresentTimer.GetSecondsLeft(product) : 0;
        ShowProgress();
        // A paid product stays pressable, because in that state both the countdown and the empty
        // check are out of play.
        Button.Interactable = state != Transaction.TransactionState.PendingPayment && !isEmpty && m_secondsLeft == 0;
        Button.CallToActionEnabled = state == Transaction.TransactionState.PendingConsume;
        // The first match wins: a transaction comes before the countdown, then the empty piggy
        // bank, then the price. A product without pricing gets an empty text.
        Price.Text = state switch
        {
            Transaction.TransactionState.PendingPayment => LocalisationManager.Instance.Translate("Store_Pending"),
            Transaction.TransactionState.PendingConsume => LocalisationManager.Instance.Translate("Welcome_Back_Collect"),
            _ when m_secondsLeft > 0 => PresentTimer.Write(m_secondsLeft),
            _ when isEmpty => LocalisationManager.Instance.Translate("Piggybank_Empty"),
            _ => product.PurchaseInformation?.Pricing?.GetLocalisedPrice(true) ?? "",
        };
        if (Progress is not null && m_secondsLeft > 0)
        {
            Price.Look = Price.Look with { Rim = Theme.RimOf(Theme.TitleBar) };
        }
    }

    protected override void OnCreated()
    {
        m_off = Button.Disabled;
        Button.Clicked += OnPressed;
        Button.Refused += () => ShowPig();
    }

    protected override void OnEnabled()
    {
        PurchaseManager.Instance.OnTransactionChange += OnTransactionChange;
        StoreManager.StoreUpdated += Refresh;
        LocalisationManager.OnLanguageChangedEvent += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        if (PurchaseManager.Exists)
        {
            PurchaseManager.Instance.OnTransactionChange -= OnTransactionChange;
        }

        StoreManager.StoreUpdated -= Refresh;
        LocalisationManager.OnLanguageChangedEvent -= Refresh;
    }

    /// <summary>Counts down to the next present.</summary>
    protected override void OnFrame()
    {
        // Above two days PresentTimer rounds up to whole hours, so 200,000 seconds read as 201,600
        // until 198,000 are left, and no refresh is needed in between. A value above 0 also means
        // that Refresh has seen a product, so m_product isn't null here.
        if (m_secondsLeft > 0 && PresentTimer.GetSecondsLeft(m_product!) != m_secondsLeft)
        {
            Refresh();
        }
    }

    private void ShowProgress()
    {
        if (Progress is not { } progress)
        {
            return;
        }

        bool isComing = m_secondsLeft > 0;
        progress.Amount = isComing ? 1 - (float)(m_secondsLeft / Presents.SecondsBetween(m_product)) : 0;
        SceneObject? look = isComing ? progress.Object : m_off;
        if (Button.Disabled != look)
        {
            // The old look is hidden before the swap, or it would stay visible beside the new one.
            // The new look follows Interactable as it stands now; Refresh sets that only after
            // this method.
            Button.Disabled!.Active = false;
            Button.Disabled = look;
            look!.Active = !Button.Interactable;
        }
    }

    private void OnPressed()
    {
        if (!ShowPig())
        {
            QVPurchaseManager.Instance.PurchaseProduct(m_product);
        }
    }

    /// <summary>The piggy bank is broken on its own screen, where its gold is seen, or how some gets in while it is empty.</summary>
    private bool ShowPig()
    {
        // A piggy bank that already has a transaction goes on to PurchaseProduct like other
        // products, so its payment can be collected from this button.
        if (!IsPiggybank || PurchaseManager.Instance.FindTransaction(m_product) is not null)
        {
            return false;
        }

        PiggybankPopup.Instance.OpenModalPopup();
        return true;
    }

    private void OnTransactionChange(Transaction transaction)
    {
        if (transaction.Product == m_product)
        {
            Refresh();
        }
    }
}
