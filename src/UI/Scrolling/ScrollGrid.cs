using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A scroll grid over one list of items.</summary>
public sealed class ScrollGrid : AScrollGrid<ScrollGrid, IScrollGridProvider>
{
    /// <summary>Templates that the scene gives, one for each item, for grids without a provider.</summary>
    public IReadOnlyList<ScrollGridObject> DefaultObjects { get; set; } = [];

    protected override IScrollGridProvider MakeDefaultProvider() => new DefaultProvider(this);

    protected override float AddAllItems(float position, float stopAfter)
    {
        int count = Provider!.ScrollGridItemCount();
        if (count > 0)
        {
            AddGridRows(0, 0, count, 0, ref position, stopAfter);
        }

        return position;
    }

    protected override ScrollGridObject TemplateOf(in ObjMeta meta) => Provider!.ScrollGridTemplate(meta.ItemIndex);

    protected override void FillItem(ScrollGridObject obj, in ObjMeta meta) => Provider!.UpdateScrollGridObject(obj, meta.ItemIndex);

    protected override void NoteHidden(ScrollGridObject obj) => Provider?.ScrollGridObjectHidden(obj);

    private sealed class DefaultProvider(ScrollGrid grid) : IScrollGridProvider
    {
        public int ScrollGridItemCount() => grid.DefaultObjects.Count;

        public ScrollGridObject ScrollGridTemplate(int index) => grid.DefaultObjects[index];

        public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex) { }
    }
}

/// <summary>Owns the data that a <see cref="ScrollGrid"/> shows.</summary>
public interface IScrollGridProvider
{
    int ScrollGridItemCount();

    /// <summary>What the item's cell is a copy of.</summary>
    ScrollGridObject ScrollGridTemplate(int index);

    /// <summary>Fills a cell that has just come into view, or back to another item.</summary>
    void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex);

    void ScrollGridObjectHidden(ScrollGridObject obj) { }
}
