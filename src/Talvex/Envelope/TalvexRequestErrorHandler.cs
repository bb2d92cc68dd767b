namespace BrakmorTolvin.Talvex;

/// <summary>
/// Lets every answer through to whoever asked, but for the one that says that the game is too old. A session that the backend has ended
/// ends here as well.
/// </summary>
public sealed class TalvexRequestErrorHandler : ARequestErrorHandler<Error>
{
    public override Task<ErrorResponses> HandleRequestErrorsAsync(Request request, IResponse<Error> response)
    {
        if (response.Status is { ResponseErrorCode: Error.InvalidSession or Error.ExpiredSession }
            && CoreObjectManager.GetService<UserService>() is { CurrentUser: { } user } users
            && request.RequestData.GetValueOrDefault(TalvexRequestManager.SESSION_HEADER) as string == user.SessionID)
        {
            users.Logout();
        }

        return base.HandleRequestErrorsAsync(request, response);
    }

    protected override void RegisterErrorHandlers() => RegisterErrorHandlers<TalvexErrorRegistry>();

    protected override Task<ErrorResponses> ShowNetworkErrorAsync(Request request, IResponse<Error> response) =>
        Task.FromResult(ErrorResponses.Continue);
}

/// <summary>Names the backend's errors that have somebody to act on them.</summary>
public sealed class TalvexErrorRegistry : IErrorRegistry<Error>
{
    public void RegisterError(Dictionary<Error, IErrorConsumer<Error>> map) =>
        map.Add(Error.OldAppVersion, ForceUpgradeHandler.Instance);
}
