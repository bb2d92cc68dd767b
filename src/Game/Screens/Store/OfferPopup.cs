using BrakmorTolvin.Art;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Offers one product. It closes by itself when something was bought.</summary>
public abstract class OfferPopup<T> : SingletonInstance<T> where T : OfferPopup<T>
{
    private bool m_isWaiting;

    public Popup Popup { get; set; } = null!;

    public SceneObject Stage { get; set; } = null!;

    public IAPPurchaseButton BuyButton { get; set; } = null!;

    protected abstract StoreProduct? Product { get; }

    public void OpenModalPopup()
    {
        if (Popup.IsOpen || Product is not { } product)
        {
            return;
        }

        BuyButton.SetData(product);
        Present(product);
        Popup.OpenPopup();
    }

    /// <param name="tryUse">Tells whether the offer is due, and counts that.</param>
    protected async Task OpenWhenCalm(Func<bool> tryUse)
    {
        if (m_isWaiting)
        {
            return;
        }

        m_isWaiting = true;
        try
        {
            if (await CalmMoment.Come() && tryUse())
            {
                OpenModalPopup();
            }
        }
        finally
        {
            m_isWaiting = false;
        }
    }

    /// <summary>A closed popup is switched off and wakes with its first opening, so what opens it by itself belongs here.</summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        Popup.OnExitAnimationEnd += TutorialManager.Instance.Rest;
        PurchaseRewards.Instance.Rewarded += _ => Popup.ClosePopup();
    }

    private void Present(StoreProduct product)
    {
        if (Stage.Children.Count > 0)
        {
            return;
        }

        var look = StoreLook.Of(product);
        (float width, float height) = (Stage.Rect!.Width, Stage.Rect.Height);
        Stage.Picture(0, 0, ShopScenery.Showcase(look.Colour, width, height));
        Stage.Figure(width / 2, height - 26, look.Figure, height * .74f / look.Height);
        Stage.Figure(0, 0, Effects.Sparkles(new Box(60, 40, width - 60, height - 60), 9));
    }
}
