using System.Globalization;
using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Tests;

/// <summary>The game speaks the language of its machine. In tests that is English everywhere.</summary>
internal static class EnglishPlayer
{
    [ModuleInitializer]
    internal static void Settle() =>
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
}
