using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Game;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Preview;

/// <summary>One start of the game in one language, on a clock and in a data folder of its own.</summary>
internal sealed class Showing : IDisposable
{
    private static readonly TimeSpan s_frame = TimeSpan.FromSeconds(1 / 60.0);

    private readonly StepClock m_clock = new();
    private double m_passed;

    public Showing(string scene, string language)
    {
        Time.Clock = m_clock;
        DataFolder.Path = Directory.CreateTempSubdirectory("preview-").FullName;
        DefaultSave.Instance.SetString(LocalisationManager.LANGUAGE_KEY, language);
        MainLoop.Start();
        Composer.Compose();
        SoundBank.Source = null;
        TutorialManager.IsGuiding = false;
        PreviewScenes.Register();
        Scenes.Load(scene);
    }

    public void Run(double until)
    {
        for (; m_passed < until; m_passed += s_frame.TotalSeconds)
        {
            m_clock.Advance(s_frame);
            MainLoop.RunFrame();
            MainLoop.EndFrame();

            // Work on other threads, such as loading, goes by the real clock.
            Thread.Sleep(1);
        }
    }

    public Screenshot TakePicture()
    {
        Atlas.PaintsAtOnce = true;
        Graphics.DrawFrame();
        while (Atlas.Waiting > 0)
        {
            // Something was asked for earlier, and is being painted elsewhere.
            Thread.Sleep(5);
            Graphics.DrawFrame();
        }

        return new Screenshot((int)Screen.Size.X, (int)Screen.Size.Y, Graphics.Device.Read(null));
    }

    public void Dispose()
    {
        MainLoop.Stop();
        KeyValueStorage.Abandon();
        DefaultSave.Abandon();
        Directory.Delete(DataFolder.Path, recursive: true);
    }
}
