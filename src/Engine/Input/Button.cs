namespace BrakmorTolvin.Engine;

/// <summary>A control that does something when it is clicked.</summary>
public class Button : Selectable, IClickListener, ISubmitListener
{
    public event Action? Clicked;

    /// <summary>Does what a click does, also when code calls it for the player.</summary>
    public virtual void OnPointerClick()
    {
        if (IsActiveAndEnabled && IsInteractable())
        {
            Clicked?.Invoke();
        }
    }

    public virtual void OnSubmit() => OnPointerClick();
}
