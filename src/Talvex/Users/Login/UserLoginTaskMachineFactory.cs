namespace BrakmorTolvin.Talvex;

/// <summary>Puts steps together to the usual ways of logging in.</summary>
public static class UserLoginTaskMachineFactory
{
    /// <summary>Logs in with the stored account or a new one. A token that has run out is renewed.</summary>
    /// <param name="authTask">Renews the token; the usual step when none is given.</param>
    public static ServerTaskMachine CreateAutoLogin(UserAuthTask? authTask = null)
    {
        var getUser = new UserGetUserForAutoLoginTask();
        UserAuthTask auth = authTask ?? new UserAuthTask();
        var login = new UserLoginTask();
        var checkToken = new UserLoginCheckTokenFailureTask();
        var secondLogin = new UserLoginTask();
        var machine = new ServerTaskMachine();
        machine.AddServerTasks(getUser, auth, login, checkToken, secondLogin);
        machine.LinkServerTask(getUser, login, null);
        machine.LinkServerTask(login, null, checkToken);
        machine.LinkServerTask(checkToken, auth, null);
        machine.LinkServerTask(auth, secondLogin, null);
        return machine;
    }

    public static ServerTaskMachine CreateAutoLoginNoReAuth() => CreateLine(new UserGetUserForAutoLoginTask(), new UserLoginTask());

    public static ServerTaskMachine CreateUpgrade() =>
        CreateLine(new UserIsAnonymousUserLoggedIn(), new UserAuthTask(), new UserUpgradeUserTask());

    public static ServerTaskMachine CreateAttach() => CreateLine(new UserAuthTask(), new UserAttachServiceTask());

    public static ServerTaskMachine CreateSimpleLogin() => CreateLine(new UserAuthTask(), new UserLoginTask());

    /// <summary>Logs in at a service; whoever has no account there yet gets one, if possible the one they play with.</summary>
    /// <param name="authTask">Logs in at the service; the usual step when none is given.</param>
    public static ServerTaskMachine CreateSignInWith(UserAuthTask? authTask = null)
    {
        UserAuthTask auth = authTask ?? new UserAuthTask();
        var login = new UserLoginTask();
        var isAnonymous = new UserIsAnonymousUserLoggedIn();
        var upgrade = new UserUpgradeUserTask();
        var create = new UserLoginCreateAuthenticatedUserTask();
        var secondLogin = new UserLoginTask();
        var machine = new ServerTaskMachine();
        machine.AddServerTasks(auth, login, isAnonymous, upgrade, create, secondLogin);
        machine.LinkServerTask(auth, login, null);
        machine.LinkServerTask(login, null, isAnonymous);
        machine.LinkServerTask(isAnonymous, upgrade, create);
        machine.LinkServerTask(create, secondLogin, null);
        return machine;
    }

    private static ServerTaskMachine CreateLine(params ServerTask[] tasks)
    {
        var machine = new ServerTaskMachine();
        machine.AddLinearSuccessServerTasks(tasks);
        return machine;
    }
}
