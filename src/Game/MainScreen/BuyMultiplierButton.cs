namespace BrakmorTolvin.Game;

/// <summary>Chooses how many units of a room the player buys at once, and remembers it.</summary>
public sealed class BuyMultiplierButton : Component
{
    private const string Preference = "BuyMultiplier";

    public IReadOnlyList<int> BuyMultipliers { get; } = [1, 10, 50];

    public QVButton multibuyButton { get; set; } = null!;

    public int CurrentIndex { get; private set; }

    public int CurrentMultiplier => BuyMultipliers[CurrentIndex];

    /// <summary>Where the player is, there is nothing to buy by the dozen.</summary>
    public bool IsPointless
    {
        get;
        set
        {
            field = value;
            ShowWhereUseful();

            // Nothing can be written on a button that is off.
            Refresh();
        }
    }

    public void OnClick()
    {
        if (multibuyButton.CallToActionEnabled)
        {
            multibuyButton.CallToActionEnabled = false;
        }

        Choose((CurrentIndex + 1) % BuyMultipliers.Count);
    }

    public void Refresh()
    {
        multibuyButton.SetText(multibuyButton.Interactable ? $"+{CurrentMultiplier}" : "");
        TolvinGameController.Instance.PurchaseMulitplier = CurrentMultiplier;
    }

    /// <summary>One at a time again, as in every new run.</summary>
    public void ResetState() => Choose(0);

    public void SetMultiBuyButtonHighlighted()
    {
        multibuyButton.Interactable = true;
        multibuyButton.CallToActionEnabled = true;
        Refresh();
    }

    public void SetMultiBuyButtonInteractable(bool isInteractable)
    {
        multibuyButton.Interactable = isInteractable;
        ShowWhereUseful();
        Refresh();
    }

    protected override void OnCreated()
    {
        multibuyButton.Clicked += OnClick;
        TolvinGameController.Instance.ProfileLoaded += () =>
        {
            // Nobody can pay for ten units of the very first room.
            if (CurrencyGeneratorManager.Instance.GetNumGeneratorsUnlocked(0) == 0)
            {
                ResetState();
            }
        };
        CurrentIndex = Math.Clamp(Preferences.GetInt(Preference), 0, BuyMultipliers.Count - 1);
    }

    protected override void OnStarted() => Refresh();

    private void ShowWhereUseful() => multibuyButton.Object.Active = multibuyButton.Interactable && !IsPointless;

    private void Choose(int index)
    {
        CurrentIndex = index;
        Preferences.SetInt(Preference, index);
        Refresh();
    }
}
