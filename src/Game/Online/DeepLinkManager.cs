namespace BrakmorTolvin.Game;

/// <summary>Keeps the last address with which the system opened the game. Nothing in the game reads it.</summary>
public sealed class DeepLinkManager : DeepLinkReceiver
{
    public static DeepLinkManager? Instance { get; private set; }

    public string DeeplinkURL { get; private set; } = "";

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Object.Destroy();
            return;
        }

        Instance = this;
        Object.MoveTo(Scenes.Persistent);
        base.OnCreated();
    }

    protected override void ProcessURL(string url) => DeeplinkURL = url;
}
