using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Cuts the shape of its own graphics out of the next <see cref="InverseStencilMaskFill"/>, and shows them as well. The game itself doesn't
/// use it: it uses <c>ShadeWithHole</c>.
/// </summary>
public sealed class InverseStencilMaskHole : Component, IGraphicEffect
{
    private static readonly Material s_shape = new("mask");

    [NotStored]
    private bool m_hasWarned;

    /// <summary>The graphics only cut and are not seen themselves.</summary>
    public bool HidesGraphics { get; set; }

    void IGraphicEffect.Begin(ref DrawState state)
    {
        byte around = state.Stencil.Reference;
        if (around > 127)
        {
            if (!m_hasWarned)
            {
                m_hasWarned = true;
                Log.Error(LogID.UI, "Attempting to use a stencil mask with depth > 8");
            }

            return;
        }

        byte marked = (byte)(around << 1 | 1);
        state.Material ??= s_shape;
        state.Stencil = new Stencil(
            marked, around == 0 ? StencilCompare.Always : StencilCompare.Equal, StencilAction.Replace, around, marked, HidesGraphics);
    }
}

/// <summary>A colour over the whole rectangle but for the holes that were cut before it. After that the holes are closed again.</summary>
public sealed class InverseStencilMaskFill : Component, IVisual, IColoured
{
    [NotStored]
    private Stencil m_around;

    public Colour Colour { get; set; } = Colour.White;

    public void Draw(DrawList list)
    {
        m_around = list.State.Stencil;
        byte around = m_around.Reference;
        byte marked = (byte)(around << 1 | 1);
        list.State.Stencil = new Stencil(around, StencilCompare.Equal, StencilAction.Keep, marked, 0);
        SolidBox.Draw(list, Object.Rect!.Box, Object.World, Colour);
    }

    public void EndDraw(DrawList list)
    {
        byte around = m_around.Reference;
        byte marked = (byte)(around << 1 | 1);
        list.State.Stencil = new Stencil(around, around == 0 ? StencilCompare.Always : StencilCompare.Equal, StencilAction.Replace, around,
            marked, true);
        SolidBox.Draw(list, Object.Rect!.Box, Object.World, Colour.White);
        list.State.Stencil = m_around;
    }
}
