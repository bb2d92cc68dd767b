namespace BrakmorTolvin.Core;

/// <summary>Tells an editor how to offer an enumeration. The game itself doesn't use it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class BetterEnumAttribute(bool searchable) : Attribute
{
    public bool Searchable { get; } = searchable;
}

/// <summary>Shows a field only beside a certain value of another one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DependantPropertyAttribute(
    string dependsOn,
    object value,
    bool mustBeEqual,
    string warning = "",
    DependantPropertyAttribute.MessageType warningType = DependantPropertyAttribute.MessageType.None) : Attribute
{
    /// <summary>How loudly an editor shows the warning.</summary>
    public enum MessageType
    {
        None,
        Info,
        Warning,
        Error,
    }

    public string DependsOn { get; } = dependsOn;

    public object Value { get; } = value;

    public bool MustBeEqual { get; } = mustBeEqual;

    public string Warning { get; } = warning;

    public MessageType WarningType { get; } = warningType;
}

/// <summary>Offers a field as a set of flags.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagsAttribute : Attribute;

/// <summary>Explains a field beside its name.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class FieldInfoTextAttribute(string text) : Attribute
{
    public string Text { get; } = text;
}

/// <summary>Tells from which number a field counts.</summary>
public sealed class StartIndexAttribute(int baseIndex) : FieldInfoTextAttribute(StringUtils.Format("({0}-indexed)", baseIndex));

/// <summary>Names the elements of a list.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamedArrayAttribute(string[] nameSource, string formatLine) : Attribute
{
    public NamedArrayAttribute(string nameSource, string formatLine)
        : this([nameSource], formatLine)
    {
    }

    public string[] NameSource { get; } = nameSource;

    public string FormatLine { get; } = formatLine;
}

/// <summary>Offers a number as a slider that moves in steps.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NonGradualSliderAttribute(float step = 0.1f, float minValue = 0, float maxValue = 1) : Attribute
{
    public float Step { get; } = step;

    public float MinValue { get; } = minValue;

    public float MaxValue { get; } = maxValue;
}

/// <summary>Shows a field without letting it be changed.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute
{
    public bool RuntimeOnly { get; set; }
}

/// <summary>Offers the classes that fit into a field stored by reference.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReferenceFieldDrawerAttribute(bool fullName) : Attribute
{
    public bool FullName { get; } = fullName;
}

/// <summary>Shows a property among the fields.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ExposePropertyAttribute(string toolTip = "") : Attribute
{
    public string ToolTip { get; } = toolTip;
}
