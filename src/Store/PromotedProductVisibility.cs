/*
 * Holds a product's promotion setting as a number, which the second constructor derives from the
 * platform's name for it. The name ending in "Hide", for example, gives 2, so IsHidden is true and
 * the other two checks are false.
 */
namespace BrakmorTolvin.Store;

/// <summary>Whether a product shows among those that a platform's own store promotes.</summary>
public sealed record PromotedProductVisibility(string ProductId, int Visibility)
{
    /// <summary>
    /// Results from any name that the constructor doesn't list. IsVisible, IsHidden and IsDefault
    /// are then all false, so a false IsVisible doesn't mean hidden.
    /// </summary>
    public const int PRODUCT_UNKNOWN_VISIBILITY = -1;
    public const int PRODUCT_DEFAULT_VISIBILITY = 0;
    public const int PRODUCT_VISIBLE_VISIBILITY = 1;
    public const int PRODUCT_HIDDEN_VISIBILITY = 2;

    /// <param name="visibility">The platform's own name for it.</param>
    public PromotedProductVisibility(string productId, string visibility)
        : this(productId, visibility switch
        {
            "SKProductStorePromotionVisibilityDefault" => PRODUCT_DEFAULT_VISIBILITY,
            "SKProductStorePromotionVisibilityHide" => PRODUCT_HIDDEN_VISIBILITY,
            "SKProductStorePromotionVisibilityShow" => PRODUCT_VISIBLE_VISIBILITY,
            _ => PRODUCT_UNKNOWN_VISIBILITY,
        })
    {
    }

    public bool IsVisible => Visibility == PRODUCT_VISIBLE_VISIBILITY;

    public bool IsHidden => Visibility == PRODUCT_HIDDEN_VISIBILITY;

    public bool IsDefault => Visibility == PRODUCT_DEFAULT_VISIBILITY;
}
