using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

internal static class LabelExtensions
{
    /// <summary>Shows a text of the string tables in a label that has a <see cref="UILocalise"/>.</summary>
    public static void Localise(this Label label, string key, params object?[] values) => ((TextGraphic)label).SetText(key, values);
}
