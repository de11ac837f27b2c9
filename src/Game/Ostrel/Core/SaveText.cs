using System.Text;
using System.Text.Json;

namespace Ostrel.Core;

/// <summary>
/// The text of a saved model. It names each of its values once, as in <c>Coin = text.Value("coin", Coin)</c>: while loading, that
/// gives the saved value; while saving, it writes the present one. So both ways always fit together.
/// </summary>
public sealed class SaveText
{
    private readonly StringBuilder? _written;
    private readonly JsonElement _read;

    private SaveText(StringBuilder? written, JsonElement read) => (_written, _read) = (written, read);

    public bool IsSaving => _written is not null;

    public static string Write(Action<SaveText> model)
    {
        var text = new SaveText(new StringBuilder("{"), default);
        model(text);
        return text._written!.Append('}').ToString();
    }

    /// <summary>Fills a model from its text. False when the text holds none; damaged values throw.</summary>
    public static bool Read(string text, Action<SaveText> model)
    {
        if (text.Length == 0) return false;
        using var json = JsonDocument.Parse(text);
        if (json.RootElement.ValueKind != JsonValueKind.Object) return false;
        model(new SaveText(null, json.RootElement));
        return true;
    }

    /// <summary>While loading: whether the value was saved.</summary>
    public bool Has(string key) => !IsSaving && _read.TryGetProperty(key, out _);

    /// <summary>
    /// A number, switch, date, text, list or record. One that an older version of the game didn't save is 0, false, no date or no
    /// text; lists and records stay as they are.
    /// </summary>
    public T Value<T>(string key, T value)
        where T : notnull
    {
        if (!IsSaving) return Has(key) ? SaveFormat.Read<T>(_read.GetProperty(key)) : Missing(value);
        if (_written!.Length > 1) _written.Append(", ");
        _written.Append(SaveFormat.Quote(key)).Append(':').Append(SaveFormat.Write(value, ESaveStyle.Quoted));
        return value;
    }

    private static T Missing<T>(T value) => value is string ? (T)(object)"" : default(T) ?? value;
}
