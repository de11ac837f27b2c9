using System.Globalization;

namespace Ostrel.UI;

/// <summary>Takes numbers apart into the characters that show them.</summary>
public static class ImageTextRules
{
    /// <param name="value">Its sign is left out.</param>
    /// <param name="needComma">Sets the thousands apart.</param>
    public static IReadOnlyList<CharacterType> Split(int value, bool needComma) =>
        Read(Math.Abs((long)value).ToString(needComma ? "N0" : "F0", CultureInfo.InvariantCulture));

    /// <inheritdoc cref="Split(int, bool)"/>
    /// <returns>With two digits behind the period.</returns>
    public static IReadOnlyList<CharacterType> Split(float value, bool needComma) =>
        Read(Math.Abs(value).ToString(needComma ? "N2" : "F2", CultureInfo.InvariantCulture));

    private static CharacterType[] Read(string number) => [.. number.Select(static character => character switch
    {
        ',' => CharacterType.Comma,
        '.' => CharacterType.Period,
        _ => (CharacterType)(character - '0'),
    })];
}
