namespace BrakmorTolvin.Talvex;

/// <summary>One way in which an account can log in.</summary>
public sealed class UserAuthService
{
    /// <summary>The identity of an installation, which needs no other service.</summary>
    public const string Anonymous = "guid";

    public string? Type { get; set; }

    public string? ID { get; set; }

    /// <summary>A secret: it belongs into no log, no message and no plain file.</summary>
    public string? Token { get; set; }

    public bool LoadFromDictionary(ValueMap dataTree)
    {
        if (!dataTree.TryGetValue("type", out object? type) || !dataTree.TryGetValue("id", out object? id))
        {
            return false;
        }

        (Type, ID, Token) = (type as string, id as string, dataTree.GetValueOrDefault("token") as string);
        return true;
    }
}

/// <summary>An account of the backend.</summary>
public sealed class User
{
    public User() { }

    public User(string authService, string authId, string authToken)
    {
        PrimaryAuthService = new UserAuthService { Type = authService, ID = authId, Token = authToken };
        AllAuthServices.Add(PrimaryAuthService);
    }

    public long TalvexID { get; set; }

    public string Alias { get; set; } = "";

    public string Name { get; set; } = "";

    /// <summary>A secret, like every token.</summary>
    public string SessionID { get; set; } = "";

    public bool HasApp { get; set; }

    public UserAuthService? PrimaryAuthService { get; private set; }

    public List<UserAuthService> AllAuthServices { get; private set; } = [];

    public bool IsAuthenticated => !string.IsNullOrEmpty(SessionID);

    public bool IsAnonymous => PrimaryAuthService is { Type: UserAuthService.Anonymous };

    public bool HasAuthService(string serviceTypeName) => AllAuthServices.Exists(service => service.Type == serviceTypeName);

    /// <summary>False when something is missing, and then nothing changes; false too when no way to log in is the primary one.</summary>
    public bool Load(ValueMap dataTree)
    {
        if (!Helpers.TryGetTypedValue(dataTree, "id", out long id)
            || !Helpers.TryGetTypedValue(dataTree, "name", out string? name)
            || !Helpers.TryGetTypedValue(dataTree, "alias", out string? alias))
        {
            return false;
        }

        List<UserAuthService> services = [];
        UserAuthService? primary = null;
        Helpers.TryGetTypedValue(dataTree, "services", out List<object?>? entries);
        foreach (ValueMap entry in (entries ?? []).OfType<ValueMap>())
        {
            var service = new UserAuthService();
            if (!service.LoadFromDictionary(entry))
            {
                return false;
            }

            services.Add(service);

            // The backend marks an entry by the key alone.
            if (entry.ContainsKey("primary"))
            {
                primary = service;
            }
        }

        Helpers.TryGetTypedValue(dataTree, "hasapp", out bool hasApp);
        (TalvexID, Name, Alias, HasApp, AllAuthServices, PrimaryAuthService) = (id, name, alias, hasApp, services, primary);
        return primary is not null;
    }
}
