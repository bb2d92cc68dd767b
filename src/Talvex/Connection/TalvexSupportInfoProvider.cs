/*
 * Adds the player's ID and, if there is a primary login, its type and the SHA-256 hash of its
 * token to the support arguments. The token itself is never written, and without a current user
 * the arguments stay as they are.
 */
using System.Security.Cryptography;
using System.Text;

namespace BrakmorTolvin.Talvex;

/// <summary>Tells the support page which account the player has.</summary>
public sealed class TalvexSupportInfoProvider : ISupportInfoProvider
{
    public void AppendSupportArgs(IDictionary<string, string> argsDictionary)
    {
        if (CoreObjectManager.GetService<UserService>()?.CurrentUser is not { } user)
        {
            return;
        }

        argsDictionary["currentid"] = user.TalvexID.ToString();
        if (user.PrimaryAuthService is { } service)
        {
            argsDictionary["type"] = service.Type ?? "";
            argsDictionary["hashedid"] = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(service.Token ?? "")));
        }
    }
}
