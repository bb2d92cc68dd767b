namespace BrakmorTolvin.Art;

/// <summary>The time of year for which critters dress up.</summary>
public enum Season
{
    None,
    Christmas,
    Halloween,
    LunarNewYear,
    JulyFourth,
}
