namespace BrakmorTolvin.Art;

/// <summary>A field as it is painted on the wheel, in degrees clockwise from the top.</summary>
/// <param name="IsBest">Narrow and starred.</param>
public readonly record struct WheelField(float From, float To, int Multiplier, bool IsBest);
