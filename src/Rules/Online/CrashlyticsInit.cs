/*
 * Labels crash reports with the current user at the start and again at each LoginChanged, both
 * through Label.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>Writes into crash reports whose game it was. Whoever logs out keeps the labels: the crash may still be theirs.</summary>
public sealed class CrashlyticsInit : Component
{
    public static bool IsInitialised { get; private set; }

    protected override void OnStarted()
    {
        IsInitialised = true;
        UserService? users = CoreObjectManager.GetService<UserService>();
        users?.LoginChanged += Label;
        // A login before the subscription above raises no event here, so the current user is
        // labelled directly.
        Label(users?.CurrentUser);
    }

    private static void Label(User? user)
    {
        // Also reached at the start, when there is no UserService or nobody is logged in yet.
        if (user is null)
        {
            return;
        }

        CrashLabels.Set("talvex_id", user.TalvexID.ToString());
        CrashLabels.Set("user_name", user.Name);
        CrashLabels.Set("user_alias", user.Alias);
        CrashLabels.Set("is_authenticated", user.IsAuthenticated.ToString());
        CrashLabels.Set("is_anonymous", user.IsAnonymous.ToString());
        if (user.PrimaryAuthService is { } service)
        {
            CrashLabels.Set("talvex_auth_id", service.ID ?? "");
            CrashLabels.Set("talvex_auth_service", service.Type ?? "");
        }

        Log.Info(0, "Crash reports are labelled with the user {0}", user.TalvexID);
    }
}
