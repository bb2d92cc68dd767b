/*
 * Provides the kennel with and without its tenant. The house is one still picture that both joints
 * share, and the eyes are a second one, so that they can drift and blink in the doorway. Both
 * pictures must be declared above Waiting and Empty, whose initialisers read them.
 */
namespace BrakmorTolvin.Art;

/// <summary>The dog's house: once a water tank. It stands on 0, 0 and is 110 wide.</summary>
public static class Kennel
{
    private static readonly Picture s_house = Recipes.Picture("kennel.house", new(-66, -96, 66, 10), static brush =>
    {
        brush.Solid("M-46 0 V-50 H46 V0Z", 0x58B8D8, 2.8f);
        brush.Line("M-46 -16 H46 M-46 -33 H46", 0x2A7898, 2, .6f);
        // The doorway runs from x -24 to 24. The eyes reach 13 to each side and drift by about 3,
        // so they stay inside it.
        brush.Solid("M-24 0 V-24 C-24 -46 24 -46 24 -24 V0Z", 0x3A1E50, 2.8f, .2f);
        // The roof comes after the tank and hides its upper edge.
        brush.Solid("M-60 -44 L-6 -84 Q0 -88 6 -84 L60 -44 Q54 -34 46 -38 L0 -70 L-46 -38 Q-54 -34 -60 -44Z", 0xF0506A, 2.8f);
        brush.Solid(Block(-17, -61, 34, 12, 5), 0xFFE9C8, 2);
        brush.Flat("M-8 -57 H8 V-54 H-8Z M-10 -59 h4 v7 h-4z M6 -59 h4 v7 h-4z", 0xA0683A);
        brush.Solid("M-58 0 C-60 -10 -38 -10 -38 0Z", 0xFFC52E, 2.2f);
    }, 1.5f);

    private static readonly Picture s_eyes = Recipes.Picture("kennel.eyes", new(-18, -8, 18, 8), static brush => brush.Twice(() =>
    {
        brush.Flat(Oval(8, 0, 5, 6), 0xFFF6C8);
        brush.Flat(Oval(8, 1, 2.6f, 3.6f), Pupil);
    }), 1.5f);

    /// <summary>Nobody but a pair of eyes that would like to come out.</summary>
    public static Joint Waiting { get; } = Joint.Group(
        Lights.Shadow(0, 0, 62, 8, .5f),
        new Joint(s_house, Stance.Origin),
        new Joint(s_eyes, static time => new(Wave(time, .9f, 3), -16, 0, 1, Loop(time, 2.9f) > .95f ? .1f : 1)));

    /// <summary>He is out.</summary>
    public static Joint Empty { get; } = Joint.Group(Lights.Shadow(0, 0, 62, 8, .5f), new Joint(s_house, Stance.Origin));
}
