using System.Globalization;

namespace Ostrel.Util;

/// <summary>Dates as remote values write them.</summary>
public static class TimeUtil
{
    public const string DEFAULT_DATE_FORMAT = "yyyy/MM/dd/HH/mm";

    private static readonly LogClassPrinter LogPrinter = new("TimeUtil", "#FF0000");

    /// <summary>The date, or the smallest one after an error line.</summary>
    public static DateTime ParseDateTime(string? text, string format = DEFAULT_DATE_FORMAT)
    {
        if (DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) return date;
        LogPrinter.Error("ParseDateTime", $"{text}를 파싱할 수 없습니다.");
        return DateTime.MinValue;
    }
}
