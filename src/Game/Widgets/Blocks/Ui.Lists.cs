using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    private const float FadeHeight = 32;

    /// <summary>
    /// A list that scrolls, with a bar at its right. Put rows with <see cref="Row"/> or any rectangles into its content: they are laid out
    /// below each other.
    /// </summary>
    /// <param name="background">The colour that the last row fades into.</param>
    public static SproingyScrollRect ScrollList(this SceneObject parent, float x, float y, float width, float height, float spacing = 10,
        uint background = Theme.WindowFace)
    {
        SproingyScrollRect list = parent.ScrollFrame(x, y, width, height, background);
        SceneObject content = list.Content!.Object;
        content.Add<VerticalLayout>(layout => (layout.Spacing, layout.Padding) = (spacing, new Padding(0, 2, 0, FadeHeight)));
        content.Add<ContentSizeFitter>(static fitter => fitter.Vertical = FitMode.PreferredSize);
        return list;
    }

    /// <summary>
    /// A list of any length: only the rows in view exist, and whoever owns the data fills them. Rows are copies of templates.
    /// </summary>
    public static ScrollGrid ScrollGrid(this SceneObject parent, float x, float y, float width, float height, float spacing = 10,
        IScrollGridProvider? provider = null, uint background = Theme.WindowFace)
    {
        SproingyScrollRect list = parent.ScrollFrame(x, y, width, height, background);
        ScrollGrid grid = list.Object.Add<ScrollGrid>(grid =>
        {
            (grid.ScrollArea, grid.RefreshOnLayoutChange) = (list, true);
            (grid.CellSpacing, grid.Padding) = (new Vector2(spacing), new Padding(4, 2, 4, FadeHeight));
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(1));
            grid.Provider = provider;
        });
        list.Viewport!.Object.Add<ScrollGridTransformChangeListener>(listener => listener.SetScrollGrid(grid));
        return grid;
    }

    /// <summary>A card of a list: an icon on a tile, what it is, what it brings, and a button with its price.</summary>
    public static ListRow Row(this SceneObject list, float width, Icon icon, uint colour, Icon currency = Art.Icon.Coin)
    {
        const float Height = 111;
        const float TextLeft = 114;
        const float ButtonWidth = 150;
        SceneObject card = list.Card(0, 0, width, Height);
        float textWidth = width - TextLeft - ButtonWidth - 26;

        // The lines that are on stand in the middle of the card.
        SceneObject texts = card.AddRect("Texts", TextLeft, 4, textWidth, 98);
        texts.Add<VerticalLayout>(static layout => (layout.Spacing, layout.Alignment) = (3, new(0, .5f)));
        Label name = texts.Text(0, 0, textWidth, 30, "", TextStyle.Name with { Size = 23 });
        Label gain = texts.Text(0, 0, textWidth, 26, "", TextStyle.Gain with { Wraps = true });
        gain.Object.Add<ContentSizeFitter>(static fitter => fitter.Vertical = FitMode.PreferredSize);
        return new ListRow(
            card,
            card.Tile(56, 53, 88, icon, colour),
            name,
            gain,
            texts.Text(0, 0, textWidth, 22, "", TextStyle.Body),
            card.Button(width - ButtonWidth - 14, 20, ButtonWidth, 66, Theme.Green, null, null, currency));
    }

    private static SproingyScrollRect ScrollFrame(this SceneObject parent, float x, float y, float width, float height, uint background)
    {
        const float BarRoom = ScrollBars.Width + 10;
        SceneObject item = parent.AddRect("List", x, y, width, height);
        SceneObject view = item.AddRect("View", -4, 0, width - BarRoom + 8, height);
        view.Add<ClipRect>();
        SceneObject content = view.AddRect("Content", 4, 0, width - BarRoom, 0);
        content.Rect!.PivotAt(0, 0);
        item.Plate(-2, height - FadeHeight, width - BarRoom + 4, FadeHeight, Shades.Rising, background);
        Scrollbar bar = item.Scrollbar(width - ScrollBars.Width, 4, height - 8);
        return item.Add<SproingyScrollRect>(list =>
        {
            (list.Content, list.Viewport, list.Horizontal) = (content.Rect, view.Rect, false);
            (list.verticalScrollbar, list.verticalScrollbarVisibility) = (bar, ScrollbarVisibility.AutoHide);
        });
    }

    private static Scrollbar Scrollbar(this SceneObject parent, float x, float y, float height)
    {
        SceneObject track = parent.Plate(x, y, ScrollBars.Width, height, ScrollBars.Track);
        SceneObject handle = track.AddRect("Handle").Fill(ScrollBars.Handle);
        return track.Add<Scrollbar>(bar => bar.Handle = handle.Rect);
    }
}
