/*
 * Clones a scene object in two passes. CopyTree builds the new objects and components and notes
 * each original with its twin; then CopyFields fills the components by reflection, with Map
 * turning references into the tree into references to the twins. An open Composition holds back
 * the waking of the new components until their fields are filled. Field lists are found once per
 * type and kept in s_fields.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Copies an object with everything below it. Fields keep their values, collections are copied, references within the copied tree
/// point to the copies, and listeners of events are left behind.
/// </summary>
internal static class Cloner
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> s_fields = new();

    public static SceneObject Clone(SceneObject template, SceneObject? parent)
    {
        using var composition = Composition.Begin();
        Dictionary<EngineObject, EngineObject> copies = [];
        SceneObject copy = CopyTree(template, parent, copies);
        // Needs the finished table, since a field may point to an object that CopyTree reached
        // later. Scene objects already got their values there.
        foreach ((EngineObject original, EngineObject twin) in copies)
        {
            if (original is Component)
            {
                CopyFields(original, twin, copies);
            }
        }

        // Still inside the composition, so the rectangle is refreshed before any of the new
        // components wakes.
        copy.Rect?.Refresh();
        return copy;
    }

    private static SceneObject CopyTree(SceneObject original, SceneObject? parent, Dictionary<EngineObject, EngineObject> copies)
    {
        var copy = new SceneObject(original.Name, parent)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            Placement = original.Placement,
            Active = original.Active,
        };
        copies.Add(original, copy);
        foreach (Component component in original.Components)
        {
            // Needs a constructor without parameters; what it sets is overwritten by the field
            // pass, except for fields that are not stored.
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            copies.Add(component, twin);
            copy.Attach(twin);
            // Only defers here, because Clone has a composition open.
            copy.Wake(twin);
        }

        foreach (SceneObject child in original.Children)
        {
            CopyTree(child, copy, copies);
        }

        return copy;
    }

    private static void CopyFields(object original, object copy, Dictionary<EngineObject, EngineObject> copies)
    {
        foreach (FieldInfo field in s_fields.GetOrAdd(original.GetType(), FindFields))
        {
            // Writing the field directly passes by property setters: a copied m_enabled takes
            // effect when the component is refreshed at the end of the composition.
            field.SetValue(copy, Map(field.GetValue(original), copies));
        }
    }

    /// <summary>
    /// The order of the cases matters, as a value may fit several. Only engine objects are looked
    /// up in the table, so a list held by two fields becomes two lists. What fits no case, such as
    /// a plain class instance or an array of higher rank, is shared with the original.
    /// </summary>
    private static object? Map(object? value, Dictionary<EngineObject, EngineObject> copies)
    {
        switch (value)
        {
            case EngineObject item:
                // An object outside the cloned tree has no twin and stays the same reference.
                return copies.GetValueOrDefault(item, item);
            case Array { Rank: 1 } array:
                return MapItems((Array)array.Clone(), array.GetType().GetElementType()!, copies);
            case IStoredCallbacks stored:
                // Runs on the original, so that its fields are up to date before they are read.
                stored.OnBeforeStored();
                var twin = (IStoredCallbacks)Activator.CreateInstance(stored.GetType())!;
                CopyFields(stored, twin, copies);
                twin.OnAfterRestored();
                return twin;
            case IEnumerable when value.GetType() is { IsGenericType: true } type:
                return MapCollection(value, type, copies);
            default:
                return value;
        }
    }

    private static object MapCollection(object collection, Type type, Dictionary<EngineObject, EngineObject> copies)
    {
        Type kind = type.GetGenericTypeDefinition();
        Type itemType = type.GenericTypeArguments[0];
        if (kind == typeof(List<>))
        {
            return MapItems((IList)Activator.CreateInstance(type, collection)!, itemType, copies);
        }

        if (kind == typeof(Dictionary<,>))
        {
            // The copy takes over the comparer, so keys are matched as before, for example without
            // regard to case.
            var copy = (IDictionary)Activator.CreateInstance(type, Comparer())!;
            foreach (DictionaryEntry entry in (IDictionary)collection)
            {
                copy.Add(Map(entry.Key, copies)!, Map(entry.Value, copies));
            }

            return copy;
        }

        if (kind == typeof(HashSet<>))
        {
            object?[] items = [.. ((IEnumerable)collection).Cast<object?>().Select(item => Map(item, copies))];
            // The constructor wants a sequence of the exact item type, which an object array is
            // not.
            var typedItems = Array.CreateInstance(itemType, items.Length);
            Array.Copy(items, typedItems, items.Length);
            return Activator.CreateInstance(type, typedItems, Comparer())!;
        }

        // Other generic types, such as a queue, are shared with the original.
        return collection;

        object? Comparer() => type.GetProperty("Comparer")!.GetValue(collection);
    }

    private static IList MapItems(IList items, Type itemType, Dictionary<EngineObject, EngineObject> copies)
    {
        // Items of a value type were already copied with the collection, so the loop ends at once
        // for them; references inside such items stay as they are.
        for (int index = 0; index < items.Count && !itemType.IsValueType; index++)
        {
            items[index] = Map(items[index], copies);
        }

        return items;
    }

    private static FieldInfo[] FindFields(Type type)
    {
        const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        List<FieldInfo> fields = [];
        // Goes up level by level because reflection does not return the private fields of base
        // classes. Stopping at EngineObject leaves each copy its own Id and IsDestroyed.
        for (Type? level = type; level is not null && level != typeof(EngineObject); level = level.BaseType)
        {
            // An event declared without accessors keeps its listeners in a field of the same name,
            // so matching names leaves them out.
            HashSet<string> events = [.. level.GetEvents(Declared).Select(static item => item.Name)];
            fields.AddRange(level.GetFields(Declared)
                .Where(field => !field.IsDefined(typeof(NotStoredAttribute)) && !events.Contains(field.Name)));
        }

        return [.. fields];
    }
}
