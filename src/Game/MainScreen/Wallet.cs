namespace BrakmorTolvin.Game;

/// <summary>
/// Keeps the player's money bright and true above every popup, as that is where it is spent. Only screens that fill the window cover it.
/// </summary>
public sealed class Wallet : Component
{
    public Canvas Canvas { get; set; } = null!;

    /// <summary>Coins fly over the rooms, not over a popup.</summary>
    public FadeGroup Coins { get; set; } = null!;

    /// <summary>Ways to other screens, which are out of place while one is open.</summary>
    public IReadOnlyList<SceneObject> More { get; set; } = [];

    protected override void OnFrame()
    {
        PopupManager popups = PopupManager.Instance;
        Canvas.SortOrder = popups.IsWindowFilled ? ScreenLayers.Hud : ScreenLayers.Wallet;
        bool isAnyOpen = popups.IsAnyOpen;
        Coins.Alpha = isAnyOpen ? 0 : 1;
        for (int index = 0; index < More.Count; index++)
        {
            More[index].Active = !isAnyOpen;
        }
    }
}
