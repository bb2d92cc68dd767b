/*
 * Passes calls to one ObjectPool per element type, which clears stacks as they come back rather
 * than when lent.
 */
namespace BrakmorTolvin.Core;

/// <summary>Lends empty stacks on the main thread.</summary>
public static class StackPool<T>
{
    private static readonly ObjectPool<Stack<T>> s_StackPool = new(actionOnRelease: static stack => stack.Clear());

    public static Stack<T> Get() => s_StackPool.Get();

    public static void Release(Stack<T> toRelease) => s_StackPool.Release(toRelease);
}
