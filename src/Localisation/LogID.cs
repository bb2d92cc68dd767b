using System.Numerics;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Localisation;

/// <summary>The log category of the localisation library.</summary>
[LogCategoryHolder]
public static class LogID
{
    [LogCategory]
    public static readonly int Localisation =
        ConsoleLog.CreateCategory("Localisation", new Vector4(176 / 255f, 218 / 255f, 1, 1));
}
