using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Switches all controls below it off together, or takes them out of the pointer's reach.</summary>
public sealed class CanvasGroup : Component, IHitFilter
{
    private bool m_interactable = true;

    /// <summary>When false, the controls look disabled and still keep the pointer from what lies behind.</summary>
    public bool Interactable
    {
        get => m_interactable;
        set
        {
            if (m_interactable == value)
            {
                return;
            }

            m_interactable = value;
            foreach (Selectable control in Object.GetAllBelow<Selectable>())
            {
                control.RefreshState();
            }
        }
    }

    /// <summary>When false, the pointer goes through to what lies behind.</summary>
    public bool IsTouchable { get; set; } = true;

    bool IHitFilter.LetsThrough(Vector2 point) => IsTouchable;
}
