namespace BrakmorTolvin.Core;

/// <summary>Draws the dialog of one <see cref="AlertView"/>.</summary>
public interface IAlertViewPlatform
{
    /// <summary>Hands over who hears of a pressed button: its index as a text.</summary>
    void Initialise(AlertViewEventsComponent messageReceiver);

    /// <param name="displayAlways">The dialog stays until a button is pressed.</param>
    void Show(string title, string message, string button0, string? button1, string? button2, bool displayAlways);

    bool IsVisible();

    void Hide();
}
