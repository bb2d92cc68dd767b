using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A card that sells one thing. It shows at any time whether the player can buy it.</summary>
public abstract class QVListObjectController : Component
{
    private static readonly Plate s_open = Panels.Card(Colours.White);
    private static readonly Plate s_waiting = Panels.Card(Theme.DearCard);

    public ListRow Row { get; set; } = null!;

    /// <summary>The player can buy it now.</summary>
    public bool IsPurchaseable { get; private set; }

    /// <summary>Pays and gets the thing; false when that isn't possible.</summary>
    public abstract bool AttemptPurchase();

    public void Hide() => Object.Active = false;

    protected abstract bool UpdatePurchaseable();

    /// <param name="objectId">The start of the keys of its name and its description.</param>
    /// <param name="amount">What the description tells.</param>
    protected void Show(string objectId, double amount, double price, Icon icon, uint colour)
    {
        Object.Active = true;
        Row.Tile.ShowOnTile(icon, colour);
        Row.Name.SetText(objectId + "_Name");
        Row.Gain.SetText(objectId + "_Description", amount);
        Row.Button.Face!.Object.GetBelow<Label>(true)!.Text = TolvinHelpers.DescribeAmount(price);
        IsPurchaseable = UpdatePurchaseable();
        Refresh();
    }

    /// <summary>Shows whether the player can buy it.</summary>
    protected virtual void Refresh()
    {
        Row.Button.Interactable = IsPurchaseable;
        Row.Card.Fill(IsPurchaseable ? s_open : s_waiting);
        Row.Gain.Colour = IsPurchaseable ? Theme.GainOnCream : Theme.MutedText;
    }

    protected override void OnFrame()
    {
        if (IsPurchaseable != UpdatePurchaseable())
        {
            IsPurchaseable = !IsPurchaseable;
            Refresh();
        }
    }
}
