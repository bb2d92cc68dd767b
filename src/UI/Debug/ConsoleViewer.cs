using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Shows the last lines of the game's log on the screen. The game itself doesn't use it.</summary>
public sealed class ConsoleViewer : Component
{
    [NotStored]
    private readonly Queue<string> m_logs = [];

    /// <summary>What is shown and hidden.</summary>
    public SceneObject Panel { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public int MaxLogs { get; set; } = 30;

    public void ToggleConsole() => Panel.Active = !Panel.Active;

    protected override void OnCreated()
    {
        Log.Written += OnWritten;
        Log.Info(LogID.UI, "Console Viewer Initialized");
    }

    protected override void OnDestroyed() => Log.Written -= OnWritten;

    /// <summary>Any thread may write to the log.</summary>
    private void OnWritten(LogLevel level, string message) => MainLoop.Post(() => Add(level, message));

    private void Add(LogLevel level, string message)
    {
        if (IsDestroyed)
        {
            return;
        }

        m_logs.Enqueue($"<color=#05F>[{level}]</color> {message}");
        while (m_logs.Count > MaxLogs)
        {
            m_logs.Dequeue();
        }

        Text.Text = string.Join('\n', m_logs);
    }
}
