namespace BrakmorTolvin.Desktop;

/// <summary>The game can't start for a reason outside of it, told in a plain sentence for the player.</summary>
internal sealed class StartUpException(string message) : Exception(message);
