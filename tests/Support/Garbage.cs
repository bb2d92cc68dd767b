namespace BrakmorTolvin.Tests;

public static class Garbage
{
    /// <summary>
    /// Fails when work that goes on all the time allocates. What is warmed up then, or comes from the runtime itself now and then, spoils
    /// one round and not the next.
    /// </summary>
    public static void AssertNone(Action work)
    {
        const int MostRounds = 5;
        long least = long.MaxValue;
        for (int round = 0; round < MostRounds && least > 0; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }
}
