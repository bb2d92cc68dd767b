using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes whoever can be tapped on the horizon.</summary>
internal static class PresentLayout
{
    /// <summary>How high the middle of flyers is above the lip, and how large they are so as to fit below the sign.</summary>
    private const float FlyingHeight = 76;
    private const float FlyerSize = .62f;
    private const float WalkerSize = .85f;

    /// <summary>Around the body, for fingers.</summary>
    private const float TapMargin = 12;

    private static readonly VideoDrone s_drone = new();

    public static bool IsVisitor(string figure) => FindVisitor(figure) is not null;

    public static Joint? FigureOf(string visitor) => FindVisitor(visitor)?.Walking();

    public static PresentView Compose(SceneObject parent, FairiePresent present) => present switch
    {
        IVIPresent => Compose<DroneView>(parent, present, s_drone),
        SpecialEnemy => Compose<VisitorView>(parent, present, FindVisitor(present.Name) ?? Art.Critters.Visitors[0]),

        // An event may bring a critter that this version doesn't know. Any other serves.
        _ => Compose<PresentView>(parent, present, Find(Art.Critters.All, present.Name) ?? Art.Critters.All[0]),
    };

    private static Critter? FindVisitor(string name) => Find(Art.Critters.Visitors, name);

    private static Critter? Find(IReadOnlyList<Critter> critters, string name) => critters.FirstOrDefault(critter => critter.Name == name);

    private static T Compose<T>(SceneObject parent, FairiePresent present, Critter critter) where T : PresentView, new()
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
        {
            // What critters wear is the hat of a season.
            Season season = Enum.TryParse(present.Visual, out Season worn) ? worn : Season.None;
            Gift? load = critter is VideoDrone ? null : present.IsEvent ? EventLook.Current.Currency : Gift.Cash;
            (look.Walking, look.Dying) = (() => critter.Walking(load, season), () => critter.Dying(season));
            if (critter is VideoDrone drone)
            {
                (look.Dying, look.DeathSeconds) = (drone.Exploding, 1.8f);
            }
        });
        return item.Add<T>(view =>
            (view.Present, view.Figure, view.TapTarget, view.ParticlesLocator) = (present, look, button, prizes));
    }
}
