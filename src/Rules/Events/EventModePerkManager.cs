/*
 * Turns stored token counts into a bonus for each room. AddToken and Load change the counts and
 * then call RefreshTokenPerks, which has Add sum the bonuses in a fresh table and Set pass on the
 * rooms whose sum has changed. EventModeManager also calls the refresh after remote data, so
 * changed event values reach tokens already held.
 */
using System.Globalization;
using static BrakmorTolvin.Rules.TokenEffectData;
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>Keeps the tokens that events have brought, for good, and lets them help the rooms.</summary>
public sealed class EventModePerkManager(EventDatabase events)
{
    private readonly Dictionary<string, int> m_eventTokens = [];
    private readonly RoomPerk[,] m_roomPerks = new RoomPerk[NumEnvironments, NumRooms];

    /// <summary>The bonus of a room is another: its environment and its place there.</summary>
    public event Action<int, int>? OnPerkChanged;

    /// <summary>Tokens by the ids of their events.</summary>
    public IReadOnlyDictionary<string, int> EventTokens => m_eventTokens;

    public RoomPerk GetRoomPerk(int environment, int room) => m_roomPerks[environment, room];

    public void AddToken(string eventId)
    {
        m_eventTokens[eventId] = m_eventTokens.GetValueOrDefault(eventId) + 1;
        RefreshTokenPerks();
    }

    /// <summary>What so many tokens of an event add, in per cent.</summary>
    public static int PercentOf(EventData eventData, int tokens) =>
        int.TryParse(eventData.TokenVariableB, CultureInfo.InvariantCulture, out int percent) ? Math.Max(percent, 0) * tokens : 0;

    /// <summary>Adds up all bonuses anew.</summary>
    public void RefreshTokenPerks()
    {
        // An empty table keeps a repeated refresh from counting the same tokens twice; m_roomPerks
        // holds the old sums for Set to compare.
        var perks = new RoomPerk[NumEnvironments, NumRooms];
        foreach ((string id, int tokens) in m_eventTokens)
        {
            // Tokens whose event is unknown or whose target has no mapping stay in the dictionary
            // but add nothing.
            if (tokens > 0 && events.TryGetValue(id, out EventData? eventData)
                && EventData.LocationMappings.TryGetValue(eventData.TokenVariableA, out int target))
            {
                // Two tokens at 200 per cent make 400, so 4.0 is added.
                Add(perks, eventData, target, PercentOf(eventData, tokens) / 100.0);
            }
        }

        for (int environment = 0; environment < NumEnvironments; environment++)
        {
            for (int room = 0; room < NumRooms; room++)
            {
                Set(environment, room, perks[environment, room]);
            }
        }
    }

    public void SaveTo(ValueMap profile) => profile["eventmode_tokens"] = JSON.Serialise(m_eventTokens);

    public void Load(ValueMap profile)
    {
        m_eventTokens.Clear();
        if (JSON.Deserialise(profile.GetText("eventmode_tokens", "{}")) is ValueMap tokens)
        {
            foreach ((string id, object? count) in tokens)
            {
                if (count is long or double)
                {
                    // A negative count becomes zero; an entry that isn't a number was skipped
                    // above.
                    m_eventTokens[id] = Math.Max(tokens.GetInt(id), 0);
                }
            }
        }

        // Runs even when no token was loaded, so that rooms lose the bonuses of the previous
        // profile.
        RefreshTokenPerks();
    }

    private static void Add(RoomPerk[,] perks, EventData eventData, int target, double bonus)
    {
        TokenEffect effect = eventData.TokenEffectData?.TokenEffectType ?? TokenEffect.None;
        bool isForEnvironment = eventData.TokenVariableA.StartsWith("Location", StringComparison.Ordinal);
        // A target that starts with Location goes only with BoostSector, and another target only
        // with the other effects; a mismatch adds nothing.
        if (isForEnvironment != effect is TokenEffect.BoostSector)
        {
            return;
        }

        // For an environment the target is the first index and its rooms are walked; otherwise the
        // target is a room's place, walked through the environments.
        for (int index = 0; index < (isForEnvironment ? NumRooms : NumEnvironments); index++)
        {
            ref RoomPerk perk = ref perks[isForEnvironment ? target : index, isForEnvironment ? index : target];
            perk = effect switch
            {
                TokenEffect.BoostSector or TokenEffect.BoostRooms => perk with { BonusOutput = perk.BonusOutput + bonus },
                TokenEffect.BoostPerks => perk with { BonusUpgrade = perk.BonusUpgrade + bonus },
                _ => perk,
            };
        }
    }

    private void Set(int environment, int room, RoomPerk perk)
    {
        if (m_roomPerks[environment, room] == perk)
        {
            return;
        }

        // Stored before the generator and the listeners are told, so that GetRoomPerk already
        // returns the new value to them.
        m_roomPerks[environment, room] = perk;
        CurrencyGenerator generator = CurrencyGeneratorManager.Instance.GetGenerator(environment, room);
        generator.EventModePerk = perk;
        generator.FireOnDataChangedEvent();
        OnPerkChanged?.Invoke(environment, room);
    }
}
