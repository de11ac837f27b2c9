using System.Globalization;

namespace Engine.Lettering;

/// <summary>
/// Texts with tags: <c>&lt;color=…&gt;</c>, <c>&lt;rim=…&gt;</c>, <c>&lt;size=…&gt;</c>, <c>&lt;link=…&gt;</c>, <c>&lt;b&gt;</c>, <c>&lt;i&gt;</c>
/// and <c>&lt;br&gt;</c>.
/// What is no tag shows as written.
/// </summary>
public static class RichText
{
    // Has no width and no form; behind a "<" it says that no tag begins there.
    private const char NoTag = '\u2060';

    private const string LinkColor = "link"; // of the theme

    /// <summary>A text that shows as it is, also between tags: for all that a player typed.</summary>
    public static string Plain(string text) => text.Replace("<", $"<{NoTag}");

    /// <param name="text">With its tags.</param>
    /// <param name="size">The text's own, for sizes given in percent.</param>
    /// <param name="findColor">Knows colours by name and value.</param>
    internal static List<TextSpan> Read(string text, float size, Func<string, Color?> findColor)
    {
        var spans = new List<TextSpan>();
        var open = new Stack<(string Tag, TextSpan Before)>();
        var now = new TextSpan("", null, null, null, false, false);
        int start = 0;
        for (int at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            int end = text.IndexOf('>', at);
            if (end < 0) break;
            string tag = text[(at + 1)..end];
            if (!TryApply(tag, now, open, size, findColor, out var next)) continue;
            AddSpan(spans, now, text[start..at] + (tag == "br" ? "\n" : ""));
            now = next;
            start = end + 1;
            at = end;
        }

        AddSpan(spans, now, text[start..]);
        return spans;
    }

    private static void AddSpan(List<TextSpan> spans, in TextSpan look, string text)
    {
        if (text.Length > 0) spans.Add(look with { Text = text.Replace($"<{NoTag}", "<") });
    }

    private static bool TryApply(
        string tag, in TextSpan now, Stack<(string Tag, TextSpan Before)> open,
        float size, Func<string, Color?> findColor, out TextSpan next)
    {
        next = now;
        if (tag == "br") return true;
        if (tag.StartsWith('/'))
        {
            if (!open.TryPeek(out var last) || last.Tag != tag[1..]) return false;
            next = open.Pop().Before;
            return true;
        }

        int equals = tag.IndexOf('=');
        string name = equals < 0 ? tag : tag[..equals], value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"', ' ');
        switch (name)
        {
            case "b":
                next = now with { IsBold = true };
                break;
            case "i":
                next = now with { IsItalic = true };
                break;
            case "color" when findColor(value) is { } color:
                next = now with { Color = color };
                break;
            case "rim" when findColor(value) is { } rim:
                next = now with { Rim = rim };
                break;
            case "size" when ReadSize(value, size) is { } read:
                next = now with { Size = read };
                break;
            case "link" when value.Length > 0:
                next = now with { Link = value, Color = findColor(LinkColor) ?? now.Color };
                break;
            default:
                return false;
        }

        open.Push((name, now));
        return true;
    }

    private static float? ReadSize(string text, float size)
    {
        bool isShare = text.EndsWith('%');
        if (!float.TryParse(text.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out float number) || number <= 0)
            return null;
        return isShare ? size * number / 100 : number;
    }
}
