namespace BrakmorTolvin.Engine;

public sealed partial class SceneObject
{
    /// <summary>Adds a child with a rectangle, measured from this object's top left corner.</summary>
    public SceneObject AddRect(string name, float x, float y, float width, float height)
    {
        var child = new SceneObject(name, this);
        child.Add<CanvasRect>().Place(x, y, width, height);
        return child;
    }

    /// <summary>Adds a child with a rectangle that fills this object, or is placed as told.</summary>
    public SceneObject AddRect(string name, Action<CanvasRect>? place = null)
    {
        var child = new SceneObject(name, this);
        CanvasRect rect = child.Add<CanvasRect>();
        if (place is null)
        {
            rect.Stretch();
        }
        else
        {
            place(rect);
        }

        return child;
    }
}
