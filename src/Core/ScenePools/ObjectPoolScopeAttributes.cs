namespace BrakmorTolvin.Core;

/// <summary>Marks a class that names scopes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ObjectPoolScopeIDHolderAttribute : Attribute;

/// <summary>Names the scope of a constant.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ObjectPoolScopeIDAttribute(string debugName) : Attribute
{
    public string DebugName { get; } = debugName;
}

/// <summary>Marks a field that holds the id of a scope.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ObjectPoolScopeIDDropDownAttribute : Attribute;
