using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Runs a film of the end of the world once, and tells the screen of its moments.</summary>
public sealed class CataclysmEffect : Component
{
    [NotStored]
    private double m_start;

    [NotStored]
    private bool m_hasSwapped;

    public BrakmorScreenController Controller { get; set; } = null!;

    public Ending Film { get; set; } = null!;

    public static void Create(SceneObject locator, CataclysmFilm scenario, BrakmorScreenController controller)
    {
        SceneObject film = locator.Figure(0, 0, scenario.LoadedTemplate!.StartingAt(Time.Now));
        film.Add<CataclysmEffect>(effect => (effect.Film, effect.Controller) = (scenario.Film, controller));
    }

    public void SwapEnvironments() => Controller.SwapEnvironments();

    public void OnAnimationComplete() => Controller.OnBrakmorAnimationComplete();

    protected override void OnCreated() => m_start = Time.Now;

    protected override void OnFrame()
    {
        double time = Time.Now - m_start;
        if (!m_hasSwapped && time >= Film.Whiteout)
        {
            m_hasSwapped = true;
            SwapEnvironments();
        }

        if (time >= Film.Duration)
        {
            Enabled = false;
            OnAnimationComplete();
        }
    }
}
