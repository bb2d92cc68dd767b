namespace BrakmorTolvin.Store;

/// <summary>A sale: for a time its products are sold by their purchasing entries of the same name.</summary>
public sealed class SaleInformation
{
    public string Name { get; init; } = "";

    /// <summary>Of several sales of a product the one with the highest applies.</summary>
    public long Priority { get; init; }

    /// <summary>In universal time.</summary>
    public DateTime Expires { get; init; }

    /// <summary>Describes what can be downloaded with the sale.</summary>
    public ValueMap? Payload { get; init; }

    public List<string> ProductsIdentifiers { get; init; } = [];

    /// <summary>What the message says beyond that, such as the title.</summary>
    public ValueMap Data { get; init; } = [];
}
