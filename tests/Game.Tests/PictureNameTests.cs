using System.Text.RegularExpressions;
using Engine.Overlay;

namespace Game.Tests;

/// <summary>The code asks for most pictures by names, often with the name of a value at their end.</summary>
public sealed partial class PictureNameTests
{
    [Fact]
    public void Every_name_of_a_picture_in_the_code_has_its_line()
    {
        using var host = TestHost.Start();
        var names = host.Content.PathsOf(typeof(Picture), "Icon/");
        string sources = Path.Combine(host.Content.Folder, "..", "src", "Game");
        var missing =
            from file in Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/") && !file.Contains("\\obj\\")
            from Match use in NamePattern().Matches(File.ReadAllText(file))
            let start = use.Groups["start"].Value
            where !names.Any(name => use.Groups["whole"].Success ? name == start : name.StartsWith(start, StringComparison.Ordinal))
            select $"{Path.GetRelativePath(sources, file)}: {start} needs a line in content/Icons/names.txt";
        Assert.Empty(missing);
    }

    // A name ends with the text, unless a value follows in it or the text ends like a folder or a beginning.
    [GeneratedRegex("""(?<![\w/])(?<start>Icon/[\w/]*)(?:(?<=[^_/])(?<whole>")|["{])""")]
    private static partial Regex NamePattern();
}
