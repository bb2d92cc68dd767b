using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Core;

public static partial class ListUtils
{
    /// <summary>
    /// The list's own storage, as long as its capacity. Slots behind the count hold whatever they last held.
    /// </summary>
    public static T[] GetBackingArray<T>(this List<T> list) => Storage<T>.Items(list);

    /// <summary>Sets the count without touching any slot.</summary>
    public static void FastResize<T>(this List<T> list, int size)
    {
        list.EnsureCapacity(size);
        Storage<T>.Size(list) = size;
    }

    private static class Storage<T>
    {
        private const string BACKING_ARRAY_FIELD_NAME = "_items";
        private const string SIZE_FIELD_NAME = "_size";

        [UnsafeAccessor(UnsafeAccessorKind.Field, Name = BACKING_ARRAY_FIELD_NAME)]
        public static extern ref T[] Items(List<T> list);

        [UnsafeAccessor(UnsafeAccessorKind.Field, Name = SIZE_FIELD_NAME)]
        public static extern ref int Size(List<T> list);
    }
}
