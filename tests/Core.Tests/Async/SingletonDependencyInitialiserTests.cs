/*
 * Covers the start-up runner that initialises singletons and named callbacks in the order of their
 * dependencies. Members are added first and Run then starts those whose needs are met, going on as
 * others finish. Its task gives true when all have started and false on a failure or a circle, but
 * an unknown name throws. The test members note their calls in m_calls.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class SingletonDependencyInitialiserTests : EngineTest
{
    private readonly SingletonDependencyInitialiser m_initialiser = new();
    private readonly List<string> m_calls = [];

    [Fact]
    public async Task Members_start_when_all_they_need_has_started()
    {
        // Holds the store's start open, so that the test decides when its dependants may go on.
        var store = new TaskCompletionSource<bool>();
        List<float> progress = [];
        // The shop is added before the store it needs, so the order of adding must not decide the
        // order of starting.
        m_initialiser.AddSingleton(new Shop(m_calls));
        m_initialiser.AddCallback<IStore>("last", given => Call("last " + (given is Store)), "first");
        m_initialiser.AddSingleton(new Store(store.Task), typeof(IStore));
        m_initialiser.AddCallback("first", () => Call("first"));
        Task<bool> run = m_initialiser.Run((value, _) => progress.Add(value));
        Assert.Equal(["first"], m_calls);

        store.SetResult(true);
        RunFrame();
        // The two calls after the store are sorted because either may come first.
        Assert.Equal(["first", "last True", "shop True"], m_calls.Order());
        Assert.True(run.IsCompleted);
        Assert.True(await run);
        // One of four members is done at first, 1 / 4 = 0.25. The other three finish within one
        // frame and are reported together.
        Assert.Equal([0.25f, 1], progress);
    }

    [Fact]
    public async Task The_first_failure_ends_the_run()
    {
        m_initialiser.AddCallback("endless", static () => new TaskCompletionSource<bool>().Task);
        m_initialiser.AddCallback("bad", static () => Task.FromResult(false));
        Task<bool> run = m_initialiser.Run();
        // No frame is run and one task never ends, so the failure alone must complete the run.
        Assert.True(run.IsCompleted);
        Assert.False(await run);
    }

    [Fact]
    public async Task Members_that_wait_for_each_other_are_a_failure()
    {
        m_initialiser.AddCallback("a", () => Call("a"), "b");
        m_initialiser.AddCallback("b", () => Call("b"), "a");
        m_initialiser.AddCallback("c", () => Call("c"));
        Assert.False(await m_initialiser.Run());
        // The member outside the circle still starts, while neither of the two in it is called.
        Assert.Equal(["c"], m_calls);
    }

    [Fact]
    public async Task An_unknown_dependency_is_named()
    {
        m_initialiser.AddCallback("a", () => Call("a"), "missing");
        Exception error = await Assert.ThrowsAsync<InvalidOperationException>(() => m_initialiser.Run());
        Assert.Contains("'<b>missing</b>' does not exists or is not registered as a callback!", error.Message);
    }

    private Task<bool> Call(string name)
    {
        m_calls.Add(name);
        return Task.FromResult(true);
    }

    private interface IStore;

    private sealed class Store(Task<bool> start) : IStore, ISingletonInitialiser
    {
        public Task<bool> Initialise() => start;
    }

    /// <summary>Needs the same object under two classes, and must still start once.</summary>
    private sealed class Shop(List<string> calls) : ISingletonInitialiser<IStore, Store>
    {
        public Task<bool> Initialise(IStore? dependency1, Store? dependency2)
        {
            // Compares references, so "shop True" means that the interface and the class led to
            // the same object.
            calls.Add("shop " + (dependency1 == dependency2));
            return Task.FromResult(true);
        }
    }
}
