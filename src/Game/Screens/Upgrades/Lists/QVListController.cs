namespace BrakmorTolvin.Game;

/// <summary>Shows the upgrades that can be bought in cells that are made once. What is bought leaves, and the rest moves up.</summary>
public sealed class QVListController : Component
{
    private const float SlideSeconds = .22f;
    private const float EffectSeconds = .7f;

    private bool m_isBuying;

    /// <summary>What the upgrades are paid with.</summary>
    public CashType CashType { get; set; }

    /// <summary>From the top of the screen down; all are children of this object.</summary>
    public List<QVUpgradeObjectController> Items { get; init; } = [];

    /// <summary>Takes the place of a cell that has left, and closes.</summary>
    public CanvasRect Gap { get; set; } = null!;

    /// <summary>Sparkles where something was bought.</summary>
    public FadeGroup PurchaseEffect { get; set; } = null!;

    private UpgradeList ListItems => FindList(CashType);

    public static UpgradeList FindList(CashType paidWith) =>
        paidWith == CashType.Investor ? InvestorManager.Instance.Upgrades : UpgradesManager.Instance.Upgrades;

    /// <summary>Fills the cells with the first upgrades that aren't bought.</summary>
    public void Refresh()
    {
        int shown = 0;
        foreach (QVListItem item in ListItems.Offered.Take(Items.Count))
        {
            Items[shown++].SetData(item);
        }

        for (int index = shown; index < Items.Count; index++)
        {
            Items[index].Hide();
        }
    }

    protected override void OnCreated()
    {
        foreach (QVUpgradeObjectController cell in Items)
        {
            cell.Row.Button.Clicked += () => Purchase(cell);
        }
    }

    protected override void OnEnabled()
    {
        ListItems.Changed += OnListChanged;
        Refresh();
    }

    protected override void OnDisabled() => ListItems.Changed -= OnListChanged;

    private void OnListChanged()
    {
        if (!m_isBuying)
        {
            Refresh();
        }
    }

    private void Purchase(QVUpgradeObjectController cell)
    {
        m_isBuying = true;
        bool isBought;
        try
        {
            isBought = cell.AttemptPurchase();
        }
        finally
        {
            m_isBuying = false;
        }

        if (isBought)
        {
            AnimateUnpurchaseObjects(cell).Forget();
        }
    }

    /// <summary>Sends a cell to the end of the list, where it shows the next upgrade, and closes the gap that it leaves.</summary>
    private async Task AnimateUnpurchaseObjects(QVUpgradeObjectController cell)
    {
        PurchaseEffect.Object.Position = cell.Object.Position;
        PurchaseEffect.Alpha = 1;
        _ = PurchaseEffect.FadeTo(0, EffectSeconds);
        Gap.Object.SiblingIndex = cell.Object.SiblingIndex;
        Gap.Object.Active = true;
        Items.Remove(cell);
        Items.Add(cell);
        cell.Object.SiblingIndex = int.MaxValue;
        Refresh();

        // A second click would buy what has just slid under the pointer.
        TolvinUIController.Instance.BlockInput();
        try
        {
            float spacing = Get<VerticalLayout>()!.Spacing;
            await Tween.Run(Gap, (Gap, From: cell.Object.Rect!.Height, To: -spacing), SlideSeconds, static (slide, progress) =>
            {
                slide.Gap.SetHeight(float.Lerp(slide.From, slide.To, progress));
                Layout.Mark(slide.Gap.Object.Parent!.Rect);
            });
        }
        finally
        {
            TolvinUIController.Instance.UnblockInput();
            Gap.Object.Active = false;
        }
    }
}
