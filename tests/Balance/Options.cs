using System.Globalization;

namespace Balance;

/// <summary>What the program is asked for, in words such as "stages=1,3" and "course".</summary>
internal sealed record Options
{
    public int[] Stages { get; init; } = [1, 2, 3];

    /// <summary>Of the players' lives; none when new ones play.</summary>
    public int[] Days { get; init; } = [];

    /// <summary>Players of each kind who share the matches of a day.</summary>
    public int Lives { get; init; } = 4;

    /// <summary>The folder in which their games are kept for the next time; none forgets them.</summary>
    public string? Games { get; init; }

    /// <summary>None are all.</summary>
    public string[] Players { get; init; } = [];

    /// <summary>Steers for all players who have lives; none lets each steer himself.</summary>
    public string? Steerer { get; init; }

    public int Matches { get; init; } = 100;

    /// <summary>Levels of each.</summary>
    public int Upgrades { get; init; }

    public int Processors { get; init; } = Environment.ProcessorCount;

    /// <summary>Whether the matches' course is shown, too.</summary>
    public bool HasCourse { get; init; }

    /// <summary>Whether it is told what each match brought in a race.</summary>
    public bool HasRacePoints { get; init; }

    /// <summary>So many races are played in place of matches.</summary>
    public int Races { get; init; }

    public static Options Parse(IEnumerable<string> words) => words.Aggregate(new Options(), static (options, word) => word.Split('=') switch
    {
        ["stages", var stages] => options with { Stages = Numbers(stages) },
        ["days", var days] => options with { Days = Numbers(days) },
        ["lives", var lives] => options with { Lives = Number(lives) },
        ["games", var games] => options with { Games = games },
        ["players", var players] => options with { Players = players.Split(',') },
        ["steered-by", var player] => options with { Steerer = player },
        ["matches", var matches] => options with { Matches = Number(matches) },
        ["upgrades", var upgrades] => options with { Upgrades = Number(upgrades) },
        ["processors", var processors] => options with { Processors = Number(processors) },
        ["course"] => options with { HasCourse = true },
        ["race-points"] => options with { HasRacePoints = true },
        ["races"] => options with { Races = 100 },
        ["races", var races] => options with { Races = Number(races) },
        _ => throw new ArgumentException($"Balance doesn't know \"{word}\". Its words stand at the head of its Program.cs."),
    });

    public bool Plays(string player) => Players.Length == 0 || Players.Contains(player);

    private static int[] Numbers(string text) => Array.ConvertAll(text.Split(','), Number);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
