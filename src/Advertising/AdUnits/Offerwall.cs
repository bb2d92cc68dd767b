namespace BrakmorTolvin.Adverts;

/// <summary>A page of offers that earn credits.</summary>
public abstract class Offerwall
{
    public string PlacementId { get; init; } = "";

    public abstract int Credits { get; set; }

    public abstract void LoadCredits();

    public abstract void SpendCredits(int amount);

    /// <returns>Whether it has opened.</returns>
    public abstract bool Show();
}
