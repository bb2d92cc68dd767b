namespace BrakmorTolvin.Art;

/// <summary>How rare a room or a survivor is.</summary>
public enum Metal
{
    Bronze,
    Silver,
    Gold,
    Platinum,
}
