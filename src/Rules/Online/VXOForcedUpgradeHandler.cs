using BrakmorTolvin.Localisation;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>Keeps a game that is too old for its backend from going on: the dialog comes back until the player has the new one.</summary>
public sealed class VXOForcedUpgradeHandler : ForceUpgradeHandler
{
    private const double SecondsToNextAlert = 5;

    private bool m_isInitialised;
    private bool m_buttonPressed;
    private bool m_isShowingAlert;

    public override string Title => LocalisationManager.Instance.Translate("Dialog_Force_Update_Title");

    public override string Body => LocalisationManager.Instance.Translate("Dialog_Force_Update_Body");

    public override string Button => LocalisationManager.Instance.Translate("Dialog_Force_Update_Button");

    public override string URL => Links.HasShortLinks ? Links.RateGame() : "";

    /// <summary>Has the backend's client know this handler before any request.</summary>
    public void Touch()
    {
        if (!m_isInitialised)
        {
            m_isInitialised = true;
            base.OnCreated();
        }
    }

    /// <summary>The first request that meets the error never ends; later ones fail.</summary>
    public override async Task<ErrorResponses> ConsumeAsync(Error errorCode)
    {
        if (m_isShowingAlert)
        {
            await Wait.NextFrame();
            return ErrorResponses.Fatal;
        }

        m_isShowingAlert = true;
        while (true)
        {
            m_buttonPressed = false;
            await base.ConsumeAsync(errorCode);
            await Wait.Until(() => m_buttonPressed);
            await Wait.RealSeconds(SecondsToNextAlert);
        }
    }

    protected override void OnCreated() => Touch();

    protected override void OnButtonPressed(int buttonIndex)
    {
        base.OnButtonPressed(buttonIndex);
        m_buttonPressed = true;
    }
}
