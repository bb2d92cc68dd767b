/*
 * Tests the boxes that ask or tell the player something: message popups, alerts, web pages, the
 * saving alert and the loading tips. A typical test opens a box, lets frames pass with Settle,
 * presses a button by index with Press or by caption with ClickText, and settles again before it
 * looks at the outcome. Callbacks write into m_answers, so one list shows which answers came, how
 * often and in what order. Successive questions go through the one MessagePopup.Instance, so a
 * second question has to survive the closing of the first.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class DialogTests : ScreenTest
{
    private readonly List<string> m_answers = [];

    public DialogTests() => RunFrame();

    [Theory]
    [InlineData(0, "yes", "Yes")]
    [InlineData(1, "no", "No")]
    public void Tells_the_answer_once(int button, string answer, string text)
    {
        MessagePopup.ShowMessage("Dialog_Quit_Game_Message", "Dialog_Quit_Game_Title", true, onYes: () => m_answers.Add("yes"), onNo: () =>
            m_answers.Add("no"));
        Settle();
        QVButton pressed = MessagePopup.Instance.Box.Buttons[button];
        Assert.Equal(text, pressed.Object.GetBelow<Label>()!.Text);

        // No frame passes between the two presses, so the second reaches a box that has just been
        // answered. It must add nothing to the list.
        pressed.OnPointerClick();
        pressed.OnPointerClick();
        Settle();

        Assert.Equal([answer], m_answers);
        Assert.False(MessagePopup.Instance.Popup.Object.Active);
    }

    [Fact]
    public async Task Follows_the_language_while_it_is_open()
    {
        MessagePopup.ShowMessage("Dialog_Quit_Game_Message", "Dialog_Quit_Game_Title", true, onNo: () => m_answers.Add("no"));
        Settle();
        // The box is not shown again after this, so title and buttons have to translate themselves
        // in place, and the callback for button 1 has to outlive the change.
        await LocalisationManager.Instance.ChangeLanguage("german");
        MessageBox box = MessagePopup.Instance.Box;
        Assert.Equal(("Gehst du schon?", "Nein"), (box.TitleText.Text, box.Buttons[1].Object.GetBelow<Label>()!.Text));

        Press(1);
        Assert.Equal(["no"], m_answers);
    }

    [Fact]
    public void An_answer_can_open_the_next_question()
    {
        // The inner call runs inside the callback of the first answer, while that question is
        // still being dealt with. If closing the first took the popup down afterwards, the second
        // question would vanish unanswered.
        MessagePopup.ShowMessage("Misc_Ok", "Misc_Ok", false, onYes: () =>
            MessagePopup.ShowMessage("Misc_No", "Misc_No", false, onYes: () => m_answers.Add("second")));
        Settle();
        Press(0);
        Settle();
        Assert.True(MessagePopup.Instance.Popup.Object.Active);

        Press(0);
        Settle();
        Assert.Equal(["second"], m_answers);
        Assert.False(MessagePopup.Instance.Popup.Object.Active);
    }

    [Fact]
    public void Escape_means_no_and_does_nothing_while_the_player_has_to_wait()
    {
        MessagePopup.ShowMessage("Misc_Ok", "Misc_Ok", true, onYes: () => m_answers.Add("yes"), onNo: () => m_answers.Add("no"));
        Settle();
        // The back button gives the same answer as button 1, so onNo runs and onYes doesn't.
        Assert.True(TolvinUIController.Instance.PressBackButton());
        Settle();
        Assert.Equal(["no"], m_answers);

        MessagePopup.ShowLoadingScreen();
        Settle();
        // The press still counts as handled, but the loading screen stays until CloseLoadingScreen
        // is called.
        Assert.True(TolvinUIController.Instance.PressBackButton());
        Assert.True(MessagePopup.Instance.Popup.Object.Active);
        MessagePopup.CloseLoadingScreen();
        Settle();
        Assert.False(MessagePopup.Instance.Popup.Object.Active);
    }

    [Fact]
    public void Alerts_and_pages_of_the_libraries_show_as_boxes()
    {
        AlertView.CreatePlatform = static () => new GameAlertView();
        var alert = new AlertView(Top);
        // The index counts from 0, so a click on "Three" is heard as "alert 2".
        alert.ButtonPressed += index => m_answers.Add("alert " + index);
        alert.Show("Title", "Message", "One", "Two", "Three");
        Settle();
        Assert.True(alert.IsVisible());
        ClickText("Three");
        Settle();
        Assert.False(alert.IsVisible());

        WebView.CreatePlatform = static setup => new GameWebView(setup);
        // Stands in for the real launch and reports success, so that no browser starts during the
        // test.
        Browser.Launch = static _ => true;
        var page = new WebView("");
        page.WebViewClosed += () => m_answers.Add("closed");
        page.Load(new Uri("https://example.com/"));
        page.Show();
        Settle();
        Assert.True(page.Loaded);
        ClickText("OK");
        Settle();
        Assert.Equal(["alert 2", "closed"], m_answers);
    }

    [Fact]
    public void The_player_learns_when_progress_cannot_be_saved_and_when_it_is_again()
    {
        AlertView.CreatePlatform = static () => new GameAlertView();
        string folder = DataFolder.Path;
        // A file takes the place of the folder, so nothing can be written below that path and
        // saving has to fail.
        Directory.Delete(folder, true);
        File.WriteAllText(folder, "");
        KeyValueStorage.Abandon();
        KeyValueStorage.SetValue("Number", 1);
        Top.Add<SavingAlert>();
        Settle();
        ClickText("OK");
        Settle();
        Assert.False(IsShown("Progress isn't being saved"));

        File.Delete(folder);
        Directory.CreateDirectory(folder);
        KeyValueStorage.Flush();
        KeyValueStorage.Close();
        Settle();
        Assert.False(IsShown("Saved again"));
        // The good news is not there yet after Settle. It has to appear within 16 further frames
        // of one second each.
        RunFrames(16, 1);
        Assert.True(IsShown("Saved again"));

        static bool IsShown(string title) => Scenes.FindAll<Label>().Any(label => label.Text == title);
    }

    [Fact]
    public void Tips_come_in_rounds_without_a_repeat()
    {
        Label label = Layer.Text(0, 0, 400, 40, "", TextStyle.Body);
        label.Object.Add<UILocalise>();
        // The limit of 1 is below the 1.1 seconds of a frame in the loop, so each frame brings the
        // next tip.
        label.Object.Add<LoadingText>(static text => text.MaxElapsedTime = 1);
        List<string> tips = [];
        for (int tip = 0; tip < LoadingText.MaxNumLoadingTips * 2; tip++)
        {
            tips.Add(label.Text);
            RunFrame(1.1);
        }

        Assert.Equal(LoadingText.MaxNumLoadingTips, tips.Distinct().Count());
        // The cut at 15 has to match MaxNumLoadingTips. Two equal halves with 15 different tips
        // between them mean that neither half repeats one.
        Assert.Equal(tips[..15], tips[15..]);
    }

    private static void Press(int button) => MessagePopup.Instance.Box.Buttons[button].OnPointerClick();

    private void ClickText(string text)
    {
        // Last takes the final match when a text occurs more than once, and throws when there is
        // none.
        Label label = Scenes.FindAll<Label>().Last(label => label.Text == text);
        System.Numerics.Vector2 place = label.Object.Rect!.WorldBox.Centre;
        Click(place.X, place.Y);
    }

    private void Settle() => RunFrames(32);
}
