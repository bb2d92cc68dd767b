using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Draws everything below the object once into a texture and then shows that, for as long as it is frozen.</summary>
public sealed class FrozenView : Component, IVisual
{
    [NotStored]
    private Texture? m_image;

    [NotStored]
    private int m_arrivals;

    [NotStored]
    private DrawState m_around;

    public bool IsFrozen { get; set; }

    /// <summary>Takes the picture anew in the next frame.</summary>
    public void Refresh() => Release();

    public void Draw(DrawList list)
    {
        if (!IsFrozen || list.State.Target is not null)
        {
            Release();
            return;
        }

        if (m_image is not null && m_arrivals == Atlas.Arrivals && m_image.Width == (int)Screen.Size.X
            && m_image.Height == (int)Screen.Size.Y)
        {
            Show(list, m_image);
            list.SkipChildren();
            return;
        }

        Release();
        m_arrivals = Atlas.Arrivals;
        m_image = new Texture((int)Screen.Size.X, (int)Screen.Size.Y, TextureUse.Target);
        m_around = list.State;
        list.State.Target = m_image;
        list.State.Tint = Vector4.One;
    }

    public void EndDraw(DrawList list)
    {
        if (m_image is not null && list.State.Target == m_image)
        {
            list.State = m_around;
            Show(list, m_image);
        }
    }

    protected internal override void OnDisabled() => Release();

    /// <summary>The material around has already coloured what the image holds.</summary>
    private static void Show(DrawList list, Texture image)
    {
        list.State.Material = null;
        list.Add(image, new Box(0, 0, image.Width, image.Height), Matrix3x2.Identity, Colour.White);
    }

    private void Release()
    {
        m_image?.Dispose();
        m_image = null;
    }
}
