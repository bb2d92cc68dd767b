using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The building blocks of every screen. Each adds a child to an object, placed in design units from the object's top left corner:
/// <code>
/// SceneObject card = page.Card(20, 20, 612, 110);
/// card.Tile(60, 52, 86, Icon.Leaf, Theme.Green);
/// card.Label(114, 12, 300, 28, "Game1_Games", TextStyle.Name);
/// card.Button(430, 20, 150, 64, Theme.Green, "Misc_Ok", Buy);
/// </code>
/// </summary>
public static partial class Ui
{
    /// <summary>A canvas of its own, and on it the page: 720 x 1280 in the middle of whatever window there is.</summary>
    public static SceneObject Page(string name, int sortOrder = 0) =>
        Canvas.Create(name, sortOrder).AddRect("Page", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));

    public static SceneObject Plate(this SceneObject parent, float x, float y, float width, float height, Plate plate,
        Colour? tint = null) =>
        parent.AddRect("Plate", x, y, width, height).Fill(plate, tint);

    /// <summary>Puts a plate behind everything that the object holds.</summary>
    public static SceneObject Fill(this SceneObject item, Plate plate, Colour? tint = null)
    {
        NineSlice slice = item.GetOrAdd<NineSlice>();
        (slice.Picture, slice.Border, slice.Overhang, slice.Colour) = (plate.Picture, plate.Border, plate.Overhang, tint ?? Colour.White);
        return item;
    }

    public static SceneObject Card(this SceneObject parent, float x, float y, float width, float height, uint colour = Colours.White)
    {
        SceneObject card = parent.Plate(x, y, width, height, Panels.Card(colour));
        card.Name = "Card";
        return card;
    }

    /// <summary>Sunk into what it lies on, for details and for what waits.</summary>
    public static SceneObject Well(this SceneObject parent, float x, float y, float width, float height, uint colour = Theme.Sand)
    {
        SceneObject well = parent.Plate(x, y, width, height, Panels.Well(colour));
        well.Name = "Well";
        return well;
    }

    /// <summary>Shows a picture whose own origin comes to lie at x, y.</summary>
    public static Sprite Picture(this SceneObject parent, float x, float y, Picture picture) =>
        parent.AddRect(picture.Name, x, y, 0, 0).Add<Sprite>(sprite => sprite.Picture = picture);

    /// <summary>An icon around x, y.</summary>
    public static Sprite Icon(this SceneObject parent, float x, float y, float size, Icon icon)
    {
        Sprite sprite = parent.Picture(x, y, Icons.Picture(icon, size));
        sprite.Object.Name = "Icon";
        return sprite;
    }

    /// <summary>An icon on a dark tile with a coloured rim, around x, y.</summary>
    public static SceneObject Tile(this SceneObject parent, float x, float y, float size, Icon icon, uint colour)
    {
        SceneObject tile = parent.AddRect("Tile", x - size / 2, y - size / 2, size, size);
        tile.Picture(0, 0, Tiles.Tile(colour, size));
        tile.Icon(size / 2, size / 2, MathF.Round(size * Tiles.IconShare), icon);
        return tile;
    }

    /// <summary>Gives a tile another icon and colour.</summary>
    public static void ShowOnTile(this SceneObject tile, Icon icon, uint colour)
    {
        float size = tile.Rect!.Width;
        tile.Children[0].Get<Sprite>()!.Picture = Tiles.Tile(colour, size);
        tile.Children[1].Get<Sprite>()!.Picture = Icons.Picture(icon, MathF.Round(size * Tiles.IconShare));
    }

    /// <summary>A drawn figure that moves, with its origin at x, y.</summary>
    public static SceneObject Figure(this SceneObject parent, float x, float y, Joint joint, float scale = 1) =>
        FigureView.Create(parent.AddRect("Place", x, y, 0, 0), joint, scale);

    /// <summary>The raccoon as he looks by now, with his origin at x, y.</summary>
    public static SceneObject Mascot(this SceneObject parent, float x, float y, Func<RaccoonStage, Joint> draw, float size = 1)
    {
        SceneObject place = parent.AddRect("Mascot", x, y, 0, 0);
        place.Add<MascotEvolution>(mascot => (mascot.Draw, mascot.Size) = (draw, size));
        return place;
    }

    /// <summary>A round-ended plate for a number or a name.</summary>
    public static SceneObject Pill(this SceneObject parent, float x, float y, float width, float height, uint colour = Theme.Plum)
    {
        SceneObject pill = parent.Plate(x, y, width, height, Pills.Pill(colour, height));
        pill.Name = "Pill";
        return pill;
    }

    /// <summary>The number of new things, on the corner of a button.</summary>
    public static Badge Badge(this SceneObject parent, float x, float y) => Game.Badge.Create(parent, x, y);

    /// <summary>A bar that fills up; a thick one has room for a text.</summary>
    public static ProgressBar Bar(this SceneObject parent, float x, float y, float width, float height, uint colour,
        uint trough = Theme.Trough) =>
        ProgressBar.Create(parent.AddRect("Bar", x, y, width, height), colour, trough);
}
