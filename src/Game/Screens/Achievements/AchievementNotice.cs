using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Tells the player of each achievement as it is reached, one after the other, and not in the middle of another feast.</summary>
internal sealed class AchievementNotice : Component
{
    private const float Volume = .2f;

    public static readonly Clip Banner = new Clip("achievement", 3.6f)
        .Alpha("Banner", [(0, 0), (.15f, 1), (3.35f, 1), (3.6f, 0)])
        .Y("Banner", [(0, -60), (.35f, 0, Ease.OutBack), (3.3f, 0), (3.6f, -60, Ease.In)]);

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
        bool isBusy = Player.IsPlaying || TolvinUIController.Instance.IsInputBlocked || PopupManager.Instance.IsWindowFilled;
        if (m_waiting.Count > 0 && !isBusy)
        {
            Show(m_waiting.Dequeue());
        }
    }

    private void Add(string id)
    {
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
