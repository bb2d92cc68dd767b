namespace BrakmorTolvin.Engine;

/// <summary>Marks a field that a clone of the object starts without.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;
