using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The parts of a list's card, to be filled and kept up to date by who owns it.</summary>
/// <param name="Gain">What the thing does for the player, in green.</param>
public sealed record ListRow(SceneObject Card, SceneObject Tile, Label Name, Label Gain, Label Detail, QVButton Button);
