namespace BrakmorTolvin.Art;

/// <summary>
/// One end of the world: a film over the hill and its rooms. It begins at time 0, and its moments are seconds from there.
/// </summary>
public abstract class Ending
{
    /// <summary>All pictures of a film lie on this atlas page, which can be freed after it.</summary>
    public const string Page = "ending";

    public abstract string Name { get; }

    /// <summary>People see what comes, and run.</summary>
    public virtual float Alarm => 1.4f;

    /// <summary>The world breaks in a flash of light.</summary>
    public virtual float Impact => 4.4f;

    /// <summary>Nothing but light is to be seen: what lies behind the film may change.</summary>
    public float Whiteout => Impact + .12f;

    /// <summary>Everything is over, and it gets dark.</summary>
    public virtual float Silence => Impact + 2.3f;

    public float Duration => Silence + 1.6f;

    /// <summary>How the raccoon looks by now, for films in which he appears.</summary>
    public RaccoonStage Mascot { get; set; } = RaccoonStage.All[0];

    /// <summary>From the top to the horizon.</summary>
    protected abstract (uint Top, uint Middle, uint Low) Sky { get; }

    protected virtual uint Flash => 0xFFF8E0;

    /// <summary>What is left of the hill's colours: they are multiplied with it.</summary>
    protected virtual uint Scorched => 0x8A6080;

    /// <summary>How far the blow throws the picture, in units.</summary>
    protected virtual float Blow => 26;

    /// <summary>What happens in the sky and behind the hill.</summary>
    protected virtual Joint Behind(int neighbours) => Joint.Group();

    /// <summary>What happens on the hill and before it.</summary>
    protected virtual Joint Front(int neighbours) => Joint.Group();

    /// <summary>What floats about after the impact.</summary>
    protected virtual Joint Air(int neighbours) => Screens.Dust(0xC8A8B8, neighbours);

    protected virtual Joint People() => Extras.Crowd(this);

    /// <summary>The whole film, on a page of 720 x 1280. Neighbours continue it to both sides in a wide window.</summary>
    public Joint Figure(int neighbours = 0) => Joint.Group(
        new Joint(null, Shake, EndingSet.Figure(this, Sky, Scorched, Behind(neighbours), neighbours), People(), Front(neighbours)),
        Air(neighbours).Between(Impact, double.MaxValue),
        Screens.Veil(Flash, Light, neighbours),
        Screens.Veil(Night, Darkness, neighbours)).BakedFor(Page, 1);

    /// <summary>The hill's ground under people's feet.</summary>
    protected internal const float Ground = 872;

    /// <summary>A figure that is larger than life and stays sharp.</summary>
    protected static Joint Large(Joint figure, float size) => new(null, Stance.Sized(0, 0, size), figure.BakedFor(Page, size));

    private Stance Shake(double time) => Screens.Shake(time - Impact, Blow);

    private float Light(double time) => Ramp(time, Impact - .1f, Impact + .06f) * (1 - Ramp(time, Impact + .16f, Impact + .85f));

    private float Darkness(double time) => Ramp(time, Silence, Duration - .3f);
}
