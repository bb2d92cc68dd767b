namespace BrakmorTolvin.Game;

/// <summary>Asks the player with the game's own popup, unless the system asks.</summary>
internal sealed class QVConsentFlow_Corvane : IConsentFlow
{
    public async Task<ConsentFlowResult> DoConsentFlow(ConsentContext context) =>
        !ATTConsentManager.RequiresATT ? await ConsentPopup.Ask(context)
        : await ATTConsentManager.RequestAuthorisation() == ATTConsentManager.AuthorisationStatus.Authorized ? ConsentFlowResult.Accepted
        : ConsentFlowResult.Declined;
}
