namespace BrakmorTolvin.Rules;

/// <summary>What the tokens of an event do for good.</summary>
public sealed class TokenEffectData : DatabaseEntry
{
    private const string Prefix = "TokenEffect_";

    public enum TokenEffect
    {
        None = 0,
        BoostSector = 1,
        BoostRooms = 2,
        BoostPerks = 3,
        BoostMutants = 4,
        BoostPestDrops = 5,
    }

    public TokenEffect TokenEffectType { get; init; }

    /// <summary>The text that describes the effect.</summary>
    public required string LocalisationId { get; init; }

    /// <summary>Reads the name of an effect after its prefix; an unknown effect is none.</summary>
    /// <exception cref="ArgumentException">The text isn't meant to be an effect.</exception>
    public static TokenEffect ConvertToEnum(string text)
    {
        if (!text.StartsWith(Prefix, StringComparison.Ordinal))
        {
            throw new ArgumentException($"Invalid value. Expected a TokenEffect string but got: \"{text}\"");
        }

        return TolvinHelpers.TryParseEnum(text[Prefix.Length..], true, out TokenEffect effect) ? effect : TokenEffect.None;
    }
}

public sealed class TokenEffectDatabase(IReadOnlyList<TokenEffectData> list)
    : Database<TokenEffectData>(nameof(TokenEffectDatabase), list)
{
    /// <summary>The game's own.</summary>
    public static TokenEffectDatabase Packed { get; } = new(
    [
        .. Enum.GetValues<TokenEffectData.TokenEffect>().Where(static effect => effect != TokenEffectData.TokenEffect.None).Select(
            static effect => new TokenEffectData
            {
                ID = effect.ToString(),
                TokenEffectType = effect,
                LocalisationId = $"Event_TokenEffect_{effect}",
            }),
    ]);

    /// <summary>The first entry with an effect; none, with a warning, when there is none.</summary>
    public TokenEffectData? this[TokenEffectData.TokenEffect effect]
    {
        get
        {
            TokenEffectData? found = this.FirstOrDefault(entry => entry.TokenEffectType == effect);
            if (found is null)
            {
                Log.Warning(GameLog.GAME_DATA, "Could not find effect {0} in {1}", effect, nameof(TokenEffectDatabase));
            }

            return found;
        }
    }
}
