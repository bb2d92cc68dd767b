namespace BrakmorTolvin.Core;

/// <summary>Marks a library's holder of log categories.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LogCategoryHolderAttribute : Attribute;

/// <summary>Marks the category ids in a <see cref="LogCategoryHolderAttribute"/> class.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LogCategoryAttribute : Attribute;
