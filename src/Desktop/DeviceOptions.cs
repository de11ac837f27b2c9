using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Desktop;

/// <summary>What the command line says about the device that the game runs on. It says nothing about the game.</summary>
internal sealed partial record DeviceOptions
{
    // Farther away the game's own dates would leave the calendar.
    private const int FirstYear = 2000;
    private const int LastYear = 2099;

    private static readonly string DefaultData =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Coilrun");

    public static readonly string Help =
        $"""
        Coilrun, a game of snakes. These options change the computer that it believes to run on, never its rules:
          --data DIR               keeps the saved game there; an empty folder is a new player
                                   (without it: {DefaultData})
          --now 2026-12-24T10:00   sets the clock
          --language ko            sets the language of the computer
          --size 540x960           sets the size of the window
          --remote FILE            answers the game's remote settings from a file
          --seed N                 makes chance repeat itself
          --help                   shows this list
        """;

    /// <summary>The window's size; none fits it to the screen.</summary>
    public (int Width, int Height)? Size { get; private init; }

    /// <summary>For the game's chance; none makes each run different.</summary>
    public int? Seed { get; private init; }

    /// <summary>What the device's clock shows at the start; none is the real time.</summary>
    public DateTime? Now { get; private init; }

    /// <summary>Where the game keeps its files.</summary>
    public string Data { get; private init; } = DefaultData;

    /// <summary>None is the one that the computer is set to.</summary>
    public ELanguage? Language { get; private init; }

    /// <summary>A file with the values that the remote configuration answers.</summary>
    public string? Remote { get; private init; }

    /// <summary>The player only asks what there is to choose.</summary>
    public bool WantsHelp { get; private init; }

    /// <exception cref="FormatException">An option is unknown or its value makes no sense.</exception>
    public static DeviceOptions Parse(IReadOnlyList<string> words)
    {
        var options = new DeviceOptions();
        for (int i = 0; i < words.Count; i += 2)
        {
            if (words[i] is "--help" or "-h") return options with { WantsHelp = true };
            string value = i + 1 < words.Count ? words[i + 1] : "";
            options = words[i] switch
            {
                "--data" or "--remote" or "--language" or "--size" or "--seed" or "--now" when value.Length == 0 =>
                    throw new FormatException($"{words[i]} needs a value"),
                "--data" when !File.Exists(value) => options with { Data = Path.GetFullPath(value) },
                "--remote" when File.Exists(value) => options with { Remote = Path.GetFullPath(value) },
                "--language" when Computer.FindLanguage(value) is { } language => options with { Language = language },
                "--size" => options with { Size = ParseSize(value) },
                "--seed" when int.TryParse(value, CultureInfo.InvariantCulture, out int seed) => options with { Seed = seed },
                "--now" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var now) && now.Year is >= FirstYear and <= LastYear =>
                    options with { Now = now },
                "--data" => throw new FormatException($"--data needs a folder, and '{value}' is a file"),
                "--remote" => throw new FormatException($"there is no file '{value}'"),
                "--now" => throw new FormatException(
                    $"--now can't be '{value}', write a date from {FirstYear} to {LastYear} like 2026-12-24T10:00"),
                "--seed" or "--language" => throw new FormatException($"{words[i]} can't be '{value}'"),
                _ => throw new FormatException($"there is no option '{words[i]}'; --help lists them"),
            };
        }

        return options;
    }

    private static (int Width, int Height) ParseSize(string text)
    {
        var match = SizePattern().Match(text);
        if (!match.Success) throw new FormatException($"--size can't be '{text}', write it like 540x960");
        return (int.Parse(match.Groups[1].ValueSpan), int.Parse(match.Groups[2].ValueSpan));
    }

    [GeneratedRegex(@"^([1-9]\d{1,3})x([1-9]\d{1,3})$")]
    private static partial Regex SizePattern();
}
