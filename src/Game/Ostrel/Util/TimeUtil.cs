using System.Globalization;
using Ostrel.Statics;

namespace Ostrel.Util;

/// <summary>Remaining times as the game shows them, and dates as remote values write them.</summary>
public static class TimeUtil
{
    public const string DEFAULT_DATE_FORMAT = "yyyy/MM/dd/HH/mm";

    private static readonly LogClassPrinter Printer = new("TimeUtil", "#FF0000");

    // A key without a text comes back as it is.
    private static string Ended => LocaleKey.ENDED.Locale() is not LocaleKey.ENDED and var text ? text : "Ended";

    /// <summary>The two largest units, "1d 0h" or "23h 0m"; the last hour runs down as "59:59".</summary>
    public static string GetRemainTimeText(TimeSpan span)
    {
        if (span.Days > 0) return $"{span.Days}d {span.Hours}h";
        return span.Hours > 0 ? $"{span.Hours}h {span.Minutes}m" : GetRemainTimeText_mmss(span);
    }

    /// <summary>Whole minutes and seconds, however many minutes there are.</summary>
    public static string GetRemainTimeText_mmss(TimeSpan span)
    {
        if (span <= TimeSpan.Zero) return Ended;
        long seconds = (long)span.TotalSeconds;
        return $"{seconds / 60:00}:{seconds % 60:00}";
    }

    /// <summary>
    /// Whether the day of something that may happen only so often a day is over. What is noted on a later day than today happened while
    /// the clock was wrong, and counts as yesterday's.
    /// </summary>
    /// <param name="last">When it happened last.</param>
    /// <param name="now">By the same clock.</param>
    /// <param name="resetHour">At which a new day begins.</param>
    public static bool IsDayOver(DateTime last, DateTime now, int resetHour) =>
        now > (last.Date > now.Date ? now.Date : last.Date.AddDays(1)).AddHours(resetHour);

    /// <summary>The date, or the smallest one after an error line.</summary>
    public static DateTime ParseDateTime(string? text, string format = DEFAULT_DATE_FORMAT)
    {
        if (DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        Printer.Error("ParseDateTime", $"{text}를 파싱할 수 없습니다.");
        return DateTime.MinValue;
    }
}
