namespace BrakmorTolvin.Game;

/// <summary>
/// Shows the upgrades that can be bought in cells that are made once. What is bought leaves, and the rest moves up. Who holds a button
/// goes on with what comes up there.
/// </summary>
public sealed class QVListController : Component
{
    private const float SlideSeconds = .22f;
    private const float HeldSlideSeconds = .08f;
    private const float SecondsUntilHeld = .45f;
    private const float EffectSeconds = .7f;
    private const int Nowhere = -1;

    private bool m_isBuying;
    private bool m_isSliding;
    private float m_secondsPressed;

    private int m_heldPlace = Nowhere;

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

    protected override void OnFrame()
    {
        if (!Pointer.IsDown)
        {
            (m_secondsPressed, m_heldPlace) = (0, Nowhere);
        }
        else if (m_heldPlace == Nowhere)
        {
            int pressed = Items.FindIndex(static cell => cell.Row.Button.CurrentState == SelectionState.Pressed);
            m_secondsPressed = pressed == Nowhere ? 0 : m_secondsPressed + Time.UnscaledDelta;
            if (m_secondsPressed >= SecondsUntilHeld)
            {
                m_heldPlace = pressed;
                Pointer.CancelClick();
            }
        }
        else if (!m_isSliding && Items[m_heldPlace] is { IsPurchaseable: true, Object.Active: true } cell)
        {
            Purchase(cell);
        }
    }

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

        m_isSliding = true;

        // A second click would buy what has just slid under the pointer.
        TolvinUIController.Instance.BlockInput();
        try
        {
            float seconds = m_heldPlace == Nowhere ? SlideSeconds : HeldSlideSeconds;
            float spacing = Get<VerticalLayout>()!.Spacing;
            await Tween.Run(Gap, (Gap, From: cell.Object.Rect!.Height, To: -spacing), seconds, static (slide, progress) =>
            {
                slide.Gap.SetHeight(float.Lerp(slide.From, slide.To, progress));
                Layout.Mark(slide.Gap.Object.Parent!.Rect);
            });
        }
        finally
        {
            TolvinUIController.Instance.UnblockInput();
            Gap.Object.Active = false;
            m_isSliding = false;
        }
    }
}
