namespace BrakmorTolvin.Game;

/// <summary>Slides the main screen away while at least one popup takes its place.</summary>
public sealed class MainScreenAnimation : Component
{
    private Tween m_slide;

    private int m_HideCount;
    private float m_OnScreenPosition;

    /// <summary>What is switched off once it is out of sight.</summary>
    public SceneObject? Content { get; set; }

    public Func<float, float> Curve { get; set; } = Ease.Smooth;

    /// <summary>How far to the side the screen goes.</summary>
    public float Distance { get; set; }

    /// <summary>Seconds for a slide.</summary>
    public float MaxTime { get; set; } = .3f;

    /// <summary>Asks for the screen to be hidden.</summary>
    public void PlayExitAnimation()
    {
        m_HideCount++;
        Slide(m_OnScreenPosition + Distance);
    }

    /// <summary>Takes one request back; the screen returns with the last of them.</summary>
    public void PlayEnterAnimation()
    {
        m_HideCount = Math.Max(m_HideCount - 1, 0);
        if (m_HideCount == 0)
        {
            Slide(m_OnScreenPosition);
        }
    }

    protected override void OnCreated() => m_OnScreenPosition = Object.Rect!.AnchoredPosition.X;

    private void Slide(float to)
    {
        m_slide.Stop();
        Content?.Active = true;
        m_slide = Tween.Run(this, (Screen: this, From: Object.Rect!.AnchoredPosition.X, To: to), MaxTime,
            static (slide, progress) => slide.Screen.MoveTo(float.Lerp(slide.From, slide.To, progress), progress >= 1), Curve);
    }

    private void MoveTo(float x, bool isAtEnd)
    {
        Object.Rect!.AnchoredPosition = Object.Rect.AnchoredPosition with { X = x };
        if (isAtEnd && m_HideCount > 0)
        {
            Content?.Active = false;
        }
    }
}
