using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>
/// Lies over the game until that can be played. The game is drawn beneath it, which gets all its pictures painted; how many of them
/// are done is most of the progress on show.
/// </summary>
public sealed class LoadingScreen : Component
{
    private const double MostSecondsForPictures = 8;
    private const float FadeSeconds = .3f;

    /// <summary>The story begins on a screen of its own, which has come over the rooms by then.</summary>
    private const float StoryArrival = .5f;

    /// <summary>The share of the bar that stands for the loader's steps.</summary>
    private const float StepsShare = .3f;

    private const float BarSpeed = 12;

    private float m_shown;

    private int m_mostWaiting;

    private bool m_isPainting;

    private bool m_isLeaving;

    public GameLoader Loader { get; set; } = null!;

    public SceneObject Scenery { get; set; } = null!;

    public ProgressBar Progress { get; set; } = null!;

    public FadeGroup Fade { get; set; } = null!;

    protected override void OnCreated()
    {
        FigureView.Create(Scenery.AddRect("Origin", 0, 0, 0, 0), LoadingScenery.Figure(EnvironmentVisualsPool.CountNeighbours()));
        Scenery.Scale = new Vector2(MathF.Max(1, Screen.Size.Y / Screen.Scale / Theme.Page.Height));
        Loader.During(GameLoaderState.None, WaitUntilSeen);
        Loader.During(GameLoaderState.TolvinGameControllerStep, WaitForPictures);
        Loader.Revealed += Leave;
    }

    protected override void OnFrame()
    {
        m_shown += (FindProgress() - m_shown) * MathF.Min(Time.UnscaledDelta * BarSpeed, 1);
        Progress.Amount = m_shown;
        Progress.Label.Text = LocalisationManager.Instance.TranslateWithParameter("Misc_Percent", MathF.Round(m_shown * 100));
    }

    private float FindProgress()
    {
        if (m_isLeaving)
        {
            return 1;
        }

        float steps = MathF.Min((float)Loader.LoadState / (float)GameLoaderState.CloudStep, 1) * StepsShare;
        if (!m_isPainting)
        {
            return steps;
        }

        m_mostWaiting = Math.Max(m_mostWaiting, Atlas.Waiting);
        return StepsShare + (1 - StepsShare) * (1 - Atlas.Waiting / (float)Math.Max(m_mostWaiting, 1));
    }

    /// <summary>The loader's work holds frames up, so it begins when the window shows this screen.</summary>
    private static async Task WaitUntilSeen()
    {
        // The first frame asks for the pictures, and the one after the last of them is the first that is shown.
        await Wait.EndOfFrame();
        await Wait.Until(static () => Atlas.Waiting == 0);
        await Wait.NextFrame();
    }

    private async Task WaitForPictures()
    {
        // The first frames ask for the pictures.
        await Wait.Frames(3);
        m_isPainting = true;
        await Task.WhenAny(Wait.Until(static () => Atlas.Waiting == 0), Wait.RealSeconds(MostSecondsForPictures));
    }

    private void Leave()
    {
        if (!m_isLeaving)
        {
            m_isLeaving = true;
            FadeAway().Forget();
        }
    }

    private async Task FadeAway()
    {
        if (TolvinGameController.Exists && TolvinGameController.Instance.State == GameState.Brakmor)
        {
            await Wait.RealSeconds(StoryArrival);
        }

        await Fade.FadeTo(0, FadeSeconds);
        Object.Destroy();
        Atlas.Free(LoadingScenery.Page);
    }
}
