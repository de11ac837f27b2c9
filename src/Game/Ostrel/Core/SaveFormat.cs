using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>
/// The form of all saved values. Numbers and switches are read with and without quotes, and a number beyond the range of its type
/// becomes the last one in it. What nobody can have meant, null above all, is damage: reading it throws.
/// </summary>
internal static class SaveFormat
{
    // From here a game can still count on without leaving what dates can say.
    private static readonly DateTime LastDate = new(9000, 1, 1);

    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters =
        {
            new SavedValue<string>(static text => text),
            new SavedValue<int>(Whole<int>),
            new SavedValue<long>(Whole<long>),
            new SavedValue<float>(
                static text => Finite<float>(Number(text)), static (json, value) => json.WriteNumberValue(Finite<float>(value))),
            new SavedValue<double>(
                static text => Finite<double>(Number(text)), static (json, value) => json.WriteNumberValue(Finite<double>(value))),
            // Any text but "false" and none counts as true.
            new SavedValue<bool>(static text => text.BoolValue(text.Length > 0)),
            new SavedValue<DateTime>(Date, static (json, value) => json.WriteStringValue(value.DateTimeToString())),
            new SavedEnums(),
        },
    };

    public static T Read<T>(JsonElement saved)
    {
        if (HasGap(saved)) throw new JsonException("A list has a gap");
        return saved.Deserialize<T>(Options) ?? throw new JsonException("There is no value");
    }

    public static string Write<T>(T value, ESaveStyle style)
    {
        if (style == ESaveStyle.Plain) return JsonSerializer.Serialize(value, Options);
        var text = new StringBuilder();
        AppendQuoted(text, JsonSerializer.SerializeToElement(value, Options));
        return text.ToString();
    }

    /// <summary>A text in quotes. Only what would end or break it is escaped; names stay readable in the file.</summary>
    public static string Quote(string value)
    {
        var quoted = new StringBuilder("\"");
        foreach (char c in value)
        {
            if (c is '"' or '\\') quoted.Append('\\').Append(c);
            else if (c < ' ') quoted.Append("\\u").Append(((int)c).ToString("x4", CultureInfo.InvariantCulture));
            else quoted.Append(c);
        }

        return quoted.Append('"').ToString();
    }

    private static void AppendQuoted(StringBuilder text, JsonElement value)
    {
        switch (value.ValueKind)
        {
            case JsonValueKind.Object:
                AppendAll(text, "{", value.EnumerateObject(), "}", member =>
                {
                    text.Append(Quote(member.Name)).Append(':');
                    AppendQuoted(text, member.Value);
                });
                break;
            case JsonValueKind.Array:
                AppendAll(text, "[ ", value.EnumerateArray(), " ]", element => AppendQuoted(text, element));
                break;
            case JsonValueKind.Null:
                text.Append("null");
                break;
            default:
                text.Append(Quote(value.ValueKind == JsonValueKind.String ? value.GetString()! : value.GetRawText()));
                break;
        }
    }

    private static void AppendAll<T>(StringBuilder text, string begin, IEnumerable<T> parts, string end, Action<T> append)
    {
        text.Append(begin);
        int first = text.Length;
        foreach (var part in parts)
        {
            if (text.Length > first) text.Append(", ");
            append(part);
        }

        text.Append(end);
    }

    internal static T Whole<T>(string text)
        where T : IBinaryInteger<T> =>
        T.CreateSaturating(BigInteger.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));

    private static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    // JSON has no word for what is infinite.
    private static T Finite<T>(double value)
        where T : IFloatingPoint<T>, IMinMaxValue<T> =>
        T.CreateTruncating(Math.Clamp(value, double.CreateChecked(T.MinValue), double.CreateChecked(T.MaxValue)));

    private static DateTime Date(string text) => text.ToDateTime() is var date && date > LastDate ? LastDate : date;

    // The serializer watches over the members of records, not over those of lists.
    private static bool HasGap(JsonElement saved) => saved.ValueKind switch
    {
        JsonValueKind.Array => saved.EnumerateArray().Any(static part => part.ValueKind == JsonValueKind.Null || HasGap(part)),
        JsonValueKind.Object => saved.EnumerateObject().Any(static member => HasGap(member.Value)),
        _ => false,
    };
}
