/*
 * Both methods build a small tree of rects, figures and a tap area on the horizon, then hand its
 * parts to a view that switches and moves them at run time.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the dog's house and the dog on the horizon.</summary>
internal static class DogLayout
{
    private const float HouseX = 650;
    private const float HouseFoot = -22;
    private const float HouseSize = .66f;
    private const float DogFoot = -6;
    private const float DogSize = .78f;

    /// <summary>It stands behind all visitors.</summary>
    public static void ComposeHouse(SceneObject horizon, Sector sector)
    {
        SceneObject place = horizon.AddRect("Kennel", HouseX, HouseFoot, 0, 0);
        place.Scale = new Vector2(HouseSize);
        SceneObject waiting = FigureView.Create(place, Kennel.Waiting);
        SceneObject empty = FigureView.Create(place, Kennel.Empty);
        Button button = place.AddRect("Tap", -64, -92, 128, 100).Add<Button>();
        // The view sits on the horizon and not on the kennel, because it switches the kennel
        // itself off and on.
        horizon.Add<KennelView>(view =>
            (view.Place, view.Waiting, view.Empty, view.TapTarget, view.Sector) = (place, waiting, empty, button, sector));
    }

    public static void ComposeDog(SceneObject horizon, Sector sector)
    {
        SceneObject way = horizon.AddRect("Dog", 0, 0, Theme.Page.Width, 0);
        SceneObject container = way.AddRect("DogContainer", 0, DogFoot, 0, 0);
        // Three nested levels keep movements apart: DogView anchors the container along the way,
        // turns and lifts the body, and lets the figure beckon.
        SceneObject body = container.AddRect("Body", 0, 0, 0, 0);
        body.Scale = new Vector2(DogSize);
        SceneObject figure = body.AddRect("Figure", 0, 0, 0, 0);
        // The order must match the values of DogState, since DogView shows the look whose index
        // equals the state.
        SceneObject[] looks =
            [FigureView.Create(figure, Dog.Idle), FigureView.Create(figure, Dog.Running), FigureView.Create(figure, Dog.Leaping)];
        Button button = body.AddRect("Tap", -44, -92, 104, 96).Add<Button>();
        way.Add<DogView>(view =>
            (view.Container, view.Body, view.Looks, view.TapTarget, view.Sector) = (container, body, looks, button, sector));
    }
}
