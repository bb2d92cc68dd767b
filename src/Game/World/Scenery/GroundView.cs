using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The ground behind everything. It is by far the largest picture, so only the pieces are drawn that no room covers.
/// </summary>
public sealed class GroundView : Component, IVisual
{
    private const float Top = 190;
    private const float PageWidth = Theme.Page.Width;
    private const float Pitch = Theme.Room.Pitch;

    /// <summary>From here to the same distance from the page's other side a room covers the ground.</summary>
    private const float HoleLeft = 64;

    private const float HoleTop = 14;
    private const float HoleBottom = Theme.Room.CardTop + Theme.Room.CardHeight - 14;

    private Picture? m_depth;

    private Picture? m_layers;

    /// <summary>What scrolls: the layers go with it, the colour does not.</summary>
    public SceneObject Content { get; set; } = null!;

    public IReadOnlyList<Room> Rooms { get; set; } = [];

    public void Show(Scenery world) => (m_depth, m_layers) = (world.DepthStrip, world.LayersTile);

    public void Draw(DrawList list)
    {
        if (m_depth is null || m_layers is null)
        {
            return;
        }

        float scroll = Content.Rect!.AnchoredPosition.Y;
        int first = (int)MathF.Floor((Top - scroll - Theme.Room.FirstTop) / Pitch);
        for (int row = first; Theme.Room.FirstTop + row * Pitch + scroll < Object.Rect!.Height; row++)
        {
            float y = Theme.Room.FirstTop + row * Pitch + scroll;
            DrawRow(list, y, IsCovered(row));
        }
    }

    private bool IsCovered(int row) =>
        row >= 0 && row < Rooms.Count && Rooms[row].Locator.ActiveInHierarchy && Rooms[row].Controller is { } room
        && (room.IsActive || !room.IsPurchased);

    private void DrawRow(DrawList list, float y, bool isCovered)
    {
        int neighbours = EnvironmentVisualsPool.CountNeighbours();
        float far = neighbours * PageWidth;
        if (!isCovered)
        {
            DrawPiece(list, y, new Box(-far, 0, PageWidth + far, Pitch));
            return;
        }

        DrawPiece(list, y, new Box(-far, 0, HoleLeft, Pitch));
        DrawPiece(list, y, new Box(PageWidth - HoleLeft, 0, PageWidth + far, Pitch));
        DrawPiece(list, y, new Box(HoleLeft, 0, PageWidth - HoleLeft, HoleTop));
        DrawPiece(list, y, new Box(HoleLeft, HoleBottom, PageWidth - HoleLeft, Pitch));
    }

    /// <param name="piece">Within the row.</param>
    private void DrawPiece(DrawList list, float y, in Box piece)
    {
        Matrix3x2 world = Matrix3x2.CreateTranslation(Object.Rect!.Box.Left, 0) * Object.World;
        if (m_depth!.TryGetRegion(out Region? depth, out Box strip))
        {
            // The strip is stretched over the height of the window, and its own edges stay out of it.
            float height = Object.Rect!.Height - Top;
            Box area = piece.Moved(new Vector2(0, y));
            float from = Math.Clamp((area.Top - Top) / height, 0.01f, .99f);
            float to = Math.Clamp((area.Bottom - Top) / height, 0.01f, .99f);
            list.Add(depth, area, new Box(.4f, from, .6f, to), world, Colour.White);
        }

        if (!m_layers!.TryGetRegion(out Region? layers, out Box tile))
        {
            return;
        }

        for (float page = MathF.Floor(piece.Left / PageWidth) * PageWidth; page < piece.Right; page += PageWidth)
        {
            // Neighbouring tiles overlap with their soft edges.
            Box here = tile.Moved(new Vector2(page, 0));
            var part = new Box(
                piece.Left <= page ? here.Left : piece.Left, piece.Top <= 0 ? here.Top : piece.Top,
                piece.Right >= page + PageWidth ? here.Right : piece.Right, piece.Bottom >= Pitch ? here.Bottom : piece.Bottom);
            var share = new Box(
                (part.Left - here.Left) / here.Width, (part.Top - here.Top) / here.Height,
                (part.Right - here.Left) / here.Width, (part.Bottom - here.Top) / here.Height);
            list.Add(layers, part.Moved(new Vector2(0, y)), share, world, Colour.White);
        }
    }
}
