using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Keeps the text on its object in the player's language.</summary>
public sealed class UILocalise : Component
{
    /// <summary>The text's id. When empty, what the text says at first is taken for it.</summary>
    public string Key { get; set; } = "";

    /// <summary>What fills the places {0}, {1} ... of the text.</summary>
    public IReadOnlyList<object?>? Params { get; set; }

    /// <summary>What the text says; an empty value leaves it as it is.</summary>
    public string Value
    {
        get => Get<TextGraphic>()?.Content ?? "";
        set
        {
            if (value.Length > 0 && Get<TextGraphic>() is { } text)
            {
                text.Content = value;
            }
        }
    }

    /// <summary>Translates anew.</summary>
    public void OnLocalize()
    {
        if (Key.Length == 0)
        {
            Key = Value;
        }

        try
        {
            string text = LocalisationManager.Instance.Translate(Key);
            Value = Params is { Count: > 0 } ? UILocaliseExtensions.Fill(text, Params) : text;
        }
        catch (FormatException)
        {
            Log.Error(0, Params is null
                ? $"[UILocalise] Key: {Key}"
                : $"[UILocalise] Key: \"{Key}\", Params: {string.Join(", ", Params.Select(static item => $"\"{item}\""))}");
            throw;
        }
    }

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += OnLocalize;
        OnLocalize();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= OnLocalize;
}
