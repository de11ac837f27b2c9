using System.Globalization;
using System.Text;

namespace Engine.Lettering;

/// <summary>Keeps together on a line what readers of Korean, Japanese and Chinese see as one; the usual rules break these anywhere.</summary>
internal static class WordRules
{
    /// <summary>Has no width and no form; no line breaks beside it.</summary>
    public const char Joiner = '\u2060';

    // Small letters and long vowels belong to the syllable before them.
    private const string SyllableEnds = "ーァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ";

    private enum EScript
    {
        Other, Hiragana, Katakana, Ideographs, Korean,
    }

    /// <param name="whole">All that is written, as the end of a text has its own rule.</param>
    /// <param name="from">Where the asked part begins.</param>
    /// <param name="to">Behind its end.</param>
    public static ReadOnlySpan<char> Keep(string whole, int from, int to)
    {
        var part = whole.AsSpan(from, to - from);
        if (!whole.AsSpan().ContainsAnyInRange('\u3040', '\uD7A3')) return part;
        bool isJapanese = whole.AsSpan().ContainsAnyInRange('\u3040', '\u30FF');
        var kept = new StringBuilder(part.Length * 2);
        for (int i = from; i < to; i++)
        {
            if (i > 0 && AreOne(whole, i, isJapanese)) kept.Append(Joiner);
            kept.Append(whole[i]);
        }

        return kept.ToString();
    }

    /// <summary>Whether a word goes on across a place where a line was broken because nothing else fitted.</summary>
    public static bool IsCut(int last, int next)
    {
        if (last == Joiner || next == Joiner) return true;
        if (!Rune.TryCreate(last, out var before) || !Rune.TryCreate(next, out var after) || Rune.IsWhiteSpace(before)) return false;
        if (Rune.GetUnicodeCategory(after)
            is UnicodeCategory.ClosePunctuation or UnicodeCategory.FinalQuotePunctuation or UnicodeCategory.OtherPunctuation) return true;
        return ScriptOf(last) == EScript.Other && ScriptOf(next) == EScript.Other && Rune.IsLetterOrDigit(before) && Rune.IsLetterOrDigit(after);
    }

    private static bool AreOne(string text, int at, bool isJapanese)
    {
        char last = text[at - 1], next = text[at];
        if (char.IsWhiteSpace(last) || char.IsWhiteSpace(next)) return false;
        var (before, after) = (ScriptOf(last), ScriptOf(next));
        if (before == EScript.Korean || after == EScript.Korean) return true;
        if (!char.IsLetterOrDigit(last) || !char.IsLetterOrDigit(next)) return false;
        if (char.IsDigit(last) || SyllableEnds.Contains(next)) return true;
        if (isJapanese) return IsOnePhrase(last, next);
        return after == EScript.Ideographs && IsLastLetter(text, at);
    }

    // A phrase of Japanese ends in hiragana, and an object always in the same one. What is polite begins with one.
    private static bool IsOnePhrase(char last, char next)
    {
        if (last == 'を') return false;
        if (ScriptOf(last) != EScript.Hiragana || ScriptOf(next) == EScript.Hiragana) return true;
        return last is 'お' or 'ご' && ScriptOf(next) == EScript.Ideographs;
    }

    // Chinese may break anywhere, but leaves no letter alone at the end.
    private static bool IsLastLetter(string text, int at)
    {
        for (int i = at + 1; i < text.Length && text[i] != '\n'; i++)
            if (char.IsLetterOrDigit(text[i])) return false;
        return true;
    }

    private static EScript ScriptOf(int letter) => letter switch
    {
        >= 0x3040 and <= 0x309F => EScript.Hiragana,
        >= 0x30A0 and <= 0x30FF => EScript.Katakana,
        >= 0x3400 and <= 0x9FFF => EScript.Ideographs,
        >= 0xAC00 and <= 0xD7A3 => EScript.Korean,
        _ => EScript.Other,
    };
}
