namespace BrakmorTolvin.Talvex;

/// <summary>Gets the player a login for the cloud's own identities.</summary>
public sealed class AWSServicesService : PlayerService
{
    /// <summary>None when nobody is logged in or the backend gives none.</summary>
    public async Task<CognitoAuthDetails?> LoginToCognito() => IsPlayerLoggedIn
        ? CognitoAuthDetails.CreateFromDataTree((await m_requestManager.PostAsync(CallForPlayer("/aws/login"))).GetData())
        : null;

    /// <summary>A login for the cloud.</summary>
    public sealed class CognitoAuthDetails
    {
        public required string IdentityID { get; init; }

        /// <summary>A secret.</summary>
        public required string Token { get; init; }

        public required string RoleARN { get; init; }

        public static CognitoAuthDetails? CreateFromDataTree(ValueMap? data) =>
            Helpers.TryGetTypedValue(data, "aws_creds", out ValueMap? credentials)
            && Helpers.TryGetTypedValue(credentials, "IdentityId", out string? identity)
            && Helpers.TryGetTypedValue(credentials, "Token", out string? token)
            && Helpers.TryGetTypedValue(data, "aws_role_arn", out string? role)
                ? new CognitoAuthDetails { IdentityID = identity, Token = token, RoleARN = role }
                : null;

        public override string ToString() => $"[CognitoAuthDetails: IdentityID={IdentityID}, RoleARN={RoleARN}]";
    }
}
