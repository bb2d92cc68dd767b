using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Shows the mascot as the ends of the world have left him; he is drawn anew when another one has happened.</summary>
public sealed class MascotEvolution : Component
{
    [NotStored]
    private RaccoonStage? m_shown;

    [NotStored]
    private SceneObject? m_figure;

    /// <summary>Draws him in the pose and size that the place needs.</summary>
    public Func<RaccoonStage, Joint> Draw { get; set; } = static stage => Raccoon.Figure(new RaccoonPose { Stage = stage });

    /// <summary>In the story that opens the game he is his old self, whatever came after.</summary>
    public static RaccoonStage GetCurrentDefinition() => TutorialManager.Instance.IsComplete(TutorialType.CauseBrakmor)
        ? RaccoonStage.After(TolvinGameController.Instance.LifeTimeResets)
        : RaccoonStage.All[0];

    public void Refresh()
    {
        RaccoonStage stage = GetCurrentDefinition();
        if (m_shown == stage)
        {
            return;
        }

        m_shown = stage;
        m_figure?.Destroy();
        m_figure = FigureView.Create(Object, Draw(stage));
    }

    protected override void OnEnabled() => Refresh();
}
