namespace BrakmorTolvin.Art;

/// <summary>One kind of room: a cut-away box with its furniture as one picture, and the people and machines that move in it.
/// It is 630 x 176; 0, 0 is the top left corner.</summary>
public abstract class RoomArt
{
    /// <summary>Names the room's pictures.</summary>
    public abstract string Name { get; }

    /// <summary>Stands for the room on its card, and on the trophy of a golden room.</summary>
    public abstract Icon Icon { get; }

    protected abstract uint Wall { get; }
    protected abstract uint Floor { get; }

    /// <summary>Foot of the trophy; furniture and people leave it free.</summary>
    protected virtual SKPoint TrophySpot => new(330, 150);

    /// <summary>Where an oddball stands, out of everybody's way.</summary>
    public virtual float OddballPlace => 592;

    protected abstract void PaintWall(Brush brush, Scenery world, Metal metal);

    protected virtual void PaintFloor(Brush brush) => RoomBox.PaintPlanks(brush, Floor);

    protected abstract void PaintFurniture(Brush brush);

    /// <summary>Stands where a golden room has its trophy.</summary>
    protected virtual void PaintSpare(Brush brush)
    {
    }

    protected abstract IReadOnlyList<Joint> Life(Scenery world);

    /// <summary>The box and everything in it that stands still.</summary>
    public Picture Box(Scenery world, Metal metal)
    {
        // Silver shows in the frame alone.
        Metal look = metal == Metal.Silver ? Metal.Bronze : metal;
        return Recipes.Picture($"room.{Name}.{world.Name}.{look}", new(0, 0, Theme.Room.Width, Theme.Room.Height + 6), brush =>
            Paint(brush, world, look), 1, world.Name);
    }

    /// <summary>What moves in the room whatever its metal, from back to front; some of it are workers.</summary>
    public IReadOnlyList<Joint> Moving(Scenery world) => Life(world);

    /// <summary>Everything that moves.</summary>
    public Joint Living(Scenery world, Metal metal) => Joint.Group(metal >= Metal.Gold
        ? [.. Life(world), Shine(metal)]
        : Life(world));

    /// <summary>What gleams in a golden or platinum room alone.</summary>
    public Joint Shine(Metal metal) => Riches.Shine(TrophySpot, metal);

    private void Paint(Brush brush, Scenery world, Metal metal)
    {
        brush.Inside(RoomBox.Opening, () =>
        {
            RoomBox.Paint(brush, world, Wall, Floor, () => PaintWalls(brush, world, metal), () => PaintFloor(brush));
            var furnisher = new Brush(brush.Canvas) { ThrowsShadows = true };
            if (metal >= Metal.Gold)
            {
                Riches.PaintCarpet(brush, metal);
            }
            PaintFurniture(furnisher);
            if (metal >= Metal.Gold)
            {
                Riches.PaintTrophy(furnisher, TrophySpot, Icon, metal);
            }
            else
            {
                PaintSpare(furnisher);
            }
        });
    }

    private void PaintWalls(Brush brush, Scenery world, Metal metal)
    {
        PaintWall(brush, world, metal);
        if (metal >= Metal.Gold)
        {
            Riches.PaintMouldings(brush, metal);
        }
    }
}
