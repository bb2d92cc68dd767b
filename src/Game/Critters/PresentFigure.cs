using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What is seen of a present: its figure, how it takes a tap, and how it goes.</summary>
public sealed class PresentFigure : Component
{
    private const float HitSeconds = .25f;

    [NotStored]
    private Tween m_hit;

    public SceneObject Body { get; set; } = null!;

    /// <summary>Takes the figure's place at the end; it begins at time 0.</summary>
    public Func<Joint> Dying { get; set; } = null!;

    public float DeathSeconds { get; set; } = Critter.DeathSeconds;

    public void Flinch()
    {
        m_hit.Stop();
        m_hit = Tween.Run(this, Body, HitSeconds, static (body, progress) =>
            body.Placement = Critter.Hit(progress >= 1 ? -1 : progress * HitSeconds).Placement, Ease.Linear);
    }

    public void Die()
    {
        m_hit.Stop();
        Body.Active = false;
        FigureView.Create(Object, Dying().StartingAt(Time.Now));
    }
}
