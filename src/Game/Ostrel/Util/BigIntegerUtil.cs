/*
 * Writes a number as its first three digits and a unit that counts the groups of three behind the
 * leading one: A for thousands, B for millions, AA after Z. ParseFromUnitString fills the cut
 * digits with zeros, so 1239 comes back as 1230. UnitOf and ValueOf turn the count into letters
 * and back, and must agree.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace Ostrel.Util;

/// <summary>Large numbers as short texts with letter units, "1.23A" for 1230, and back.</summary>
public static class BigIntegerUtil
{
    private const char ALPHABET_START_CHAR = 'A';
    private const int ALPHABET_COUNT = 26;
    private const int GroupLength = 3;

    /// <summary>Three digits and the unit; further digits are cut, not rounded.</summary>
    public static string ToUnitString(BigInteger number)
    {
        bool isNegative = number.Sign < 0;
        string digits = BigInteger.Abs(number).ToString(CultureInfo.InvariantCulture);
        string text = digits;
        if (digits.Length > GroupLength)
        {
            // Four digits put 1 before the point, five 2 and six 3. Without the - 1 and + 1, six
            // would give 0.
            int leading = (digits.Length - 1) % GroupLength + 1;
            string point = leading < GroupLength ? "." : "";
            // 12345 becomes "12.3A", and 123456 becomes "123A" without a point.
            text = digits[..leading] + point + digits[leading..GroupLength] + UnitOf((digits.Length - 1) / GroupLength);
        }

        return isNegative ? "-" + text : text;
    }

    public static BigInteger ParseFromUnitString(string text)
    {
        int unitStart = text.AsSpan().IndexOfAnyInRange('A', 'Z');
        string number = unitStart < 0 ? text : text[..unitStart];
        string unit = unitStart < 0 ? "" : text[unitStart..];
        string digits = number.Replace(".", "", StringComparison.Ordinal);
        if (!IsUnitString(digits, unit, unitStart, text)) return BigInteger.Zero;
        if (unit.Length > 0)
        {
            // Digits after the point already fill part of the unit: "1.23A" needs 3 - 2 = 1 zero,
            // so 123 becomes 1230.
            int decimals = number.Contains('.') ? number.Length - number.IndexOf('.') - 1 : 0;
            digits += new string('0', Math.Max(0, GroupLength * ValueOf(unit) - decimals));
        }

        // Digits can still be empty here, as for the text ".", and then this fails.
        if (BigInteger.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var value)) return value;
        Warn("Failed to Parse!", text);
        return BigInteger.Zero;
    }

    private static bool IsUnitString(string digits, string unit, int unitStart, string text)
    {
        if (text.Length == 0) return false;
        // A unitStart of 0 means a unit without a number; -1 is a number without a unit.
        bool isSound = unitStart != 0 && digits.Length <= GroupLength && digits.All(char.IsAsciiDigit)
            && unit.All(char.IsAsciiLetterUpper);
        if (!isSound) Warn("Is Not Unit String!", text);
        return isSound;
    }

    private static void Warn(string fault, string text) =>
        Host.Current.Log.Warning($"[ParseFromDigitString] {fault}\n\nValue: {text}");

    private static string UnitOf(int unit)
    {
        string letters = "";
        // No letter stands for zero, so 1 comes off before each division: 26 is Z, and 27 gives A
        // and carries 1, thus AA.
        for (; unit > 0; unit = (unit - 1) / ALPHABET_COUNT)
            letters = (char)(ALPHABET_START_CHAR + (unit - 1) % ALPHABET_COUNT) + letters;
        return letters;
    }

    /// <summary>
    /// A counts as 1, so "AA" is 1 * 26 + 1 = 27.
    /// </summary>
    private static int ValueOf(string unit) =>
        unit.Aggregate(0, (value, letter) => value * ALPHABET_COUNT + letter - ALPHABET_START_CHAR + 1);
}
