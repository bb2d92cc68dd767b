using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A trough that fills from the left.</summary>
public sealed class ProgressBar : Component
{
    private const float SlideSeconds = .35f;

    private CroppedSprite m_filling = null!;
    private Label? m_label;

    private Tween m_slide;

    /// <summary>The full share, from 0 to 1, shown at once.</summary>
    public float Amount
    {
        get => m_filling.Amount;
        set
        {
            m_slide.Stop();
            m_filling.Amount = value;
        }
    }

    /// <summary>What stands in the middle of the bar; made when first asked for.</summary>
    public Label Label => m_label ??= Object.AddRect("Label").WriteText("",
        TextStyle.On(Theme.TitleBar, MathF.Round(Object.Rect!.Height * .56f)));

    /// <summary>Lets the filling slide to a new share.</summary>
    public void SlideTo(float amount)
    {
        m_slide.Stop();
        m_slide = Tween.Run(this, (Filling: m_filling, From: m_filling.Amount, To: amount), SlideSeconds,
            static (slide, progress) => slide.Filling.Amount = float.Lerp(slide.From, slide.To, progress), Ease.Out);
    }

    /// <summary>Shows another colour, as when a bar is full.</summary>
    public void Paint(uint colour) => m_filling.Picture = Bars.Filling(Object.Rect!.Width, Object.Rect.Height, colour);

    internal static ProgressBar Create(SceneObject item, uint colour, uint trough)
    {
        (float width, float height) = (item.Rect!.Width, item.Rect.Height);
        item.Fill(Bars.Trough(height, trough));
        float inset = Bars.Inset(height);
        CroppedSprite filling = item.AddRect("Filling", inset, inset, 0, 0).Add<CroppedSprite>(sprite =>
            (sprite.Picture, sprite.Amount) = (Bars.Filling(width, height, colour), 0));
        return item.Add<ProgressBar>(bar => bar.m_filling = filling);
    }
}
