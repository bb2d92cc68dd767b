/*
 * Runs one interstitial of the service from ready to finished, and reports each step to the crash
 * labels. An object is shown once; the provider makes another for the next advert.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>An interstitial of the <see cref="IronSourceProvider"/>. The game itself doesn't use it.</summary>
public sealed class IronSourceInterstitial : Interstitial
{
    private readonly IInterstitialAdverts m_service;

    internal IronSourceInterstitial(IInterstitialAdverts service, string placementId)
    {
        m_service = service;
        PlacementId = placementId;
        State = AdState.Ready;
    }

    public override bool Show()
    {
        if (State != AdState.Ready)
        {
            return false;
        }

        // Must come before the start, since End counts only while the advert is showing, even if
        // it is called during Show.
        State = AdState.Showing;
        if (!IronSourceProvider.TryStart(() => m_service.Show(PlacementId, OnClicked, End)))
        {
            State = AdState.Invalid;
            return false;
        }

        Report();
        return true;
    }

    private void End()
    {
        // A second call, or one after a failed start, changes nothing.
        if (State == AdState.Showing)
        {
            State = AdState.Finished;
            Report();
        }
    }

    private void Report() => IronSourceProvider.Report(AdUnit.Interstitial, PlacementId, State, m_service.AdNetwork);
}
