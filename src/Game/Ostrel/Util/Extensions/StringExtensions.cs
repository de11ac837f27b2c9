using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Ostrel.Util;

public static partial class StringExtensions
{
    /// <summary>The form of every date in saved data.</summary>
    public const string DefaultFormatForDateTime = "yyyy/MM/dd HH:mm:ss";

    private static readonly CultureInfo Saved = CultureInfo.InvariantCulture;

    /// <summary>The date in a text of exactly this form, or the smallest date.</summary>
    public static DateTime ToDateTime(
        this string? text,
        string format = DefaultFormatForDateTime,
        IFormatProvider? provider = null,
        DateTimeStyles style = DateTimeStyles.None) =>
        DateTime.TryParseExact(text, format, provider ?? Saved, style, out var date) ? date : DateTime.MinValue;

    public static string DateTimeToString(this DateTime date) => date.ToString(DefaultFormatForDateTime, Saved);

    public static string Md5Sum(this string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string ToSha256(this string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Base64 of the text's UTF-16 bytes, little end first.</summary>
    public static string EncodeToBase64(this string text) => Convert.ToBase64String(Encoding.Unicode.GetBytes(text));

    public static string DecodeFromBase64(this string base64) => Encoding.Unicode.GetString(Convert.FromBase64String(base64));

    /// <summary>"user_data_v2" becomes "UserDataV2".</summary>
    public static string ConvertClassString(this string text)
    {
        var result = new StringBuilder(text.Length);
        bool upper = true;
        foreach (char c in text)
        {
            if (c == '_')
            {
                upper = true;
                continue;
            }

            result.Append(upper ? char.ToUpperInvariant(c) : c);
            upper = false;
        }

        return result.ToString();
    }

    public static string Short(this string text, int length = 7) => text.Length > length ? text[..length] + "..." : text;

    /// <summary>The object's text, then a line for each public field.</summary>
    public static string Obj2String(this object target)
    {
        var result = new StringBuilder().Append(target).Append('\n');
        foreach (var field in target.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static))
            result.Append(field.Name).Append(':').Append(field.GetValue(target)).Append('\n');
        return result.ToString();
    }

    /// <summary>Writes everything but plain Latin characters as "\u" and four digits.</summary>
    public static string UTF8(this string text)
    {
        var result = new StringBuilder(text.Length);
        foreach (char c in text)
        {
            if (c is >= ' ' and <= '~') result.Append(c);
            else result.Append("\\u").Append(((int)c).ToString("x4", Saved));
        }

        return result.ToString();
    }

    /// <summary>The text as it comes back from the platform's own encoding.</summary>
    public static string Unicode(this string text) => Encoding.Default.GetString(Encoding.Default.GetBytes(text));

    public static string Join(this IEnumerable<string>? texts, string delimiter = ",") =>
        texts is null ? "" : string.Join(delimiter, texts);

    /// <summary>
    /// Visits the characters from the last to the first; the callback answers with a replacement or none to remove one.
    /// </summary>
    public static string? ReplaceChar(this string? text, Func<char, char?>? callback)
    {
        if (callback is null || string.IsNullOrEmpty(text)) return text;
        var kept = new Stack<char>(text.Length);
        for (int i = text.Length - 1; i >= 0; i--)
            if (callback(text[i]) is { } c) kept.Push(c);
        return new string(kept.ToArray());
    }
}
