namespace BrakmorTolvin.Rules;

/// <summary>A currency of an event.</summary>
public sealed class CurrencyData : DatabaseEntry;

/// <summary>Something that critters of an event carry.</summary>
public sealed class PestAttachData : DatabaseEntry
{
    /// <summary>Names the part of a critter that shows it.</summary>
    public string? Attachment { get; init; }
}

/// <summary>What an event adds to the store.</summary>
public sealed class StoreData : DatabaseEntry;

/// <summary>How the token of an event looks, also on the button that leads to the event.</summary>
public sealed class TokenIconData : DatabaseEntry;

public sealed class EventDatabase(IReadOnlyList<EventData> list) : Database<EventData>(nameof(EventDatabase), list);

public sealed class CurrencyDatabase(IReadOnlyList<CurrencyData> list) : Database<CurrencyData>(nameof(CurrencyDatabase), list);

public sealed class MusicDatabase(IReadOnlyList<MusicData> list) : Database<MusicData>(nameof(MusicDatabase), list);

public sealed class PestAttachDatabase(IReadOnlyList<PestAttachData> list) : Database<PestAttachData>(nameof(PestAttachDatabase), list);

public sealed class StoreDatabase(IReadOnlyList<StoreData> list) : Database<StoreData>(nameof(StoreDatabase), list);

public sealed class TokenIconDatabase(IReadOnlyList<TokenIconData> list) : Database<TokenIconData>(nameof(TokenIconDatabase), list);
