namespace BrakmorTolvin.Localisation;

/// <summary>How the reading direction of a text is chosen.</summary>
public enum BidiMode
{
    Off = 0,
    DetectFromText = 1,
    LeftToRight = 2,
    RightToLeft = 3,
}
