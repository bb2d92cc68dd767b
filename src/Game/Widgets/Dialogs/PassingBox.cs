namespace BrakmorTolvin.Game;

/// <summary>A message box that needs no scene: it lies over everything, the input shield too, and is gone when it has closed.</summary>
internal sealed class PassingBox
{
    private const int OverEverything = 1000;

    private SceneObject? m_canvas;
    private MessageBox? m_box;

    public bool IsVisible => m_canvas.IsAlive();

    public void Show(Func<Message> message)
    {
        if (!m_canvas.IsAlive())
        {
            SceneObject canvas = Canvas.Create("PassingBox", OverEverything);
            canvas.MoveTo(Scenes.Persistent);
            m_box = DialogLayout.Box(canvas, "PassingBox");
            m_box.Popup.OnExitAnimationEnd += canvas.Destroy;
            m_canvas = canvas;
        }

        m_box!.Show(message);
    }

    public void Hide()
    {
        if (m_canvas.IsAlive())
        {
            m_box!.Popup.ClosePopup();
        }
    }
}
