using System.Text.RegularExpressions;
using Engine;

namespace Soak;

/// <summary>Tells each thing that went wrong in one line, with a picture.</summary>
/// <param name="seed">With which it can be found again.</param>
/// <param name="display">What takes the pictures.</param>
internal sealed partial class Findings(int seed, Display display)
{
    private static readonly string Folder = Path.Combine("out", "soak");

    private readonly HashSet<string> _told = [];

    public int Count => _told.Count;

    /// <summary>Number of the match that is played or was played last.</summary>
    public int Match { get; set; }

    /// <summary>The same thing is told only once, whatever numbers are in it.</summary>
    /// <param name="host">What shows it.</param>
    /// <param name="text">What went wrong.</param>
    /// <param name="trail">What was pressed before, where that isn't always the same.</param>
    public void Add(Host host, string text, string? trail = null)
    {
        if (!_told.Add(Number().Replace(text, "#"))) return;
        string picture = Path.Combine(Folder, $"seed-{seed}-match-{Match}-{Count}.png");
        if (!display.TrySave(host, picture)) picture = "no picture";
        string screens = string.Join(" < ", Screens.FromTop(host.Front));
        Console.WriteLine($"Finding: seed {seed}, match {Match}, {picture}, on {screens}{(trail is null ? "" : $", after {trail}")}: {text.ReplaceLineEndings(" ")}");
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();
}
