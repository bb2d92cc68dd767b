using System.Globalization;

namespace BrakmorTolvin.Localisation;

/// <summary>
/// Makes a culture the one that texts are formatted with until the scope is disposed:
/// <c>using (CultureScope.LocalCultureScope()) { ... }</c>. Outside every scope the game formats invariantly.
/// </summary>
public static class CultureScope
{
    private static readonly Stack<CultureInfo> s_activeCultureInfoStack = new([CultureInfo.InvariantCulture]);

    /// <summary>The culture of the player's language.</summary>
    public static _CultureScope LocalCultureScope() =>
        Push(LocalisationManager.Exists ? LocalisationManager.Instance.CultureInfo : CultureInfo.InvariantCulture);

    public static _CultureScope InvariantCultureScope() => Push(CultureInfo.InvariantCulture);

    public static _CultureScope CustomCultureScope(CultureInfo cultureInfo) => Push(cultureInfo);

    private static _CultureScope Push(CultureInfo culture)
    {
        s_activeCultureInfoStack.Push(culture);
        Apply();
        return default;
    }

    // Never CurrentCulture: it travels with the running task and would hide this default from then on.
    private static void Apply() => CultureInfo.DefaultThreadCurrentCulture = s_activeCultureInfoStack.Peek();

    /// <summary>Gives back the culture before when it ends.</summary>
    public readonly struct _CultureScope : IDisposable
    {
        public void Dispose()
        {
            if (s_activeCultureInfoStack.Count > 1)
            {
                s_activeCultureInfoStack.Pop();
            }

            Apply();
        }
    }
}
