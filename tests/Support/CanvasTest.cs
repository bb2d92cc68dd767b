using System.Numerics;

namespace BrakmorTolvin.Tests;

/// <summary>Offers a canvas in a window of the design size, so that design units and window pixels are the same.</summary>
public abstract class CanvasTest : EngineTest
{
    protected CanvasTest()
    {
        Screen.SetSize(720, 1280);
        Top = Engine.Canvas.Create("Top");
    }

    protected SceneObject Top { get; }

    protected void Point(float x, float y, bool isDown = false)
    {
        Pointer.Feed(new PointerInput(new Vector2(x, y), isDown));
        RunFrame();
    }

    protected void Click(float x, float y)
    {
        Point(x, y, true);
        Point(x, y);
    }
}
