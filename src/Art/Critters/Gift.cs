namespace BrakmorTolvin.Art;

/// <summary>What is in a critter's present.</summary>
public enum Gift
{
    Cash,
    Mutants,
    Gold,
    Video,
    Snowflakes,
    Sweets,
    Envelopes,
    IceLollies,
}
