using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>A cream window in the middle of its parent, with a title bar and, when there is a way to close it, a red cross.</summary>
    /// <param name="y">How far below the middle.</param>
    public static Window Window(this SceneObject parent, float width, float height, string titleKey, Icon icon, Action? close, float y = 0,
        uint colour = Theme.TitleBar)
    {
        const float IconMiddle = 54;
        const float TitleLeft = 94;
        const float BarMiddle = Theme.Window.TitleHeight / 2;
        const float CloseSize = Theme.Window.CloseSize;

        SceneObject frame = parent.Sheet(width, height, y);
        SceneObject bar = frame.Plate(0, 0, width, Theme.Window.TitleHeight, Windows.TitleBar(colour));
        bar.AddRect("Stars", 0, 0, 0, 0).Add<CroppedSprite>(stars =>
            (stars.Picture, stars.Amount) = (Windows.TitleStars, Windows.StarsFor(width)));
        bar.Icon(IconMiddle, BarMiddle, 56, icon);
        Label title = bar.Label(TitleLeft, 0, width - TitleLeft - CloseSize - 40, Theme.Window.TitleHeight, titleKey,
            TextStyle.On(Theme.TitleBar, Theme.Type.Title) with { Anchor = TextAnchor.MiddleLeft });
        QVButton? cross = close is null ? null : bar.IconButton(
            width - Theme.Window.CloseInset - CloseSize, Theme.Window.CloseInset - 1, CloseSize, CloseSize, Theme.Red, Art.Icon.Close,
                close).WithSound(TolvinSound.close);
        SceneObject page = frame.AddRect("Page", 0, Theme.Window.TitleHeight, width, height - Theme.Window.TitleHeight);
        return new Window(frame, page, title, cross);
    }

    /// <summary>A cream window without a title bar.</summary>
    public static SceneObject Sheet(this SceneObject parent, float width, float height, float y = 0)
    {
        SceneObject sheet = parent.AddRect("Window", rect => rect.Centre(width, height, 0, y)).Fill(Windows.Body);

        sheet.Add<FadeGroup>();

        // What lies behind the window must not be touched through it.
        sheet.Add<Touchable>();
        return sheet;
    }

    /// <summary>Darkens everything behind a popup and keeps the pointer from it.</summary>
    public static SceneObject Shade(this SceneObject popup)
    {
        SceneObject shade = popup.AddRect("Shade").Fill(Shades.Even, ((Colour)Theme.Shade).WithAlpha(Theme.Dim));
        shade.Add<Touchable>();
        return shade;
    }
}
