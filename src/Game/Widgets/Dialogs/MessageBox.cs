using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>What the player can choose in a message box. Choosing always closes the box.</summary>
/// <param name="IsDangerous">What it does can't be undone, so the escape key never means it.</param>
public readonly record struct Answer(string Text, Action? Chosen = null, bool IsDangerous = false);

/// <summary>What a message box says.</summary>
public readonly record struct Message(string Title, string Text, params Answer[] Answers);

/// <summary>A popup with a title, a message and up to three answers. A new message takes the place of one that isn't answered.</summary>
public sealed class MessageBox : Component
{
    private const float TallestMessage = 420;

    private Answer[] m_answers = [];

    private Func<Message>? m_message;

    public Popup Popup { get; set; } = null!;

    public Label TitleText { get; set; } = null!;

    public Label MessageText { get; set; } = null!;

    /// <summary>Who looks over the window's edge, in front of it and behind.</summary>
    public List<SceneObject> Character { get; init; } = [];

    /// <summary>Takes the height that the message needs.</summary>
    public CanvasRect Window { get; set; } = null!;

    /// <summary>The window's height without the message.</summary>
    public float Surround { get; set; }

    /// <summary>The main answer's button comes first.</summary>
    public List<QVButton> Buttons { get; init; } = [];

    /// <summary>Goes up with every message: whoever waits for an answer learns that another message has taken the place.</summary>
    public int MessageCount { get; private set; }

    /// <summary>Without answers the box stays until it is closed by the game.</summary>
    /// <param name="message">Writes the texts, and writes them anew when the language changes.</param>
    public void Show(Func<Message> message)
    {
        m_answers = message().Answers;
        ShowWaiting(message);
    }

    /// <summary>Shows that the player has to wait. Answers of an earlier message are kept.</summary>
    public void ShowWaiting(Func<Message> message)
    {
        m_message = message;
        MessageCount++;
        WriteTexts();
        Popup.OpenPopup();
    }

    /// <summary>Closes the box and tells the answer, which may open the box again.</summary>
    public void Choose(int index)
    {
        Action? chosen = index < m_answers.Length ? m_answers[index].Chosen : null;
        m_answers = [];
        Popup.ClosePopup();
        chosen?.Invoke();
    }

    protected override void OnCreated()
    {
        for (int index = 0; index < Buttons.Count; index++)
        {
            int answer = index;
            Buttons[index].Clicked += () => Choose(answer);
        }
    }

    protected override void OnEnabled() => LocalisationManager.OnLanguageChangedEvent += WriteTexts;

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= WriteTexts;

    private void WriteTexts()
    {
        if (m_message is null)
        {
            return;
        }

        (string title, string message, Answer[] answers) = m_message();
        TitleText.Text = title;
        MessageText.Text = message;
        MessageText.Object.Rect!.SetHeight(message.Length > 0 ? MathF.Min(MessageText.PreferredHeight, TallestMessage) : 0);
        Window.SetHeight(Surround + MessageText.Object.Rect.Height);
        for (int index = 0; index < Buttons.Count; index++)
        {
            Buttons[index].Object.Active = index < answers.Length;
            if (index < answers.Length)
            {
                Buttons[index].Face!.Object.GetBelow<Label>(true)!.Text = answers[index].Text;
                Buttons[index].Get<BackButtonController>()?.Enabled = !answers[index].IsDangerous;
            }
        }
    }
}
