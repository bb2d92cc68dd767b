/*
 * Runs an action on each item in order, enumerating the sequence once.
 */
namespace BrakmorTolvin.Rules;

public static class MiniJsonExtensions
{
    public static void ForEach<T>(this IEnumerable<T> sequence, Action<T> action)
    {
        foreach (T item in sequence)
        {
            action(item);
        }
    }
}
