using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Tells where rectangles lie in the window and on other canvases, and moves single edges.</summary>
public static class UIRectUtils
{
    /// <summary>In shares of the window, from its top left corner.</summary>
    public static Box GetViewportRect(CanvasRect rect)
    {
        Box box = rect.WorldBox;
        return new Box(box.Left / Screen.Size.X, box.Top / Screen.Size.Y, box.Right / Screen.Size.X, box.Bottom / Screen.Size.Y);
    }

    /// <summary>In the units of a rectangle that fills the window: the given one, or that of the canvas.</summary>
    public static Box GetCanvasSpaceRect(CanvasRect rect, CanvasRect? scaling = null)
    {
        if (rect.Object.GetAbove<Canvas>() is not { } canvas)
        {
            Log.Error(LogID.UI, "Tutorial Target {0} is not a child of a canvas!", TransformUtils.GetFullPath(rect.Object));
            return default;
        }

        Vector2 size = (scaling ?? canvas.Object.Rect!).Size;
        Box share = GetViewportRect(rect);
        return new Box(share.Left * size.X, share.Top * size.Y, share.Right * size.X, share.Bottom * size.Y);
    }

    /// <summary>Where an object has to be, below the parent that it has, to lie upon another one.</summary>
    public static Vector2 ConvertToUIPosition(SceneObject source, SceneObject destination) =>
        destination.Parent?.ToLocal(source.WorldPosition) ?? source.WorldPosition;

    public static void SetLeft(CanvasRect rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };

    public static void SetTop(CanvasRect rect, float top) => rect.OffsetMin = rect.OffsetMin with { Y = top };

    public static void SetRight(CanvasRect rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    public static void SetBottom(CanvasRect rect, float bottom) => rect.OffsetMax = rect.OffsetMax with { Y = -bottom };
}
