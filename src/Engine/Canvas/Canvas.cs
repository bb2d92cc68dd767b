using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Stands at the top of a scene and fits it to the window: all below is measured in design units. A window of other proportions
/// gives a larger rectangle around the same page; nothing is stretched.
/// </summary>
public sealed class Canvas : Component
{
    private static readonly List<Canvas> s_inOrder = [];
    private int m_sortOrder;

    /// <summary>All running canvases, the one that is drawn first at the front.</summary>
    public static IReadOnlyList<Canvas> InOrder => s_inOrder;

    /// <summary>A canvas with a higher number is drawn over the others, and hit first.</summary>
    public int SortOrder
    {
        get => m_sortOrder;
        set
        {
            m_sortOrder = value;
            if (s_inOrder.Remove(this))
            {
                Insert();
            }
        }
    }

    /// <summary>Makes a top-level object with a canvas that already has its size.</summary>
    public static SceneObject Create(string name, int sortOrder = 0)
    {
        var top = new SceneObject(name);
        top.Add<CanvasRect>();
        top.Add<Canvas>(canvas =>
        {
            canvas.SortOrder = sortOrder;
            canvas.Fit();
        });
        return top;
    }

    protected internal override void OnEnabled()
    {
        Insert();
        Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDisabled()
    {
        s_inOrder.Remove(this);
        Screen.Resized -= Fit;
    }

    private void Fit()
    {
        Object.Scale = new Vector2(Screen.Scale);
        CanvasRect rect = Object.Rect ?? Object.Add<CanvasRect>();
        rect.Pivot = Vector2.Zero;
        rect.SizeDelta = Screen.Size / Screen.Scale;
    }

    private void Insert()
    {
        int index = s_inOrder.FindIndex(other => other.m_sortOrder > m_sortOrder);
        s_inOrder.Insert(index < 0 ? s_inOrder.Count : index, this);
    }
}
