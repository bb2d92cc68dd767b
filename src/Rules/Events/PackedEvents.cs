/*
 * Defines four events and the ids that lead to them. EventModeManager builds its EventDatabase
 * from Create, and PackedEventMessages puts the same constants into its messages as EventId, so
 * that HandleEventMessages can look the event up. From then on Rewards decides what the player can
 * earn, and TokenEffectData, TokenVariableA and TokenVariableB decide which rooms a token helps
 * and by how much. CreateAlbum counts on from the first track, so an album's three tracks must
 * stay in a row in MusicTrackType.
 */
using static BrakmorTolvin.Rules.TokenEffectData;

namespace BrakmorTolvin.Rules;

/// <summary>The events that the game brings along.</summary>
public static class PackedEvents
{
    /// <summary>
    /// These ids end up in the profile: EventModeProgressData saves the current one, and
    /// EventModePerkManager keys its tokens by them. If the text changed, tokens saved under the
    /// old one would no longer find their event and would add no bonus.
    /// </summary>
    public const string WinterFeast = "WinterFeast";
    /// <summary>
    /// Its tokens aim at Game10_Games, as those of WinterFeast do, so the bonuses add up in the
    /// same rooms: one token of each gives 2.0 + 2.0 = 4.0.
    /// </summary>
    public const string HauntedWeek = "HauntedWeek";
    /// <summary>
    /// The message's guid joins this id with the year of the start, so a later year's run begins
    /// with fresh progress, while the tokens stay under the bare id.
    /// </summary>
    public const string LunarNewYear = "LunarNewYear";
    /// <summary>
    /// Has the same reward steps as LunarNewYear: 1400 of the currency earns the first four, and
    /// those at 3000 and 5000 stay open.
    /// </summary>
    public const string SummerFeast = "SummerFeast";

    /// <summary>A new set each time, because the running game tunes its own.</summary>
    public static EventDatabase Create() => new(
    [
        new()
        {
            // A reward's place in Rewards is its bit in the saved progress, so reordering the list
            // would make a collected reward count as another one. The second number is the
            // currency required, and reaching it exactly is enough: 700 earns the rewards at
            // indexes 0 to 2. The Tokens at 2 and 5 make two in a full run, which at 200 per cent
            // each is a bonus of 4.0. TokenVariableA must be a key of EventData.LocationMappings
            // for that bonus to reach a room.
            ID = WinterFeast,
            LocalisationId = "Event_WinterFeast",
            EventIntroLocalisationId = "Event_WinterFeast_Intro",
            CurrencyData = new() { ID = "Snowflakes" },
            TokenIconData = new() { ID = "Bauble" },
            TokenEffectData = TokenEffectDatabase.Packed[TokenEffect.BoostRooms],
            TokenVariableA = "Game10_Games",
            TokenVariableB = "200",
            MusicData = CreateAlbum(MusicAlbumType.Xmas, MusicTrackType.XMasTheme0),
            StoreData = new() { ID = WinterFeast },
            BrakmorData = new() { ID = "christmas", IsEventOnly = true },
            BrakmorChance = 50,
            PestAttachData = new() { ID = "ChristmasHat", Attachment = "Christmas" },
            PestSpawnChance = 40,
            PestCurrencyRange = (3, 6),
            IncidentData = new() { ID = "Incident_Frost" },
            IncidentSpawnChance = 60,
            IncidentCurrencyRange = (12, 21),
            Rewards =
            [
                new("Gold", 60, 10), new("Oddballs", 250), new("Token", 700), new("Gold", 1800, 40), new("Oddballs", 4000, 3),
                new("Token", 7500),
            ],
        },
        new()
        {
            ID = HauntedWeek,
            LocalisationId = "Event_HauntedWeek",
            EventIntroLocalisationId = "Event_HauntedWeek_Intro",
            CurrencyData = new() { ID = "Sweets" },
            TokenIconData = new() { ID = "Lantern" },
            TokenEffectData = TokenEffectDatabase.Packed[TokenEffect.BoostRooms],
            TokenVariableA = "Game10_Games",
            TokenVariableB = "200",
            MusicData = CreateAlbum(MusicAlbumType.Halloween, MusicTrackType.HalloweenTheme0),
            StoreData = new() { ID = HauntedWeek },
            BrakmorData = new() { ID = "zombies" },
            BrakmorChance = 50,
            PestAttachData = new() { ID = "Pumpkins", Attachment = "Halloween" },
            PestSpawnChance = 50,
            PestCurrencyRange = (3, 7),
            IncidentData = new() { ID = "Incident_Ghosts" },
            IncidentSpawnChance = 70,
            IncidentCurrencyRange = (12, 21),
            Rewards =
            [
                new("Gold", 50, 10), new("Oddballs", 200), new("Token", 500), new("Gold", 1100, 30), new("Oddballs", 2000, 2),
                new("Token", 3500),
            ],
        },
        new()
        {
            ID = LunarNewYear,
            LocalisationId = "Event_LunarNewYear",
            EventIntroLocalisationId = "Event_LunarNewYear_Intro",
            CurrencyData = new() { ID = "Envelopes" },
            TokenIconData = new() { ID = "PaperDragon" },
            TokenEffectData = TokenEffectDatabase.Packed[TokenEffect.BoostRooms],
            TokenVariableA = "Game9_Games",
            TokenVariableB = "200",
            MusicData = CreateAlbum(MusicAlbumType.LunarNewYear, MusicTrackType.LunarTheme0),
            StoreData = new() { ID = LunarNewYear },
            BrakmorData = new() { ID = "fireworks" },
            BrakmorChance = 50,
            PestAttachData = new() { ID = "DragonHat", Attachment = "LunarNewYear" },
            PestSpawnChance = 45,
            PestCurrencyRange = (3, 6),
            IncidentData = new() { ID = "Incident_Jungle" },
            IncidentSpawnChance = 65,
            IncidentCurrencyRange = (12, 21),
            Rewards =
            [
                new("Gold", 50, 10), new("Oddballs", 220), new("Token", 600), new("Gold", 1400, 40), new("Oddballs", 3000, 3),
                new("Token", 5000),
            ],
        },
        new()
        {
            ID = SummerFeast,
            LocalisationId = "Event_SummerFeast",
            EventIntroLocalisationId = "Event_SummerFeast_Intro",
            CurrencyData = new() { ID = "IceLollies" },
            TokenIconData = new() { ID = "Firework" },
            TokenEffectData = TokenEffectDatabase.Packed[TokenEffect.BoostRooms],
            TokenVariableA = "Game8_Games",
            TokenVariableB = "200",
            MusicData = CreateAlbum(MusicAlbumType.Summer, MusicTrackType.SummerTheme0),
            StoreData = new() { ID = SummerFeast },
            BrakmorData = new() { ID = "sunrise" },
            BrakmorChance = 50,
            PestAttachData = new() { ID = "SunHat", Attachment = "JulyFourth" },
            PestSpawnChance = 45,
            PestCurrencyRange = (3, 6),
            IncidentData = new() { ID = "Incident_Fire" },
            IncidentSpawnChance = 65,
            IncidentCurrencyRange = (12, 21),
            Rewards =
            [
                new("Gold", 50, 10), new("Oddballs", 220), new("Token", 600), new("Gold", 1400, 40), new("Oddballs", 3000, 3),
                new("Token", 5000),
            ],
        },
    ]);

    /// <param name="first">Two others follow it.</param>
    private static MusicData CreateAlbum(MusicAlbumType album, MusicTrackType first) => new()
    {
        ID = album.ToString(),
        IsEventOnly = true,
        MusicAlbumType = album,
        MusicTrackBindings = [.. Enumerable.Range(0, 3).Select(next => new MusicTrackBinding(first + next, (first + next).ToString()))],
    };
}
