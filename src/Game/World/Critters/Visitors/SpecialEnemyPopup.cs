using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The card that a special visitor leaves: a text, his picture, and a link that is shown in full before anything opens.</summary>
public sealed class SpecialEnemyPopup : SingletonInstance<SpecialEnemyPopup>
{
    private const float FigureSize = 1.5f;

    private VisitorData? m_visitor;

    /// <summary>
    /// The player sees a card (true) or follows its link (false). Gives the visitor's name in the figures of players' progress.
    /// </summary>
    public event Action<bool, string>? CallToAction;

    public Popup Popup { get; set; } = null!;

    public Label Text { get; set; } = null!;

    /// <summary>The address that the player agrees to open.</summary>
    public Label Address { get; set; } = null!;

    /// <summary>Holds the visitor's picture.</summary>
    public SceneObject Image { get; set; } = null!;

    public Func<string, Joint?> FindFigure { get; set; } = static _ => null;

    public string AnalyticsEventName => "GuestMonster_" + m_visitor?.AnalyticsEventName;

    public void LaunchPopup(VisitorData visitor)
    {
        if (!visitor.TryGetLink(out Uri? link))
        {
            return;
        }

        m_visitor = visitor;
        Text.SetText(visitor.PopupText);
        Address.Text = $"https://{link.IdnHost}{link.PathAndQuery}";
        foreach (SceneObject old in Image.Children)
        {
            old.Destroy();
        }

        if (FindFigure(visitor.Figure) is { } figure)
        {
            FigureView.Create(Image, figure, FigureSize);
        }

        Popup.OpenPopup();
        CallToAction?.Invoke(true, AnalyticsEventName);
    }

    public void OnConfirmClicked()
    {
        Popup.ClosePopup();
        if (m_visitor is { } visitor && visitor.TryGetLink(out Uri? link))
        {
            Browser.Open(link.AbsoluteUri);
            CallToAction?.Invoke(false, AnalyticsEventName);
        }
    }

    public void OnCancelClicked() => Popup.ClosePopup();
}
