namespace BrakmorTolvin.Art;

/// <summary>What an incident changes on its room's tab and card. Places are measured from the room's top left corner.</summary>
public static class IncidentPieces
{
    /// <summary>Takes the place of the room's name.</summary>
    public static readonly Box HealthTab = new(152, -20, 478, 22);

    public static readonly Box HealthBar = new(194, -12, 468, 14);

    /// <summary>Middle of the badge, at the left end of the bar.</summary>
    public static readonly Stance BadgePlace = new(170, 0);

    public static readonly Box Reward = new(436, Theme.Room.CardTop + 18, 622, Theme.Room.CardTop + 70);

    /// <summary>The closed card's colours, and its text for what the player shall do.</summary>
    public const uint Card = 0xEADCE8;
    public const uint RewardWell = 0xD2C0D8;
    public const uint OrderText = 0xC8303E;

    /// <summary>A strip of hazard tape along the card's upper edge; place it at the card's top left corner.</summary>
    public static readonly Picture Tape = Recipes.Picture("incident.tape", new(0, 0, Theme.Room.Width, 14), brush =>
    {
        Shape strip = Block(8, 3, Theme.Room.Width - 16, 9, 4);
        brush.Flat(strip, Honey);
        brush.Inside(strip, () =>
        {
            for (int i = 0; i < 34; i++)
            {
                brush.Flat(Quad(i * 20, 13, i * 20 + 10, 13, i * 20 + 18, 3, i * 20 + 8, 3), Theme.Ink);
            }
        });
    });

    /// <summary>Light that comes in from the left edge, to be stretched. Its white root shows on red ground as well.</summary>
    public static Plate AlertEdge { get; } = new(
        Recipes.Picture("incident.alert", new(0, 0, 48, 8), brush =>
        {
            Shape all = Block(-2, -2, 52, 12, 0);
            brush.Veil(all, new(0, 0), new(48, 0), 0xF0102E, 1, 0);
            brush.Veil(all, new(0, 0), new(20, 0), 0xFFE0D8, 1, 0);
        }), new(0, 2, 0, 2), Plate.None);

    /// <summary>The incident's sign, with a beating heart's rhythm.</summary>
    public static Joint Badge(IncidentArt incident)
    {
        Picture badge = Recipes.Picture($"incident.badge.{incident.Name}", new(-34, -34, 34, 38), brush =>
        {
            brush.Shadow(Circle(0, 0, 27), 3, 3, .4f);
            brush.Solid(Circle(0, 0, 27), incident.Colour, 2.8f, .9f);
            brush.Flat(Circle(0, 0, 20), Theme.Plum);
            brush.At(0, 0, () => incident.PaintSign(brush), .56f);
        }, 1.4f);
        return new(badge, time => Stance.Sized(0, 0, 1 + MathF.Max(0, Wave(time, 6, .08f))));
    }

    /// <summary>
    /// What grows on a room's frame while there is trouble below: it has lost its colour, and its small inhabitant has fled.
    /// </summary>
    public static Joint Traces(Scenery world, int room)
    {
        Joint growth = world.Growth(room);
        return new Joint(growth.Picture, growth.At(0)) { Tint = 0xC4B4D4 };
    }

    /// <summary>Over the head of somebody who stays in a room with an incident; 0, 0 are the feet.</summary>
    public static Joint Worry()
    {
        Picture drop = Recipes.Picture("incident.sweat", new(-7, -12, 7, 8), brush =>
            brush.Solid("M0 -10 C7 -1 6 6 0 6 C-6 6 -7 -1 0 -10Z", 0x7FD8FF, 1.6f, .9f), 1.4f);
        return Effects.Group(4, i => new Joint(drop, time =>
        {
            float flight = Loop(time, .9f, i / 4f);
            float side = i % 2 * 2 - 1;
            return Stance.Sized(side * (30 + flight * 18), -86 - Swell(flight) * 16 + flight * 12, 1 - flight * .5f,
                side * (30 + flight * 40), Swell(flight));
        }));
    }
}
