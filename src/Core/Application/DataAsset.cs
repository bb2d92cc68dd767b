namespace BrakmorTolvin.Core;

/// <summary>A set of values that belongs to the build: written in code, or in a JSON file of the assets folder.</summary>
public abstract class DataAsset;

/// <summary>The name under which older files hold a field.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class FormerNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
