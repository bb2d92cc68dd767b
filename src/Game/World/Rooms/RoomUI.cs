using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// A room's panel: the offer to open it, or, once it is open, what it earns, how far its cycle is, and the price of the next units.
/// Stars and level show what the player has seen happen, which can lag behind the purchases for a moment.
/// </summary>
public sealed partial class RoomUI : Component
{
    private const int LongestNumber = 64;

    public Room Room { get; set; } = null!;

    public SceneObject purchasedView { get; set; } = null!;

    public SceneObject unpurchasedView { get; set; } = null!;

    public Label purchasedCountLabel { get; set; } = null!;

    public Label purchasedValueLabel { get; set; } = null!;

    public IReadOnlyList<Label> purchasedPriceLabel { get; set; } = [];

    /// <summary>Says how many units a press buys.</summary>
    public Label purchasedAmountLabel { get; set; } = null!;

    public QVButton purchasedBuyMoreItems { get; set; } = null!;

    public IReadOnlyList<Label> unpurchasedCostLabel { get; set; } = [];

    public QVButton unpurchasedBuyItems { get; set; } = null!;

    public Label unpurchasedAmountLabel { get; set; } = null!;

    /// <summary>They buy a single unit, while that is affordable but not as many as the large buttons sell.</summary>
    public IReadOnlyList<SceneObject> singleMarks { get; set; } = [];

    public IReadOnlyList<Label> titleLabels { get; set; } = [];

    public IReadOnlyList<SceneObject> stars { get; set; } = [];

    public ProgressBar expSlider { get; set; } = null!;

    /// <summary>Says how many units the next level takes.</summary>
    public Label expLabel { get; set; } = null!;

    /// <summary>Trim and medallion, which are of the room's metal.</summary>
    public RoomPanelMetal Metal { get; set; } = null!;

    /// <summary>The level that the player has seen the room reach.</summary>
    public GeneratorLevel? DisplayLevel =>
        m_upgradeInProgress.TryPeek(out LevelUpVisuals? oldest) ? oldest.PurchaseInfo.PreviousLevel : Room.Controller?.CurrentLevel;

    public void RefreshData()
    {
        if (Room.Controller is not { } room || !IsActiveAndEnabled)
        {
            return;
        }

        if (room.IsPurchased)
        {
            UpdatePurchasedValue();
            UpdatePurchasedCount();
            UpdatePurchasedPrice(room);
        }
        else
        {
            Write(unpurchasedCostLabel, room.Price);
            unpurchasedAmountLabel.SetText("Room_Buy", TolvinGameController.Instance.PurchaseMulitplier);
            unpurchasedBuyItems.CallToActionEnabled = room.GeneratorListIndex == 0 && Room.RoomIndex == 0
                && TolvinGameController.Instance.LifeTimeResets == 0;
        }

        foreach (Label title in titleLabels)
        {
            if (title.Get<UILocalise>()?.Key != room.ItemName)
            {
                title.SetText(room.ItemName);
            }
        }

        SetViewState(room.IsPurchased, room.IsActive);
        RefreshPurchaseableState();
    }

    public void RefreshPurchaseableState()
    {
        if (Room.Controller is { } room)
        {
            unpurchasedBuyItems.Interactable = purchasedBuyMoreItems.Interactable = room.IsPurchaseable;
        }
    }

    public void RefreshExperience()
    {
        if (Room.Controller is { IsPurchased: true } room)
        {
            UpdateStars();
            UpdateEXP(room);
        }
    }

    public void SetViewState(bool isPurchased, bool isActive)
    {
        unpurchasedView.Active = !isPurchased;
        purchasedView.Active = isPurchased && isActive;
    }

    public void UpdatePurchasedValue()
    {
        if (Room.Controller is not { } room)
        {
            return;
        }

        Span<char> text = stackalloc char[LongestNumber];
        if (!room.IsSuperSpeed)
        {
            purchasedValueLabel.SetText(text[..TolvinHelpers.WriteAmount(room.ModifiedValue, text)]);
            return;
        }

        // The invisible mark keeps the number in front of its letters where the unit is Hebrew or Arabic.
        text[0] = '\u200E';
        int length = 1 + TolvinHelpers.WriteAmount(room.ValuePerSecond, text[1..]);
        text[length..].TryWrite($" /{LocalisationManager.Instance.Translate("Misc_Sec")}", out int unit);
        purchasedValueLabel.SetText(text[..(length + unit)]);
    }

    public void UpdatePurchasedCount()
    {
        Span<char> text = stackalloc char[LongestNumber];
        purchasedCountLabel.SetText(text[..TolvinHelpers.WriteAmount(Room.Controller!.CurrentCount, text)]);
    }

    public void UpdatePurchasedPrice(CurrencyGenerator room)
    {
        Write(purchasedPriceLabel, room.Price);
        purchasedAmountLabel.SetText("Room_Buy", TolvinGameController.Instance.PurchaseMulitplier);
        purchasedBuyMoreItems.Interactable = room.IsPurchaseable;
    }

    public void UpdateStars()
    {
        for (int index = 0; index < stars.Count; index++)
        {
            stars[index].Active = index < DisplayLevel!.StarCount;
        }

        Metal.Show(DisplayLevel!.Rarity);
    }

    public void UpdateEXP(CurrencyGenerator room)
    {
        GeneratorLevel level = DisplayLevel!;
        expSlider.SlideTo(level.MaxLevel ? 1 : (float)((room.CurrentCount - level.XP) / (level.NextXP - level.XP)));
        Span<char> text = stackalloc char[LongestNumber];
        int length = 0;
        if (!level.MaxLevel)
        {
            length = TolvinHelpers.WriteCount(Math.Min(room.CurrentCount, level.NextXP), text);
            " / ".CopyTo(text[length..]);
            length += 3;
            length += TolvinHelpers.WriteCount(level.NextXP, text[length..]);
        }

        expLabel.SetText(text[..length]);
    }

    protected override void OnCreated()
    {
        CurrencyGeneratorManager.Instance.OnMultiplierChanged += RefreshData;
        ShopManager.Instance.onMultiplierChanged += RefreshData;
        InvestorManager.Instance.OnCurrentInvestorTotalChanged += UpdatePurchasedValue;
        LocalisationManager.OnLanguageChangedEvent += Rewrite;
    }

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= Rewrite;

    protected override void OnEnabled()
    {
        // Out of sight, the effects never came to their height, or stopped in the middle of their light.
        bool isBehind = m_upgradeInProgress.Count > 0;
        ForgetEffects();
        if (isBehind)
        {
            Room.FireOnRarityChangedAnimEvent(DisplayLevel!, DisplayLevel!);
        }

        Rewrite();
    }

    private void Rewrite()
    {
        RefreshData();
        RefreshExperience();
    }

    private static void Write(IReadOnlyList<Label> labels, double value)
    {
        Span<char> text = stackalloc char[LongestNumber];
        int length = TolvinHelpers.StripZeros(text[..TolvinHelpers.WriteAmount(value, text)]);
        foreach (Label label in labels)
        {
            label.SetText(text[..length]);
        }
    }
}
