using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>The form in which names and contents of save files are written.</summary>
public static class ExtensionMethod
{
    public static string EncodeToBase64(this string text) => StringExtensions.EncodeToBase64(text);

    public static string DecodeFromBase64(this string base64) => StringExtensions.DecodeFromBase64(base64);
}
