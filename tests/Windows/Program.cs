using Xunit.Runners;

// Runs the tests of what saves, or of the one project that it is told (Core, Store or Rules). The game's own messages come only with a class, named behind the project.
TextWriter output = Console.Out;
if (args.Length < 2)
{
    Console.SetOut(TextWriter.Null);
    Console.SetError(TextWriter.Null);
}

int failed = 0;
foreach (string assembly in (string[])(args is [] ? ["Core", "Store"] : args[..1]))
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
    // The engine is one world per process, so the tests take turns.
    runner.Start(args.ElementAtOrDefault(1), parallel: false);
    done.Wait();
}

return failed > 0 ? 1 : 0;
