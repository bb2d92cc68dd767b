using System.Text.RegularExpressions;

namespace BrakmorTolvin.Notifications;

/// <summary>Forms the full names of push topics: the category, "_" and the topic. A category without a name adds nothing.</summary>
public static partial class TopicHelper
{
    private const char Separator = '_';

    [GeneratedRegex(@"^[a-zA-Z0-9-_.~%]{1,900}\z", RegexOptions.CultureInvariant)]
    private static partial Regex Format { get; }

    public static bool ValidateTopicFormat(string topic) => Format.IsMatch(topic);

    public static bool IsTopicInCategory(Category category, string fullTopicName) =>
        fullTopicName.IndexOf(Separator) is >= 0 and var end && fullTopicName.AsSpan(0, end).SequenceEqual(category.Name);

    /// <exception cref="ArgumentException">No push service would take the name.</exception>
    public static string FormatTopic(Category category, string name)
    {
        if (string.IsNullOrEmpty(name))
        {
            throw new ArgumentException($"Missing topic name for category {category.Name}");
        }

        string topic = category.Name.Length > 0 ? category.Name + Separator + name : name;
        return ValidateTopicFormat(topic)
            ? topic : throw new ArgumentException($"Topic \"{topic}\" does not pass regex requirement: {Format}");
    }
}
