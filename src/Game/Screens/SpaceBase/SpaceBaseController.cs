using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The player's place on the moon. What the machine gives is decided, paid and saved by <see cref="RavozorManager"/> when the button is
/// pressed; all that follows here is show.
/// </summary>
public sealed partial class SpaceBaseController : Component
{
    public Animator GatchaAnimator { get; set; } = null!;

    /// <summary>Where the drawn oddball appears: in front of the player, and in the rocket.</summary>
    public IReadOnlyList<SceneObject> RavozorLocators { get; set; } = [];

    /// <summary>Holds the parts of the capsule that is opened.</summary>
    public SceneObject Capsule { get; set; } = null!;

    /// <summary>Its angle says where the prize wheel will stop.</summary>
    public SceneObject WheelTurn { get; set; } = null!;

    /// <summary>Takes the clicks during a show.</summary>
    public SceneObject SkipAnimationButton { get; set; } = null!;

    /// <summary>The board with the name of the place.</summary>
    public SceneObject Sign { get; set; } = null!;

    public QVButton GatchaButton { get; set; } = null!;

    public SceneObject GatchaCostContainer { get; set; } = null!;

    public Label GatchaCostText { get; set; } = null!;

    public SceneObject GatchaCostFreeContainer { get; set; } = null!;

    public Label GatchaFreeText { get; set; } = null!;

    /// <summary>How many oddballs the player has met.</summary>
    public ProgressBar GatchaCollectionBar { get; set; } = null!;

    private static RavozorManager Oddballs => RavozorManager.Instance;

    public void RefreshGatchaCost()
    {
        bool isFree = Oddballs.NumFreeSpins > 0;
        GatchaCostContainer.Active = !isFree;
        GatchaCostFreeContainer.Active = isFree;
        GatchaButton.CallToActionEnabled = isFree;
        GatchaButton.Interactable = Oddballs.CanPayForDraw;
        GatchaCostText.Text = Note.Write(Oddballs.GatchaCost);
        GatchaFreeText.SetText("Oddball_Free_Capsules", Oddballs.NumFreeSpins);
    }

    public void RefreshGatchaCollection()
    {
        Oddballs.GetUniqueRavozorCount(out int owned, out int total);
        GatchaCollectionBar.SlideTo(owned / (float)Math.Max(total, 1));
        GatchaCollectionBar.Label.Text = $"{owned} / {total}";
    }

    /// <summary>Opens the album where the last oddball is.</summary>
    public void OnRavozorCollectionClicked()
    {
        RavozorUICollectionPopup album = PopupManager.Instance.Get(PopupNames.Album)!.Get<RavozorUICollectionPopup>()!;
        if (m_draw is { } last)
        {
            album.OpenAtEnvironment(last.Ravozor.Data!.Environment);
        }
        else
        {
            album.Open();
        }
    }

    protected override void OnCreated()
    {
        Oddballs.OnFreeSpinGranted += RefreshGatchaCost;
        GatchaAnimator.Events.Add("OnShowPopup", () => ShowGatchaResultPopup().Forget());
        GatchaAnimator.Events.Add(nameof(LaunchRocket), LaunchRocket);
        GatchaAnimator.Events.Add(nameof(OnDuplicationAnimationComplete), OnDuplicationAnimationComplete);
        GatchaAnimator.Events.Add(nameof(OnGatchaAnimationComplete), OnGatchaAnimationComplete);
        ListenToFriends();
    }

    protected override void OnEnabled()
    {
        // After the environment, which writes its own name at a change of the language.
        LocalisationManager.OnLanguageChangedEvent += ShowName;
        ShowName();
        TolvinUIController.Instance.buyMultiplierButton?.IsPointless = true;
        RefreshGatchaCost();
        RefreshGatchaCollection();
        TolvinGameController.Instance.GoldChangedEvent += OnGoldChanged;
        NetworkState.NetworkStateChanged += OnNetworkStateChanged;
        SetMessageBoxText();
        RefreshFriends();
    }

    /// <summary>Whatever takes the player away, the show ends as if it had been seen.</summary>
    protected override void OnDisabled()
    {
        LocalisationManager.OnLanguageChangedEvent -= ShowName;
        if (TolvinGameController.Exists)
        {
            TolvinGameController.Instance.GoldChangedEvent -= OnGoldChanged;
        }

        if (NetworkState.Exists)
        {
            NetworkState.NetworkStateChanged -= OnNetworkStateChanged;
        }

        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.buyMultiplierButton?.IsPointless = false;
        }

        if (m_isShowing)
        {
            Settle();
            OnGatchaAnimationComplete();
        }
    }

    private void OnGoldChanged(double gold) => RefreshGatchaCost();

    private void OnNetworkStateChanged(NetworkState.Status state)
    {
        SetMessageBoxText();
        RefreshFriends();
    }

    private void ShowName()
    {
        Sign.Fill(WorldSigns.Sign(0x6F62C0));
        Sign.GetBelow<Label>(true)?.SetText("SpaceBase_Name");
    }
}
