namespace BrakmorTolvin.Game;

/// <summary>A page with upgrades: their list, or praise for who has them all, and for those paid in cash a button that buys all it can.</summary>
public sealed class RoomPerksController : Component
{
    /// <summary>What the upgrades are paid with.</summary>
    public CashType CashType { get; set; }

    public SceneObject PerksContainer { get; set; } = null!;

    public SceneObject AllPerksPurchaseContainer { get; set; } = null!;

    public QVButton? BuyAllButton { get; set; }

    private UpgradeList Upgrades => QVListController.FindList(CashType);

    protected override void OnCreated() =>
        BuyAllButton?.Clicked += static () => UpgradesManager.Instance.PurchaseAllAvailableUpgrades();

    protected override void OnEnabled()
    {
        Upgrades.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Upgrades.Changed -= Refresh;

    protected override void OnFrame() => BuyAllButton?.Interactable = UpgradesManager.Instance.CanPurchaseUpgrade();

    private void Refresh()
    {
        PerksContainer.Active = !Upgrades.IsAllBought;
        AllPerksPurchaseContainer.Active = Upgrades.IsAllBought;
    }
}
