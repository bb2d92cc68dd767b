namespace BrakmorTolvin.Engine;

/// <summary>
/// Places a component class before (negative) or behind (positive) the others when components wake and in every frame step.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExecutionOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
