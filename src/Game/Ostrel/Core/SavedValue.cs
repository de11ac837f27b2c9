using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ostrel.Core;

/// <summary>Reads a value from its text, whether that stands in quotes or not.</summary>
/// <param name="parse">Throws when the text is no such value.</param>
/// <param name="write">Where the usual form isn't the one of the files.</param>
internal sealed class SavedValue<T>(Func<string, T> parse, Action<Utf8JsonWriter, T>? write = null) : JsonConverter<T>
{
    private static readonly JsonConverter<T> Usual = (JsonConverter<T>)JsonSerializerOptions.Default.GetConverter(typeof(T));

    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => parse(TextOf(ref reader));

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        if (write is null) Usual.Write(writer, value, options);
        else write(writer, value);
    }

    private static string TextOf(ref Utf8JsonReader reader) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString()!,
        JsonTokenType.Number or JsonTokenType.True or JsonTokenType.False => Encoding.UTF8.GetString(reader.ValueSpan),
        _ => throw new JsonException($"{reader.TokenType} stands where a value belongs"),
    };
}
