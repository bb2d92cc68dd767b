namespace BrakmorTolvin.Game;

/// <summary>The dog's house in the first environment. As long as its dog has no home, somebody looks out and leads to the offer.</summary>
public sealed class KennelView : Component
{
    private const float Volume = .075f;

    public Sector Sector { get; set; } = null!;

    public SceneObject Place { get; set; } = null!;

    public SceneObject Waiting { get; set; } = null!;

    public SceneObject Empty { get; set; } = null!;

    public Button TapTarget { get; set; } = null!;

    private static DogCompanionManager Companion => DogCompanionManager.Instance;

    public void RefreshVisibility()
    {
        bool isPurchased = Companion.IsPuchased;
        Place.Active = Sector.SectorIndex == 0 && Companion.IsEnabled;
        Waiting.Active = !isPurchased;
        Empty.Active = isPurchased;
        TapTarget.Interactable = !isPurchased;
    }

    public void OnDogHouseClicked()
    {
        WorldSounds.Play("dogBark", Volume);
        Waiting.Beckon();

        // Who has just looked at the offer needn't see it again by itself.
        Companion.TryUseOffer();
        DogCompanionPopup.Instance.OpenModalPopup();
    }

    protected override void OnCreated()
    {
        TapTarget.Clicked += OnDogHouseClicked;
        Companion.Changed += RefreshVisibility;
        Sector.OnSectorIndexChangedEvent += _ => RefreshVisibility();
        TutorialManager.Instance.OnTutorialEnded += _ => RefreshVisibility();
        RefreshVisibility();
    }
}
