/*
 * Keeps the clock of one showing, which both the drawn figure and the two calls to the controller
 * follow. Create hangs the scenery below the effect and lets it read that clock, so a figure made
 * anew for a resized window goes on at the same moment.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Runs a film of the end of the world once, and tells the screen of its moments.</summary>
public sealed class CataclysmEffect : Component
{
    /// <summary>
    /// Time within the film, not on the wall: at a Pace of 2 it runs twice as fast.
    /// </summary>
    private double m_time;

    private bool m_hasSwapped;

    public BrakmorScreenController Controller { get; set; } = null!;

    public Ending Film { get; set; } = null!;

    /// <summary>1 is the film's own.</summary>
    public float Pace { get; set; } = 1;

    public static CataclysmEffect Create(SceneObject locator, CataclysmFilm scenario, BrakmorScreenController controller)
    {
        SceneObject place = locator.AddRect("Film", 0, 0, 0, 0);
        CataclysmEffect effect = place.Add<CataclysmEffect>(effect => (effect.Film, effect.Controller) = (scenario.Film, controller));
        ChangingFigure.CreateScenery(place, "Scenery", _ => scenario.FitToWindow().Following(_ => effect.m_time));
        return effect;
    }

    public void SwapEnvironments() => Controller.SwapEnvironments();

    public void OnAnimationComplete() => Controller.OnBrakmorAnimationComplete();

    protected override void OnFrame()
    {
        m_time += Time.Delta * Pace;
        // A long frame can pass both moments at once; the swap still comes before the end.
        if (!m_hasSwapped && m_time >= Film.Whiteout)
        {
            m_hasSwapped = true;
            SwapEnvironments();
        }

        if (m_time >= Film.Duration)
        {
            // Switched off before the controller hears of it, so that no further frame reports the
            // end again.
            Enabled = false;
            OnAnimationComplete();
        }
    }
}
