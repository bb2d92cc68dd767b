using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Benchmarks;

/// <summary>Our JSON beside the framework's document model, on the same text and in turns.</summary>
internal static class JsonFigures
{
    private const int Rounds = 100;

    private static object? s_result;

    public static void Run()
    {
        object tree = MakeTree(1_000_000);
        byte[] text = JSON.SerialiseToUtf8(tree);
        JsonNode document = ToNode(tree)!;

        // The framework's document makes its values only when asked, and copies what it was parsed from when nobody did. So it is asked
        // for each value once, and writes a document that was put together from values.
        Figures.AtLeast("Reading 1 MB of JSON against the framework", Compare(() => JSON.Deserialise(text), () => ReadAll(text)), "times",
            1);
        Figures.AtLeast(
            "Writing it", Compare(() => JSON.SerialiseToUtf8(tree), () => JsonSerializer.SerializeToUtf8Bytes(document)), "times", 1);
    }

    /// <summary>Data as in profiles and messages, whose text is about so many bytes long.</summary>
    public static List<object?> MakeTree(int length)
    {
        const int RoomLength = 208;
        var random = new Random(1);
        return
        [
            .. Enumerable.Range(0, length / RoomLength).Select(room => new Dictionary<string, object?>
            {
                ["ObjectId"] = $"room_{random.Next(100_000)}",
                ["Title"] = "The \"greenhouse\" under the café",
                ["Count"] = random.NextInt64(5000),
                ["Earned"] = random.NextDouble() * 1e9,
                ["Multiplier"] = Math.Round(random.NextDouble() * 100, 2),
                ["IsPurchased"] = room % 3 == 0,
                ["Upgrades"] = new List<object?> { random.NextInt64(1_000_000), 2L, null },
                ["Stamp"] = "2030-05-01T12:00:00Z",
            }),
        ];
    }

    private static JsonNode? ToNode(object? value) => value switch
    {
        Dictionary<string, object?> members =>
            new JsonObject(members.Select(static item => KeyValuePair.Create(item.Key, ToNode(item.Value)))),
        List<object?> items => new JsonArray([.. items.Select(ToNode)]),
        string text => text,
        long number => number,
        double number => number,
        bool flag => flag,
        _ => null,
    };

    /// <summary>How many times as long the other takes: the median of many turns, in each of which both meet the same machine.</summary>
    private static double Compare(Func<object?> ours, Func<object?> other)
    {
        double[] times = new double[Rounds];
        for (int round = -Rounds; round < Rounds; round++)
        {
            double own = Measure(ours);
            double others = Measure(other);
            if (round >= 0)
            {
                times[round] = others / own;
            }
        }

        Array.Sort(times);
        return times[Rounds / 2];
    }

    private static double Measure(Func<object?> action)
    {
        long start = Stopwatch.GetTimestamp();
        s_result = action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static object? ReadAll(byte[] text)
    {
        using var document = JsonDocument.Parse(text);
        ReadAll(document.RootElement);
        return null;
    }

    private static void ReadAll(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                foreach (JsonProperty member in element.EnumerateObject())
                {
                    s_result = member.Name;
                    ReadAll(member.Value);
                }

                break;

            case JsonValueKind.Array:
                foreach (JsonElement item in element.EnumerateArray())
                {
                    ReadAll(item);
                }

                break;

            case JsonValueKind.String:
                s_result = element.GetString();
                break;

            case JsonValueKind.Number when !element.TryGetInt64(out _):
                element.GetDouble();
                break;
        }
    }
}
