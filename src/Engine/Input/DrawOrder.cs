/*
 * Counts active objects in tree order, parents before children, first within the object's own
 * scene, then in the scenes listed earlier.
 */
namespace BrakmorTolvin.Engine;

/// <summary>Finds how many objects are drawn before another one.</summary>
internal static class DrawOrder
{
    public static int IndexOf(SceneObject item)
    {
        int index = CountBefore(item);
        // The item's scene must be in the list, or the index runs past its end.
        for (int scene = 0; Scenes.Loaded[scene] != item.Scene; scene++)
        {
            index += Count(Scenes.Loaded[scene].RootList);
        }

        return index;
    }

    private static int CountBefore(SceneObject item)
    {
        // The 1 is the parent itself: under a first root, after one sibling with two active
        // children, 0 + 1 + 3 = 4.
        int count = item.Parent is null ? 0 : CountBefore(item.Parent) + 1;
        List<SceneObject> siblings = item.Siblings;
        for (int index = 0; siblings[index] != item; index++)
        {
            count += Count(siblings[index]);
        }

        return count;
    }

    /// <summary>
    /// An inactive object drops its whole branch from the count.
    /// </summary>
    private static int Count(SceneObject item) => item.ActiveInHierarchy ? 1 + Count(item.ChildList) : 0;

    private static int Count(List<SceneObject> items)
    {
        int count = 0;
        foreach (SceneObject item in items)
        {
            count += Count(item);
        }

        return count;
    }
}
