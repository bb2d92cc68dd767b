namespace BrakmorTolvin.Core;

/// <summary>The dialog of a run without a picture: it never shows.</summary>
public sealed class AlertViewPlatform_Stub : IAlertViewPlatform
{
    public void Initialise(AlertViewEventsComponent messageReceiver)
    {
    }

    public void Show(string title, string message, string button0, string? button1, string? button2, bool displayAlways)
    {
    }

    public bool IsVisible() => false;

    public void Hide()
    {
    }
}
