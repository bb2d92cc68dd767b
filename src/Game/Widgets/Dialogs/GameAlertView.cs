/*
 * Turns an alert into a message in a PassingBox and reports the chosen button to the receiver as
 * the text of its index. Initialise has to come before an answer is chosen, or nobody is told.
 */
using System.Globalization;

namespace BrakmorTolvin.Game;

/// <summary>Shows the alerts of the libraries as the game's own message boxes.</summary>
public sealed class GameAlertView : IAlertViewPlatform
{
    private readonly PassingBox m_box = new();
    private AlertViewEventsComponent? m_receiver;

    public void Initialise(AlertViewEventsComponent messageReceiver) => m_receiver = messageReceiver;

    public void Show(string title, string message, string button0, string? button1, string? button2, bool displayAlways)
    {
        string?[] buttons = [button0, button1, button2];
        // OfType drops the null texts, so an alert with only button0 gets a single answer, which
        // reports "0".
        m_box.Show(() => new Message(title, message,
            [.. buttons.OfType<string>().Select((text, index) => new Answer(text, () => Tell(index)))]));
    }

    public bool IsVisible() => m_box.IsVisible;

    public void Hide() => m_box.Hide();

    private void Tell(int index)
    {
        if (m_receiver.IsAlive())
        {
            m_receiver.OnAlertResponse(index.ToString(CultureInfo.InvariantCulture));
        }
    }
}
