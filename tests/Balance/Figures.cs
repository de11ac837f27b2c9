using System.Globalization;

namespace Balance;

/// <summary>What many values are together, and how it is written.</summary>
internal static class Figures
{
    /// <summary>The value in the middle, or at another share of the way from the smallest to the largest; none of none.</summary>
    public static T? At<T>(IEnumerable<T> values, double share = 0.5)
        where T : struct
    {
        T[] sorted = [.. values.Order()];
        return sorted.Length == 0 ? null : sorted[Math.Min((int)(sorted.Length * share), sorted.Length - 1)];
    }

    public static double? Mean<T>(IReadOnlyCollection<T> all, Func<T, double> value) => all.Count == 0 ? null : all.Average(value);

    public static double? Share<T>(IReadOnlyCollection<T> all, Func<T, bool> isCounted) => Mean(all, one => isCounted(one) ? 1 : 0);

    public static string Write(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    /// <summary>In per cent.</summary>
    public static string Percent(double? share) => share is null ? "-" : Write($"{100 * share:F0}%");
}
