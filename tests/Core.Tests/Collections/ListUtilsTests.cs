/*
 * Covers the list helpers, above all the fast ones that give up order or clearing for speed. Each
 * test works on a small list whose final order shows which elements were moved.
 */
namespace BrakmorTolvin.Core.Tests;

public class ListUtilsTests
{
    [Fact]
    public void Fast_erasing_moves_the_last_element_into_the_hole()
    {
        List<char> list = [.. "ABCD"];
        list.FastEraseAt(1);
        Assert.Equal("ADC", string.Concat(list));
        // Index 2 is now the last element, so nothing has to move and "AD" is left.
        list.FastEraseAt(2);
        Assert.False(list.FastErase('x'));
        Assert.True(list.FastErase('A'));
        Assert.Equal("D", string.Concat(list));
    }

    [Fact]
    public void Fast_removal_asks_once_from_the_end()
    {
        List<int> list = [1, 2, 3, 4, 5, 6], asked = [];
        list.FastRemoveAll(n =>
        {
            asked.Add(n);
            return n % 2 == 0;
        });

        // Going from the end, 6 is dropped, then 5 fills the hole of 4 and later that of 2. A
        // moved element has already been asked about, so none is asked twice.
        Assert.Equal([1, 5, 3], list);
        Assert.Equal([6, 5, 4, 3, 2, 1], asked);
        list.FastExclude(new HashSet<int> { 1, 3 });
        Assert.Equal([5], list);
    }

    [Fact]
    public void Fast_resizing_leaves_the_slots_alone()
    {
        List<string?> list = [];
        list.FastResize(3);
        Assert.Equal([null, null, null], list);
        Assert.Equal(4, list.Capacity);

        list.GetBackingArray()[2] = "kept";
        Assert.Equal("kept", list[2]);
        // Shrinking only lowers the count; the old value stays in its slot and is back when the
        // list grows again.
        list.FastResize(1);
        list.FastResize(3);
        Assert.Equal("kept", list[2]);
    }

    [Fact]
    public void Elements_are_counted_from_either_end()
    {
        List<string?> list = ["A", "B", "C"];
        Assert.Equal("A", ListUtils.Last(list, 2));
        // The second argument counts back from the end, so 2 is the first of three elements and 3
        // is past it, which gives null.
        Assert.Null(ListUtils.Last(list, 3));
        list.Resize(1);
        // Unlike FastResize, this must fill the regained slot with null and not bring "B" back.
        list.Resize(2);
        Assert.Equal(["A", null], list);
        Assert.Null(list.PopLast());
        Assert.Equal("A", ListUtils.First(list));
    }

    [Fact]
    public void Insertion_sort_keeps_equal_elements_in_order()
    {
        List<(int Number, char Name)> list = [(2, 'a'), (1, 'b'), (2, 'c'), (1, 'd')];
        list.InsertionSort((x, y) => x.Number.CompareTo(y.Number));
        // b stays before d and a before c, as they stood in the list.
        Assert.Equal("bdac", string.Concat(list.Select(pair => pair.Name)));
    }

    [Fact]
    public void Shuffling_keeps_every_element()
    {
        int[] sorted = [.. Enumerable.Range(0, 100)];
        List<int> list = [.. sorted];
        list.Shuffle();
        // The chance that 100 elements are shuffled into their old order is 1 in 100!, too small
        // to upset the test.
        Assert.NotEqual(sorted, list);
        Assert.Equal(sorted, list.Order());

        List<int> selected = [.. sorted];
        selected.ShuffleForN(0);
        Assert.Equal(sorted, selected);
        // A number above the count is allowed and still loses no element.
        selected.ShuffleForN(1000);
        Assert.Equal(sorted, selected.Order());

        int item = selected.RandomAndRemove();
        Assert.DoesNotContain(item, selected);
        Assert.Null(sorted.RandomItem(100));
    }
}
