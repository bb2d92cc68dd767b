/*
 * Shows two columns of the same four facts, the player's and a friend's, above a running countdown
 * and a button to share. Compose builds it once and gives the component its labels and faces;
 * ShowPopup then fills them for a friend and opens the popup. The records and the time from that
 * call are kept, because the countdown reads the time in every frame and sharing needs both
 * records later.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Sets the player beside a friend, and counts down to the friend's next gold.</summary>
public sealed class FriendComparePopup : SingletonInstance<FriendComparePopup>
{
    private const float Width = 620;
    private const float Height = 668;
    /// <summary>
    /// Two columns and the margins of 28 leave 620 - 56 - 540 = 24 between them.
    /// </summary>
    private const float ColumnWidth = 270;

    private const float FaceSize = 84;

    /// <summary>
    /// Before the first ShowPopup this is the earliest possible date, which the countdown shows as
    /// 0.
    /// </summary>
    private DateTime m_nextGoldTime;
    private FacebookFriend m_friend = null!;
    private FacebookFriend m_you = null!;

    public Popup Popup { get; set; } = null!;

    /// <summary>Name, earnings, mutants and ended worlds, from top to bottom.</summary>
    public IReadOnlyList<Label> UserData { get; set; } = [];

    public IReadOnlyList<Label> FriendData { get; set; } = [];

    public FriendFace UserFace { get; set; } = null!;

    public FriendFace FriendsFace { get; set; } = null!;

    public Label TimerText { get; set; } = null!;

    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup("FriendComparePopup", Width, Height, "SpaceBase_Name", Icon.Heart);
        (FriendFace yourFace, Label[] you) = AddColumn(window.Page, 28);
        (FriendFace friendsFace, Label[] friend) = AddColumn(window.Page, Width - 28 - ColumnWidth);
        // Starts 18 below the columns, which end at 22 + 374 = 396.
        Label timer = window.Page.AddRect("Timer", 28, 414, Width - 56, 52).IconText(Icon.Clock, null, new TextStyle(32, Theme.Ink));
        FriendComparePopup compare = popup.Object.Add<FriendComparePopup>(compare =>
        {
            (compare.Popup, compare.UserData, compare.FriendData, compare.TimerText) = (popup, you, friend, timer);
            (compare.UserFace, compare.FriendsFace) = (yourFace, friendsFace);
        });
        window.Page.Button(28, 476, Width - 56, 72, Theme.Green, "Oddball_Share", compare.ShareFriendCompare, Icon.Share, 28);
    }

    public void ShowPopup(FacebookFriend friend, FacebookFriend you, DateTime nextGoldTime)
    {
        (m_friend, m_you, m_nextGoldTime) = (friend, you, nextGoldTime);
        UserFace.Show(you);
        FriendsFace.Show(friend);
        // The player's numbers come from the running game and not from the record passed in. The
        // copy made by "with" serves the labels alone; m_you keeps the record as it came.
        Fill(UserData, you with
        {
            Brakmor = TolvinGameController.Instance.LifeTimeResets,
            Mutants = InvestorManager.Instance.LifeTimeInvestorsEarned,
            LifetimeEarnings = TolvinGameController.Instance.LifeTimeEarnings,
        });
        Fill(FriendData, friend);
        Popup.OpenPopup();
    }

    /// <summary>
    /// Takes the texts from the labels, so what is shared matches what the popup shows, in its
    /// language and rounding. It needs ShowPopup to have run, which sets the two records.
    /// </summary>
    public void ShareFriendCompare() => SocialShareManager.Instance.DoFriendComparerShare(
        (m_you, [.. UserData.Select(static label => label.Text)]), (m_friend, [.. FriendData.Select(static label => label.Text)]));

    /// <summary>
    /// Held at 0 once the time has passed, as the difference then turns negative.
    /// </summary>
    protected override void OnFrame() =>
        TimerText.Text = TolvinHelpers.DoubleToTime(Math.Max((m_nextGoldTime - Time.UtcNow).TotalSeconds, 0));

    /// <summary>
    /// Builds a face with four empty labels under it, in the order that Fill expects. They begin at
    /// 106, 171, 236 and 301, each 54 high, so the last ends at 355 in a well of 374.
    /// </summary>
    private static (FriendFace Face, Label[] Texts) AddColumn(SceneObject page, float x)
    {
        SceneObject column = page.Well(x, 22, ColumnWidth, 374);
        // Lies at the centre of the face and is made before it, so it can be seen for as long as
        // the face has no picture.
        column.Icon(ColumnWidth / 2, 18 + FaceSize / 2, FaceSize * .7f, Icon.Heart);
        var face = FriendFace.Compose(column, ColumnWidth / 2, 18 + FaceSize / 2, FaceSize);
        TextStyle style = new(23, Theme.Ink, UI.TextAnchor.MiddleCentre);
        return (face, [.. Enumerable.Range(0, 4).Select(row =>
            column.Text(12, 106 + row * 65, ColumnWidth - 24, 54, "", row == 0 ? style with { Size = 30 } : style))]);
    }

    /// <summary>
    /// Goes by position: the column must have at least four labels, or the index throws.
    /// </summary>
    private static void Fill(IReadOnlyList<Label> column, FacebookFriend player)
    {
        LocalisationManager texts = LocalisationManager.Instance;
        // The first label has the larger type, 30 against 23, since it holds the name.
        column[0].Text = player.Username;
        column[1].Text = TolvinHelpers.DescribeAmount(player.LifetimeEarnings, false);
        column[2].Text = texts.TranslateWithParameter("Social_Mutants", TolvinHelpers.DescribeAmount(player.Mutants, false));
        column[3].Text = texts.TranslateWithParameter("Social_Brakmors", player.Brakmor);
    }
}
