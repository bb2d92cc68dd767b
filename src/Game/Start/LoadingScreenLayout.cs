/*
 * Builds the loading canvas from the back to the front: scenery, then a page with the progress bar
 * and a line of tips. The LoadingScreen added last gets these parts and drives them from the
 * loader's progress. Scenery and page are siblings, because LoadingScreen enlarges the scenery for
 * tall windows and the bar must keep its size.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the first picture of the game, with a bar that fills while the game gets ready.</summary>
internal static class LoadingScreenLayout
{
    private const int Order = 50;

    public static void Compose(GameLoader loader)
    {
        SceneObject canvas = Canvas.Create("Loading", Order);
        FadeGroup fade = canvas.Add<FadeGroup>();
        canvas.Add<Touchable>();
        SceneObject scenery = canvas.AddRect("Scenery", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        SceneObject page = canvas.Column("Page");
        SceneObject bar = page.AddRect("Progress", static rect => rect.Centre(540, 42));
        // The tip takes up 22 to 58 from the bottom edge, so a bar at 72 leaves a gap of 14.
        bar.Rect!.InsetFromEdge(Edge.Bottom, 72, 42);
        SceneObject tip = page.AddRect("Tip", static rect => rect.Centre(640, 36));
        tip.Rect!.InsetFromEdge(Edge.Bottom, 22, 36);
        tip.WriteText("", new TextStyle(21, 0xFFE8D8).Centred);
        tip.Add<UILocalise>();
        tip.Add<LoadingText>();
        // LoadingScreen uses the loader and the scenery in OnCreated, so they have to be set in
        // this setup function.
        canvas.Add<LoadingScreen>(screen =>
        {
            (screen.Loader, screen.Scenery, screen.Fade) = (loader, scenery, fade);
            screen.Progress = bar.Bar(0, 0, 540, 42, Theme.Amber);
        });
    }
}
