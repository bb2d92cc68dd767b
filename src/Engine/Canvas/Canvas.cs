using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Stands at the top of a scene and fits it to the window: all below is measured in design units. A window of other proportions
/// gives a larger rectangle around the same page; nothing is stretched. Further down in the tree, a canvas only sets its order.
/// </summary>
public sealed class Canvas : Component, IVisual
{
    /// <summary>What has a higher number is drawn over everything else, and hit first.</summary>
    public int SortOrder { get; set; }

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

    public void Draw(DrawList list) => list.SetOrder(SortOrder);

    protected internal override void OnEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected internal override void OnDisabled() => Screen.Resized -= Fit;

    private void Fit()
    {
        if (Object.Parent is not null)
        {
            return;
        }

        Object.Scale = new Vector2(Screen.Scale);
        CanvasRect rect = Object.Rect ?? Object.Add<CanvasRect>();
        rect.Pivot = Vector2.Zero;
        rect.SizeDelta = Screen.Size / Screen.Scale;
    }
}
