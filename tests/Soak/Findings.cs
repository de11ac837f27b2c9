using Players;

namespace Soak;

/// <summary>Tells each thing that went wrong in one line.</summary>
internal sealed class Findings(int seed)
{
    public int Count { get; private set; }

    /// <summary>Number of the match that is played or was played last.</summary>
    public int Match { get; set; }

    public void Add(GameRun run, string text)
    {
        Count++;
        string line = text.ReplaceLineEndings(" ");
        Console.WriteLine($"Finding: seed {seed}, match {Match}, on {string.Join(" < ", Screens.FromTop(run.Host))}: {line}");
    }
}
