using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Shows a figure that depends on one number, such as the window's width in pages. It is made anew for another number when it comes on
/// show, and when the window changes.
/// </summary>
public sealed class ChangingFigure : Component
{
    private int? m_shown;

    public Func<int> Number { get; set; } = static () => 0;

    public Func<int, Joint> Compose { get; set; } = static _ => Joint.Group();

    /// <summary>Adds scenery that reaches from one side of the window to the other.</summary>
    public static SceneObject CreateScenery(SceneObject parent, string name, Func<int, Joint> compose) =>
        Create(parent, name, EnvironmentVisualsPool.CountNeighbours, compose);

    protected override void OnEnabled()
    {
        Screen.Resized += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => Screen.Resized -= Refresh;

    private void Refresh()
    {
        int number = Number();
        if (m_shown == number)
        {
            return;
        }

        m_shown = number;
        Object.DestroyChildrenNow();

        FigureView.Create(Object, Compose(number));
    }

    private static SceneObject Create(SceneObject parent, string name, Func<int> number, Func<int, Joint> compose)
    {
        SceneObject item = parent.AddRect(name, 0, 0, 0, 0);
        item.Add<ChangingFigure>(figure => (figure.Number, figure.Compose) = (number, compose));
        return item;
    }
}
