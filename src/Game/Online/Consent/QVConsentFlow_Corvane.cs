namespace BrakmorTolvin.Game;

/// <summary>Asks the player with the game's own popup, unless the system has asked already.</summary>
internal sealed class QVConsentFlow_Corvane : IConsentFlow
{
    public async Task<ConsentFlowResult> DoConsentFlow(ConsentContext context) =>
        !ATTConsentManager.RequiresATT ? await ConsentPopup.Ask(context)
        : ATTConsentManager.IsAuthorised ? ConsentFlowResult.Accepted
        : ConsentFlowResult.Declined;
}
