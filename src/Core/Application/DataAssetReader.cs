/*
 * Turns JSON into data assets and keeps the table of classes that may be named inside other
 * assets. A class enters through Register, which ConfigManager and ProjectConfig call in their
 * static constructors; it has to be there before a file that mentions it is read. One set of
 * options serves files and nested assets alike, so former names and converters work at any depth.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Reads data assets from JSON. An asset within another names its class in "$type"; only classes that code has registered are made.
/// </summary>
public static class DataAssetReader
{
    private const string TYPE_KEY = "$type";

    private static readonly Dictionary<string, Type> s_kinds = new()
    {
        [nameof(LinkSettings)] = typeof(LinkSettings),
        [nameof(LogConfigCollection)] = typeof(LogConfigCollection),
    };

    private static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new NestedAssetConverter(), new StoredDictionaryConverter(), new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { AcceptFormerNames } },
    };

    /// <summary>Lets assets of this class stand within others and in files of their own.</summary>
    public static void Register<T>() where T : DataAsset
    {
        // The key is the bare class name without its namespace, so a second class of the same name
        // replaces the first.
        s_kinds[typeof(T).Name] = typeof(T);
        // Deserialize doesn't skip a byte order mark in a span of bytes but throws on it, hence
        // WithoutMark.
        Resources.Register(".json", static bytes => JsonSerializer.Deserialize<T>(WithoutMark(bytes), s_options)!);
    }

    /// <summary>Some editors begin a file with a byte order mark.</summary>
    private static ReadOnlySpan<byte> WithoutMark(byte[] bytes) => bytes.AsSpan(bytes.AsSpan().StartsWith("\uFEFF"u8) ? 3 : 0);

    private static void AcceptFormerNames(JsonTypeInfo info)
    {
        // Loops over a copy, because aliases are added to the list on the way.
        foreach (JsonPropertyInfo property in info.Properties.ToArray())
        {
            if (property.AttributeProvider is FieldInfo field && field.GetCustomAttribute<FormerNameAttribute>() is { } former)
            {
                JsonPropertyInfo alias = info.CreateJsonPropertyInfo(property.PropertyType, former.Name);
                // The alias shares the setter of the real field: both "AppName" and "m_appName"
                // fill ProjectConfig.m_appName, and if a file has both, the later one wins.
                alias.Set = property.Set;
                info.Properties.Add(alias);
            }
        }
    }

    private sealed class NestedAssetConverter : JsonConverter<DataAsset>
    {
        public override DataAsset? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            // Takes in the whole value first, so "$type" may stand anywhere in the object, and the
            // reader is past the asset even when it is left out.
            var element = JsonElement.ParseValue(ref reader);
            string? name = element.TryGetProperty(TYPE_KEY, out JsonElement value) ? value.GetString() : null;
            if (name is not null && s_kinds.TryGetValue(name, out Type? type))
            {
                // This converter answers for DataAsset itself and not for derived classes, so
                // reading the concrete class doesn't lead back here.
                return (DataAsset?)element.Deserialize(type, options);
            }

            Log.Warning(LogID.CORE, "An asset of the unknown class \"{0}\" is left out.", name);
            return null;
        }

        public override void Write(Utf8JsonWriter writer, DataAsset value, JsonSerializerOptions options) =>
            throw new NotSupportedException("Assets are only read.");
    }
}
