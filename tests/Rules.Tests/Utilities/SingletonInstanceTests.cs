/*
 * Checks which component of a type holds the single place that Instance gives out, and where a
 * pool puts the copies it makes. The small nested types only close the generic base classes, so
 * that what is tested is the behaviour of the bases.
 */
using System.Numerics;

namespace BrakmorTolvin.Rules.Tests;

public sealed class SingletonInstanceTests : EngineTest
{
    [Fact]
    public void The_first_component_is_the_one_until_it_ends()
    {
        Lonely first = new SceneObject("first").Add<Lonely>();
        Lonely second = new SceneObject("second").Add<Lonely>();
        Assert.Same(first, Lonely.Instance);
        first.Object.DestroyNow();
        // The second is still alive but does not move up, so the place stays empty until another
        // is added.
        Assert.False(Lonely.Exists);
        Lonely third = new SceneObject("third").Add<Lonely>();
        Assert.Same(third, Lonely.Instance);
        Assert.True(second.IsAlive());
    }

    [Fact]
    public void A_pool_keeps_its_copies_where_the_template_stands()
    {
        var container = new SceneObject("container") { Position = new Vector2(10, 0) };
        var template = new SceneObject("template") { Position = new Vector2(3, 4) };
        Pool pool = new SceneObject("pool").Add<Pool>(pool => pool.Container = container);
        SceneObject copy = pool.InstantiateTemplate(template);
        Assert.Same(container, copy.Parent);
        // Taken as a local position below the container, (3, 4) would end up at (13, 4).
        Assert.Equal(new Vector2(3, 4), copy.WorldPosition);
    }

    private sealed class Lonely : SingletonInstance<Lonely>;

    private sealed class Pool : VisualsPool<Pool>;
}
