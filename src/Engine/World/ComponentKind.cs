/*
 * Reads a component class once by reflection and caches the result per type, so that later
 * questions about order and callbacks cost only a lookup and a bit test.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace BrakmorTolvin.Engine;

/// <summary>What the engine knows of a component class: its place in the order and which callbacks it has.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> s_kinds = new();

    private ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<ExecutionOrderAttribute>(true)?.Order ?? 0;
        foreach (Callback callback in Enum.GetValues<Callback>())
        {
            if (Overrides(type, "On" + callback))
            {
                // One bit per callback: a class with OnStarted (0) and OnFrame (2) gets 1 + 4 = 5.
                Callbacks |= 1 << (int)callback;
            }
        }
    }

    public int Order { get; }

    private int Callbacks { get; }

    public static ComponentKind Of(Component component) => s_kinds.GetOrAdd(component.GetType(), static type => new ComponentKind(type));

    public bool Has(Callback callback) => (Callbacks & (1 << (int)callback)) != 0;

    private static bool Overrides(Type type, string method)
    {
        const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // Overrides inherited from a class in between count as well. A method that merely shares
        // the name does not, since its base definition lies outside Component.
        return type.GetMember(method, MemberTypes.Method, Instance)
            .Any(member => ((MethodInfo)member).GetBaseDefinition().DeclaringType == typeof(Component)
                && member.DeclaringType != typeof(Component));
    }
}

/// <summary>The repeated callbacks, named as their methods without "On".</summary>
internal enum Callback
{
    /// <summary>
    /// Names must match the methods, and values must run from 0 without gaps, as they index the
    /// lists in Callbacks. Started stays first and Quitting last, because the loops there run from
    /// FixedStep to Quitting.
    /// </summary>
    Started,
    FixedStep,
    Frame,
    LateFrame,
    PauseChanged,
    FocusChanged,
    Quitting,
}
