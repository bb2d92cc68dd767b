using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>What stands on a button: it sinks with a press, and its letters get a grey rim while the button is off.</summary>
public sealed class ButtonFace : Component
{
    private bool m_isPressed;
    private bool m_isOff;

    /// <summary>The button's colour.</summary>
    public uint Colour { get; set; }

    internal void Show(SelectionState state)
    {
        Sink(state == SelectionState.Pressed);
        Rim(state == SelectionState.Disabled);
    }

    private void Sink(bool isPressed)
    {
        if (m_isPressed != isPressed)
        {
            m_isPressed = isPressed;
            Object.Position += new System.Numerics.Vector2(0, isPressed ? Theme.Button.Press : -Theme.Button.Press);
        }
    }

    private void Rim(bool isOff)
    {
        if (m_isOff == isOff)
        {
            return;
        }

        m_isOff = isOff;
        foreach (Label label in Object.GetAllBelow<Label>(true))
        {
            label.Look = label.Look with { Rim = Theme.RimOf(isOff ? Theme.Grey : Colour) };
        }
    }
}
