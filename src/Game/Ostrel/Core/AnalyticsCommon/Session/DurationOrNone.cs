using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ostrel.Analytics.Session;

/// <summary>Counts what can't be read as nothing, instead of taking the whole file for a damaged one.</summary>
internal sealed class DurationOrNone : JsonConverter<TimeSpan>
{
    public override bool HandleNull => true;

    public override TimeSpan Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        try
        {
            if (reader.TokenType == JsonTokenType.String) return PlainValues.ParseDuration(reader.GetString()!);
        }
        catch (FormatException)
        {
            return TimeSpan.Zero;
        }

        reader.Skip();
        return TimeSpan.Zero;
    }

    public override void Write(Utf8JsonWriter writer, TimeSpan value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString());
}
