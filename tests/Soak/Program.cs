using System.Globalization;
using Soak;
using Soak.Evenings;

// Soak [--hours N] [--seed N] [--window] [--trace FILE]: lets the game play itself and tells what breaks. Without hours it is one minute with a
// player for whom everything is open; with them a new one begins. The same seed finds the same again.
var options = new SoakOptions();
for (int i = 0; i < args.Length; i++)
{
    options = args[i] switch
    {
        "--window" => options with { HasWindow = true },
        "--days" when i + 1 < args.Length => options with { Days = int.Parse(args[++i], CultureInfo.InvariantCulture) },
        "--hours" when i + 1 < args.Length => options with { Hours = double.Parse(args[++i], CultureInfo.InvariantCulture) },
        "--seed" when i + 1 < args.Length => options with { Seed = int.Parse(args[++i], CultureInfo.InvariantCulture) },
        "--trace" when i + 1 < args.Length => options with { Trace = args[++i] },
        _ => throw new ArgumentException($"There is no option {args[i]}: it is --hours N, --seed N, --window or --trace FILE"),
    };
}

if (options.Days is { } days)
{
    using var noDisplay = new Display(isWatched: false);
    using var player = new EveningPlayer(options.Seed, new Findings(options.Seed, noDisplay), noDisplay);
    player.Play(days);
    player.Print(Console.Out);
    return 0;
}

using var display = new Display(options.HasWindow);
var findings = new Findings(options.Seed, display);
using var life = new Life(options, findings, display);
life.Play();
Console.WriteLine($"Soak: {life}, {findings.Count} findings");
if (life.Unseen.Count > 0) Console.WriteLine($"Never shown: {string.Join(", ", life.Unseen)}");
// A shorter run can't get around everywhere.
bool isMissing = options.Hours >= 1 && life.Unseen.Count > 0;
return findings.Count > 0 || isMissing ? 1 : 0;
