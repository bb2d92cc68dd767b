namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Something that has taken over a room. In the room's box lie, from back to front: the trouble, its ringleader, the people;
/// the room's frame comes over them, and the spill over the frame. All are placed from the room's top left corner.</summary>
public abstract class IncidentArt
{
    /// <summary>Seconds from the last tap until nothing is left.</summary>
    public const float ExitSeconds = .9f;

    public abstract string Name { get; }

    /// <summary>Of the badge on the health bar.</summary>
    public abstract uint Colour { get; }

    /// <summary>What the badge shows, in a box of 64 units around 0, 0.</summary>
    public abstract void PaintSign(Brush brush);

    /// <summary>Where the ringleader's origin belongs.</summary>
    public virtual Stance Spot => new(318, 172);

    /// <summary>Dark air, and the ringleader's gang.</summary>
    public Joint Trouble() => Joint.Group(
        new Joint(Picture("air", new(0, 0, Width, Height + 6), brush => brush.Inside(RoomBox.Opening, () => PaintAir(brush)), 1),
            Stance.Origin),
        Gang());

    /// <summary>Hit, Enter and Leave move the object that holds it.</summary>
    public abstract Joint Ringleader();

    /// <summary>Those who have come to help. Somebody fights, and somebody panics.</summary>
    public abstract Joint People();

    /// <summary>What creeps over the frame.</summary>
    public abstract Joint Spill();

    /// <summary>Clouds of dust where the trouble was; begins with the last tap.</summary>
    public Joint Farewell() => Joint.Group(
        new Joint(null, new Stance(318, 96), Blasts.Poof(2)),
        new Joint(null, new Stance(110, 120), Blasts.Poof(1.1f).StartingAt(.12)),
        new Joint(null, new Stance(530, 120), Blasts.Poof(1.1f).StartingAt(.2)),
        new Joint(null, new Stance(60, 6), Blasts.Poof(.8f).StartingAt(.1)),
        new Joint(null, new Stance(570, 6), Blasts.Poof(.8f).StartingAt(.16)));

    /// <summary>Pops up, some seconds after the start.</summary>
    public static Stance Enter(double time)
    {
        float way = Rush(time, 0, .5f);
        float size = way + Swell(way) * .35f;
        return Stance.Sized(0, 0, size);
    }

    /// <summary>Flinches, some seconds after a tap.</summary>
    public static Stance Hit(double time)
    {
        float pain = time < 0 ? 0 : 1 - Ramp(time, 0, .3f);
        return new(Wave(time, 50, 5 * pain), 0, Wave(time, 40, 5 * pain), 1 + .16f * pain, 1 - .2f * pain);
    }

    /// <summary>Gives up, some seconds after the last tap.</summary>
    public virtual Stance Leave(double time)
    {
        float way = Rush(time, 0, ExitSeconds * .6f);
        return Stance.Sized(0, Swell(way) * -40, 1 - way * way, way * way * 320);
    }

    protected abstract void PaintAir(Brush brush);

    protected abstract Joint Gang();

    protected static Joint Person(float x, uint suit, int facing, FolkGesture gesture, Mood mood = Mood.Scared, Joint? held = null) =>
        new(null, new Stance(x, 171, 0, facing * .97f, .97f), Folk.Figure(new(suit) { Mood = mood }, gesture, held));

    protected static FolkGesture Panic(float phase = 0) =>
        new(time => -60 + Wave(time, 16, 8, phase), time => 122 + Wave(time, 14, 20, phase), phase);

    protected Picture Picture(string part, Box bounds, Action<Brush> paint, float sharpness = 1.4f) =>
        Recipes.Picture($"incident.{Name}.{part}", bounds, paint, sharpness);
}
