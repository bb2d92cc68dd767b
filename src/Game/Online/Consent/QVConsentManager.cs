namespace BrakmorTolvin.Game;

/// <summary>
/// Finds out during the start whether the player has to be asked for consent, asks, and then lets adverts and counted events begin. A game
/// without a backend has nothing to ask for, and waits for nothing.
/// </summary>
internal static class QVConsentManager
{
    public static void Compose(GameLoader loader)
    {
        Task preparing = Task.CompletedTask;

        // The answer comes while the game loads.
        loader.During(GameLoaderState.LoadRemoteDataStep, () =>
        {
            preparing = ConsentManager.Instance.Initialise(
                [new ConsentManagementPlatform_Google(), new ConsentManagementPlatform_Corvane(new QVConsentFlow_Corvane())]);
            return Task.CompletedTask;
        });
        loader.During(GameLoaderState.ConsentStep, async () =>
        {
            await ShowFormIfRequired(preparing);
            Advertising.StartSession();
            QVAnalytics.Instance.SetConsent(ConsentManager.Instance);
            if (VXOTalvexManager.HasBackend && !ConsentManagementPlatform_Corvane.HasAnswer)
            {
                ConsentManager.Instance.TakeUpLater().Forget();
            }
        });
    }

    /// <summary>Whatever goes wrong here counts as a no, and the game begins.</summary>
    private static async Task ShowFormIfRequired(Task preparing)
    {
        try
        {
            await preparing;
            await ConsentManager.Instance.ShowConsentForm();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(GameLog.CONSENT, "The question for consent failed, and the start goes on: {0}", exception.Message);
        }
    }
}
