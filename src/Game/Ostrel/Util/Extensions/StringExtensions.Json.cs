/*
 * Moves values between an object's public fields and JSON by reflection. DecodeTo turns each
 * member into text with TextOf, and ValueFor parses that text for the field's type, so 5 and "5"
 * fill an int alike. Only bool, int, long, float, string and enums over int are filled; fields of
 * other types keep their value.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace Ostrel.Util;

/// <summary>Fills the public fields of an object from a JSON object and back.</summary>
public static partial class StringExtensions
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsOfTypes = new();

    /// <summary>Every field gets its member's value, or false, 0 or the empty text where there is none.</summary>
    public static bool DecodeTo<T>(this JsonElement json, ref T target)
        where T : notnull
    {
        if (json.ValueKind != JsonValueKind.Object)
        {
            Host.Current.Log.Info("Not JsonClass!!!");
            return false;
        }

        // For a struct this boxes a copy. SetValue must write into that one box, which is copied
        // back to target at the end; a class instance is filled in place.
        object filled = target;
        foreach (var field in FieldsOfTypes.GetOrAdd(target.GetType(), FillableFields))
        {
            string text = json.TryGetProperty(field.Name, out var member) ? TextOf(member) : "";
            field.SetValue(filled, ValueFor(field.FieldType, text));
        }

        target = (T)filled;
        return true;
    }

    public static JsonObject EncodeToJsonClass(this object source)
    {
        var json = new JsonObject();
        foreach (var field in source.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static))
        {
            // Null and empty strings are left out of the JSON; DecodeTo gives "" for a missing
            // member, so both come back as "".
            JsonNode? value = field.GetValue(source) switch
            {
                bool b => b,
                int i => i,
                float f => f,
                double d => d,
                string s when !s.IsNullOrEmpty() => s,
                Enum e when Enum.GetUnderlyingType(field.FieldType) == typeof(int) => Convert.ToInt32(e, Saved),
                _ => null,
            };
            if (value is not null) json[field.Name] = value;
        }

        return json;
    }

    private static FieldInfo[] FillableFields(Type type) =>
        [.. type.GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field => IsFillable(field.FieldType))];

    private static bool IsFillable(Type type) =>
        type == typeof(bool) || type == typeof(int) || type == typeof(long) || type == typeof(float) || type == typeof(string)
        || (type.IsEnum && Enum.GetUnderlyingType(type) == typeof(int));

    /// <summary>
    /// Numbers pass on as written, without rounding. An object or array reaches a string field as
    /// its raw JSON.
    /// </summary>
    private static string TextOf(JsonElement member) => member.ValueKind switch
    {
        JsonValueKind.String => member.GetString() ?? "",
        JsonValueKind.Null or JsonValueKind.Undefined => "",
        JsonValueKind.True => "true",
        JsonValueKind.False => "false",
        _ => member.GetRawText(),
    };

    private static object ValueFor(Type type, string text)
    {
        if (type == typeof(string)) return text;
        if (type == typeof(int)) return IntOf(text);
        if (type == typeof(float)) return text.FloatValue();
        // Parsed as a whole number first, because a double can't hold every long beyond 2^53.
        if (type == typeof(long)) return long.TryParse(text, out long whole) ? whole : Truncate(text);
        // Any text that isn't plainly true or false counts as true, "0" too: older tables rely on it.
        if (type == typeof(bool)) return text.BoolValue(text.Length > 0);
        return Enum.TryParse(type, text, out object? member) ? member : Enum.ToObject(type, IntOf(text));
    }

    /// <summary>
    /// "3.9" isn't an integer text, so it goes through Truncate and gives 3; "3000000000" doesn't
    /// fit an int and gives 0.
    /// </summary>
    private static int IntOf(string text) =>
        int.TryParse(text, NumberStyles.Integer, Saved, out int whole) ? whole
        : Truncate(text) is >= int.MinValue and <= int.MaxValue and var truncated ? (int)truncated
        : 0;

    /// <summary>
    /// As a double, long.MaxValue rounds up to 2^63, which no long can hold, so the bounds are
    /// exclusive. NaN fails both comparisons and gives 0.
    /// </summary>
    private static long Truncate(string text) =>
        text.DoubleValue() is > long.MinValue and < long.MaxValue and var value ? (long)value : 0;
}
