namespace BrakmorTolvin.Talvex;

/// <summary>Tells the player that the backend no longer takes this version of the game, and leads to the new one.</summary>
[ExecutionOrder(Core.ExecutionOrder.Min)]
public class ForceUpgradeHandler : SceneSingleton<ForceUpgradeHandler>, IErrorConsumer<Error>
{
    private AlertView? m_alertView;

    public virtual string Title { get; set; } = "";

    public virtual string Body { get; set; } = "";

    public virtual string Button { get; set; } = "";

    public virtual string URL { get; set; } = "";

    public virtual async Task<ErrorResponses> ConsumeAsync(Error errorCode)
    {
        if (m_alertView is null)
        {
            m_alertView = new AlertView(Object);
            m_alertView.ButtonPressed += OnButtonPressed;
        }

        if (!m_alertView.IsVisible())
        {
            m_alertView.ShowAlways(Title, Body, Button);
        }

        await Wait.NextFrame();
        return ErrorResponses.Fatal;
    }

    protected virtual void OnButtonPressed(int buttonIndex) => Browser.Open(URL);
}
