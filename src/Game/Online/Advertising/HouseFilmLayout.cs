using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the screen on which a film runs. It lies over everything, and goes when it is closed.</summary>
public static class HouseFilmLayout
{
    /// <summary>Over the input shield, which is up while a video runs.</summary>
    private const int SortOrder = 900;

    /// <summary>Escape belongs to the film alone.</summary>
    private const int BackPriority = TolvinUIController.PriorityOverShield;

    private static readonly Clip s_slogan = new Clip("slogan", 4.8f)
        .Scale("", [(0, 0), (4.4f, 0), (4.8f, 1, Ease.OutBack)]);

    public static HouseFilmScreen Compose(HouseFilm film)
    {
        SceneObject canvas = Canvas.Create("HouseFilm", SortOrder);
        try
        {
            return Compose(canvas, film);
        }
        catch
        {
            // Half a film has no way out.
            canvas.Destroy();
            throw;
        }
    }

    private static HouseFilmScreen Compose(SceneObject canvas, HouseFilm film)
    {
        SceneObject back = canvas.AddRect("Back").Fill(Shades.Even, film.Colour);
        back.Add<Touchable>();
        SceneObject page = canvas.AddRect("Page", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        page.Figure(360, 660, film.Draw(MascotEvolution.GetCurrentDefinition()).StartingAt(Time.Now));
        SceneObject ribbon = page.Plate(100, 190, 520, 84, Ribbons.Ribbon(Theme.Red, 84));
        ribbon.Label(20, 0, 480, 78, film.Product, TextStyle.On(Theme.Red, 46));
        SceneObject slogan = page.AddRect("Slogan", static rect => rect.Place(50, 980, 620, 140).PivotAt(.5f, .5f));
        slogan.Fill(SpeechBubbles.Bubble);
        slogan.Label(28, 12, 564, 112, film.Slogan, new TextStyle(30, Theme.Ink) { Wraps = true }.Centred);
        slogan.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_slogan, true));
        page.Picture(360, 1200, Logo.Brakmor).Object.Scale = new(.5f);

        SceneObject clock = page.Pill(610, 40, 84, 54, Theme.DeepPlum);
        Label countdown = clock.Text(0, 0, 84, 52, "", new TextStyle(28, Colours.White).Centred);

        // There is no button on it, so the escape key does nothing while the film runs.
        clock.Add<BackButtonController>(static back => back.Priority = BackPriority);
        return canvas.Add<HouseFilmScreen>(screen =>
        {
            QVButton close = page.IconButton(630, 36, 64, 64, Theme.Red, Icon.Close, screen.Close).WithSound(TolvinSound.close);
            close.Object.Add<BackButtonController>(static back => back.Priority = BackPriority);
            close.Object.Active = false;
            (screen.Countdown, screen.Clock, screen.CloseButton) = (countdown, clock, close);
        });
    }
}
