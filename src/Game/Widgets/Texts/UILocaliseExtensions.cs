using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Sets texts by way of their <see cref="UILocalise"/>, so that they follow later changes of the language.</summary>
public static class UILocaliseExtensions
{
    extension(TextGraphic text)
    {
        /// <summary>What any kind of text says.</summary>
        public string Content
        {
            get => text is SmartText rich ? rich.text : ((Label)text).Text;
            set
            {
                if (text is SmartText rich)
                {
                    rich.text = value;
                }
                else
                {
                    ((Label)text).Text = value;
                }
            }
        }
    }

    /// <summary>
    /// Shows a text of the string tables. A text without a binding shows the key itself, unless there are values to fill in.
    /// </summary>
    public static void SetText(this TextGraphic? textField, string key, params IReadOnlyList<object?> objs)
    {
        if (textField is null)
        {
            Log.Error(0, "TextField is null. Aborting.");
        }
        else if (textField.Get<UILocalise>() is { } binding)
        {
            binding.Key = key;
            binding.Params = objs;
            binding.OnLocalize();
        }
        else
        {
            textField.Content = objs.Count > 0 ? Fill(LocalisationManager.Instance.Translate(key), objs) : key;
        }
    }

    /// <summary>Sets the key for the next translation.</summary>
    public static TextGraphic SetKey(this TextGraphic textField, string key)
    {
        textField.Get<UILocalise>()?.Key = key;
        return textField;
    }

    /// <summary>Sets the values for the next translation.</summary>
    public static TextGraphic SetParams(this TextGraphic textField, params IReadOnlyList<object?> objs)
    {
        if (objs.Count > 0 && objs is not [null])
        {
            textField.Get<UILocalise>()?.Params = objs;
        }

        return textField;
    }

    public static void Translate(this TextGraphic textField) => textField.Get<UILocalise>()?.OnLocalize();

    internal static string Fill(string text, IReadOnlyList<object?> values) => LocalisationManager.DetailsInUse.Fill(text, [.. values]);
}
