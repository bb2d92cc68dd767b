/*
 * Writes an object tree as JSON in UTF-8. SerialiseValue picks a writer by runtime type, and the
 * object and array writers call it again for each member, so nesting follows the call stack. Open,
 * Separate and Close produce brackets, commas and indentation around the members and share
 * m_indentLevel, so every Open needs its Close. A caller runs SerialiseValue, takes the result
 * from Written and then disposes the struct. As the state is kept in a struct, it shouldn't be
 * copied midway.
 */
using System.Collections;
using System.Globalization;

namespace BrakmorTolvin.Core;

public static partial class JSON
{
    /// <summary>Writes one value into a pooled buffer, or into an array of the caller.</summary>
    private partial struct Serialiser : IDisposable
    {
        private const int WorkBufferSize = 65536;

        private readonly bool m_applyFormatting;
        private readonly bool m_reEncodeCharacters;
        private UTF8StringBuilder m_stringBuilder;
        private int m_indentLevel;

        public Serialiser(bool applyFormatting, bool disableReEncodeCharacters)
            : this(applyFormatting, disableReEncodeCharacters, new(WorkBufferSize))
        {
        }

        public Serialiser(bool applyFormatting, bool disableReEncodeCharacters, byte[] buffer, int offset)
            : this(applyFormatting, disableReEncodeCharacters, new(buffer, offset))
        {
        }

        private Serialiser(bool applyFormatting, bool disableReEncodeCharacters, UTF8StringBuilder stringBuilder)
        {
            m_applyFormatting = applyFormatting;
            // The parameter is a negative and the field a positive, so false, the parameter's
            // default value, means escaping.
            m_reEncodeCharacters = !disableReEncodeCharacters;
            m_stringBuilder = stringBuilder;
        }

        /// <summary>
        /// A view of the builder's buffer, so it has to be used before Dispose.
        /// </summary>
        public readonly ReadOnlySpan<byte> Written => m_stringBuilder.Written;

        public readonly void Dispose() => m_stringBuilder.Dispose();

        public void SerialiseValue(object? value)
        {
            // The order matters. The types that Parser produces come first, and Dictionary<string,
            // object?> stands before the interface it also implements, so that it is enumerated
            // without boxing its enumerator. Dictionary<string, int> doesn't match the generic
            // interface, because its pairs are another struct type, and ends at IDictionary.
            switch (value)
            {
                case null:
                    m_stringBuilder.AddString("null"u8);
                    break;
                case string text:
                    SerialiseString(text);
                    break;
                case bool flag:
                    m_stringBuilder.AddString(flag ? "true"u8 : "false"u8);
                    break;
                case long number:
                    m_stringBuilder.AddNumber(number);
                    break;
                case double number:
                    SerialiseDouble(number);
                    break;
                case Dictionary<string, object?> dictionary:
                    SerialiseObject(dictionary);
                    break;
                case IList list:
                    SerialiseArray(list);
                    break;
                case IEnumerable<KeyValuePair<string, object?>> dictionary:
                    SerialiseObject(dictionary);
                    break;
                case IDictionary dictionary:
                    SerialiseObject(dictionary);
                    break;
                default:
                    SerialiseOther(value);
                    break;
            }
        }

        private void SerialiseObject(Dictionary<string, object?> dictionary)
        {
            Open('{');
            bool first = true;
            foreach ((string? key, object? value) in dictionary)
            {
                SerialiseMember(key, value, ref first);
            }

            Close('}');
        }

        private void SerialiseObject(IEnumerable<KeyValuePair<string, object?>> dictionary)
        {
            Open('{');
            bool first = true;
            foreach ((string? key, object? value) in dictionary)
            {
                SerialiseMember(key, value, ref first);
            }

            Close('}');
        }

        private void SerialiseObject(IDictionary dictionary)
        {
            Open('{');
            bool first = true;
            foreach (DictionaryEntry entry in dictionary)
            {
                // Keys of any type become text, so the number 5 is written as "5".
                SerialiseMember(TextOf(entry.Key), entry.Value, ref first);
            }

            Close('}');
        }

        private void SerialiseMember(string key, object? value, ref bool first)
        {
            Separate(ref first);
            // Keys get the same escaping as values.
            SerialiseString(key);
            m_stringBuilder.AddCharacter((byte)':');
            if (m_applyFormatting)
            {
                m_stringBuilder.AddCharacter((byte)' ');
            }

            SerialiseValue(value);
        }

        private void SerialiseArray(IList list)
        {
            // With formatting, an array starts on a line of its own, unlike an object: {"a":[1]}
            // puts the opening bracket below "a", indented by one tab, and the 1 below that by
            // two. An array at the top thus begins with a line break.
            AddNewLine();
            AddCurrentIndent();
            Open('[');
            bool first = true;
            for (int index = 0; index < list.Count; index++)
            {
                Separate(ref first);
                SerialiseValue(list[index]);
            }

            Close(']');
        }

        /// <summary>
        /// Takes the types that Parser doesn't produce. Boxed enums match none of the integer cases
        /// and are written by name, as strings.
        /// </summary>
        private void SerialiseOther(object value)
        {
            switch (value)
            {
                case char character:
                    SerialiseString([character]);
                    break;
                // Kept apart from double so that the digits stay those of the float.
                case float number:
                    SerialiseFloat(number);
                    break;
                case int or sbyte or short:
                    m_stringBuilder.AddNumber(Convert.ToInt64(value));
                    break;
                // Unsigned values have their own way, since a ulong above long.MaxValue would
                // overflow in ToInt64.
                case uint or byte or ushort or ulong:
                    m_stringBuilder.AddNumber(Convert.ToUInt64(value));
                    break;
                case decimal number:
                    // Keeps only as many digits as a double can hold.
                    SerialiseDouble((double)number);
                    break;
                default:
                    SerialiseString(TextOf(value));
                    break;
            }
        }

        /// <summary>
        /// The invariant culture keeps the output the same on all machines; a ToString that returns
        /// null gives an empty string.
        /// </summary>
        private static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

        private void Open(char bracket)
        {
            // Brackets are ASCII, so the cast to byte loses nothing.
            m_stringBuilder.AddCharacter((byte)bracket);
            AddNewLine();
            m_indentLevel++;
        }

        private void Separate(ref bool first)
        {
            // The flag belongs to the loop of the caller, so a nested container has its own and
            // can't disturb the commas of its parent.
            if (!first)
            {
                m_stringBuilder.AddCharacter((byte)',');
                AddNewLine();
            }

            first = false;
            AddCurrentIndent();
        }

        private void Close(char bracket)
        {
            // Lowered before the indent is written, so that the closing bracket lines up with the
            // line that opened the container. An empty object with formatting still gets both line
            // breaks, which leaves a blank line between its brackets.
            m_indentLevel--;
            AddNewLine();
            AddCurrentIndent();
            m_stringBuilder.AddCharacter((byte)bracket);
        }

        private void AddNewLine()
        {
            // Tested here and in AddCurrentIndent, so that the layout methods can call both
            // without asking; compact output then has no whitespace between tokens.
            if (m_applyFormatting)
            {
                m_stringBuilder.AddCharacter((byte)'\n');
            }
        }

        private void AddCurrentIndent()
        {
            if (m_applyFormatting)
            {
                m_stringBuilder.AddPadding((byte)'\t', m_indentLevel);
            }
        }
    }
}
