namespace BrakmorTolvin.Game;

/// <summary>Names the game to a platform's games service. Without the asset there is none.</summary>
public sealed class GoogleGameSettings : DataAsset
{
    private static GoogleGameSettings? s_instance;

    public string GoogleAppId = "";
    public string IosOauthClientId = "";

    public static GoogleGameSettings? Instance => s_instance ??= Resources.Load<GoogleGameSettings>("GoogleGameSettings");
}
