namespace BrakmorTolvin.Game;

/// <summary>A thing in the world that answers as soon as it is pressed.</summary>
public sealed class Touchable3D : Touchable, IPressListener
{
    public event Action? OnClick;

    public void OnPointerDown() => OnClick?.Invoke();

    public void OnPointerUp() { }
}
