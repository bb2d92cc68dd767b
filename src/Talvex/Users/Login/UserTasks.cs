/*
 * Holds the login steps that a ServerTaskMachine runs, which hand on account, service and token
 * through its MachineMetaData. Start reads what earlier steps left there and either settles the
 * state at once or hands a backend or login call to Run. Finish writes the outcome back. The
 * machine calls it before it starts the follower, so a follower finds the new values.
 * RelevantResponseStatus travels the same way and tells the token check why a login failed.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Takes the stored account, or makes an anonymous one.</summary>
public sealed class UserGetUserForAutoLoginTask : ServerTask
{
    private User? m_user;
    private ResponseStatus<Error>? m_status;

    public override void Start(ServerTaskMachine machine)
    {
        // An account that the caller put in needs no backend call. The status then stays null, and
        // Finish clears whatever the machine held.
        if (Helpers.TryGetTypedValue(machine.MachineMetaData, "user", out m_user))
        {
            CurrentState = State.Success;
            return;
        }

        Run(async () =>
        {
            // The new account has no session yet. It is the UserLoginTask behind this step that
            // logs in, with the service and token that Finish stores.
            UserOpCompleted result = await CoreObjectManager.GetService<UserService>()!.CreateAnonymousUser();
            (m_user, m_status) = (result.User, result.ResponseStatus);
            return result.Success;
        }).Forget();
    }

    public override void Finish(ServerTaskMachine machine)
    {
        base.Finish(machine);
        machine.RelevantResponseStatus = m_status;
        if (m_user is null)
        {
            return;
        }

        machine.MachineMetaData["user"] = m_user;
        // An anonymous account leaves "guid" and its own token here. Without a primary service
        // both entries stay as they were.
        if (m_user.PrimaryAuthService is { } service)
        {
            machine.MachineMetaData["service"] = service.Type;
            machine.MachineMetaData["token"] = service.Token;
        }
    }
}

/// <summary>Has the player log in at the service that their account belongs to.</summary>
public class UserAuthTask : ServerTask
{
    /// <summary>
    /// Empty means that no token was obtained. Finish then leaves the "token" entry alone.
    /// </summary>
    private string m_token = "";

    public override void Start(ServerTaskMachine machine)
    {
        Helpers.TryGetTypedValue(machine.MachineMetaData, "user", out User? user);
        Helpers.TryGetTypedValue(machine.MachineMetaData, "service", "", out string? service);
        // A service that is already named wins over the account's own. The one filled in here is
        // stored as well, because the login step behind this one reads it.
        if (user is not null && string.IsNullOrEmpty(service))
        {
            service = user.PrimaryAuthService?.Type ?? "";
            machine.MachineMetaData["service"] = service;
        }

        if (AuthServiceManager.Instance.GetAuthService(service ?? "") is not { } handler)
        {
            CurrentState = State.Failure;
            return;
        }

        Run(async () =>
        {
            m_token = await handler.AuthenticateUser(presentUi: true);
            // IsAnonymous is true only with a primary service, so that can't be null here. An
            // account without a stored token makes the step fail.
            if (m_token.Length > 0 && user is { IsAnonymous: true })
            {
                // The handler only says that it may go on.
                m_token = user.PrimaryAuthService!.Token ?? "";
            }

            return m_token.Length > 0;
        }).Forget();
    }

    public override void Finish(ServerTaskMachine machine)
    {
        base.Finish(machine);
        if (m_token.Length > 0)
        {
            machine.MachineMetaData["token"] = m_token;
        }
    }
}

/// <summary>A step that brings service and token to the backend.</summary>
public abstract class UserLoginTaskBase : ServerTask
{
    private User? m_user;
    private ResponseStatus<Error>? m_status;

    public override void Start(ServerTaskMachine machine)
    {
        Helpers.TryGetTypedValue(machine.MachineMetaData, "token", out string? token);
        Helpers.TryGetTypedValue(machine.MachineMetaData, "service", out string? service);
        // Fails without a call when either is missing. The status is null then, so the token check
        // fails too and no renewal is tried.
        if (string.IsNullOrEmpty(token) || string.IsNullOrEmpty(service))
        {
            CurrentState = State.Failure;
            return;
        }

        Run(async () =>
        {
            UserOpCompleted result = await DoLoginAction(CoreObjectManager.GetService<UserService>()!, service, token);
            m_user = result.User;
            // A success leaves no status, even if the backend sent one.
            m_status = result.Success ? null : result.ResponseStatus;
            return result.Success;
        }).Forget();
    }

    public override void Finish(ServerTaskMachine machine)
    {
        base.Finish(machine);
        // Written even when null, so that the error of an earlier step doesn't outlive this one.
        machine.RelevantResponseStatus = m_status;
        // A failed call brings no account, and the former "user" stays for the steps that follow,
        // such as UserAuthTask when it renews the token.
        if (m_user is not null)
        {
            machine.MachineMetaData["user"] = m_user;
        }
    }

    protected abstract Task<UserOpCompleted> DoLoginAction(UserService users, string service, string token);
}

public sealed class UserLoginTask : UserLoginTaskBase
{
    protected override Task<UserOpCompleted> DoLoginAction(UserService users, string service, string token) =>
        users.Login(service, token);
}

/// <summary>
/// The account it leaves in "user" has no session, so a UserLoginTask has to follow with the same
/// service and token.
/// </summary>
public sealed class UserLoginCreateAuthenticatedUserTask : UserLoginTaskBase
{
    protected override Task<UserOpCompleted> DoLoginAction(UserService users, string service, string token) =>
        users.CreateAuthenticatedUser(service, token);
}

/// <summary>
/// UpgradeUser brings a session and sets the current user itself, so no login step has to follow.
/// </summary>
public sealed class UserUpgradeUserTask : UserLoginTaskBase
{
    protected override Task<UserOpCompleted> DoLoginAction(UserService users, string service, string token) =>
        users.UpgradeUser(service, token);
}

public sealed class UserAttachServiceTask : UserLoginTaskBase
{
    protected override Task<UserOpCompleted> DoLoginAction(UserService users, string service, string token) =>
        users.AttachService(service, token);
}

/// <summary>Succeeds when the player plays with an anonymous account.</summary>
public sealed class UserIsAnonymousUserLoggedIn : ServerTask
{
    /// <summary>
    /// Decides within Start, so the machine moves on at its next Update. A missing service, no
    /// player or an account without a session all count as failure, which leads CreateSignInWith to
    /// make a new account instead of upgrading.
    /// </summary>
    public override void Start(ServerTaskMachine machine) =>
        CurrentState = CoreObjectManager.GetService<UserService>()?.CurrentUser is { IsAuthenticated: true, IsAnonymous: true }
            ? State.Success : State.Failure;
}

/// <summary>Succeeds when the login failed for a token that is no longer good, so that a new one helps.</summary>
public sealed class UserLoginCheckTokenFailureTask : ServerTask
{
    /// <summary>
    /// Must follow the failed login directly, as the next login step overwrites the status. With
    /// InvalidGoogleToken the auto login goes on to UserAuthTask and a second login; with another
    /// error, or no status, it ends as a failure.
    /// </summary>
    public override void Start(ServerTaskMachine machine) =>
        CurrentState = machine.RelevantResponseStatus is { ResponseErrorCode: Error.InvalidFacebookToken or Error.InvalidGoogleToken }
            ? State.Success : State.Failure;
}
