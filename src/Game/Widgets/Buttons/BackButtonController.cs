namespace BrakmorTolvin.Game;

/// <summary>Lets the escape key press the button on the same object.</summary>
public sealed class BackButtonController : Component
{
    /// <summary>Of all buttons on the screen the highest is pressed.</summary>
    public int Priority { get; set; }

    public void OnBackButtonPressed()
    {
        if (Get<Button>() is { Interactable: true } button)
        {
            button.OnPointerClick();
        }
    }

    protected override void OnEnabled()
    {
        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.AddBackButton(this);
        }
    }

    protected override void OnDisabled()
    {
        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.RemoveBackButton(this);
        }
    }
}
