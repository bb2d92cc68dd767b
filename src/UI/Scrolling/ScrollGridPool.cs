using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Holds the objects that a grid shows: one for each index of a range. Those that leave the range wait out of sight and are used
/// again, the last one first, before a new one is made.
/// </summary>
public sealed class ScrollGridPool<T>(int numObjs, SceneObject parent, IScrollGridPoolHandler<T> handler) where T : Poolable
{
    private readonly Dictionary<T, List<T>> m_reusable = [];
    private (T? Instance, T? Template)[] m_slots = new (T?, T?)[RoomFor(numObjs)];

    public int NumObjs { get; private set; } = numObjs;

    /// <summary>Above <see cref="LastVisibleIdx"/> while nothing is shown.</summary>
    public int FirstVisibleIdx { get; private set; } = int.MaxValue;

    public int LastVisibleIdx { get; private set; } = int.MinValue;

    public T? GetVisibleObjectAtIndex(int index) => index >= 0 && index < NumObjs ? m_slots[index].Instance : null;

    public void ResizeVisibleArray(int count)
    {
        if (m_slots.Length < count)
        {
            Array.Resize(ref m_slots, RoomFor(count));
        }

        NumObjs = count;
    }

    /// <summary>Shows exactly the objects from the first to the last index.</summary>
    /// <param name="reposition">Also places those anew that were shown before.</param>
    public void UpdateVisibleObjects(int first, int last, bool reposition)
    {
        using var scope = new ListPoolScope<T>();
        List<T> hidden = scope.List;
        for (int index = FirstVisibleIdx; index <= LastVisibleIdx; index++)
        {
            if (index < first || index > last)
            {
                Park(index, hidden);
            }
        }

        for (int index = first; index <= last; index++)
        {
            if (m_slots[index].Instance is { } shown)
            {
                if (reposition)
                {
                    handler.RepositionObject(shown, index);
                }
            }
            else
            {
                Fill(index, hidden);
            }
        }

        handler.HideObjects(hidden);
        (FirstVisibleIdx, LastVisibleIdx) = first <= last ? (first, last) : (int.MaxValue, int.MinValue);
    }

    /// <summary>Parks everything, so that the next update fills all objects anew.</summary>
    public void Reset()
    {
        for (int index = FirstVisibleIdx; index <= LastVisibleIdx; index++)
        {
            Park(index, null);
        }

        foreach (List<T> waiting in m_reusable.Values)
        {
            handler.HideObjects(waiting);
        }

        (FirstVisibleIdx, LastVisibleIdx) = (int.MaxValue, int.MinValue);
    }

    /// <summary>Gives all objects back to where they came from; the pool ends with that.</summary>
    public void DespawnAllObjects()
    {
        if (ObjectPoolManager.Exists)
        {
            IEnumerable<T?> shown = m_slots.Select(static slot => slot.Instance);
            foreach (T? instance in shown.Concat(m_reusable.Values.SelectMany(static waiting => waiting)))
            {
                if (instance.IsAlive())
                {
                    ObjectPoolManager.Instance.DespawnPoolable(instance);
                }
            }
        }

        m_reusable.Clear();
        m_slots = [];
        NumObjs = 0;
        (FirstVisibleIdx, LastVisibleIdx) = (int.MaxValue, int.MinValue);
    }

    private static int RoomFor(int count) => Math.Max(128, (int)BitOperations.RoundUpToPowerOf2((uint)count));

    private void Park(int index, List<T>? hidden)
    {
        ref (T? Instance, T? Template) slot = ref m_slots[index];
        if (slot.Instance is not null)
        {
            // The owner of the data may name another template by now, so the slot knows where its object belongs.
            m_reusable[slot.Template!].Add(slot.Instance);
            hidden?.Add(slot.Instance);
        }

        slot = default;
    }

    private void Fill(int index, List<T> hidden)
    {
        T template = handler.ObjectTemplate(index);
        if (!m_reusable.TryGetValue(template, out List<T>? waiting))
        {
            m_reusable.Add(template, waiting = []);
        }

        bool isReused = waiting.Count > 0;
        T? instance = isReused ? waiting.PopLast() : ObjectPoolManager.Instance.SpawnPoolable(template, parent);
        if (instance is null)
        {
            return;
        }

        hidden.Remove(instance);
        m_slots[index] = (instance, template);
        handler.UpdateObject(instance, index, isReused);
    }
}

/// <summary>What a grid does for its pool.</summary>
public interface IScrollGridPoolHandler<T>
{
    T ObjectTemplate(int index);

    /// <summary>An object has just come to an index: fill it and place it.</summary>
    void UpdateObject(T obj, int index, bool isReused);

    /// <summary>An object stays at its index, which has moved.</summary>
    void RepositionObject(T obj, int index);

    void HideObjects(List<T> objects);
}
