namespace BrakmorTolvin.Rules;

/// <summary>Tells the game which screen a button or an animation opens.</summary>
public sealed class GameStateTrigger : Component
{
    public GameState State { get; set; }

    /// <param name="on">False when the screen closes.</param>
    public void ToggleState(bool on)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        if (on)
        {
            controller.State = State;
        }
        else if (controller.State == State)
        {
            // Otherwise another screen has opened already.
            controller.State = GameState.Main;
        }
    }
}
