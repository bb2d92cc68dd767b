/*
 * Queues the achievements that LocalSocialPlatform.Reached announces and shows them on a banner.
 * The event merely adds to the queue; OnFrame takes the next one out once the clip has stopped and
 * neither blocked input nor a popup stands in the way, then Show fills the banner and starts the
 * clip. The event is static, so the subscription made in OnCreated has to be undone in
 * OnDestroyed, or it would keep a destroyed component referenced.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// Tells the player of each achievement as it is reached, one after the other, and neither over a window nor in the middle of another feast.
/// </summary>
public sealed class AchievementNotice : Component
{
    private const float Volume = .2f;

    /// <summary>When the banner begins to leave.</summary>
    private const float End = 3.3f;

    public static readonly Clip Banner = new Clip("achievement", End + .3f)
        .Alpha("Banner", [(0, 0), (.15f, 1), (End + .05f, 1), (End + .3f, 0)])
        .Y("Banner", [(0, -60), (.35f, 0, Ease.OutBack), (End, 0), (End + .3f, -60, Ease.In)]);

    private readonly Queue<Achievement> m_waiting = [];

    public ClipPlayer Player { get; set; } = null!;

    public SceneObject Tile { get; set; } = null!;

    public Label Name { get; set; } = null!;

    public Label Text { get; set; } = null!;

    protected override void OnCreated()
    {
        LocalSocialPlatform.Reached += Add;
        Player.Sample(Banner.Name, 0);
    }

    protected override void OnDestroyed() => LocalSocialPlatform.Reached -= Add;

    protected override void OnFrame()
    {
        PopupManager popups = PopupManager.Instance;
        if (Player.IsPlaying && popups.IsGameCovered)
        {
            // Skips the rest of the waiting time: a banner at 1.0 s jumps to 3.3 s and leaves,
            // while one at 3.4 s is already leaving and isn't set back.
            ClipState banner = Player[Banner.Name]!;
            banner.Time = MathF.Max(banner.Time, End);
        }

        bool isBusy = Player.IsPlaying || TolvinUIController.Instance.IsInputBlocked || popups.IsWindowFilled || popups.IsGameCovered;
        if (m_waiting.Count > 0 && !isBusy)
        {
            Show(m_waiting.Dequeue());
        }
    }

    private void Add(string id)
    {
        // An id that Find doesn't know is dropped without a notice.
        if (Achievement.Find(id) is { } achievement)
        {
            m_waiting.Enqueue(achievement);
        }
    }

    private void Show(Achievement achievement)
    {
        Tile.ShowOnTile(achievement.Icon, achievement.Colour);
        Name.Text = achievement.Name;
        Text.Text = achievement.Text;
        Player.Play();
        TolvinSound.silverTrophy.Play(Volume);
    }
}
