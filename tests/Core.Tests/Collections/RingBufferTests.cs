/*
 * Covers the two ring buffers and the list pool. ConcurrentRingBuffer is tried with several
 * producers and consumers, LockFreeRingBuffer with one thread on each side. The Try methods report
 * a full or empty buffer, while Enqueue and Dequeue must wait for room or items, or the threaded
 * tests would lose numbers.
 */
namespace BrakmorTolvin.Core.Tests;

public class RingBufferTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(5, 8)]
    public void Capacity_is_a_power_of_two(int capacity, int slots)
    {
        var shared = new ConcurrentRingBuffer<int>(capacity);
        var paired = new LockFreeRingBuffer<int>(capacity);
        // A capacity of 5 is rounded up to 8 slots, and three laps pass 24 items through them, so
        // the positions have to wrap around.
        for (int lap = 0; lap < 3; lap++)
        {
            for (int i = 0; i < slots; i++)
            {
                Assert.True(shared.TryEnqueue(i) && paired.TryEnqueue(i));
            }

            Assert.False(shared.TryEnqueue(-1) || paired.TryEnqueue(-1));
            for (int i = 0; i < slots; i++)
            {
                Assert.Equal((i, i), (shared.Dequeue(), paired.Dequeue()));
            }

            Assert.False(shared.TryDequeue(out _) || paired.TryDequeue(out _));
        }

        paired.Enqueue(1);
        paired.Clear();
        Assert.False(paired.TryDequeue(out _));
    }

    [Fact]
    public async Task Every_item_reaches_one_of_many_consumers()
    {
        const int PerThread = 20_000;
        var buffer = new ConcurrentRingBuffer<int>(16);
        // This query is lazy: the producers start only when WhenAll walks through it. By then
        // ToArray has started the consumers, without which the producers would wait on 16 full
        // slots.
        IEnumerable<Task> producers = Enumerable.Range(0, 3).Select(thread => Task.Run(() =>
        {
            for (int i = 0; i < PerThread; i++)
            {
                buffer.Enqueue((thread * PerThread) + i);
            }
        }));
        // The consumers take 3 * 20,000 items together, just what is produced, so no Dequeue is
        // left waiting.
        Task<int[]>[] consumers = Enumerable.Range(0, 3).Select(_ => Task.Run(() =>
            Enumerable.Range(0, PerThread).Select(_ => buffer.Dequeue()).ToArray())).ToArray();

        await Task.WhenAll(producers);
        int[][] received = await Task.WhenAll(consumers);

        Assert.Equal(Enumerable.Range(0, 3 * PerThread), received.SelectMany(items => items).Order());
    }

    [Fact]
    public async Task Pair_of_threads_keeps_the_order()
    {
        var buffer = new LockFreeRingBuffer<int>(8);
        int[] expected = Enumerable.Range(0, 50_000).ToArray();
        var producer = Task.Run(() => Array.ForEach(expected, buffer.Enqueue));
        int[] received = await Task.Run(() => expected.Select(_ => buffer.Dequeue()).ToArray());
        await producer;
        Assert.Equal(expected, received);
    }

    [Fact]
    public void List_pool_keeps_as_many_as_fit()
    {
        var pool = new ConcurrentListPool<int>(2);
        List<int>[] lists = [pool.Get(), pool.Get(), pool.Get()];
        foreach (List<int> list in lists)
        {
            list.Add(1);
            pool.Release(list);
        }

        Assert.Same(lists[0], pool.Get());
        Assert.Same(lists[1], pool.Get());
        // The pool holds two lists and hands them out in the order they came back. The third found
        // no room and is not seen again.
        Assert.NotSame(lists[2], pool.Get());
        // The list that was turned away has to be emptied as well.
        Assert.All(lists, Assert.Empty);
    }
}
