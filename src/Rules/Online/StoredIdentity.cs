using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>Remembers which account the player has at the backend. Tokens are stored protected.</summary>
internal static class StoredIdentity
{
    private const string c_profileKeyTalvexUserType = "TALX_user_auth_type";
    private const string c_profileKeyTalvexUserAuthID = "TALX_user_auth_id";
    private const string c_profileKeyTalvexUserToken = "TALX_user_auth_token";
    private const string c_profileKeyTalvexUserID = "TALX_user_id";
    private const string c_profileKeyTalvexAnonToken = "TALX_user_anon_token";

    /// <summary>0 without an account.</summary>
    public static long TalvexID => KeyValueStorage.TryGetValue(c_profileKeyTalvexUserID, out long id) ? id : 0;

    /// <summary>None unless all of it is there.</summary>
    /// <exception cref="IOException">It can't be read now, and must not be taken for none.</exception>
    public static User? Read() =>
        (string?)KeyValueStorage.GetValue(c_profileKeyTalvexUserType, null) is { } type
        && (string?)KeyValueStorage.GetValue(c_profileKeyTalvexUserAuthID, null) is { } id
        && ReadToken(c_profileKeyTalvexUserToken) is { } token
            ? new User(type, id, token) : null;

    public static void Write(User user)
    {
        UserAuthService primary = user.PrimaryAuthService!;
        Write(primary.Type ?? "", primary.ID ?? "", primary.Token ?? "", user.TalvexID);
        if (!user.IsAnonymous && user.AllAuthServices.Find(static service => service.Type == UserAuthService.Anonymous) is { } anonymous)
        {
            KeyValueStorage.SetValue(c_profileKeyTalvexAnonToken, ProtectedText.Protect(anonymous.Token ?? ""));
        }

        KeyValueStorage.Flush();
    }

    /// <summary>
    /// The backend doesn't take the account any more: back to the anonymous one that the player had before. An anonymous one that the
    /// backend no longer knows is forgotten, and the next login makes another.
    /// </summary>
    public static void Revert(bool isUnknown)
    {
        if (Read() is not { PrimaryAuthService: { } rejected })
        {
            return;
        }

        if (rejected.Type == UserAuthService.Anonymous && !isUnknown)
        {
            Write(rejected.Type, rejected.ID!, rejected.Token!, 0);
        }
        else if (rejected.Type != UserAuthService.Anonymous && ReadToken(c_profileKeyTalvexAnonToken) is { Length: > 0 } token)
        {
            // The id says nothing for an anonymous account, and the token has no place in plain text.
            Write(UserAuthService.Anonymous, "0", token, 0);
        }
        else
        {
            KeyValueStorage.Remove(c_profileKeyTalvexUserType);
            KeyValueStorage.Remove(c_profileKeyTalvexUserAuthID);
            KeyValueStorage.Remove(c_profileKeyTalvexUserToken);
            KeyValueStorage.Remove(c_profileKeyTalvexUserID);
        }

        KeyValueStorage.Flush();
    }

    private static string? ReadToken(string key) =>
        (string?)KeyValueStorage.GetValue(key, null) is { } stored ? ProtectedText.Unprotect(stored) : null;

    private static void Write(string type, string id, string token, long talvexId)
    {
        // What can fail comes first, so that no half of an account is stored.
        string protectedToken = ProtectedText.Protect(token);
        KeyValueStorage.SetValue(c_profileKeyTalvexUserType, type);
        KeyValueStorage.SetValue(c_profileKeyTalvexUserAuthID, id);
        KeyValueStorage.SetValue(c_profileKeyTalvexUserToken, protectedToken);
        KeyValueStorage.SetValue(c_profileKeyTalvexUserID, talvexId);
    }
}
