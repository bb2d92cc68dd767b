using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A window on the screen.</summary>
/// <param name="Frame">All of it; an ornament that looks over the edge belongs here.</param>
/// <param name="Page">The room below the title bar.</param>
public sealed record Window(SceneObject Frame, SceneObject Page, Label Title, QVButton? CloseButton);
