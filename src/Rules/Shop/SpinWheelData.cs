namespace BrakmorTolvin.Rules;

/// <summary>A field of a prize wheel, in degrees. It may lie across the top, from 350 to 10 for example.</summary>
public sealed record SpinWheelData(float MinAngle, float MaxAngle, int Value)
{
    private const int BestValue = 4;

    private bool IsAcrossTop => MinAngle > MaxAngle;

    public bool InZone(float angle) =>
        IsAcrossTop ? angle >= MinAngle || angle <= MaxAngle : angle >= MinAngle && angle <= MaxAngle;

    public float GetMiddleOfZone() => IsAcrossTop ? 360 : (MinAngle + MaxAngle) / 2;

    /// <summary>One more for the owner of the better wheel.</summary>
    public int GetRealValue() => Value + (TolvinGameController.Instance.HasBought4xWheel ? 1 : 0);

    public bool ShouldPlayGingle() => Value == BestValue;
}
