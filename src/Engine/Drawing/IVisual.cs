namespace BrakmorTolvin.Engine;

/// <summary>
/// A component that takes part in drawing. Objects are drawn in tree order: first an object's own visuals, then its children,
/// then <see cref="EndDraw"/> of the same visuals, which closes what they opened for the children (clipping, fading).
/// </summary>
public interface IVisual
{
    void Draw(DrawList list);

    void EndDraw(DrawList list) { }
}
