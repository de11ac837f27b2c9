/*
 * Searches the source files beside the content folder for uses of LocaleKey and looks each name up
 * among the loaded texts. It works on plain text, so a name in a comment counts as well.
 */
using System.Text.RegularExpressions;
using Ostrel.Statics;

namespace Game.Tests;

/// <summary>The code names texts by constants, many of which no screen shows. Those in use need their row.</summary>
public sealed partial class TextKeyTests
{
    [Fact]
    public void Every_text_that_the_code_shows_is_written()
    {
        using var host = TestHost.Start().WithTables();
        string sources = Path.Combine(host.Content.Folder, "..", "src");
        // Runs only when the assertion below enumerates it, while the host still lives. A missing
        // name is listed at each place that uses it.
        var missing =
            from file in Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/") && !file.Contains("\\obj\\")
            from line in File.ReadLines(file).Select((text, index) => (Text: text, Number: index + 1))
            from Match use in KeyPattern().Matches(line.Text)
            where DataBase.Get<Locale>(use.Groups[1].Value) is null
            select $"{Path.GetRelativePath(sources, file)}:{line.Number}: {use.Groups[1].Value} has no row in the texts";
        Assert.Empty(missing);
    }

    [GeneratedRegex(@"\bLocaleKey\.(\w+)")]
    private static partial Regex KeyPattern();
}
