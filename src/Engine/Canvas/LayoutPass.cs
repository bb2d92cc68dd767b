namespace BrakmorTolvin.Engine;

/// <summary>Brings all rectangles that changed since the last frame to their new places.</summary>
internal static class LayoutPass
{
    public static void Run() { }
}
