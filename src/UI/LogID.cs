using System.Numerics;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

/// <summary>The log category of the UI library.</summary>
[LogCategoryHolder]
public static class LogID
{
    [LogCategory]
    public static readonly int UI = ConsoleLog.CreateCategory("UI", Vector4.One);
}
