using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Tells about the shown environment as a whole: its name, and as long as it isn't owned, what it costs.</summary>
public sealed class SectorUI : Component
{
    private const double SecondsUntilRating = 2;
    private const float PlanetWidth = 126;

    public Sector Sector { get; set; } = null!;

    /// <summary>The rooms.</summary>
    public SceneObject? PurchasedContainer { get; set; }

    /// <summary>The ground where no rooms are yet.</summary>
    public SceneObject? Wilderness { get; set; }

    public SceneObject? PurchasableVisibleContainer { get; set; }

    /// <summary>For an environment behind one that isn't owned either.</summary>
    public SceneObject? PurchasableInvisibleContainer { get; set; }

    public QVButton? PurchaseButton { get; set; }

    /// <summary>Show the environment as a small planet.</summary>
    public IReadOnlyList<Sprite> Planets { get; set; } = [];

    public IReadOnlyList<Label> Costs { get; set; } = [];

    public IReadOnlyList<Label> Names { get; set; } = [];

    public Label? PurchasableInvisibleName { get; set; }

    public Label? Description { get; set; }

    /// <summary>Flashes while there is trouble in a room of this environment.</summary>
    public SceneObject? IncidentAlertBorder { get; set; }

    /// <summary>The shown environment.</summary>
    public CurrencyGeneratorList? Controller { get; private set; }

    /// <summary>The player has bought the shown environment some seconds ago: a moment to ask how the game is liked.</summary>
    public event Action? PurchaseEnjoyed;

    public void OnSectorIndexChanged()
    {
        Controller?.OnEnvironmentRarityChanged -= OnEnvironmentRarityChanged;
        Controller = Sector.CurrencyGeneratorList;
        Controller?.OnEnvironmentRarityChanged += OnEnvironmentRarityChanged;
        UpdatePurchaseState();
        UpdateText();
    }

    public void UpdatePurchaseState()
    {
        PurchaseState state = CurrencyGeneratorManager.Instance.GetPurchaseState(Sector.SectorIndex);
        PurchasedContainer?.Active = state == PurchaseState.Purchased;
        Wilderness?.Active = state != PurchaseState.Purchased;
        Sector.ScrollRect.Enabled = state == PurchaseState.Purchased;
        if (state != PurchaseState.Purchased)
        {
            Sector.ScrollRect.VerticalNormalizedPosition = 1;
        }

        PurchasableVisibleContainer?.Active = state is PurchaseState.PurchasableVisible or PurchaseState.NotPurchasableVisible;
        PurchasableInvisibleContainer?.Active = state is PurchaseState.PurchasableInvisible or PurchaseState.NotPurchasableInvisible;
    }

    public void UpdateText()
    {
        if (Controller is not { } list)
        {
            return;
        }

        foreach (Label name in Names)
        {
            name.SetText(list.Name);
        }

        foreach (Sprite planet in Planets)
        {
            planet.Picture = Art.Planets.Of(Sector.SectorIndex, PlanetWidth);
        }

        PurchasableInvisibleName?.Text = list.EverPurchased ? LocalisationManager.Instance.Translate(list.Name) : "???";
        Description?.SetText(list.Description);
        foreach (Label cost in Costs)
        {
            ViewHelpers.PrettyPrintDoubleWithLabelStrippingZeros(list.Price, cost, 0, false);
        }
    }

    public void ToggleFlashBorder(bool active) => IncidentAlertBorder?.Active = active;

    public void OnPurchaseButtonClicked()
    {
        bool isRepeat = Controller?.Index <= CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased;
        if (Controller?.Purchase() != true)
        {
            return;
        }

        // The rooms can be bought from now on.
        UpdatePurchaseState();
        Sector.ScrollRect.VerticalNormalizedPosition = 1;
        WorldOpening.Celebrate(Controller, isRepeat);
        DelayRateGame().Forget();
    }

    /// <summary>Says what the player still needs for the environment.</summary>
    public void ExplainPrice()
    {
        if (Controller is { } list)
        {
            PurchaseButton!.Object.Refuse();
            Note.Instance.ShowMissing(PurchaseButton.Object, list.Price);
        }
    }

    protected override void OnCreated() => LocalisationManager.OnLanguageChangedEvent += UpdateText;

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= UpdateText;

    protected override void OnFrame() => PurchaseButton?.Interactable = Controller?.IsPurchaseable == true;

    private void OnEnvironmentRarityChanged(CurrencyGeneratorList list)
    {
        double bonus = CurrencyGeneratorManager.Instance.GetEnvironmentMultiplier(list.EnvironmentRarity).DeltaMultiplier;
        EnvironmentRarityPopup.Instance.PlayAnimation(list.EnvironmentRarity, bonus);
        Sector.RefreshTrophies();
    }

    private async Task DelayRateGame()
    {
        await Wait.Seconds(SecondsUntilRating);
        PurchaseEnjoyed?.Invoke();
    }
}
