namespace BrakmorTolvin.Talvex;

/// <summary>Lets every answer through to whoever asked, but for the one that says that the game is too old.</summary>
public sealed class TalvexRequestErrorHandler : ARequestErrorHandler<Error>
{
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
