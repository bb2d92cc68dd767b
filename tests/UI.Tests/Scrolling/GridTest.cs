/*
 * Sets up scroll grids for the test classes that derive from it. Show builds the view, its
 * content, the scroll view and the grid, then runs two frames so that items are in place. Template
 * makes the hidden objects that a provider hands out, and Place reads back where an item ended up.
 * Items is a provider that also records how the grid calls it.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

/// <summary>A view of 500 by 300 units with a grid in it.</summary>
public abstract class GridTest : CanvasTest
{
    protected GridTest() => new SceneObject("Pools").Add<ObjectPoolManager>();

    protected TGrid Show<TGrid, TProvider>(TProvider provider, Action<TGrid>? setUp = null, bool loops = false)
        where TGrid : AScrollGrid<TGrid, TProvider>, new()
        where TProvider : class
    {
        SceneObject view = Top.AddRect("View", 0, 0, 500, 300);
        CanvasRect content = view.AddRect("Content").Rect!;
        ScrollView scroll = loops ? view.Add<LoopingScrollView>() : view.Add<ScrollView>();
        scroll.Content = content;
        TGrid grid = view.Add<TGrid>(grid =>
        {
            grid.ScrollArea = scroll;
            // One column is the default. setUp comes after it and may replace it, but before the
            // provider, so whatever it asks for happens while the grid has no items.
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(1));
            setUp?.Invoke(grid);
            grid.Provider = provider;
        });
        view.Add<ScrollGridTransformChangeListener>(listener => listener.SetScrollGrid(grid));
        view.Add<ScrollGridDragListener>(listener => listener.SetScrollGrid(grid));
        RunFrames(2);
        return grid;
    }

    protected ScrollGridObject Template(float length, int columnSpan = 1, int rowSpan = 1)
    {
        SceneObject item = Top.AddRect("Template", 0, 0, 100, length);
        item.Active = false;
        return item.Add<ScrollGridObject>(cell => (cell.ColumnSpan, cell.RowSpan) = (columnSpan, rowSpan));
    }

    /// <summary>
    /// Gives the box in the content, with x counted from the content's left edge. The item has to
    /// be visible, or the lookup gives null and this throws.
    /// </summary>
    protected static Box Place<TGrid, TProvider>(AScrollGrid<TGrid, TProvider> grid, int index)
        where TGrid : AScrollGrid<TGrid, TProvider>
        where TProvider : class
    {
        CanvasRect rect = grid.GetVisibleObjectAtIndex(index)!.Object.Rect!;
        return rect.Box.Moved(rect.Object.Position - new Vector2(grid.ScrollArea.Content!.Box.Left, 0));
    }

    protected sealed class Items(params ScrollGridObject[] templates) : IScrollGridProvider
    {
        public int Count { get; set; } = templates.Length;

        public List<int> Filled { get; } = [];

        public int Hidden { get; private set; }

        public int ScrollGridItemCount() => Count;

        /// <summary>
        /// Templates are reused in turn, so Count may exceed their number.
        /// </summary>
        public ScrollGridObject ScrollGridTemplate(int index) => templates[index % templates.Length];

        public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex)
        {
            // The name tells tests which item a reused object shows now.
            obj.Object.Name = $"{itemIndex}";
            Filled.Add(itemIndex);
        }

        public void ScrollGridObjectHidden(ScrollGridObject obj) => Hidden++;
    }
}
