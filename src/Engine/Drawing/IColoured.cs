namespace BrakmorTolvin.Engine;

/// <summary>A graphic that can be given a colour.</summary>
public interface IColoured
{
    Colour Colour { get; set; }
}
