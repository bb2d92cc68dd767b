using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A button with two lines, which are set by their keys.</summary>
public sealed record DoubleButton(QVButton Button, Label Text, Label Hint, SceneObject Icon);
