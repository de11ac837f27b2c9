using System.Globalization;
using System.Text;
using System.Text.Json;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>
/// The text of a saved record. A record names each of its values once, as in <c>Coin = text.Whole("coin", Coin)</c>: while
/// loading, that gives the saved value; while saving, it writes the present one. So both ways always fit together.
/// </summary>
public sealed class SaveText
{
    private readonly StringBuilder? _written;
    private readonly JsonElement _read;

    private SaveText(StringBuilder? written, JsonElement read) => (_written, _read) = (written, read);

    public bool IsSaving => _written is not null;

    /// <summary>The text of a record: every value is written as a text, whatever its kind.</summary>
    public static string Write(Action<SaveText> record)
    {
        var text = new SaveText(new StringBuilder("{"), default);
        record(text);
        return text._written!.Append('}').ToString();
    }

    /// <summary>Fills a record from its text. False when the text holds no JSON object.</summary>
    public static bool Read(string text, Action<SaveText> record)
    {
        if (text.Length == 0) return false;
        using var json = JsonDocument.Parse(text);
        if (json.RootElement.ValueKind != JsonValueKind.Object) return false;
        record(new SaveText(null, json.RootElement));
        return true;
    }

    /// <summary>The same values for later, after the text itself is gone.</summary>
    public SaveText Keep() => new(null, _read.Clone());

    /// <summary>While loading: whether the value was saved.</summary>
    public bool Has(string key) => _read.ValueKind == JsonValueKind.Object && _read.TryGetProperty(key, out _);

    public string Text(string key, string value) => Exchange(key, value, value, read => read);

    public int Whole(string key, int value) =>
        Exchange(key, value, value.ToString(CultureInfo.InvariantCulture), read => read.IntValue());

    public long Whole(string key, long value) =>
        Exchange(key, value, value.ToString(CultureInfo.InvariantCulture), read => read.LongValue());

    public double Number(string key, double value) =>
        Exchange(key, value, value.ToString(CultureInfo.InvariantCulture), read => read.DoubleValue());

    /// <summary>Any text but "false" and none counts as true.</summary>
    public bool Flag(string key, bool value) =>
        Exchange(key, value, value ? "true" : "false", read => read.BoolValue(read.Length > 0));

    public DateTime Date(string key, DateTime value) => Exchange(key, value, value.DateTimeToString(), read => read.ToDateTime());

    /// <summary>A record within the record.</summary>
    public void Record(string key, Action<SaveText> record)
    {
        if (IsSaving) Append(key).Append(Write(record));
        else if (Has(key)) record(new SaveText(null, _read.GetProperty(key)));
    }

    /// <summary>Texts in a row. A record that was saved without them keeps the present ones.</summary>
    public List<string> Texts(string key, IEnumerable<string> values) =>
        List(key, values.Select(value => Quote(value)), element => TextOf(element)) ?? [.. values];

    /// <summary>
    /// As <see cref="Texts"/>, with records. The function names the values of one of them, as for the whole record.
    /// </summary>
    public List<T> Records<T>(string key, IEnumerable<T> values, Func<SaveText, T?, T> record)
        where T : class =>
        List(
            key, values.Select(value => Write(text => record(text, value))), element => record(new SaveText(null, element), null))
        ?? [.. values];

    private static string TextOf(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.String => element.GetString()!,
        JsonValueKind.Null => "",
        _ => element.GetRawText(),
    };

    // Only what would end or break the text is escaped; names stay readable in the file.
    private static string Quote(string value)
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

    private T Exchange<T>(string key, T value, string text, Func<string, T> parse)
    {
        if (IsSaving)
        {
            Append(key).Append(Quote(text));
            return value;
        }

        return parse(Has(key) ? TextOf(_read.GetProperty(key)) : "");
    }

    private List<T>? List<T>(string key, IEnumerable<string> texts, Func<JsonElement, T> read)
    {
        if (IsSaving)
        {
            Append(key).Append("[ ").AppendJoin(", ", texts).Append(" ]");
            return null;
        }

        if (!Has(key) || _read.GetProperty(key) is not { ValueKind: JsonValueKind.Array } array) return null;
        return [.. array.EnumerateArray().Select(read)];
    }

    private StringBuilder Append(string key)
    {
        if (_written!.Length > 1) _written.Append(", ");
        return _written.Append(Quote(key)).Append(':');
    }
}
