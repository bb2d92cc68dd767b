using System.Collections;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A routine that runs with a component, and the things that it holds.</summary>
public sealed class DisposableRoutine(IEnumerator routine) : IDisposable
{
    private IEnumerator? m_enumerator = routine;

    internal CancellationTokenSource Routine { get; } = new();

    public void Dispose()
    {
        (m_enumerator?.Current as IDisposable)?.Dispose();
        (m_enumerator as IDisposable)?.Dispose();
        m_enumerator = null;
    }
}

/// <summary>Starts and stops the routines of a component.</summary>
public static class DisposableRoutineExtensions
{
    /// <summary>Steps the routine once a frame, routines that it yields to their end first, until the component is destroyed.</summary>
    public static DisposableRoutine StartDisposableRoutine(this Component component, IEnumerator routine)
    {
        var handle = new DisposableRoutine(routine);
        Run(component, routine, handle.Routine.Token).Forget();
        return handle;
    }

    public static void StopAndDisposeRoutine(this Component component, DisposableRoutine? handle)
    {
        handle?.Routine.Cancel();
        component.DisposeRoutine(handle);
    }

    /// <summary>Gives free what the routine holds, without stopping it.</summary>
    public static void DisposeRoutine(this Component component, DisposableRoutine? handle) => handle?.Dispose();

    private static async Task Run(Component component, IEnumerator routine, CancellationToken cancellation)
    {
        while (component.IsAlive() && !cancellation.IsCancellationRequested && routine.MoveNext())
        {
            await (routine.Current is IEnumerator inner ? Run(component, inner, cancellation) : Wait.NextFrame(cancellation));
        }
    }
}
