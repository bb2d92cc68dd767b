namespace BrakmorTolvin.Art;

/// <summary>Tabs over a list: the open one stands out, the others are sunk.</summary>
public static class Tabs
{
    public static Plate Open(float height) => Buttons.Raised(Theme.Amber, height);

    public static Plate Closed { get; } = Panels.Well(Theme.ClosedTab, 18);
}
