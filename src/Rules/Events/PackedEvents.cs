using static BrakmorTolvin.Rules.TokenEffectData;

namespace BrakmorTolvin.Rules;

/// <summary>The events that the game brings along.</summary>
public static class PackedEvents
{
    public const string WinterFeast = "WinterFeast";
    public const string HauntedWeek = "HauntedWeek";

    /// <summary>A new set each time, because the running game tunes its own.</summary>
    public static EventDatabase Create() => new(
    [
        new()
        {
            ID = WinterFeast,
            LocalisationId = "Event_WinterFeast",
            EventIntroLocalisationId = "Event_WinterFeast_Intro",
            CurrencyData = new() { ID = "Snowflakes" },
            TokenIconData = new() { ID = "Bauble" },
            TokenEffectData = TokenEffectDatabase.Packed[TokenEffect.BoostRooms],
            TokenVariableA = "Game10_Games",
            TokenVariableB = "200",
            MusicData = new()
            {
                ID = "Xmas",
                IsEventOnly = true,
                MusicAlbumType = MusicAlbumType.Xmas,
                MusicTrackBindings =
                [
                    new(MusicTrackType.XMasTheme0, "XMasTheme0"),
                    new(MusicTrackType.XMasTheme1, "XMasTheme1"),
                    new(MusicTrackType.XMasTheme2, "XMasTheme2"),
                ],
            },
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
            MusicData = new()
            {
                ID = "Halloween",
                IsEventOnly = true,
                MusicAlbumType = MusicAlbumType.Halloween,
                MusicTrackBindings =
                [
                    new(MusicTrackType.HalloweenTheme0, "HalloweenTheme0"),
                    new(MusicTrackType.HalloweenTheme1, "HalloweenTheme1"),
                    new(MusicTrackType.HalloweenTheme2, "HalloweenTheme2"),
                ],
            },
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
    ]);
}
