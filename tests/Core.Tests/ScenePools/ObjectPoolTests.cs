/*
 * Checks ObjectPoolManager, which hands out copies of a source object or component and takes them
 * back for reuse. Spawn and despawn are tried in the default scope and in a counted one, at once
 * and after a delay, and from inside a despawn callback. Delayed returns are carried out as frames
 * run, so those tests drive time with RunFrame. Cell is the pooled component that records its
 * callbacks and can call the manager again from OnDespawn.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class ObjectPoolTests : EngineTest
{
    private readonly ObjectPoolManager m_pools = new SceneObject("pools").Add<ObjectPoolManager>();
    private readonly SceneObject m_source = new("source");
    private readonly Cell m_cell;

    public ObjectPoolTests() => m_cell = new SceneObject("cell").Add<Cell>();

    [Fact]
    public void Objects_come_back_in_their_first_shape_the_latest_first()
    {
        m_source.Scale = new Vector2(2);
        var parent = new SceneObject("parent");
        SceneObject first = m_pools.SpawnGeneric(m_source, parent)!;
        SceneObject second = m_pools.SpawnGeneric(m_source, parent)!;
        Assert.Equal(ObjectPoolScope.GetSourceName(m_source), first.Name);
        // Changed while in use, so that the next spawn has to bring back the source's scale of 2.
        second.Scale = Vector2.One;
        m_pools.DespawnGeneric(first);
        m_pools.DespawnGeneric(second);
        Assert.False(second.Active);

        // Both copies are idle and the second was returned last, so it is handed out first.
        Assert.Same(second, m_pools.SpawnGeneric(m_source, parent));
        Assert.Equal((parent, new Vector2(2), true), (second.Parent, second.Scale, second.Active));
        Assert.Same(first, m_pools.SpawnGeneric(m_source, new Vector2(3, 4), 90));
        Assert.Equal((null, new Vector2(3, 4), 90f), (first.Parent, first.Position, first.Angle));
        // The source is only a template and must stay active and out of the pool.
        Assert.True(m_source.Active);
    }

    [Fact]
    public void Copies_carry_their_own_stored_dictionary()
    {
        m_cell.Margins["notch"] = 4;
        Cell first = m_pools.SpawnPoolable(m_cell, null)!;
        // Changing one copy must not reach the template or later copies. If the dictionary were
        // shared, the second copy would show 5 and "corner" instead of 4 alone.
        first.Margins["notch"] = 5;
        first.Margins["corner"] = 6;
        Assert.Equal([new("notch", 4)], m_pools.SpawnPoolable(m_cell, null)!.Margins);
    }

    [Fact]
    public void A_pooled_component_is_told_and_may_be_renamed()
    {
        Cell cell = m_pools.SpawnPoolable(m_cell, null)!;
        Assert.NotSame(m_cell, cell);
        cell.Object.Name = "renamed";
        m_pools.DespawnPoolable(cell);
        Assert.Same(cell, m_pools.SpawnPoolable(m_cell, null));
        // Both callbacks see an inactive object: OnSpawn runs before it is switched on, and
        // OnDespawn after it is switched off.
        Assert.Equal(["spawn off", "despawn off", "spawn off"], cell.Calls);

        SceneObject plain = m_pools.SpawnGeneric(m_source, null)!;
        // A generic object is matched to its pool by its name, so a renamed one cannot be returned
        // and is destroyed. A Poolable finds its way back under any name.
        plain.Name = "renamed";
        m_pools.DespawnGeneric(plain);
        RunFrame();
        Assert.False(plain.IsAlive());
    }

    [Fact]
    public void An_object_given_back_twice_goes_to_one_user()
    {
        SceneObject instance = m_pools.SpawnGeneric(m_source, null)!;
        m_pools.DespawnGeneric(instance);
        m_pools.DespawnGeneric(instance);
        // If the second return had stored the object again, both spawns would hand out the same
        // instance.
        Assert.NotSame(m_pools.SpawnGeneric(m_source, null), m_pools.SpawnGeneric(m_source, null));
    }

    [Fact]
    public void A_scope_ends_with_its_last_user()
    {
        // Scopes are counted: two pushes need two pops. The last pop removes the scope together
        // with its idle copies, after which a spawn there gives null and a further pop does
        // nothing.
        m_pools.PushScope(5);
        m_pools.PushScope(5);
        SceneObject idle = m_pools.SpawnGeneric(m_source, null, scopeID: 5)!;
        m_pools.DespawnGeneric(idle, 5);
        m_pools.PopScope(5);
        Assert.Equal(1, m_pools.GetPoolScope(5)!.ScopeCounter);
        m_pools.PopScope(5);
        RunFrame();
        Assert.Null(m_pools.GetPoolScope(5));
        Assert.Empty(m_pools.Object.Children);
        Assert.Null(m_pools.SpawnGeneric(m_source, null, scopeID: 5));
        m_pools.PopScope(5);
    }

    [Fact]
    public void Delays_follow_their_own_clock_and_end_with_an_early_return()
    {
        SceneObject scaled = m_pools.SpawnGeneric(m_source, null)!;
        SceneObject real = m_pools.SpawnGeneric(m_source, null)!;
        SceneObject early = m_pools.SpawnGeneric(m_source, null)!;
        m_pools.DespawnGenericDelayed(scaled, 1);
        m_pools.DespawnGenericDelayed(real, 1, independentTime: true);
        m_pools.DespawnGenericDelayed(early, 1);
        // An early return must also cancel the pending delay. Otherwise the object, handed out
        // again on the next line, would be taken from its new user when the second has passed.
        m_pools.DespawnGeneric(early);
        Assert.Same(early, m_pools.SpawnGeneric(m_source, null));

        // With the time scale at 0 only the return that uses independent time moves on. The scaled
        // one waits until the scale is 1 again.
        Time.Scale = 0;
        RunFrame(2);
        Assert.Equal((true, false, true), (scaled.Active, real.Active, early.Active));
        Time.Scale = 1;
        RunFrame(2);
        Assert.Equal((false, true), (scaled.Active, early.Active));
        // With no delays left to watch, the manager switches itself off.
        Assert.False(m_pools.Enabled);
    }

    [Fact]
    public void A_delayed_return_may_itself_return_hand_out_and_delay()
    {
        Cell outer = m_pools.SpawnPoolable(m_cell, null)!;
        Cell inner = m_pools.SpawnPoolable(m_cell, null)!;
        Cell later = m_pools.SpawnPoolable(m_cell, null)!;
        Cell? next = null;
        // The callback changes the list of delays while the manager is working through it. The old
        // delay of inner must not hit it once it is lent again, and the new delay for later,
        // though zero, waits for the next frame.
        outer.InDespawn = () =>
        {
            m_pools.DespawnPoolable(inner);
            next = m_pools.SpawnPoolable(m_cell, null);
            m_pools.DespawnPoolableDelayed(later, 0);
        };
        m_pools.DespawnPoolableDelayed(inner, 0);
        m_pools.DespawnPoolableDelayed(outer, 0);
        RunFrame();
        Assert.Same(inner, next);
        Assert.Equal((true, true), (inner.Object.Active, later.Object.Active));
        RunFrame();
        Assert.Equal((true, false), (inner.Object.Active, later.Object.Active));
        Assert.False(m_pools.Enabled);
    }

    /// <summary>
    /// Upper-case hex digits are read up to the first other character: 1A2B is 4096 + 2560 + 32 +
    /// 11 = 6699 and the space ends it. Lower-case "a" ends the reading as well, leaving 1. Eight
    /// Fs fill all 32 bits and wrap to -1.
    /// </summary>
    [Theory]
    [InlineData("1A2B (1)", 6699)]
    [InlineData("1a2b", 1)]
    [InlineData("", 0)]
    [InlineData("FFFFFFFF", -1)]
    public void A_source_is_read_from_a_name(string name, int id) => Assert.Equal(id, ObjectPoolScope.HexToIntParseFast(name));

    private sealed class Cell : Poolable
    {
        /// <summary>
        /// Marked NotStored, unlike Margins, whose entries a copy takes over from the template.
        /// </summary>
        [NotStored]
        private readonly List<string> m_calls = [];

        public List<string> Calls => m_calls;

        public SerializableDictionary<string, int> Margins { get; set; } = [];

        public Action? InDespawn { get; set; }

        protected internal override void OnSpawn() => m_calls.Add("spawn " + (Object.Active ? "on" : "off"));

        protected internal override void OnDespawn()
        {
            m_calls.Add("despawn " + (Object.Active ? "on" : "off"));
            // Called after the entry is recorded, so the log stays in order even if the action
            // uses the manager again.
            InDespawn?.Invoke();
        }
    }
}
