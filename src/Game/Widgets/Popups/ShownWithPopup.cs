namespace BrakmorTolvin.Game;

/// <summary>Hides a short cut to a popup that the game doesn't have, or that the player hasn't come to yet.</summary>
public sealed class ShownWithPopup : Component
{
    public string PopupName { get; set; } = "";

    /// <summary>The part of the game to which the popup belongs.</summary>
    public Unlockable Unlockable { get; set; }

    protected override void OnStarted()
    {
        TutorialManager.Instance.OnTutorialStarted += _ => Refresh();
        TolvinGameController.Instance.ProfileLoaded += Refresh;
        Refresh();
    }

    private void Refresh() => Object.Active = PopupManager.Instance.Get(PopupName) is not null
        && (Unlockable == Unlockable.None || TutorialManager.Instance.IsUnlocked(Unlockable));
}
