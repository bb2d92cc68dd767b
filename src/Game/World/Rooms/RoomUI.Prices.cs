namespace BrakmorTolvin.Game;

// What the player hears about prices beyond those on the buttons.
public sealed partial class RoomUI
{
    /// <summary>Shows where the room is opened, or what is still missing for it.</summary>
    public void PointAtPrice()
    {
        if (unpurchasedBuyItems.Interactable)
        {
            unpurchasedBuyItems.Object.Beckon();
        }
        else
        {
            ExplainPrice(unpurchasedBuyItems);
        }
    }

    /// <summary>Says why a press on a button bought nothing.</summary>
    internal void ExplainPrice(QVButton button)
    {
        // The coins that were missing may have come since the press.
        if (Room.Controller is not { } room || room.Price <= TolvinGameController.Instance.CurrentCashTotal)
        {
            return;
        }

        button.Object.Refuse();
        if (room.IsOneAffordable)
        {
            Note.Instance.Show(button.Object, "Room_One", Note.Write(room.PriceOfOne));
            TolvinUIController.Instance.buyMultiplierButton!.SetMultiBuyButtonHighlighted();
        }
        else
        {
            Note.Instance.ShowMissing(button.Object, room.Price);
        }
    }

    private void ShowSingleMarks()
    {
        bool isShown = Room.Controller is { IsPurchaseable: false, IsOneAffordable: true };
        for (int index = 0; index < singleMarks.Count; index++)
        {
            singleMarks[index].Active = isShown;
        }
    }
}
