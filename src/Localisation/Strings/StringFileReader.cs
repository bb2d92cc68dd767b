namespace BrakmorTolvin.Localisation;

/// <summary>Gives the text of a named file of a downloaded archive, or null when it has none.</summary>
public delegate string? StringFileReader(string name);
