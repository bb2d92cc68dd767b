/*
 * Turns a tree of joints into a matching tree of scene objects and moves them with the time.
 * Create builds the pieces first and adds the view afterwards, whose OnCreated walks both trees
 * together and notes the joints that move. From then on only those are placed anew in each frame.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Brings a drawn figure to life: an object for each of its pieces, and the pieces that move follow the time.</summary>
public sealed class FigureView : Component
{
    private readonly List<(SceneObject Piece, Sprite? Sprite, Joint Joint)> m_moving = [];

    private Joint m_figure = Joint.Group();

    /// <summary>Adds a figure as the last child of an object.</summary>
    public static SceneObject Create(SceneObject parent, Joint figure, float scale = 1)
    {
        var item = new SceneObject("Figure", parent) { Scale = new Vector2(scale) };
        AddPiece(item, figure);
        item.Add<FigureView>(view => view.m_figure = figure);
        return item;
    }

    protected override void OnCreated()
    {
        // Create has already added the root piece as the first child, so it pairs with the root
        // joint.
        CollectMoving(Object.Children[0], m_figure);
        // A figure without moving joints switches itself off and costs nothing per frame.
        Enabled = m_moving.Count > 0;
    }

    /// <summary>
    /// Sets the pose at once, so a figure that is shown again doesn't keep its old one until the
    /// next frame.
    /// </summary>
    protected override void OnEnabled() => Move();

    protected override void OnFrame() => Move();

    private static void AddPiece(SceneObject parent, Joint joint)
    {
        // Pieces start in their pose at time 0, which those that don't move keep.
        Stance stance = joint.At(0);
        var piece = new SceneObject(joint.Picture?.Name ?? "Group", parent) { Placement = stance.Placement };
        if (joint.Picture is not null)
        {
            piece.Add<Sprite>(sprite => (sprite.Picture, sprite.Colour, sprite.Alpha) = (joint.Picture, joint.Tint, stance.Alpha));
        }

        foreach (Joint child in joint.Children)
        {
            AddPiece(piece, child);
        }
    }

    private void CollectMoving(SceneObject piece, Joint joint)
    {
        if (joint.Moves)
        {
            // A joint without a picture has no sprite, so null is stored and Move sets only its
            // placement.
            m_moving.Add((piece, piece.Get<Sprite>(), joint));
        }

        // Children are paired by index, which holds because AddPiece made them in the joints'
        // order. The walk also goes below a still joint, as its children may move.
        for (int index = 0; index < joint.Children.Count; index++)
        {
            CollectMoving(piece.Children[index], joint.Children[index]);
        }
    }

    private void Move()
    {
        foreach ((SceneObject piece, Sprite? sprite, Joint joint) in m_moving)
        {
            Stance stance = joint.At(Time.Now);
            piece.Placement = stance.Placement;
            sprite?.Alpha = stance.Alpha;
        }
    }
}
