using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// A box to type into. Its label lays the text out like any other, so it may wrap, read to the left or mix both; the field knows where the
/// caret goes in that. The game itself doesn't use it.
/// </summary>
public sealed partial class SmartTextInputField : Selectable, IKeyListener, IClickListener, ISubmitListener, IDragListener, ILayoutElement
{
    /// <summary>As many characters can be typed where no <see cref="characterLimit"/> asks for more.</summary>
    private const int k_MaxTextLength = 16382;

    private SmartText? m_TextComponent;
    private ContentType m_ContentType;
    private LineType m_LineType;
    private string m_Text = "";

    /// <summary>Raised for every change, with the text.</summary>
    public event Action<string>? onValueChanged;

    /// <summary>Raised when the player has confirmed the text.</summary>
    public event Action<string>? onSubmit;

    /// <summary>Raised whenever editing ends.</summary>
    public event Action<string>? onEndEdit;

    /// <summary>Raised when the field is to look different, for the frame around it.</summary>
    public event Action<SelectionState>? StateShown;

    /// <summary>Raised when editing begins and when it ends.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>What is being edited, in view.</summary>
    public SmartText? textComponent
    {
        get => m_TextComponent;
        set
        {
            m_TextComponent = value;
            PrepareLabel();
        }
    }

    /// <summary>The label moves behind this rectangle when it is larger.</summary>
    public CanvasRect? textViewport { get; set; }

    /// <summary>Seen while the text is empty.</summary>
    public Component? placeholder { get; set; }

    public string text
    {
        get => m_Text;
        set => SetText(value, true);
    }

    public ContentType contentType
    {
        get => m_ContentType;
        set
        {
            m_ContentType = value;
            ApplyContentType();
            PrepareLabel();
        }
    }

    public LineType lineType
    {
        get => m_LineType;
        set
        {
            if (m_LineType != value)
            {
                m_LineType = value;
                m_ContentType = m_ContentType is ContentType.Standard or ContentType.Autocorrected ? m_ContentType : ContentType.Custom;
                PrepareLabel();
            }
        }
    }

    public InputType inputType { get; set => SetCustom(ref field, value); }

    public CharacterValidation characterValidation { get; set => SetCustom(ref field, value); }

    /// <summary>
    /// Takes the place of the built-in validation: text, place and character go in, what comes out is inserted, 0 for nothing.
    /// </summary>
    public Func<string, int, char, char>? onValidateInput { get; set; }

    /// <summary>0 for none.</summary>
    public int characterLimit
    {
        get;
        set
        {
            field = Math.Max(0, value);
            m_Keyboard?.CharacterLimit = field;
            UpdateLabel();
        }
    }

    /// <summary>Stands for each character of a password.</summary>
    public char asteriskChar
    {
        get;
        set
        {
            field = value;
            UpdateLabel();
        }
    } = '*';

    public bool readOnly { get; set; }

    public bool shouldActivateOnSelect { get; set; } = true;

    public bool multiLine => m_LineType != LineType.SingleLine;

    [field: NotStored]
    public bool isFocused
    {
        get;
        private set
        {
            field = value;
            FocusChanged?.Invoke(value);
        }
    }

    [field: NotStored]
    public bool wasCanceled { get; private set; }

    public float MinWidth => 5;

    public float PreferredWidth => m_TextComponent?.PreferredWidth ?? 0;

    public float MinHeight => 0;

    public float PreferredHeight => m_TextComponent is null ? 0
        : m_TextComponent.cachedSmartTextGeneratorForLayout.GetPreferredHeight(
            m_TextComponent.text, m_TextComponent.GetGenerationSettings(new(textViewport?.Width ?? 0, 0)));

    public int LayoutPriority => 1;

    public void SetTextWithoutNotify(string? value) => SetText(value, false);

    public void SendOnValueChangedAndUpdateLabel()
    {
        TellKeyboard();
        onValueChanged?.Invoke(m_Text);
        UpdateLabel();
    }

    /// <summary>Shows the text, with what an input method is putting together in the middle of it.</summary>
    public void ForceLabelUpdate() => UpdateLabel();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PrepareLabel();
        ShowCaretObject();
    }

    protected override void OnDisabled()
    {
        DeactivateInputField();
        base.OnDisabled();
    }

    private void SetCustom<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            m_ContentType = ContentType.Custom;
            UpdateLabel();
        }
    }

    private void ApplyContentType()
    {
        if (m_ContentType == ContentType.Custom)
        {
            return;
        }

        ContentType type = m_ContentType;
        m_LineType = type is ContentType.Standard or ContentType.Autocorrected ? m_LineType : LineType.SingleLine;
        inputType = type switch
        {
            ContentType.Autocorrected => InputType.AutoCorrect,
            ContentType.Password or ContentType.Pin => InputType.Password,
            _ => InputType.Standard,
        };
        characterValidation = type switch
        {
            ContentType.IntegerNumber or ContentType.Pin => CharacterValidation.Integer,
            ContentType.DecimalNumber => CharacterValidation.Decimal,
            ContentType.Alphanumeric => CharacterValidation.Alphanumeric,
            ContentType.Name => CharacterValidation.Name,
            ContentType.EmailAddress => CharacterValidation.EmailAddress,
            _ => CharacterValidation.None,
        };
        keyboardType = type switch
        {
            ContentType.IntegerNumber or ContentType.Pin => OnScreenKeyboardType.NumberPad,
            ContentType.DecimalNumber => OnScreenKeyboardType.NumbersAndPunctuation,
            ContentType.Alphanumeric => OnScreenKeyboardType.ASCIICapable,
            ContentType.Name => OnScreenKeyboardType.NamePhonePad,
            ContentType.EmailAddress => OnScreenKeyboardType.EmailAddress,
            _ => OnScreenKeyboardType.Default,
        };
        m_ContentType = type;
    }

    /// <summary>Typed "&lt;b&gt;" is what the player wants to see, so the label reads no markup.</summary>
    private void PrepareLabel()
    {
        if (m_TextComponent is null)
        {
            return;
        }

        m_TextComponent.cacheForInputField = true;
        m_TextComponent.supportRichText = false;
        m_TextComponent.horizontalOverflow = multiLine ? HorizontalWrapMode.Wrap : HorizontalWrapMode.Overflow;
        m_TextComponent.verticalOverflow = VerticalWrapMode.Overflow;
        UpdateLabel();
    }

    private void SetText(string? value, bool notifies)
    {
        value = (value ?? "").Replace("\0", "");
        value = multiLine ? value : value.Replace("\n", "").Replace("\t", "");
        if (value == m_Text)
        {
            return;
        }

        int length = characterLimit > 0 ? Math.Min(value.Length, characterLimit) : value.Length;
        if (length < value.Length && char.IsSurrogatePair(value, length - 1))
        {
            // Half a character is none.
            length--;
        }

        if (onValidateInput is null && characterValidation == CharacterValidation.None)
        {
            m_Text = value[..length];
        }
        else
        {
            m_Text = "";
            m_CaretPosition = m_CaretSelectPosition = value.Length;
            foreach (char character in value.AsSpan(0, length))
            {
                char taken = Validate(m_Text, m_Text.Length, character);
                m_Text += taken == '\0' ? "" : taken;
            }
        }

        if (m_CaretPosition > m_Text.Length)
        {
            m_CaretPosition = m_CaretSelectPosition = m_Text.Length;
        }

        m_CaretSelectPosition = Math.Min(m_CaretSelectPosition, m_Text.Length);
        TellKeyboard();
        if (notifies)
        {
            onValueChanged?.Invoke(m_Text);
        }

        UpdateLabel();
    }

    private void UpdateLabel()
    {
        if (m_TextComponent is null)
        {
            return;
        }

        string shown = compositionString.Length == 0 ? m_Text : m_Text.Insert(m_CaretPosition, compositionString);
        shown = inputType == InputType.Password ? new string(asteriskChar, shown.Length) : shown;
        placeholder?.Enabled = shown.Length == 0;
        m_TextComponent.text = shown;
        RestartBlink();
        m_isGeometryDirty = true;
    }
}
