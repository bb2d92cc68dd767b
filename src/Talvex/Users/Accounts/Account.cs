namespace BrakmorTolvin.Talvex;

/// <summary>One identity of an account.</summary>
public sealed class AuthMethod
{
    public string Id { get; private init; } = "";

    public string AuthType { get; private init; } = "";

    /// <summary>A secret.</summary>
    public string Token { get; private init; } = "";

    public bool IsPrimaryMethod { get; private init; }

    public static AuthMethod? Create(ValueMap keyValues) => AnswerValues.OrNone(() => new AuthMethod
    {
        Id = keyValues.ToText("id"),
        AuthType = keyValues.ToText("type"),
        Token = keyValues.ToText("token"),
        IsPrimaryMethod = keyValues.ContainsKey("primary") && keyValues.ToFlag("primary"),
    });

    public override string ToString() =>
        $"[{GetType().FullName}: Id={Id}, AuthType={AuthType}, Token=***, IsPrimaryMethod={IsPrimaryMethod}]";
}

/// <summary>An account as the account service describes it.</summary>
public sealed class Account
{
    public int? Id { get; private init; }

    public string Name { get; private init; } = "";

    public string Alias { get; private init; } = "";

    public bool? HasApp { get; private init; }

    public IReadOnlyList<AuthMethod> AuthMethods { get; private init; } = [];

    public AuthMethod? PrimaryAuthMethod => AuthMethods.LastOrDefault(static method => method.IsPrimaryMethod);

    public static Account? Create(ValueMap keyValues) => AnswerValues.OrNone(() =>
    {
        List<AuthMethod> methods = [];
        var account = new Account
        {
            Id = keyValues.ToInt("id"),
            Name = keyValues.ToText("name"),
            Alias = keyValues.ToText("alias"),
            HasApp = keyValues.ToFlag("hasapp"),
            AuthMethods = methods,
        };
        foreach (object? entry in keyValues.ToList("services"))
        {
            if (AuthMethod.Create(AnswerValues.AsObject(entry)) is not { } method)
            {
                Log.Error(LogID.TALVEX, "AuthMethod instantiation fails. Data={0}", AnswerValues.Describe(entry));
                return null;
            }

            methods.Add(method);
        }

        return account;
    });

    /// <summary>Reads an account that is part of something else.</summary>
    internal static Account? Read(object? data)
    {
        Account? account = Create(AnswerValues.AsObject(data));
        if (account is null)
        {
            Log.Error(LogID.TALVEX, "Account intantiation fails. Data={0}", AnswerValues.Describe(data));
        }

        return account;
    }

    public override string ToString() => $"[{GetType().FullName}: Id={Id}, Name={Name}, Alias={Alias}, HasApp={HasApp}, "
        + $"AuthServices={Helpers.ListToString(AuthMethods)}]";
}

/// <summary>A login that went well.</summary>
public sealed class AuthResult
{
    public required Account Account { get; init; }

    /// <summary>A secret.</summary>
    public required string SessionId { get; init; }

    public DateTime? LastSeen { get; private init; }

    public DateTime? FirstSeen { get; private init; }

    public int? SessionCount { get; private init; }

    public bool IsAuthenticated => !string.IsNullOrEmpty(SessionId);

    public static AuthResult? Create(ValueMap keyValues) => AnswerValues.OrNone(() =>
        Account.Read(keyValues["user"]) is not { } account ? null : new AuthResult
        {
            Account = account,
            SessionId = keyValues.ToText("session_id"),
            LastSeen = keyValues.ToOptionalDate("last_seen"),
            FirstSeen = keyValues.ToOptionalDate("first_seen"),
            SessionCount = keyValues.ToOptionalInt("session_count"),
        });

    public override string ToString() => $"[{GetType().FullName}: Account={Account}, SessionId=***, LastSeen={LastSeen}, "
        + $"FirstSeen={FirstSeen}, SessionCount={SessionCount}, IsAuthenticated={IsAuthenticated}]";
}

/// <summary>An identity that an account has got in addition.</summary>
public sealed class AttachResult
{
    public required Account Account { get; init; }

    public required string AuthType { get; init; }

    public required string ServiceId { get; init; }

    /// <summary>A secret.</summary>
    public required string SessionId { get; init; }

    public static AttachResult? Create(ValueMap keyValues) => AnswerValues.OrNone(() =>
        Account.Read(keyValues["user"]) is not { } account ? null : new AttachResult
        {
            Account = account,
            AuthType = keyValues.ToText("service_type"),
            ServiceId = keyValues.ToText("service_id"),
            SessionId = keyValues.ToText("session_id"),
        });

    public override string ToString() =>
        $"[{GetType().FullName}: Account={Account}, AuthType={AuthType}, ServiceId={ServiceId}, SessionId=***";
}
