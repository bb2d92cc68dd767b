namespace BrakmorTolvin.Core;

public static partial class JSON
{
    private enum TOKEN
    {
        NONE,
        CURLY_OPEN,
        CURLY_CLOSE,
        SQUARED_OPEN,
        SQUARED_CLOSE,
        COLON,
        COMMA,
        STRING,
        NUMBER,
        TRUE,
        FALSE,
        NULL,
    }

    /// <summary>Reads one value from the tokens of a text. Commas are optional separators.</summary>
    private ref struct Parser(ReadOnlySpan<byte> json)
    {
        /// <summary>Deeper containers read as null, since every level costs stack.</summary>
        private const int MaximumDepth = 256;

        /// <summary>
        /// Caps the guess, so that one object of 1000 members doesn't make each small one after it
        /// allocate room for 1000.
        /// </summary>
        private const int LargestGuess = 32;

        /// <summary>
        /// Boxed once, so that a true or false in the text costs no allocation.
        /// </summary>
        private static readonly object s_true = true;
        private static readonly object s_false = false;

        /// <summary>
        /// Must not become readonly: calls would then advance a copy, and the position would stand
        /// still.
        /// </summary>
        private StringIterator m_json = new(json);
        private int m_depth;
        private int m_lastMemberCount;
        private int m_lastItemCount;

        public static object? Parse(ReadOnlySpan<byte> utf8JsonString)
        {
            var parser = new Parser(utf8JsonString);
            // Only the first value is read; text behind it isn't examined.
            return parser.ParseByToken(parser.m_json.NextToken());
        }

        /// <summary>
        /// A token that starts no value gives null and is used up: in {"a":,"b":1} the comma stands
        /// for the value of a, and b is still read.
        /// </summary>
        private object? ParseByToken(TOKEN token) => token switch
        {
            TOKEN.STRING => m_json.ReadString(),
            TOKEN.NUMBER => m_json.ReadNumber(),
            TOKEN.CURLY_OPEN or TOKEN.SQUARED_OPEN => ParseContainer(token),
            TOKEN.TRUE => s_true,
            TOKEN.FALSE => s_false,
            _ => null,
        };

        private object? ParseContainer(TOKEN token)
        {
            // 256 nested containers are built and the next one is skipped. Its opening bracket is
            // already taken, so the skipping starts inside it and ends behind its closing one,
            // where the parent goes on.
            if (m_depth == MaximumDepth)
            {
                SkipContainer();
                return null;
            }

            m_depth++;
            object? container = token == TOKEN.CURLY_OPEN ? ParseObject() : ParseArray();
            m_depth--;
            return container;
        }

        private Dictionary<string, object?>? ParseObject()
        {
            // Neighbours mostly have the same shape, which saves growing each of them.
            var members = new Dictionary<string, object?>(m_lastMemberCount);
            while (true)
            {
                switch (m_json.NextToken())
                {
                    case TOKEN.COMMA:
                        continue;
                    case TOKEN.NONE:
                        return null;
                    case TOKEN.CURLY_CLOSE:
                        m_lastMemberCount = Math.Min(members.Count, LargestGuess);
                        return members;
                }

                string key = m_json.ReadKey();
                if (m_json.NextToken() != TOKEN.COLON)
                {
                    return null;
                }

                // A repeated key keeps its last value.
                members[key] = ParseByToken(m_json.NextToken());
            }
        }

        private List<object?>? ParseArray()
        {
            var items = new List<object?>(m_lastItemCount);
            while (true)
            {
                TOKEN token = m_json.NextToken();
                switch (token)
                {
                    case TOKEN.COMMA:
                        continue;
                    case TOKEN.NONE:
                        return null;
                    case TOKEN.SQUARED_CLOSE:
                        m_lastItemCount = Math.Min(items.Count, LargestGuess);
                        return items;
                    default:
                        items.Add(ParseByToken(token));
                        break;
                }
            }
        }

        private void SkipContainer()
        {
            // Starts at 1 for the bracket already taken and counts both kinds alike. AtEnd stops
            // the loop when the text is cut short.
            for (int open = 1; open > 0 && !m_json.AtEnd;)
            {
                switch (m_json.NextToken())
                {
                    case TOKEN.CURLY_OPEN or TOKEN.SQUARED_OPEN:
                        open++;
                        break;
                    case TOKEN.CURLY_CLOSE or TOKEN.SQUARED_CLOSE:
                        open--;
                        break;
                    // Strings are read through so that brackets within them don't count.
                    case TOKEN.STRING:
                        m_json.ReadString();
                        break;
                    case TOKEN.NUMBER:
                        m_json.ReadNumber();
                        break;
                }
            }
        }
    }
}
