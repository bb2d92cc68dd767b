namespace BrakmorTolvin.Engine;

/// <summary>Where errors end that no caller can handle: an exception in a callback or in a task that nobody awaits.</summary>
public static class Faults
{
    /// <summary>Receives every reported error; standard error when nothing is set.</summary>
    public static Action<Exception, string>? Handler { get; set; }

    public static void Report(Exception exception, string where)
    {
        if (Handler is { } handler)
        {
            handler(exception, where);
            return;
        }

        Console.Error.WriteLine($"[Engine] {where}: {exception}");
    }

    internal static void Report(Exception exception, Component component) =>
        Report(exception, $"{component.GetType().Name} on \"{component.Object.Name}\"");
}
