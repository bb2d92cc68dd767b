/*
 * Builds the credits popup: a scrolling list, and beside it a switched-off set of templates, one
 * for each kind of line. Compose measures the list first, sizes the templates by it, and hands
 * them to the Credits component on the list together with the scrolling speed.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the popup with the credits.</summary>
public static class CreditsLayout
{
    private const float Width = 652;
    private const float Height = 1060;
    private const float Margin = 20;
    private const float Inner = Width - Margin * 2;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (_, Window window) = layer.Popup(PopupNames.Credits, Width, Height, "Settings_Credits", Icon.Heart, 18);
        SceneObject list = window.Page.ScrollGrid(Margin, 10, Inner, Height - Theme.Window.TitleHeight - 34, 14).Object;
        SceneObject templates = window.Page.AddRect("Templates");
        // Keeps the templates themselves from showing, although they have to lie on the page to be
        // built.
        templates.Active = false;
        // Taken from the scroll area's content and not from Inner, so that the lines fit the room
        // that the grid really leaves.
        float width = list.Get<SproingyScrollRect>()!.Content!.Width;
        list.Add<Credits>(credits =>
        {
            (credits.ScrollSpeed, credits.ResetOnEnable) = (36, true);
            credits.HeaderTemplate = templates.AddRect("Header", 0, 0, width, 300);
            credits.HeaderTemplate.Mascot(width / 2, 286, static stage => Raccoon.Figure(RaccoonPose.Triumph with { Stage = stage }), .82f);
            credits.TitleTemplate = templates.Line("Title", width, new TextStyle(27, Theme.GoldOnCream));
            credits.EntryTemplate = templates.Line("Entry", width, new TextStyle(19, Theme.Ink));
            credits.SpaceTemplate = templates.AddRect("Space", 0, 0, width, 30);
            credits.FooterTemplate = templates.AddRect("Footer", 0, 0, width, 420);
            credits.FooterTemplate.Icon(width / 2, 210, 84, Icon.Heart);
        });
    }

    private static SceneObject Line(this SceneObject templates, string name, float width, TextStyle style)
    {
        // Starts empty and 30 high; Wraps lets a long text break within the width instead of
        // running past it.
        SceneObject line = templates.Text(0, 0, width, 30, "", style.Centred with { Wraps = true }).Object;
        line.Name = name;
        return line;
    }
}
