using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What is seen of a present: its figure, how it takes a tap, and how it goes.</summary>
public sealed class PresentFigure : Component
{
    private const float HitSeconds = .25f;
    private const float AppearSeconds = .4f;
    private const float SpareWay = 120;
    private const float Hop = 34;

    /// <summary>From the start of an escape until nothing is left.</summary>
    public const float FlightSeconds = 1.5f;

    private Tween m_hit;

    private SceneObject? m_body;

    /// <summary>Drawn when it is first seen.</summary>
    public Func<Joint> Walking { get; set; } = null!;

    /// <summary>Takes the figure's place at the end; it begins at time 0.</summary>
    public Func<Joint> Dying { get; set; } = null!;

    public float DeathSeconds { get; set; } = Critter.DeathSeconds;

    public void Flinch()
    {
        if (m_body is not { } figure)
        {
            return;
        }

        m_hit.Stop();
        m_hit = Tween.Run(this, figure, HitSeconds, static (body, progress) =>
            body.Placement = Critter.Hit(progress >= 1 ? -1 : progress * HitSeconds).Placement, Ease.Linear);
    }

    public void Die()
    {
        m_hit.Stop();
        m_body!.Active = false;
        FigureView.Create(Object, Dying().StartingAt(Time.Now));
    }

    /// <summary>Runs for it, with its present, beyond the edge of the window.</summary>
    public void Flee()
    {
        m_hit.Stop();
        float scale = Object.WorldPlacement.Scale.X;
        Box window = Object.GetAbove<Canvas>()!.Object.Rect!.WorldBox;
        float edge = scale > 0 ? window.Right : window.Left;
        float way = (edge - Object.WorldPosition.X) / scale + SpareWay;
        Tween.Run(this, (Body: m_body!, Way: way), FlightSeconds, static (flight, progress) =>
        {
            float hop = Timing.Swell(MathF.Min(progress * 4, 1)) * Hop;
            flight.Body.Position = new Vector2(flight.Way * Ease.In(progress), -hop);
        }, Ease.Linear);
    }

    /// <summary>Pops up where it begins its way.</summary>
    protected override void OnCreated()
    {
        m_body = FigureView.Create(Object, Walking());
        m_body.Scale = Vector2.Zero;
        m_body.ScaleTo(1, AppearSeconds, Ease.OutBack);

        // A tap may follow soon.
        Atlas.Preload(Dying().AllPictures()).Forget();
    }
}
