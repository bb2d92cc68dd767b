using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Tells in the game's window why there is no game: the loading screen's picture, and a message before it.</summary>
public static class StartNotice
{
    /// <param name="text">The id of the message.</param>
    /// <param name="path">The file or folder that the message is about, if any. It follows a text that has no place for it.</param>
    public static void Compose(string text, string path = "")
    {
        SceneObject canvas = Canvas.Create("Notice");
        SceneObject scenery = canvas.AddRect("Scenery", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        scenery.Scale = new Vector2(MathF.Max(1, Screen.Size.Y / Screen.Scale / Theme.Page.Height));
        FigureView.Create(scenery.AddRect("Origin", 0, 0, 0, 0), LoadingScenery.Figure(EnvironmentVisualsPool.CountNeighbours()));
        LocalisationManager texts = LocalisationManager.Instance;
        path = Breakable(path);
        string reason = texts.TranslateWithParameter(text, path);
        new PassingBox().Show(() => new Message(
            texts.Translate("Dialog_Title_Error"),
            reason.Contains(path) ? reason : $"{reason}\n{path}",
            new Answer(texts.Translate("Dialog_Start_Quit"), MainLoop.RequestQuit)));
    }

    /// <summary>Lets a line end between two folders of a path.</summary>
    internal static string Breakable(string path) =>
        path.Replace($"{Path.DirectorySeparatorChar}", $"{Path.DirectorySeparatorChar}\u200B");
}
