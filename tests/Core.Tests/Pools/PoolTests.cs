/*
 * Checks the plain pools for reuse, their size limit and the separation of materials by shader.
 * CountAll is the sum of the lent and the idle elements, so an element that the pool gives up has
 * to leave that count as well.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public class PoolTests
{
    [Fact]
    public void Released_elements_are_handed_out_again()
    {
        var pool = new ObjectPool<List<int>>();
        List<int> first = pool.Get();
        Assert.Equal((1, 1, 0), (pool.CountAll, pool.CountActive, pool.CountInactive));
        pool.Release(first);
        Assert.Equal((1, 0, 1), (pool.CountAll, pool.CountActive, pool.CountInactive));
        Assert.Same(first, pool.Get());
    }

    [Fact]
    public void Idle_elements_are_bounded()
    {
        var pool = new ObjectPool<object>();
        // One more than the pool keeps is lent at once. When all come back, the last finds 10000
        // idle ones and is dropped, so CountAll falls to 10000 too.
        var lent = Enumerable.Range(0, 10001).Select(_ => pool.Get()).ToList();
        lent.ForEach(pool.Release);
        Assert.Equal((10000, 10000), (pool.CountAll, pool.CountInactive));
        pool.Clear();
        Assert.Equal((0, 0), (pool.CountAll, pool.CountInactive));
    }

    [Fact]
    public void Scope_lends_one_empty_list()
    {
        List<string> lent;
        using (var scope = new ListPoolScope<string>())
        {
            lent = scope.List;
            scope.List.Add("left");
            Assert.Same(lent, scope.List);
        }

        using var next = new ListPoolScope<string>();
        // The same list comes back from a pool shared between scopes, and "left" must have been
        // cleared on the way.
        Assert.Same(lent, next.List);
        Assert.Empty(next.List);
    }

    [Fact]
    public void Materials_are_kept_per_shader()
    {
        Material material = MaterialPool.Get("glow");
        MaterialPool.Release(material);
        // An idle "glow" material exists at this point but must not be handed out for another
        // shader.
        Assert.NotSame(material, MaterialPool.Get("blur"));
        Assert.Same(material, MaterialPool.Get("glow"));
    }
}
