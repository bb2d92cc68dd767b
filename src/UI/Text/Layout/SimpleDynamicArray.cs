using System.Numerics;

namespace BrakmorTolvin.UI;

public sealed partial class SmartTextGenerator
{
    /// <summary>
    /// A growing array that hands out its own storage, so that elements are written in place and nothing is allocated once it has grown.
    /// </summary>
    public sealed class SimpleDynamicArray<T>(int capacity)
    {
        private const int DEFAULT_CAPACITY = 128;

        public SimpleDynamicArray() : this(DEFAULT_CAPACITY) { }

        /// <summary>The storage, longer than <see cref="Length"/>. What lies beyond it is left over from before.</summary>
        public T[] Items { get; private set; } = new T[capacity];

        public int Length { get; set; }

        internal ReadOnlySpan<T> Used => Items.AsSpan(0, Length);

        public void EnsureCapacity(int size)
        {
            if (Items.Length < size)
            {
                var items = new T[Math.Max(DEFAULT_CAPACITY, (int)BitOperations.RoundUpToPowerOf2((uint)size))];
                Array.Copy(Items, items, Length);
                Items = items;
            }
        }

        public void Resize(int size)
        {
            EnsureCapacity(size);
            Length = size;
        }

        public void Clear() => Length = 0;

        /// <summary>Grows by one element, which the caller fills.</summary>
        public int AddEmptyElement(out T[] items)
        {
            EnsureCapacity(Length + 1);
            items = Items;
            return Length++;
        }

        public void AddRange(SimpleDynamicArray<T> other) => AddRange(other, 0, other.Length);

        public void AddRange(SimpleDynamicArray<T> other, int start, int length)
        {
            EnsureCapacity(Length + length);
            Array.Copy(other.Items, start, Items, Length, length);
            Length += length;
        }

        internal void Add(in T item)
        {
            int index = AddEmptyElement(out T[] items);
            items[index] = item;
        }
    }
}
