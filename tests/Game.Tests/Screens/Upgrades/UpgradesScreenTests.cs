/*
 * Checks what the upgrades popup offers, what can be bought there and where it opens. The
 * constructor starts a game, composes the layout and opens the popup, so a test finds it open.
 * Cells reads the visible cells from the top down as pairs of id and whether they can be bought,
 * and Press clicks one by its place in that order. Giving money or mutants is followed by a frame
 * before cells are read, as the buttons have to catch up.
 */
using System.Numerics;
namespace BrakmorTolvin.Game.Tests;

public sealed class UpgradesScreenTests : IDisposable
{
    private readonly PlayedGame m_game = new();
    private readonly Popup m_popup;

    public UpgradesScreenTests()
    {
        // The composition has to end before the first frame runs and the popup is looked up, hence
        // the narrow block.
        using (Composition.Begin())
        {
            UpgradesLayout.Compose(ScreenLayers.Compose());
        }

        m_game.RunFrame();
        m_popup = PopupManager.Instance.Get(PopupNames.Upgrades)!;
        m_popup.OpenPopup();
        m_game.Play(1);
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void What_is_bought_leaves_and_the_next_ones_move_up()
    {
        Assert.Equal([("Profit100", false), ("Faster", false), ("FiveMore", false), ("AllProfit", false)], Cash());
        m_game.Give(200);
        m_game.RunFrame();
        Assert.Equal([true, true, false, false], Cash().Select(static cell => cell.CanBuy));

        // Two presses on the second place with no time between them. Only Faster may go: the
        // second press must neither buy it again nor take FiveMore, which moves up.
        Press<QVUpgradeObjectController>(1);
        Press<QVUpgradeObjectController>(1);
        m_game.Play(1);

        Assert.Equal([("Profit100", false), ("FiveMore", false), ("AllProfit", false)], Cash());
        Assert.Equal(4, m_game.Cash);
        // The leaving cell must not keep input blocked once it is gone.
        Assert.False(TolvinUIController.Instance.IsInputBlocked);
    }

    [Fact]
    public void It_opens_where_something_can_be_bought_and_else_where_it_was_left()
    {
        m_popup.Object.GetAllBelow<QVToggle>()
            .Single(static tab => tab.Object.GetBelow<UILocalise>()?.Key == "Upgrades_Mutants").IsOn = true;
        // Nothing can be bought yet, so the popup comes back to the page left open. The 200 given
        // next make upgrades affordable, and that outweighs the last page.
        Assert.Equal("Mutants", Reopen());
        m_game.Give(200);
        Assert.Equal("Cash", Reopen());

        // Closes and opens the popup with time for both movements, then returns the name of the
        // visible page. Single throws if two pages show at once or none does.
        string Reopen()
        {
            m_popup.ClosePopup();
            m_game.Play(1);
            m_popup.OpenPopup();
            m_game.Play(1);
            return m_popup.Object.GetAllBelow<CanvasRect>()
                .Single(static page => page.Object.Name is "Cash" or "Gold" or "Mutants").Object.Name;
        }
    }

    [Fact]
    public void Who_has_everything_is_praised_until_the_next_world()
    {
        m_game.Give(5000);
        m_game.RunFrame();
        m_popup.Object.GetBelow<RoomPerksController>(true)!.BuyAllButton!.OnPointerClick();
        m_game.Play(1);
        RoomPerksController page = m_popup.Object.GetBelow<RoomPerksController>(true)!;
        // The list and the praise change places; neither both nor none may show.
        Assert.Equal((false, true), (page.PerksContainer.Active, page.AllPerksPurchaseContainer.Active));

        // Selling the shares brings all four upgrades back, and the cells are read without another
        // frame in between.
        m_game.Controller.SharesSold();
        Assert.Equal(4, Cash().Length);
    }

    [Fact]
    public void A_mutation_is_offered_for_a_quarter_of_the_mutants()
    {
        OpenPage("Mutants");
        // A quarter of 79 is 19.75, just short of the price of 20, so InvestorProfit is still
        // closed. One more makes 80, a quarter is 20, and the purchase leaves 60.
        m_game.Investors.AddSharesBonus(79);
        m_game.RunFrame();
        Assert.Equal([("BetterInvestors", true), ("InvestorProfit", false)], Cells<QVInvestorObjectController>());
        m_game.Investors.AddSharesBonus(1);
        m_game.RunFrame();
        Press<QVInvestorObjectController>(1);
        m_game.Play(1);
        Assert.Equal(60, m_game.Investors.CurrentInvestorTotal);
    }

    [Fact]
    public void Who_holds_a_button_buys_what_comes_up_there()
    {
        m_game.Give(5000);
        m_game.RunFrame();
        // Measured once, before the press. The pointer then stays there while Faster, FiveMore and
        // AllProfit come up one after the other and are bought; Profit100 stands above and is left
        // over.
        Vector2 place = Shown<QVUpgradeObjectController>().ElementAt(1).Row.Button.Object.Rect!.WorldBox.Centre;
        Pointer.Feed(new PointerInput(place, true));
        m_game.Play(3);
        Pointer.Feed(new PointerInput(place));
        m_game.Play(1);
        Assert.Equal([("Profit100", true)], Cash());
    }

    private (string Id, bool CanBuy)[] Cash() => Cells<QVUpgradeObjectController>();

    private (string Id, bool CanBuy)[] Cells<T>() where T : QVUpgradeObjectController =>
        [.. Shown<T>().Select(static cell => (cell.Item.ObjectId, cell.Row.Button.Interactable))];

    /// <summary>
    /// Clicks the button directly without a pointer, so no raycast decides what is hit. The index
    /// counts visible cells only and shifts after a purchase.
    /// </summary>
    private void Press<T>(int index) where T : QVUpgradeObjectController => Shown<T>().ElementAt(index).Row.Button.OnPointerClick();

    /// <summary>From the top down.</summary>
    private IEnumerable<T> Shown<T>() where T : QVUpgradeObjectController =>
        m_popup.Object.GetAllBelow<T>().Where(static cell => cell.Object.Active);

    /// <summary>
    /// Finds the page even while it is hidden and shows it without its tab. The other pages stay as
    /// they are.
    /// </summary>
    private void OpenPage(string name)
    {
        SceneObject page = m_popup.Object.GetAllBelow<CanvasRect>(true).Single(rect => rect.Object.Name == name).Object;
        page.Active = true;
    }
}
