using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Game;

/// <summary>Brings a drawn figure to life: an object for each of its pieces, and the pieces that move follow the time.</summary>
public sealed class Figure : Component
{
    [NotStored]
    private readonly List<(SceneObject Piece, Sprite? Sprite, Joint Joint)> m_moving = [];

    /// <summary>Adds a figure as the last child of an object.</summary>
    public static SceneObject Create(SceneObject parent, Joint joint, string name = "Figure")
    {
        var item = new SceneObject(name, parent);
        item.Add<Figure>(figure => figure.AddPiece(item, joint));
        return item;
    }

    /// <summary>All pictures of a figure, to be painted before it is shown.</summary>
    public static IEnumerable<Picture> PicturesOf(Joint joint) =>
        joint.Children.SelectMany(PicturesOf).Concat(joint.Picture is { } picture ? [picture] : []);

    protected override void OnEnabled() => Move();

    protected override void OnFrame() => Move();

    private void AddPiece(SceneObject parent, Joint joint)
    {
        Stance stance = joint.At(0);
        var piece = new SceneObject(joint.Picture?.Name ?? "Group", parent) { Placement = stance.Placement };
        Sprite? sprite = joint.Picture is null ? null : piece.Add<Sprite>(sprite =>
            (sprite.Picture, sprite.Colour, sprite.Alpha) = (joint.Picture, joint.Tint, stance.Alpha));
        if (joint.Moves)
        {
            m_moving.Add((piece, sprite, joint));
        }

        foreach (Joint child in joint.Children)
        {
            AddPiece(piece, child);
        }
    }

    private void Move()
    {
        foreach ((SceneObject piece, Sprite? sprite, Joint joint) in m_moving)
        {
            Stance stance = joint.At(Time.Now);
            piece.Placement = stance.Placement;
            if (sprite is not null)
            {
                sprite.Alpha = stance.Alpha;
            }
        }
    }
}
