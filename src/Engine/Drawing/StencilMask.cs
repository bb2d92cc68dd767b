/*
 * Draw marks the picture's shape with one more stencil bit and leaves a state in the list that
 * lets later quads pass only where the bits of this mask and those around it are set. EndDraw
 * clears that bit and puts the earlier state back. It must follow its own Draw, once masks within
 * have ended.
 */
namespace BrakmorTolvin.Engine;

/// <summary>
/// Shows what is below the object only where a picture covers it. Masks can stand within masks, eight deep. The game itself doesn't use it.
/// </summary>
public sealed class StencilMask : Component, IVisual
{
    private static readonly Material s_shape = new("mask");

    [NotStored]
    private Stencil m_around;

    public Picture? Picture { get; set; }

    public void Draw(DrawList list)
    {
        m_around = list.State.Stencil;
        byte outer = m_around.Reference;
        if (Picture is null || outer == 255)
        {
            return;
        }

        // References grow 0, 1, 3, 7 up to 255. Within outer 1, inner is 3 and mark 2: bit 1 is
        // tested, only bit 2 written.
        byte inner = (byte)(outer << 1 | 1);
        byte mark = (byte)(inner ^ outer);
        DrawShape(list, new Stencil(inner, outer == 0 ? StencilCompare.Always : StencilCompare.Equal, StencilAction.Replace, outer, mark,
            true));
        list.State.Stencil = new Stencil(inner, StencilCompare.Equal, StencilAction.Keep, inner, 0);
    }

    public void EndDraw(DrawList list)
    {
        byte inner = list.State.Stencil.Reference;
        // Equal references mean that Draw added no mask.
        if (inner != m_around.Reference)
        {
            byte mark = (byte)(inner ^ m_around.Reference);
            DrawShape(list, new Stencil(inner, StencilCompare.Equal, StencilAction.Zero, inner, mark, true));
            list.State.Stencil = m_around;
        }
    }

    private void DrawShape(DrawList list, Stencil stencil)
    {
        Material? material = list.State.Material;
        list.State.Material = s_shape;
        list.State.Stencil = stencil;
        list.Add(Picture!, Object.World, Colour.White);
        list.State.Material = material;
    }
}
