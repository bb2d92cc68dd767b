namespace BrakmorTolvin.Game;

/// <content>
/// Who has seen a world end before can hurry with a click: first the film, then the counting of the reward. Everything is still shown.
/// </content>
public sealed partial class BrakmorScreenController
{
    private const float HurriedPace = 3;

    private CataclysmEffect? m_film;

    /// <summary>Takes the click, over the shield that keeps all others away.</summary>
    public SceneObject HurryArea { get; set; } = null!;

    public void Hurry()
    {
        SetPace(HurriedPace);
        Reward.Finish();
    }

    private void SetPace(float pace)
    {
        Animator.Speed = pace;
        m_film?.Pace = pace;
        m_sounds.SetFilmPace(pace);
    }
}
