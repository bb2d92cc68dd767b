using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Shows the mascot as the ends of the world have left him. He is drawn anew when he comes on show after another one.</summary>
public sealed class MascotEvolution : Component
{
    private RaccoonStage? m_shown;

    /// <summary>Draws him in the pose that the place needs, with whoever stands beside him.</summary>
    public Func<RaccoonStage, Joint> Draw { get; set; } = static stage => Raccoon.Figure(new RaccoonPose { Stage = stage });

    public float Size { get; set; } = 1;

    /// <summary>In the story that opens the game he is his old self, whatever came after. So he is where no game could be loaded.</summary>
    public static RaccoonStage GetCurrentDefinition() =>
        TutorialManager.Exists && TutorialManager.Instance.IsComplete(TutorialType.CauseBrakmor)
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
        Object.DestroyChildrenNow();

        FigureView.Create(Object, Draw(stage), Size);
    }

    protected override void OnEnabled() => Refresh();
}
