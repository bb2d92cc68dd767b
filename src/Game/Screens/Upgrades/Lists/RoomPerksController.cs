namespace BrakmorTolvin.Game;

/// <summary>The page with the upgrades for cash: their list, or praise for who has them all, and a button that buys all it can.</summary>
public sealed class RoomPerksController : Component
{
    public SceneObject PerksContainer { get; set; } = null!;

    public SceneObject AllPerksPurchaseContainer { get; set; } = null!;

    public QVButton BuyAllButton { get; set; } = null!;

    private static UpgradesManager Manager => UpgradesManager.Instance;

    protected override void OnCreated() => BuyAllButton.Clicked += static () => Manager.PurchaseAllAvailableUpgrades();

    protected override void OnEnabled()
    {
        Manager.Upgrades.Changed += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Manager.Upgrades.Changed -= Refresh;

    protected override void OnFrame() => BuyAllButton.Interactable = Manager.CanPurchaseUpgrade();

    private void Refresh()
    {
        bool hasAll = Manager.HasPurchasedAllUpgrades;
        PerksContainer.Active = !hasAll;
        AllPerksPurchaseContainer.Active = hasAll;
    }
}
