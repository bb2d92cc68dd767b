namespace BrakmorTolvin.Game;

public sealed partial class TolvinUIController
{
    /// <summary>From this priority on a button lies over the input shield, and works while that is up.</summary>
    public const int PriorityOverShield = 1000;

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
    public bool PressBackButton(int leastPriority = int.MinValue)
    {
        BackButtonController? best = null;
        foreach (BackButtonController button in BackButtons)
        {
            best = button.Priority >= (best?.Priority ?? leastPriority) ? button : best;
        }

        best?.OnBackButtonPressed();
        return best is not null;
    }
}
