using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes whoever can be tapped on the horizon.</summary>
internal static class PresentLayout
{
    /// <summary>How high the middle of flyers is above the lip, and how large they are so as to fit below the sign.</summary>
    private const float FlyingHeight = 92;
    private const float FlyerSize = .62f;
    private const float WalkerSize = .85f;

    /// <summary>Around the body, for fingers.</summary>
    private const float TapMargin = 12;

    public static PestDatabase Pests { get; } = CreatePests();

    public static PresentTemplate Drone { get; } = CreateDrone(new VideoDrone());

    public static PresentTemplate Of(Critter critter) => new(critter.Name, parent => Compose<FairiePresent>(parent, critter, static _ => { }));

    /// <summary>None when the game has no such figure.</summary>
    public static PresentTemplate? Of(VisitorData visitor) => FindVisitor(visitor.Figure) is { } figure
        ? new PresentTemplate(figure.Name, parent => Compose<SpecialEnemy>(parent, figure, present =>
        {
            (present.Visitor, present.NumTaps) = (visitor, visitor.NumTaps);
            Wander(present);
        }))
        : null;

    public static Joint? FigureOf(string visitor) => FindVisitor(visitor)?.Walking();

    private static Critter? FindVisitor(string name) => Art.Critters.Visitors.FirstOrDefault(critter => critter.Name == name);

    private static PestDatabase CreatePests()
    {
        PestData[] pests = [.. Art.Critters.All.Select(static critter => new PestData
        {
            ID = critter is Rat ? PestDatabase.Carrier : "Pest_" + critter.GetType().Name,
            Variations = [Of(critter)],
        })];
        return new PestDatabase(pests, pests);
    }

    private static PresentTemplate CreateDrone(VideoDrone drone) => new(drone.Name, parent =>
    {
        IVIPresent present = Compose<IVIPresent>(parent, drone, static present => present.FacesItsWay = false);
        present.Figure!.Dying = drone.Exploding;
        present.Figure.DeathSeconds = 1.8f;
        return present;
    });

    /// <summary>Has one come from either edge and use the whole width.</summary>
    private static void Wander(FairiePresent present) => (present.MinAnchor, present.MaxAnchor, present.InitialAnchor) = (.02f, .98f, .08f);

    private static T Compose<T>(SceneObject parent, Critter critter, Action<T> setUp) where T : FairiePresent, new()
    {
        const float Foot = 8;
        Box body = critter.Body;
        bool flies = body.Bottom > Foot;
        SceneObject item = parent.AddRect(critter.Name, 0, 0, 0, 0);
        SceneObject place = item.AddRect("Place", 0, flies ? -FlyingHeight : -Foot, 0, 0);
        place.Scale = new Vector2(critter is VideoDrone ? .72f : flies ? FlyerSize : WalkerSize);
        SceneObject prizes = place.AddRect("Prizes", 0, (body.Top + body.Bottom) / 2, 0, 0);
        Button button = place
            .AddRect("Tap", body.Left - TapMargin, body.Top - TapMargin, body.Width + TapMargin * 2, body.Height + TapMargin * 2)
            .Add<Button>();
        PresentFigure look = place.Add<PresentFigure>(look =>
            (look.Walking, look.Dying) = (() => critter.Walking(critter is VideoDrone ? null : Gift.Cash), () => critter.Dying()));
        T present = item.Add<T>(present =>
        {
            (present.Figure, present.TapTarget, present.ParticlesLocator) = (look, button, prizes);
            setUp(present);
        });
        button.Clicked += present.OnTapPrize;
        return present;
    }
}
