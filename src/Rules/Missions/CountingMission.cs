/*
 * Keeps a count towards a target; subclasses call Add from their event handlers, and the mission
 * completes when the two are equal.
 */
namespace BrakmorTolvin.Rules;

/// <summary>A mission to do something a number of times.</summary>
public abstract class CountingMission : Mission
{
    protected CountingMission(string targetKey, string countKey)
    {
        Values.Count(targetKey, () => Target, target => Target = target);
        Values.Count(countKey, () => Count, count => Count = count);
    }

    /// <summary>
    /// At least 1, so MeasureShare can't divide by zero.
    /// </summary>
    public int Target { get; set => field = Math.Max(value, 1); } = 1;

    public int Count { get; private set; }

    public override object? GetDescriptionParam() => Target;

    public override string GetProgress() =>
        $"{TolvinHelpers.DescribeCount(Complete ? Target : Count)} / {TolvinHelpers.DescribeCount(Target)}";

    protected override float MeasureShare() => Count / (float)Target;

    protected void Add(int count = 1)
    {
        // Summed as long so it can't overflow, then capped: 3 of 4 plus 5 gives 4.
        Count = (int)Math.Clamp((long)Count + count, 0, Target);
        if (Count == Target)
        {
            SetCompleted();
        }
    }
}
