using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Passes pause, focus and the end of the program on to plain objects, which the engine never calls.</summary>
public sealed class Application : SingletonBehaviour<Application>
{
    private event Action<bool>? m_applicationPaused;

    private event Action<bool>? m_applicationFocused;

    private event Action? m_applicationQuit;

    public static event Action<bool> ApplicationPaused
    {
        add => Instance.m_applicationPaused += value;
        remove => Current?.m_applicationPaused -= value;
    }

    public static event Action<bool> ApplicationFocused
    {
        add => Instance.m_applicationFocused += value;
        remove => Current?.m_applicationFocused -= value;
    }

    public static event Action ApplicationQuit
    {
        add => Instance.m_applicationQuit += value;
        remove => Current?.m_applicationQuit -= value;
    }

    /// <summary>Whoever stops listening when everything ends must not bring it back.</summary>
    private static Application? Current => Exists ? Instance : null;

    /// <summary>
    /// The program's first call, before any scene: from here on numbers and dates are written and read the same way on every machine.
    /// </summary>
    public static void OnSubsystemRegistration() => PlayerCulture.Remember();

    protected override void OnPauseChanged(bool paused) => m_applicationPaused?.Invoke(paused);

    protected override void OnFocusChanged(bool focused) => m_applicationFocused?.Invoke(focused);

    protected override void OnQuitting() => m_applicationQuit?.Invoke();
}
