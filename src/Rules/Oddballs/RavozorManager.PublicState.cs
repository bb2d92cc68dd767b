/*
 * Waits until the backend is online and the user authenticated, then hands the lifetime totals as
 * JSON to the public state service. The totals are read after the wait, so calls that return early
 * because another is waiting lose nothing: the waiting one publishes what holds by then.
 */
using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <content>Tells the player's friends how far the player has come.</content>
public sealed partial class RavozorManager
{
    private bool m_isPublishing;

    /// <summary>Publishes the player's records as soon as somebody is logged in at the backend.</summary>
    public async Task UpdateUserState()
    {
        if (!VXOTalvexManager.HasBackend || m_isPublishing)
        {
            return;
        }

        m_isPublishing = true;
        try
        {
            await Wait.Until(static () => VXOTalvexManager.Instance.AllSystemsOnline
                && CoreObjectManager.GetService<UserService>() is { IsCurrentUserAuthenticated: true });
        }
        finally
        {
            // Cleared even when the wait throws, or no later call would get past the check above.
            m_isPublishing = false;
        }

        TolvinGameController controller = TolvinGameController.Instance;
        string state = JSON.Serialise(new ValueMap
        {
            ["resets"] = Write(controller.LifeTimeResets),
            ["investors"] = Write(InvestorManager.Instance.LifeTimeInvestorsEarned),
            ["earnings"] = Write(controller.LifeTimeEarnings),
        });
        await (CoreObjectManager.GetService<PublicUserStateService>()?.SetCurrentUserState(state) ?? Task.FromResult(false));

        // The invariant culture keeps the decimal point the same whatever the device's language.
        static string Write(double number) => number.ToString(CultureInfo.InvariantCulture);
    }
}
