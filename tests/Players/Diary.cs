using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Players;

/// <summary>Reads what a game wrote down of itself. It knows how a line is built and nothing of what stands in it.</summary>
public static partial class Diary
{
    public const string FileName = "events.log";

    /// <summary>All lines of a data folder, oldest first.</summary>
    /// <exception cref="FormatException">One isn't built as all are.</exception>
    public static List<DiaryLine> Read(string folder)
    {
        string path = Path.Combine(folder, FileName);
        string[] files = [path + ".old", path];
        return [.. files.Where(File.Exists).SelectMany(File.ReadLines).Select(ReadLine)];
    }

    internal static DiaryLine ReadLine(string text)
    {
        if (LineForm().Match(text) is not { Success: true } line) throw new FormatException($"No line of a diary: {text}");
        var values = new Dictionary<string, string>();
        for (int i = 0; i < line.Groups["key"].Captures.Count; i++)
            if (!values.TryAdd(Plain(line.Groups["key"].Captures[i]), Plain(line.Groups["value"].Captures[i])))
                throw new FormatException($"A value stands twice: {text}");
        var time = DateTime.ParseExact(line.Groups["time"].Value, "s", CultureInfo.InvariantCulture);
        return new DiaryLine(time, line.Groups["service"].Value, Plain(line.Groups["name"]), values);
    }

    private static string Plain(Capture word) =>
        word.Value.StartsWith('"') ? JsonSerializer.Deserialize<string>(word.Value)! : word.Value;

    // A word is plain, or in quotes with everything that would end it escaped.
    [GeneratedRegex("""
        ^(?<time>\S+)\ (?<service>[\w-]+)
        \ (?<name>"(?:[^"\\]|\\.)*"|[^\s"=\\]+)
        (?:\ (?<key>"(?:[^"\\]|\\.)*"|[^\s"=\\]+)=(?<value>"(?:[^"\\]|\\.)*"|[^\s"=\\]+))*$
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex LineForm();
}
