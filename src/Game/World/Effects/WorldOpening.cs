/*
 * Plays the opening of a newly bought world over the popups. Celebrate builds the whole feast
 * under one object, and a single clip moves its parts by their paths, so names in Compose and in
 * s_course must agree. The WorldOpening component blocks input when it is created and gives it
 * back when it is destroyed. A DestroyAfterTimer sets that end, at the length of the clip.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The feast for the dearest purchase there is. The offer's card bursts, the new world rises from it in light and confetti, and its
/// name flies to the sign, under which the rooms are waiting by then. Nothing can be pressed meanwhile.
/// </summary>
public sealed class WorldOpening : Component
{
    private const float Seconds = 3.7f;
    /// <summary>
    /// From this second on planet and words shrink towards the sign; everything else fades or
    /// leaves in the .6 s that remain.
    /// </summary>
    private const float Departure = 3.1f;

    /// <summary>Who ends the world every day sees it a thousand times.</summary>
    private const float SpeedOfRepeats = 2;

    private const float Middle = Theme.Page.Width / 2;
    private const float PlanetWidth = 252;
    private const float PlanetY = 480;
    private const float WordsY = 740;
    private const float PeopleY = 986;
    private const float BelowPage = 1500;
    private const float CheerVolume = .2f;

    private static readonly uint[] s_suits = [0xFFC42B, 0x4FA8F0, 0xF25F4C, 0x5CC24A, 0xB07BF0];

    /// <summary>
    /// The planet starts at the height of the card's top edge, where the offer shows its own, so it
    /// seems to be the same one growing. The people drop below the page in .4 s, by 3.5 s, before
    /// the veil is gone.
    /// </summary>
    private static readonly Clip s_course = new Clip("opening", Seconds)
        .Alpha("Flash", [(0, .95f), (.12f, .8f), (.6f, 0, Ease.Out)])
        .Alpha("Veil", [(0, .78f), (Departure, .78f), (Seconds, 0)])
        .Alpha("Column/Light", [(0, 0), (.3f, 1), (Departure, 1), (Seconds - .1f, 0)])
        .Scale("Column/Planet", [(0, .5f), (.1f, .42f), (.55f, 1, Ease.OutBack), (Departure, 1.03f), (Seconds, .15f, Ease.In)])
        .Y("Column/Planet", [(0, EnvironmentOfferLayout.Card.Top), (.5f, PlanetY, Ease.OutBack), (Departure, PlanetY),
            (Seconds, SignY, Ease.In)])
        .Scale("Column/Words", [(0, 0), (.35f, 0), (.8f, 1, Ease.OutBack), (Departure, 1.04f), (Seconds, .25f, Ease.In)])
        .Y("Column/Words", [(0, WordsY), (Departure, WordsY), (Seconds, SignY, Ease.In)])
        .Y("Column/People",
            [(0, BelowPage), (.5f, BelowPage), (.95f, PeopleY, Ease.OutBack), (Departure, PeopleY),
                (Departure + .4f, BelowPage, Ease.InBack)])
        .Alpha("Column/Confetti", [(0, 1), (Departure, 1), (Seconds, 0)])
        .Event(.4f, nameof(Cheer));

    /// <summary>
    /// The clip reads this once, while the class's static fields are set up; a sign that moved
    /// later would not be followed.
    /// </summary>
    private static float SignY => Theme.Hud.Sign.Centre.Y;

    /// <param name="isRepeat">The player had this world before the last end.</param>
    public static void Celebrate(CurrencyGeneratorList world, bool isRepeat)
    {
        // Clip and timer must get the same speed, or the feast would be cut off or linger: a
        // repeat takes 1.85 s in both. Burst, people and confetti run on game time and keep their
        // own pace.
        float speed = isRepeat ? SpeedOfRepeats : 1;
        SceneObject feast = PopupManager.Instance.Object.AddRect("WorldOpening");
        AddShade(feast, "Veil", Worlds.All[world.Index].Palette.SkyTop);
        Compose(feast.Column("Column"), world);
        AddShade(feast, "Flash", Colours.White);
        feast.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_course, true)).States[0].Speed = speed;
        // Added after the ClipPlayer, because OnCreated looks that up and relies on finding it.
        feast.Add<WorldOpening>();
        feast.Add<DestroyAfterTimer>(timer => timer.LifeSpan = Seconds / speed);
    }

    /// <summary>What has to be painted by the time of the purchase.</summary>
    internal static IEnumerable<Picture> PicturesOf(int world) =>
        Joint.Group(Burst(), Light(), Confetti(), People(world)).AllPictures().Append(Planets.Of(world, PlanetWidth));

    protected override void OnCreated()
    {
        // Paired with the call in OnDestroyed. As the timer also destroys the feast when it is
        // disabled, input comes back in that case too.
        TolvinUIController.Instance.BlockInput();
        Get<ClipPlayer>()!.Events.Add(nameof(Cheer), Cheer);
    }

    protected override void OnDestroyed()
    {
        // When the game closes, the controller may be gone before the feast.
        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.UnblockInput();
        }
    }

    private static void Cheer() => TolvinSound.celebration.Play(CheerVolume);

    private static void Compose(SceneObject column, CurrencyGeneratorList world)
    {
        SceneObject light = column.AddRect("Light", 0, 0, 0, 0);
        light.Add<FadeGroup>();
        FigureView.Create(light, Light());
        column.Figure(0, 0, Burst().StartingAt(Time.Now));
        SceneObject people = column.AddRect("People", 0, PeopleY, 0, 0);
        FigureView.Create(people, People(world.Index));
        column.AddRect("Planet", Middle, EnvironmentOfferLayout.Card.Top, 0, 0)
            .Add<Sprite>(sprite => sprite.Picture = Planets.Of(world.Index, PlanetWidth));
        SceneObject words = column.AddRect("Words", Middle, WordsY, 0, 0);
        words.Label(-340, -46, 680, 120, world.Name, new TextStyle(104, Theme.GoldOnDark) { Rim = Theme.DeepPlum }.Centred);
        words.Label(-340, -104, 680, 50, "Location_New", new TextStyle(36, Colours.White) { Rim = Theme.DeepPlum }.Centred);
        SceneObject confetti = column.AddRect("Confetti", 0, 0, 0, 0);
        confetti.Add<FadeGroup>();
        // Starts a quarter of a second after the burst, so that the two don't go off together.
        FigureView.Create(confetti, Confetti().StartingAt(Time.Now + .25));
    }

    private static Joint Burst() => Joint.Group(
        Festivity.BurstingCard(EnvironmentOfferLayout.Card, Theme.Cream),
        Festivity.Coins(Middle, EnvironmentOfferLayout.Card.Bottom - 70, 16));

    private static Joint Light() =>
        new(null, new Stance(Middle, PlanetY), Effects.Rays(900, 0xFFE9B0), Lights.Glow(0, 0, 330, 0xFFF0C0, .9f));

    private static Joint Confetti() => Joint.Group(
        Festivity.Cannon(-30, 1290, 230, 60),
        Festivity.Cannon(Theme.Page.Width + 30, 1290, -230, 60));

    /// <summary>The first inhabitants.</summary>
    private static Joint People(int world) => Effects.Group(s_suits.Length, index =>
    {
        People people = Worlds.All[world].People;
        // The multiplier gives the five different member numbers: 2, 7, 12, 17 and 22.
        FolkLook look = people.Member(s_suits[index], Hat.None, index * 5 + 2) with { Mood = Mood.Cheering };
        // The third stands in the middle, the others 128 and 256 units to its sides.
        float x = Middle + (index - 2) * 128;
        // A negative factor in the width mirrors the last two.
        int facing = index < 3 ? 1 : -1;
        return new Joint(
            null,
            time => new(x, -MathF.Abs(Timing.Wave(time, 6, 34, index * 1.3f)), 0, facing * 1.35f, 1.35f),
            Folk.Figure(look, FolkGesture.Cheer(index)));
    });

    private static void AddShade(SceneObject parent, string name, uint colour)
    {
        SceneObject shade = parent.AddRect(name, static rect => rect.Stretch(-4));
        shade.Add<FadeGroup>();
        shade.Fill(Shades.Even, colour);
    }
}
