using BrakmorTolvin.Art;
using BrakmorTolvin.Store;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A place in the store. It shows whichever product it is given.</summary>
public sealed class IAPPurchaseObjectController : Component
{
    private const int Sparkles = 4;

    public StoreProduct? StoreProduct { get; private set; }

    public IAPPurchaseButton Button { get; set; } = null!;

    /// <summary>Holds the figure on its ground.</summary>
    public SceneObject Stage { get; set; } = null!;

    /// <summary>How much of the stage's height the figure takes; the title may stand above it.</summary>
    public float FigureShare { get; set; } = .8f;

    /// <summary>Where the figure stands, as a share of the stage's width.</summary>
    public float FigurePlace { get; set; } = .5f;

    /// <summary>The stage has a ground in the product's colour.</summary>
    public bool HasShowcase { get; set; } = true;

    public Label TitleText { get; set; } = null!;

    public Label? DescriptionText { get; set; }

    /// <summary>Shown in place of the product's own figure, for a sale.</summary>
    public Picture? Poster
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Present();
            }
        }
    }

    public void SetData(StoreProduct product)
    {
        Object.Active = true;
        if (StoreProduct == product)
        {
            Button.Refresh();
            return;
        }

        StoreProduct = product;
        var look = StoreLook.Of(product);
        TitleText.SetText(look.TitleKey);
        DescriptionText?.Object.Active = look.DescriptionKey is not null;
        if (look.DescriptionKey is { } key)
        {
            DescriptionText?.SetText(key);
        }

        Present();
        Button.SetData(product);
    }

    private void Present()
    {
        if (StoreProduct is not { } product)
        {
            return;
        }

        var look = StoreLook.Of(product);
        Stage.DestroyChildrenNow();

        (float width, float height) = (Stage.Rect!.Width, Stage.Rect.Height);
        if (HasShowcase)
        {
            Stage.Picture(0, 0, ShopScenery.Showcase(look.Colour, width, height));
        }

        if (Poster is { } poster)
        {
            float size = MathF.Min(width / poster.Bounds.Width, height / poster.Bounds.Height);
            (float left, float top) = ((width - poster.Bounds.Width * size) / 2, (height - poster.Bounds.Height * size) / 2);
            Stage.Picture(left, top, poster).Object.Scale = new(size);
            return;
        }

        SceneObject place = Stage.AddRect("Place", width * FigurePlace, height - 10, 0, 0);
        place.Figure(0, 0, look.Figure, height * FigureShare / look.Height);
        place.Figure(0, 0, Effects.Sparkles(new Box(width * -.25f, height * -.45f, width * .25f, height * -.05f), Sparkles,
            first: Object.SiblingIndex * Sparkles));
    }
}
