using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A modal dialog with a title, a message and up to three buttons.</summary>
public sealed class AlertView
{
    internal static readonly int AlertViewCategory = ConsoleLog.CreateCategory("AlertView");

    private static int s_alertViewCount;

    private readonly IAlertViewPlatform m_alertView = CreatePlatform();

    /// <summary>The dialog lives as long as <paramref name="parentObject"/>.</summary>
    public AlertView(SceneObject parentObject)
    {
        s_alertViewCount++;
        var listener = new SceneObject("AlertViewListener_" + s_alertViewCount, parentObject);
        m_alertView.Initialise(listener.Add<AlertViewEventsComponent>(component => component.AlertView = this));
    }

    /// <summary>Gives the index of the button, from 0.</summary>
    public event Action<int>? ButtonPressed;

    /// <summary>How the dialogs of this run are drawn; the program sets it before the first one is made.</summary>
    public static Func<IAlertViewPlatform> CreatePlatform { get; set; } = static () => new AlertViewPlatform_Stub();

    public void Show(string title, string message, string button0, string? button1 = null, string? button2 = null) =>
        m_alertView.Show(title, message, button0, button1, button2, false);

    /// <summary>Shows a dialog that can only be left by its button.</summary>
    public void ShowAlways(string title, string message, string button0) => m_alertView.Show(title, message, button0, null, null, true);

    public bool IsVisible() => m_alertView.IsVisible();

    public void Hide() => m_alertView.Hide();

    public void OnResponseCode(int responseCode)
    {
        if (responseCode is >= 0 and <= 2)
        {
            ButtonPressed?.Invoke(responseCode);
        }
        else
        {
            Log.Info(AlertViewCategory, "Unrecognised AlertView Response Code: {0}", responseCode);
        }
    }
}
