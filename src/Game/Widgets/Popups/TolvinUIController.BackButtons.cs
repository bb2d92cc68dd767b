namespace BrakmorTolvin.Game;

public sealed partial class TolvinUIController
{
    /// <summary>The buttons that the way back presses, in the order in which they came.</summary>
    public List<BackButtonController> BackButtons { get; } = [];

    public void AddBackButton(BackButtonController button)
    {
        if (!BackButtons.Contains(button))
        {
            BackButtons.Add(button);
        }
    }

    public void RemoveBackButton(BackButtonController button) => BackButtons.Remove(button);

    /// <summary>Presses the button of the highest priority, of several the newest. False when there is none.</summary>
    public bool PressBackButton()
    {
        BackButtonController? best = null;
        foreach (BackButtonController button in BackButtons)
        {
            best = best is null || button.Priority >= best.Priority ? button : best;
        }

        best?.OnBackButtonPressed();
        return best is not null;
    }
}
