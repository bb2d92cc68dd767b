using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Counts a film down and then offers the way out. A player who closes the window meanwhile has seen enough of it.</summary>
public sealed class HouseFilmScreen : Component
{
    private float m_left = HouseFilm.Seconds;
    private int m_shown;

    public Label Countdown { get; set; } = null!;

    /// <summary>The countdown's plate.</summary>
    public SceneObject Clock { get; set; } = null!;

    public QVButton CloseButton { get; set; } = null!;

    /// <summary>However the film ends, it says so once.</summary>
    public event Action? Ended;

    public bool IsOver { get; private set; }

    public void Close()
    {
        if (!IsOver)
        {
            Object.Destroy();
            End();
        }
    }

    protected override void OnCreated() => MainLoop.Quitting += Close;

    protected override void OnDestroyed()
    {
        MainLoop.Quitting -= Close;
        End();
    }

    protected override void OnFrame()
    {
        if (m_left <= 0)
        {
            return;
        }

        m_left -= Time.UnscaledDelta;
        int seconds = (int)MathF.Ceiling(m_left);
        if (m_left <= 0)
        {
            Clock.Active = false;
            CloseButton.Object.Active = true;
        }
        else if (m_shown != seconds)
        {
            m_shown = seconds;
            Countdown.Text = seconds.ToString(CultureInfo.InvariantCulture);
        }
    }

    private void End()
    {
        if (!IsOver)
        {
            IsOver = true;
            Ended?.Invoke();
        }
    }
}
