/*
 * Shows three scroll grids on one page, each fed by a small provider that makes its items up from
 * their index. Compose first sets up the object pools and a switched-off holder for templates,
 * then calls Add once for each grid. Add builds the view, the scroll area and the grid, and ties
 * them together. From then on the provider tells the grid how many items there are, which template
 * each one takes and what text it gets, while a Mover keeps the first and the last grid scrolling.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Game;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Preview;

/// <summary>The scroll grids, on their way: a long one, one in groups, and one that comes round again.</summary>
internal static class GridsScene
{
    public static void Compose()
    {
        new SceneObject("ObjectPools").Add<ObjectPoolManager>();
        SceneObject page = Ui.Page("Grids").Fill(Panels.Card(Theme.Cream));
        SceneObject templates = page.AddRect("Templates");
        // The holder is switched off before the providers fill it, so that the templates
        // themselves do not appear on the page.
        templates.Active = false;
        // The Mover ignores the time it is given and shifts the content by 300 times the frame's
        // length, so the speed is 300 units a second at any frame rate.
        Add<ScrollGrid, IScrollGridProvider>(page, 16, 16, 688, 400, new Tiles(templates), static grid =>
        {
            (grid.CellSpacing, grid.Padding) = (new Vector2(10), new Padding(6));
            grid.SetColumnPreferences([.. Enumerable.Repeat(new AScrollGridBase.ColumnPreference(1), 4)]);
        }).ScrollArea.Object.Add<Mover>(static mover => mover.Move = _ =>
            mover.Get<ScrollView>()!.Content!.AnchoredPosition -= new Vector2(0, 300 * Time.Delta));
        Add<GroupedScrollGrid, IGroupedScrollGridProvider>(page, 16, 432, 688, 480, new Groups(templates), static grid =>
        {
            (grid.CellSpacing, grid.GroupPadding, grid.GroupSpacing) = (new Vector2(10), new Padding(12), 14);
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(150, true), new AScrollGridBase.ColumnPreference(2),
                new AScrollGridBase.ColumnPreference(1));
            // Add runs this before it sets the provider, so the move is asked for while the grid
            // has no items yet. The target is the item labelled "2.1".
            grid.MoveToGroupItemIndex(2, 1, .5f);
        });
        // With a Count of 7 only the first two templates take turns. Items 0 and 6 are both even,
        // so two cards of the same colour meet where the row comes round.
        ScrollGrid loop = Add<ScrollGrid, IScrollGridProvider>(page, 16, 928, 688, 160, new Tiles(templates) { Count = 7 }, static grid =>
        {
            (grid.IsHorizontal, grid.CellSpacing, grid.SpringSnap) = (true, new Vector2(10), true);
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(1));
        }, true);
        // The velocity is set anew in each frame, so the scroll area cannot slow down. This Mover
        // is added after Add has returned because it needs the finished grid.
        loop.Object.Add<Mover>(mover => mover.Move = _ => loop.ScrollArea.Velocity = new Vector2(-120, 0));
    }

    /// <summary>
    /// Builds a grid inside a clipped view. The order matters: the scroll area gets its content
    /// first, then the grid gets its scroll area, its settings and last its provider, so spacing
    /// and columns are known before there are items to lay out. The two listeners need the finished
    /// grid and come after it.
    /// </summary>
    private static TGrid Add<TGrid, TProvider>(SceneObject page, float x, float y, float width, float height, TProvider provider,
        Action<TGrid> setUp, bool loops = false)
        where TGrid : AScrollGrid<TGrid, TProvider>, new()
        where TProvider : class
    {
        SceneObject view = page.Well(x, y, width, height).AddRect("View", static rect => rect.Stretch(4));
        view.Add<ClipRect>();
        CanvasRect content = view.AddRect("Content").Rect!;
        ScrollView scroll = loops ? view.Add<LoopingScrollView>() : view.Add<ScrollView>();
        scroll.Content = content;
        TGrid grid = view.Add<TGrid>(grid =>
        {
            grid.ScrollArea = scroll;
            setUp(grid);
            grid.Provider = provider;
        });
        view.Add<ScrollGridDragListener>(listener => listener.SetScrollGrid(grid));
        view.Add<ScrollGridTransformChangeListener>(listener => listener.SetScrollGrid(grid));
        return grid;
    }

    private static ScrollGridObject Template(SceneObject templates, float width, float height, uint colour, int columns = 1, int rows = 1)
    {
        SceneObject card = templates.Card(0, 0, width, height, colour);
        // The label starts empty. The providers look for a Label below the cell and write to it
        // without a null check, so a template must have one.
        card.Text(0, 0, width, height - 5, "", new TextStyle(22, Theme.Ink).Centred).Object.Rect!.Stretch(0, 0, 0, 5);
        return card.Add<ScrollGridObject>(cell =>
        {
            (cell.ColumnSpan, cell.RowSpan) = (columns, rows);
            (cell.HorizontalAnchor, cell.VerticalAnchor) = (ScrollGridObject.Anchor.ExpandSize, ScrollGridObject.Anchor.ExpandSize);
        });
    }

    private sealed class Tiles(SceneObject templates) : IScrollGridProvider
    {
        /// <summary>
        /// The larger sizes allow for the cell spacing of 10: two columns make 150 + 10 + 150 =
        /// 310, and two rows make 90 + 10 + 90 = 190.
        /// </summary>
        private readonly ScrollGridObject[] m_templates =
        [
            Template(templates, 150, 90, 0xFFFFFF), Template(templates, 150, 90, 0xFFE3A8), Template(templates, 310, 90, 0xBFE8FF, 2),
            Template(templates, 150, 190, 0xD6F5C8, 1, 2),
        ];

        public int Count { get; init; } = 10_000;

        public int ScrollGridItemCount() => Count;

        /// <summary>
        /// The first match wins. Items 3, 10 and 17 are wide, 5 and 16 are tall, and the others
        /// alternate by even and odd. Item 38 fits both rules (38 % 7 = 3, 38 % 11 = 5) and comes
        /// out wide.
        /// </summary>
        public ScrollGridObject ScrollGridTemplate(int index) =>
            m_templates[Count < 10 ? index % 2 : index % 7 == 3 ? 2 : index % 11 == 5 ? 3 : index % 2];

        public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex) => obj.Object.GetBelow<Label>()!.Text = $"{itemIndex}";
    }

    private sealed class Groups(SceneObject templates) : IGroupedScrollGridProvider
    {
        private readonly ScrollGridObject m_item = Template(templates, 150, 80, 0xFFFFFF);
        private readonly ScrollGridGroup m_group = MakeGroup(templates);

        public int ScrollGridGroupCount() => 12;

        /// <summary>
        /// The groups grow by one item each, from 3 in group 0 to 14 in group 11.
        /// </summary>
        public int ScrollGridItemCount(int groupIndex) => 3 + groupIndex;

        public ScrollGridGroup ScrollGridGroupTemplate(int groupIndex) => m_group;

        public ScrollGridObject ScrollGridObjectTemplate(int groupIndex, int itemIndex) => m_item;

        public void UpdateScrollGridGroup(ScrollGridGroup obj, int groupIndex) =>
            obj.Object.GetBelow<Label>()!.Text = $"Group {groupIndex}";

        public void UpdateScrollGridObject(ScrollGridObject obj, int groupIndex, int itemIndex) =>
            obj.Object.GetBelow<Label>()!.Text = $"{groupIndex}.{itemIndex}";

        private static ScrollGridGroup MakeGroup(SceneObject templates)
        {
            SceneObject card = templates.Card(0, 0, 600, 100, Theme.TitleBar);
            card.Text(16, 6, 300, 34, "", TextStyle.On(Theme.TitleBar, 22) with { Anchor = TextAnchor.MiddleLeft });
            return card.Add<ScrollGridGroup>(static group => group.HeaderHeight = 36);
        }
    }
}
