using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// Slides the screen below its object in, while an image of what it showed before slides out at the other side. So one screen
/// serves for both places.
/// </summary>
public sealed class ScreenSlide : Component, IVisual
{
    private Texture? m_image;

    private DrawState m_around;

    private bool m_isCapturing;

    /// <summary>From 0 to 1 for a slide to the right, to -1 for one to the left. At 0 the image is taken.</summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            bool isMoving = value is not (0 or 1 or -1);
            float way = isMoving ? value - MathF.Sign(value) : 0;
            Object.Rect!.AnchoredPosition = new Vector2(MathF.Round(way * Object.Rect.Width), 0);
            if (!isMoving)
            {
                Release();
                m_isCapturing = value == 0;
            }
        }
    } = 1;

    public void Draw(DrawList list)
    {
        if (m_isCapturing && list.State.Target is null)
        {
            m_image = new Texture((int)Screen.Size.X, (int)Screen.Size.Y, TextureUse.Target);
            m_around = list.State;
            list.State.Target = m_image;
        }
        else if (m_image is not null)
        {
            Show(list, MathF.Round(Progress * m_image.Width));

            // Scenery reaches beyond the window's edges.
            list.Clip(Object.Rect!.WorldBox);
        }
    }

    public void EndDraw(DrawList list)
    {
        if (m_isCapturing && m_image is not null)
        {
            m_isCapturing = false;
            list.State = m_around;
            Show(list, 0);
        }
    }

    protected override void OnDisabled() => Release();

    private void Show(DrawList list, float x) =>
        list.Add(m_image!, new Box(x, 0, x + m_image!.Width, m_image.Height), Matrix3x2.Identity, Colour.White);

    private void Release()
    {
        m_image?.Dispose();
        m_image = null;
    }
}
