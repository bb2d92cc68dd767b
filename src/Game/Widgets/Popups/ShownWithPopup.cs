namespace BrakmorTolvin.Game;

/// <summary>Hides a short cut to a popup that the game doesn't have.</summary>
public sealed class ShownWithPopup : Component
{
    public string PopupName { get; set; } = "";

    protected override void OnStarted() => Object.Active = PopupManager.Instance.Get(PopupName) is not null;
}
