/*
 * Makes a converter for the enum type at hand, which serves both values and dictionary keys. Both
 * ways of reading meet in Known, which takes numbers and names alike.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ostrel.Core;

/// <summary>
/// Enums are saved as numbers, and by name where they are keys. One that this version of the game doesn't know reads as the first.
/// </summary>
internal sealed class SavedEnums : JsonConverterFactory
{
    public override bool CanConvert(Type type) => type.IsEnum;

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(SavedEnum<>).MakeGenericType(type))!;

    private sealed class SavedEnum<T> : JsonConverter<T>
        where T : struct, Enum
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Borrowed from the options, so that a number in quotes is read too and one beyond the
            // range of int becomes the last in it.
            var numbers = (JsonConverter<int>)options.GetConverter(typeof(int));
            return Known(numbers.Read(ref reader, typeof(int), options).ToString(CultureInfo.InvariantCulture));
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));

        public override T ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Known(reader.GetString()!);

        public override void WriteAsPropertyName(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            writer.WritePropertyName(value.ToString());

        /// <summary>
        /// TryParse also accepts numbers that no member has, such as 99 in an enum of three, so
        /// IsDefined decides. The fallback is the value 0.
        /// </summary>
        private static T Known(string text) => Enum.TryParse<T>(text, out var value) && Enum.IsDefined(value) ? value : default;
    }
}
