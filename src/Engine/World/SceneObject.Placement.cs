/*
 * Keeps an object's placement relative to its parent and derives the scene-wide matrix from it on
 * demand. Position, Angle and Scale all write through the Placement setter, which marks this
 * object and its descendants stale. Reading World then recomputes only the stale matrices, going
 * up through the parents first. Code that changes Parent must call MarkMoved as well, as SetParent
 * does.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine;

public sealed partial class SceneObject
{
    private Placement m_placement = Placement.Identity;
    private Matrix3x2 m_world;
    private bool m_isWorldStale = true;

    /// <summary>The place within the parent.</summary>
    public Placement Placement
    {
        get => m_placement;
        set
        {
            if (m_placement == value)
            {
                return;
            }

            m_placement = value;
            MarkMoved();
        }
    }

    public Vector2 Position
    {
        get => m_placement.Position;
        set => Placement = m_placement with { Position = value };
    }

    /// <summary>Degrees clockwise.</summary>
    public float Angle
    {
        get => m_placement.Angle;
        set => Placement = m_placement with { Angle = value };
    }

    public Vector2 Scale
    {
        get => m_placement.Scale;
        set => Placement = m_placement with { Scale = value };
    }

    /// <summary>From the object's own coordinates to those of the whole scene.</summary>
    public Matrix3x2 World
    {
        get
        {
            if (m_isWorldStale)
            {
                // Row vectors apply the left matrix first: under a parent that doubles and then
                // shifts by 100, a local x of 10 becomes 120.
                m_world = Parent is null ? m_placement.Matrix : m_placement.Matrix * Parent.World;
                m_isWorldStale = false;
            }

            return m_world;
        }
    }

    public Placement WorldPlacement
    {
        get => Placement.Of(World);
        set
        {
            if (Parent is null)
            {
                Placement = value;
                return;
            }

            // Below an object of no size every place is the same, so the value becomes the local one.
            Placement = Matrix3x2.Invert(Parent.World, out Matrix3x2 inverse) ? Placement.Of(value.Matrix * inverse) : value;
        }
    }

    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = Parent is null ? value : Parent.ToLocal(value);
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>
    /// A World without an inverse, such as one scaled to zero, gives the zero vector, so setting
    /// WorldPosition below such a parent resets Position to zero.
    /// </summary>
    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(World, out Matrix3x2 inverse) ? Vector2.Transform(world, inverse) : Vector2.Zero;

    private void MarkMoved()
    {
        // A child refreshes its parent before itself, so everything below a stale object is
        // already stale and the walk can end here.
        if (m_isWorldStale)
        {
            return;
        }

        m_isWorldStale = true;
        foreach (SceneObject child in m_children)
        {
            child.MarkMoved();
        }
    }
}
