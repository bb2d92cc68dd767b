using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The scenery of one environment in the pieces that hang at different places of the page.</summary>
/// <param name="Horizon">Sky and near ground, over the rooms.</param>
/// <param name="Air">What drifts past in front of everything.</param>
/// <param name="Foregrounds">The ground row by row, from the one above the first room to the end of the column.</param>
/// <param name="Wilderness">The same as long as nobody has dug there.</param>
/// <param name="Overlays">What has grown over each room.</param>
public sealed record EnvironmentVisual(
    SceneObject Horizon, SceneObject Air, IReadOnlyList<SceneObject> Foregrounds,
    IReadOnlyList<SceneObject> Wilderness, IReadOnlyList<SceneObject> Overlays)
{
    /// <param name="neighbours">How many pages the scenery continues to each side.</param>
    public static EnvironmentVisual Create(SceneObject parent, Scenery world, int neighbours) => new(
        FigureView.Create(parent, world.Header(neighbours)),
        FigureView.Create(parent, world.Air(neighbours)),
        [
            .. Enumerable.Range(-1, TolvinConstants.NumRooms + 1).Select(row => FigureView.Create(parent, world.Finds(row, neighbours))),
            FigureView.Create(parent, world.Bottom(neighbours)),
        ],
        [.. Enumerable.Range(-1, TolvinConstants.NumRooms + 1).Select(row => FigureView.Create(parent, world.Wilderness(row, neighbours)))],
        [.. Enumerable.Range(0, TolvinConstants.NumRooms).Select(room =>
            FigureView.Create(parent, Joint.Group(world.Walker(room), world.Growth(room))))]);

    internal IEnumerable<SceneObject> Parts => [Horizon, Air, .. Foregrounds, .. Wilderness, .. Overlays];
}
