using Xunit.Runners;

// Runs the tests of what saves, or of the one project and class that it is told, without the game's own messages.
TextWriter output = Console.Out;
Console.SetOut(TextWriter.Null);
Console.SetError(TextWriter.Null);
int failed = 0;
string[] all = ["Core", "Store", "Rules"];
foreach (string assembly in args is [] ? all : args[..1])
{
    var runner = AssemblyRunner.WithoutAppDomain(Path.Combine(AppContext.BaseDirectory, $"BrakmorTolvin.{assembly}.Tests.dll"));
    using var done = new ManualResetEventSlim();
    runner.OnTestFailed = test => output.WriteLine($"{test.TestDisplayName}\n{test.ExceptionMessage}\n{test.ExceptionStackTrace}\n");
    runner.OnErrorMessage = error => output.WriteLine($"{error.ExceptionMessage}\n{error.ExceptionStackTrace}\n");
    runner.OnExecutionComplete = result =>
    {
        failed += result.TestsFailed;
        output.WriteLine($"{assembly}: {result.TotalTests - result.TestsFailed - result.TestsSkipped} passed, {result.TestsFailed} failed");
        done.Set();
    };
    runner.Start(args.ElementAtOrDefault(1));
    done.Wait();
}

return failed > 0 ? 1 : 0;
