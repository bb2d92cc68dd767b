namespace BrakmorTolvin.UI;

public sealed partial class SmartTextInputField
{
    /// <summary>What is to be typed; it decides the other settings.</summary>
    public enum ContentType
    {
        Standard,
        Autocorrected,
        IntegerNumber,
        DecimalNumber,
        Alphanumeric,
        Name,
        EmailAddress,
        Password,
        Pin,

        /// <summary>The other settings were chosen one by one.</summary>
        Custom,
    }

    /// <summary>How typed characters are shown.</summary>
    public enum InputType
    {
        Standard,
        AutoCorrect,
        Password,
    }

    /// <summary>Which characters are taken.</summary>
    public enum CharacterValidation
    {
        None,
        Integer,
        Decimal,
        Alphanumeric,
        Name,
        EmailAddress,
    }

    /// <summary>Whether there are several lines, and what the return key does.</summary>
    public enum LineType
    {
        SingleLine,
        MultiLineSubmit,
        MultiLineNewline,
    }

    /// <summary>What a step of the caret goes by.</summary>
    public enum CaretMoveMode
    {
        TextOrder,

        /// <summary>The places as they are seen, whichever way the text reads there.</summary>
        RenderOrder,
        Word,
    }

    /// <summary>Whether editing goes on after a key.</summary>
    public enum EditState
    {
        Continue,
        Finish,
    }
}
