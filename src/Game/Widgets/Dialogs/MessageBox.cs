using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>What the player can choose in a message box. Choosing always closes the box.</summary>
/// <param name="IsDangerous">What it does can't be undone, so the escape key never means it.</param>
public readonly record struct Answer(string Text, Action? Chosen = null, bool IsDangerous = false);

/// <summary>A popup with a title, a message and up to three answers. A new message takes the place of one that isn't answered.</summary>
public sealed class MessageBox : Component
{
    private const float TallestMessage = 420;

    [NotStored]
    private Answer[] m_answers = [];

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

    /// <summary>Shows ready texts. Without answers the box stays until it is closed by the game.</summary>
    public void Show(string title, string message, params Answer[] answers)
    {
        m_answers = answers;
        ShowTexts(title, message, answers.Length);
        for (int index = 0; index < answers.Length; index++)
        {
            Buttons[index].Face!.Object.GetBelow<Label>(true)!.Text = answers[index].Text;
            Buttons[index].Get<BackButtonController>()?.Enabled = !answers[index].IsDangerous;
        }

        Popup.OpenPopup();
    }

    /// <summary>Shows that the player has to wait. Answers of an earlier message are kept.</summary>
    public void ShowWaiting(string title, string message)
    {
        ShowTexts(title, message, 0);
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

    private void ShowTexts(string title, string message, int answers)
    {
        TitleText.Text = title;
        MessageText.Text = message;
        MessageText.Object.Rect!.SetHeight(message.Length > 0 ? MathF.Min(MessageText.PreferredHeight, TallestMessage) : 0);
        Window.SetHeight(Surround + MessageText.Object.Rect.Height);
        for (int index = 0; index < Buttons.Count; index++)
        {
            Buttons[index].Object.Active = index < answers;
        }
    }
}
