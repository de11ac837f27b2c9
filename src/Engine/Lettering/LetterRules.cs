using System.Globalization;

namespace Engine.Lettering;

/// <summary>What a reader sees as one letter, though a text may write it with several signs. Whoever types goes over it as a whole.</summary>
internal static class LetterRules
{
    // Signs that make one letter of those around them.
    private const string Links = "\u094D\u09CD\u0A4D\u0ACD\u0B4D\u0C4D\u0CCD\u0D4D\u1039\u17D2\u200D";

    // Tamil joins only these. Elsewhere its sign is a dot that ends a letter.
    private static readonly string[] TamilPairs = ["க்ஷ", "ஸ்ரீ", "ஶ்ரீ"];

    /// <summary>Where the letter begins that ends at a place or goes on there.</summary>
    /// <param name="text">The text.</param>
    /// <param name="at">Not its start.</param>
    public static int StartBefore(string text, int at)
    {
        int start = 0;
        for (int end = EndOf(text, 0); end < at; end = EndOf(text, end)) start = end;
        return start;
    }

    /// <summary>Where the letter ends that begins at a place or goes on there.</summary>
    /// <param name="text">The text.</param>
    /// <param name="at">Not its end.</param>
    public static int EndBehind(string text, int at)
    {
        int end = 0;
        while (end <= at) end = EndOf(text, end);
        return end;
    }

    /// <param name="text">The text.</param>
    /// <param name="start">Where a letter of it begins.</param>
    public static int EndOf(string text, int start)
    {
        int end = start;
        do end += StringInfo.GetNextTextElementLength(text, end);
        while (end < text.Length && char.IsLetter(text[end]) && AreJoined(text, end));
        return end;
    }

    private static bool AreJoined(string text, int at) => Links.Contains(text[at - 1])
        || (at > 1 && Array.Exists(TamilPairs, pair => text.AsSpan(at - 2).StartsWith(pair)));
}
