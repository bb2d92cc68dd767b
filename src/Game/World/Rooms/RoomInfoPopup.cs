/*
 * Builds, fills and removes the info box of a room. Create hangs the box under a locator with
 * empty texts, Show works out both figures and starts the entry clip, and Hide plays the exit clip
 * and destroys the box. Show has to follow Create before there is anything to read.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A small box over a room that says how much faster and richer the room is than when it was built.</summary>
public sealed class RoomInfoPopup : Component
{
    private const string Enter = "forcetouch_box_enter";
    private const string Exit = "forcetouch_box_exit";

    private static readonly Clip s_enter = new Clip(Enter, .2f).Scale("", [(0, .6f), (.2f, 1, Ease.OutBack)]).Alpha("", [(0, 0), (.1f, 1)]);
    private static readonly Clip s_exit = new Clip(Exit, .15f).Alpha("", [(0, 1), (.15f, 0)]);

    public ClipPlayer Animation { get; set; } = null!;

    public Label SpeedModifier { get; set; } = null!;

    public Label ProfitMultiplier { get; set; } = null!;

    public static RoomInfoPopup Create(SceneObject locator)
    {
        const float Width = 290;
        SceneObject item = locator.AddRect("RoomInfoPopup", static rect =>
            rect.Centre(Width, 92, 0, -46)).Fill(Panels.Card(Theme.Cream, throwsShadow: true));
        item.Add<FadeGroup>();
        return item.Add<RoomInfoPopup>(popup =>
        {
            popup.SpeedModifier = item.Text(16, 10, Width - 32, 32, "", TextStyle.Name.Centred);
            popup.ProfitMultiplier = item.Text(16, 44, Width - 32, 32, "",
                TextStyle.Gain with { Size = Theme.Type.Name, Anchor = TextAnchor.MiddleCentre });
            popup.Animation = item.Add<ClipPlayer>(static player =>
            {
                player.Add(s_enter);
                player.Add(s_exit);
            });
        });
    }

    /// <summary>
    /// The room must have a controller; RoomInfoPopupLocator calls this only for a purchased room.
    /// </summary>
    public void Show(Room room)
    {
        CurrencyGenerator generator = room.Controller!;
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        // ScaleB multiplies by two to the power of the level, so a multiplier of 3 at level 4
        // gives 3 * 16 = 48.
        double speed = Math.ScaleB(rooms.GetMultiplier(generator.ItemTopic, UpgradeType.Speed), generator.CurrentLevel.Level);
        SpeedModifier.Text = Write("Force_Popup_Data", speed);

        (RoomPerk resident, RoomPerk token) = (generator.RavozorPerk, generator.EventModePerk);
        // The output bonuses are fractions that are added as whole percent points: a multiplier of
        // 2 with bonuses of .25 and .1 makes 2 + 25 + 10 = 37.
        double profit = rooms.GetMultiplier(generator.ItemTopic, UpgradeType.Profit)
            + Math.Round(resident.BonusOutput * 100) + Math.Round(token.BonusOutput * 100);
        // The upgrade bonuses are summed before they multiply, so .5 and .5 double the figure.
        profit *= 1 + resident.BonusUpgrade + token.BonusUpgrade;
        ProfitMultiplier.Text = Write($"Force_Popup_Output_Data_Room{room.RoomIndex}", profit);
        Animation.Play(Enter);
    }

    public void Hide()
    {
        // The handler is registered before the clip starts; if Play returns false, the box is
        // destroyed at once instead.
        Animation.Finished.Add(Exit, Object.Destroy);
        if (!Animation.Play(Exit))
        {
            Object.Destroy();
        }
    }

    /// <summary>Numbers that have a word for their size get it.</summary>
    private static string Write(string key, double value) =>
        LocalisationManager.Instance.TranslateWithParameter(key, value < 1e6 ? value : TolvinHelpers.DescribeAmount(value));
}
