using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>
/// Shows a text of the string tables in the player's language, with values, replacements and capitals where they are wanted. The game
/// itself doesn't use it: its texts follow the language by <c>UILocalise</c>.
/// </summary>
public abstract class LocaliseTextBase : Component
{
    private readonly List<Replacement> m_replacements = [];
    private string m_key = "";
    [NotStored]
    private bool m_started;

    /// <summary>Raised whenever the text has been translated.</summary>
    public event Action? OnLocalisationCompletedAction;

    /// <summary>The text's id; a new one is shown at once.</summary>
    public string Key
    {
        get => m_key;
        set
        {
            m_key = value;
            Localise();
        }
    }

    public bool Capitalise { get; set; }

    /// <summary>What fills the places {0}, {1} ... of the text.</summary>
    public object?[]? Parameters { get; private set; }

    /// <summary>What the graphic says.</summary>
    protected abstract string Value { get; set; }

    public void SetText(string key, params object?[]? parameters)
    {
        Parameters = parameters;
        Key = key;
    }

    public void SetText(LocalisedValue value) => SetText(value.Key, value.Params);

    public void UpdateParameters(params object?[] parameters)
    {
        Parameters = parameters;
        Localise();
    }

    /// <summary>Takes what the graphic says at the moment for the key.</summary>
    public void SetDefaultKey() => Key = Value;

    /// <summary>Has a piece of the text replaced from the next translation on. The newest replacement comes first.</summary>
    /// <param name="localiseValue">The value is itself the id of a text.</param>
    public void AddReplacement(string tagName, string value, bool localiseValue = false) =>
        m_replacements.Add(new Replacement(tagName, value, localiseValue));

    public void RemoveReplacement(string tagName) => m_replacements.RemoveAll(replacement => replacement.Tag == tagName);

    public void ClearReplacements() => m_replacements.Clear();

    public void Localise()
    {
        Value = string.IsNullOrEmpty(m_key) ? "" : Translate();
        OnLocalisationCompletedAction?.Invoke();
    }

    protected virtual string CapitaliseText(string text) => CulturedCapitaliseFormatter.ToUpper(text)!;

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += Localise;
        if (m_started)
        {
            Localise();
        }
    }

    protected override void OnStarted()
    {
        m_started = true;
        Localise();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= Localise;

    private string Translate()
    {
        using CultureScope._CultureScope culture = CultureScope.LocalCultureScope();
        string text = Parameters is null ? LocalisationManager.Instance.Translate(m_key)
            : LocalisationManager.Instance.TranslateWithParameter(m_key, Parameters);
        for (int index = m_replacements.Count - 1; index >= 0; index--)
        {
            Replacement replacement = m_replacements[index];
            text = string.IsNullOrEmpty(replacement.Tag) ? text : text.Replace(replacement.Tag, replacement.GetValue());
        }

        return Capitalise ? CapitaliseText(text) : text;
    }

    /// <summary>A piece of the text, and what stands in its place.</summary>
    private readonly record struct Replacement(string Tag, string Value, bool LocaliseValue)
    {
        public string GetValue() => LocaliseValue ? LocalisationManager.Instance.Translate(Value) : Value;
    }
}

/// <summary>The same for one kind of graphic.</summary>
public abstract class LocaliseTextBase<TText> : LocaliseTextBase where TText : TextGraphic
{
    /// <summary>What shows the text: the graphic of the component's own object, unless another is chosen.</summary>
    public TText TextComponent
    {
        get => field.IsAlive() ? field : field = Get<TText>()!;
        set;
    } = null!;
}

/// <summary>For a plain text.</summary>
public sealed class LocaliseText : LocaliseTextBase<Label>
{
    protected override string Value
    {
        get => TextComponent.Text;
        set => TextComponent.Text = value;
    }
}

/// <summary>For a rich text, whose markup stays as it is when the rest becomes capitals.</summary>
public sealed class LocaliseSmartText : LocaliseTextBase<SmartText>
{
    protected override string Value
    {
        get => TextComponent.text;
        set => TextComponent.text = value;
    }

    protected override string CapitaliseText(string text) =>
        TextComponent.supportRichText ? RichTextCapitalise.ToUpperRichText(text) : base.CapitaliseText(text);
}
