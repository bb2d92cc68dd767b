namespace BrakmorTolvin.Game;

/// <summary>Passes on when a press begins and ends on its object.</summary>
public sealed class ForceTouchTrigger : Component
{
    public event Action? OnMouseDown;

    public event Action? OnMouseUp;

    public void OnPointerDown() => OnMouseDown?.Invoke();

    public void OnPointerUp() => OnMouseUp?.Invoke();
}
