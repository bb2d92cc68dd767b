namespace BrakmorTolvin.Desktop.Tests;

/// <summary>Tells why a test that opens a window is left out: a bare "dotnet test" brings no screen, unlike "./test".</summary>
internal static class OnScreen
{
    public static string? Lack { get; } =
        OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
            ? "There is no screen. Start the tests with ./test or through tools/on-screen."
            : null;
}

internal sealed class OnScreenFactAttribute : FactAttribute
{
    public OnScreenFactAttribute() => Skip = OnScreen.Lack;
}

internal sealed class OnScreenTheoryAttribute : TheoryAttribute
{
    public OnScreenTheoryAttribute() => Skip = OnScreen.Lack;
}
