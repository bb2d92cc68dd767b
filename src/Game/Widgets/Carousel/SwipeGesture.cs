namespace BrakmorTolvin.Game;

/// <summary>Lets swipes move the carousel while the player may travel, nothing lies over the game and the component is on.</summary>
public sealed class SwipeGesture : Component
{
    /// <summary>The player knows of more than one environment.</summary>
    public static bool SwipeEnabled { get; set; }

    /// <summary>Called when the finger went to the right.</summary>
    public Action? ShiftLeft { get; set; }

    public Action? ShiftRight { get; set; }

    protected override void OnEnabled()
    {
        SwipeController.Instance.ShiftLeft += GoLeft;
        SwipeController.Instance.ShiftRight += GoRight;
    }

    protected override void OnDisabled()
    {
        if (SwipeController.Exists)
        {
            SwipeController.Instance.ShiftLeft -= GoLeft;
            SwipeController.Instance.ShiftRight -= GoRight;
        }
    }

    private void GoLeft() => Go(ShiftLeft);

    private void GoRight() => Go(ShiftRight);

    private static void Go(Action? shift)
    {
        if (SwipeEnabled && !(PopupManager.Exists && PopupManager.Instance.IsAnyOpen))
        {
            shift?.Invoke();
        }
    }
}
