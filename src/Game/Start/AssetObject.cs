namespace BrakmorTolvin.Game;

/// <summary>Names a packed resource that something else loads.</summary>
public sealed record AssetObject(string ResourcePath)
{
    public bool IsValid() => ResourcePath.Length > 0;
}
