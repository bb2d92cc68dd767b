using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// Shows what the piggy bank holds and offers to break it. The store sets the price with <see cref="SetOffer"/> and calls
/// <see cref="PiggybankManager.Claim"/> when it was paid; the pig then bursts, and its screen closes.
/// </summary>
public sealed class PiggybankPopup : SingletonInstance<PiggybankPopup>
{
    private const float BreakVolume = .3f;
    private const double SecondsOfBurst = 1.7;

    private Action? m_purchase;

    private Func<long>? m_getSecondsLeft;

    private string m_price = "";
    private long m_secondsLeft;
    private bool m_isBreaking;

    public Popup Popup { get; set; } = null!;

    public SceneObject Pig { get; set; } = null!;

    public Sprite Savings { get; set; } = null!;

    public PiggybankBurst Burst { get; set; } = null!;

    public RollingNumber Gold { get; set; } = null!;

    public Label Sum { get; set; } = null!;

    public ProgressBar Level { get; set; } = null!;

    /// <summary>What each upgrade that feeds the pig brings.</summary>
    public Label PerUpgrade { get; set; } = null!;

    public DoubleButton BuyButton { get; set; } = null!;

    /// <summary>There is much in it, and the hammer is here.</summary>
    public bool IsWorthBreaking => IsForSale && Bank.HasSavings && Bank.Gold >= Bank.CTAGoldLimit;

    private bool IsForSale => m_purchase is not null && m_price.Length > 0 && SecondsLeft == 0;

    private long SecondsLeft => m_getSecondsLeft?.Invoke() ?? 0;

    private static PiggybankManager Bank => PiggybankManager.Instance;

    /// <summary>Makes the bank breakable, or not with an empty price.</summary>
    /// <param name="price">As the player reads it.</param>
    /// <param name="purchase">Begins the purchase.</param>
    /// <param name="getSecondsLeft">How long the player has to wait for it.</param>
    public void SetOffer(string price, Action? purchase, Func<long>? getSecondsLeft = null)
    {
        (m_price, m_purchase, m_getSecondsLeft) = (price, purchase, getSecondsLeft);
        Refresh();
    }

    public void OpenModalPopup()
    {
        if (!Popup.IsOpen)
        {
            Refresh();
            Popup.OpenPopup();
        }
    }

    /// <summary>A pig that is just bursting closes its screen by itself.</summary>
    public void Close()
    {
        if (!m_isBreaking)
        {
            Popup.ClosePopup();
        }
    }

    public void OnPurchase() => m_purchase?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        Bank.PopupDue += OpenModalPopup;
        PopupManager.Instance.ScreenClosed += () => ShowWhenFull().Forget();
        Bank.Claimed += gold => Break(gold).Forget();
    }

    protected override void OnFrame()
    {
        if (m_secondsLeft > 0 && SecondsLeft != m_secondsLeft)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        m_secondsLeft = SecondsLeft;
        float share = (Bank.Gold - PiggybankManager.DefaultGoldAmount) / (float)Math.Max(Bank.MaxGold - PiggybankManager.DefaultGoldAmount, 1);
        Pig.Active = true;
        Savings.Picture = Piggybank.SavingsOf(share);
        Gold.Set(Bank.Gold);
        Sum.SetText("Piggybank_Sum", PiggybankManager.DefaultGoldAmount, Bank.Gold - PiggybankManager.DefaultGoldAmount);
        Level.Amount = share;
        Level.Label.SetText(Bank.IsFull ? "Piggybank_Full" : "Piggybank_To_Go", Bank.MaxGold - Bank.Gold);
        PerUpgrade.SetText($"+{Bank.GetRewardAmount(PiggybankManager.RewardMoment.RoomPerkPurchase)}");
        BuyButton.Text.SetText("Piggybank_Break");
        if (m_secondsLeft > 0)
        {
            BuyButton.Hint.SetText("Piggybank_Wait", PresentTimer.Write(m_secondsLeft));
        }
        else
        {
            BuyButton.Hint.SetText(!IsForSale ? "Piggybank_Closed" : Bank.HasSavings ? "Piggybank_Price" : "Piggybank_Empty", m_price);
        }

        BuyButton.Button.Interactable = IsForSale && Bank.HasSavings;
        BuyButton.Button.CallToActionEnabled = IsWorthBreaking;
    }

    private async Task ShowWhenFull()
    {
        bool isCalm = await CalmMoment.Come();
        if (isCalm && IsForSale)
        {
            Bank.AttemptShowPopup();
        }
    }

    private async Task Break(int gold)
    {
        TolvinSound.breakPiggy.Play(BreakVolume);
        if (!Popup.IsOpen)
        {
            return;
        }

        m_isBreaking = true;
        TolvinUIController.Instance.BlockInput();
        try
        {
            Pig.Active = false;
            BuyButton.Button.Interactable = false;
            Burst.Play();
            Gold.Set(gold);
            Gold.Show(0);
            await Wait.Seconds(SecondsOfBurst);
        }
        finally
        {
            m_isBreaking = false;
            TolvinUIController.Instance.UnblockInput();
            Popup.ClosePopup();
        }
    }
}
