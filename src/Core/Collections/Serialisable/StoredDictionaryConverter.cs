/*
 * Lets System.Text.Json read the classes that derive from AStoredDictionary. CanConvert looks for
 * that class among a type's ancestors, CreateConverter takes its type arguments to build a
 * matching Converter, and Read tells the two forms apart by the presence of both lists. Lists go
 * through Restore, plain members through Add.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace BrakmorTolvin.Core;

/// <summary>
/// Reads dictionaries of assets in both of their forms: {"key": value, ...}, and {"m_keys": [key, ...], "m_values": [value, ...]}, as
/// object serializers write them.
/// </summary>
public sealed class StoredDictionaryConverter : JsonConverterFactory
{
    public override bool CanConvert(Type typeToConvert) => FindBase(typeToConvert) is not null;

    /// <summary>
    /// For SerializableDictionary&lt;string, int&gt; this makes
    /// Converter&lt;SerializableDictionary&lt;string, int&gt;, string, int, int&gt;. FindBase isn't
    /// null here, as the serializer asks CanConvert first.
    /// </summary>
    public override JsonConverter? CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter?)Activator.CreateInstance(
            typeof(Converter<,,,>).MakeGenericType([typeToConvert, .. FindBase(typeToConvert)!.GetGenericArguments()]));

    private static Type? FindBase(Type? type)
    {
        while (type is not null && !(type.IsGenericType && type.GetGenericTypeDefinition() == typeof(AStoredDictionary<,,>)))
        {
            type = type.BaseType;
        }

        return type;
    }

    private sealed class Converter<TDictionary, K, V, S> : JsonConverter<TDictionary>
        where TDictionary : AStoredDictionary<K, V, S>, new()
        where K : notnull
    {
        public override TDictionary Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var element = JsonElement.ParseValue(ref reader);
            var dictionary = new TDictionary();
            // Both lists must be there as arrays; otherwise the members of the object are taken as
            // the entries.
            if (Find(element, "m_keys", "m_Keys") is { } keys && Find(element, "m_values", "m_Values") is { } values)
            {
                dictionary.Restore(keys.Deserialize<List<K>>(options)!, values.Deserialize<List<S>>(options)!);
                return dictionary;
            }

            foreach ((K key, V value) in element.Deserialize<Dictionary<K, V>>(options)!)
            {
                dictionary.Add(key, value);
            }

            return dictionary;
        }

        public override void Write(Utf8JsonWriter writer, TDictionary value, JsonSerializerOptions options) =>
            throw new NotSupportedException("Assets are only read.");

        /// <summary>
        /// The former name counts only when the current one is absent: a null under the current
        /// name gives null, whatever the former one holds.
        /// </summary>
        private static JsonElement? Find(JsonElement element, string name, string formerName) =>
            (element.TryGetProperty(name, out JsonElement list) || element.TryGetProperty(formerName, out list))
                && list.ValueKind == JsonValueKind.Array ? list : null;
    }
}
