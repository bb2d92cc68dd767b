namespace BrakmorTolvin.Localisation;

/// <summary>Names a text that is translated when it is shown, with the values for its placeholders.</summary>
public readonly struct LocalisedValue(string key, object?[]? values = null)
{
    public string Key { get; } = key;

    public object?[]? Params { get; } = values;

    public bool IsValid => !string.IsNullOrEmpty(Key);

    public static implicit operator LocalisedValue(string key) => new(key);

    public static implicit operator string(LocalisedValue value) => value.ToString();

    public override string ToString() => Params is null
        ? LocalisationManager.Instance.Translate(Key)
        : LocalisationManager.Instance.TranslateWithParameter(Key, Params);
}

/// <summary>Marks a text field that holds the id of a localised text.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LocalisedKeyAttribute : Attribute;
