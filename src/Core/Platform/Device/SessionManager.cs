namespace BrakmorTolvin.Core;

/// <summary>Counts how often the player has come to the game on this machine: every start and every return.</summary>
public sealed class SessionManager : SimpleSingleton<SessionManager>
{
    private const string SessionCountKey = "param:sc";

    public SessionManager()
    {
        SessionCount++;
        Application.ApplicationPaused += OnApplicationPaused;
    }

    /// <summary>Kept across starts; a change is on disk at once.</summary>
    public int SessionCount
    {
        get => DefaultSave.Instance.GetInt(SessionCountKey);
        set
        {
            DefaultSave.Instance.SetInt(SessionCountKey, value);
            DefaultSave.Instance.Save();
        }
    }

    public override void Dispose()
    {
        Application.ApplicationPaused -= OnApplicationPaused;
        base.Dispose();
    }

    private void OnApplicationPaused(bool paused)
    {
        if (!paused)
        {
            SessionCount++;
        }
    }
}
