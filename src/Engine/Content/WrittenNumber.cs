using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine.Content;

/// <summary>How all content writes a number: "-1.5" or "2e3". A comma only ever stands between two values.</summary>
public static partial class WrittenNumber
{
    public static bool TryParse(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    /// <summary>Whether somebody wrote "0,5" in a list of values, which would be two of them.</summary>
    public static bool HasComma(string text) => CommaInNumber().IsMatch(text);

    [GeneratedRegex(@"\d,\d")]
    private static partial Regex CommaInNumber();
}
