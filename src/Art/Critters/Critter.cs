namespace BrakmorTolvin.Art;

/// <summary>
/// A thief that walks or flies past with a present and can be tapped away. It looks to the right; walkers have their feet at 0, 0 and
/// flyers their middle.
/// </summary>
public abstract class Critter
{
    /// <summary>From the last tap until nothing is left.</summary>
    public const float DeathSeconds = 1;

    /// <summary>The name of its objects; missions count by it.</summary>
    public abstract string Name { get; }

    /// <summary>Around the body, for the tap target.</summary>
    public abstract Box Body { get; }

    /// <summary>What it wears in an event's season goes here, upright; its size is 1 for a hat 40 wide.</summary>
    protected abstract Stance HatPlace { get; }

    /// <summary>The whole critter on its way, from back to front.</summary>
    protected abstract Joint Moving(Joint? load, Joint hat);

    public Joint Walking(Gift? gift = null, Season season = Season.None) =>
        Moving(gift is { } wrapped ? Gifts.Figure(wrapped) : null, new Joint(null, HatPlace, Seasons.Hat(season)));

    /// <summary>Flinches, some seconds after a tap that did not finish it.</summary>
    public static Stance Hit(double time)
    {
        float pain = time < 0 ? 0 : 1 - Ramp(time, 0, .25f);
        return new(0, -Swell(Rush(time, 0, .25f)) * 12, Wave(time, 44, 8 * pain), 1 + .18f * pain, 1 - .22f * pain);
    }

    /// <summary>Hops, turns over and is gone in a cloud; begins with the last tap. The present's content is a burst of its own.</summary>
    public Joint Dying(Season season = Season.None)
    {
        float middle = (Body.Top + Body.Bottom) / 2;
        return Joint.Group(
            new Joint(null, Tumble, new Joint(null, new Stance(0, -middle), Walking(null, season))),
            new Joint(null, new Stance(0, middle), Blasts.Hit(1.1f), Blasts.Poof(1.3f).StartingAt(.32)));

        Stance Tumble(double time)
        {
            float flight = Rush(time, 0, .45f);
            return new(flight * 18, middle - Swell(flight) * 44, flight * 200, 1 + .2f * Swell(Rush(time, 0, .1f)), time > .44 ? 0 : 1);
        }
    }

    protected static Picture Picture(string name, Box bounds, Action<Brush> paint) =>
        Recipes.Picture($"critter.{name}", bounds, paint, 1.5f);
}
