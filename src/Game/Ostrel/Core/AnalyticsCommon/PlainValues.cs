using System.Globalization;
using System.Text.Json.Serialization;
using Ostrel.Core;

namespace Ostrel.Analytics;

/// <summary>
/// How the values of a <see cref="PlainFile{T}"/> are written. One beyond what a game can count with becomes the last that it can.
/// </summary>
internal static class PlainValues
{
    private const string DayFormat = "yyyy-MM-dd";

    // A second more must always be possible.
    private static readonly TimeSpan Longest = TimeSpan.FromDays(100 * 365);

    public static JsonConverter Number { get; } = new SavedValue<int>(SaveFormat.Whole<int>);

    /// <summary>In UTC.</summary>
    public static JsonConverter Moment { get; } = new SavedValue<DateTime>(
        static text => DateTime.Parse(
            text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal),
        static (json, value) => json.WriteStringValue(value.ToString("o", CultureInfo.InvariantCulture)));

    public static JsonConverter Day { get; } = new SavedValue<DateOnly>(
        static text => DateOnly.ParseExact(text, DayFormat, CultureInfo.InvariantCulture),
        static (json, value) => json.WriteStringValue(value.ToString(DayFormat, CultureInfo.InvariantCulture)));

    public static JsonConverter Duration { get; } = new SavedValue<TimeSpan>(ParseDuration);

    public static TimeSpan ParseDuration(string text)
    {
        try
        {
            var parsed = TimeSpan.Parse(text, CultureInfo.InvariantCulture);
            return parsed < TimeSpan.Zero ? TimeSpan.Zero : parsed > Longest ? Longest : parsed;
        }
        catch (OverflowException)
        {
            return text.StartsWith('-') ? TimeSpan.Zero : Longest;
        }
    }
}
