/*
 * Holds the vocabulary of recipes and the checks on it. RecipeFile looks up a line's first word in
 * All, refuses settings that the word doesn't list, passes each setting's numbers to Objection and
 * finally asks MissingIn for a required outline. RecipeLine and RecipeBuilder rely on this when
 * they index numbers without checking their count.
 */
namespace Engine.Models;

/// <summary>The words that may begin a recipe line, and which settings each one takes.</summary>
internal sealed record RecipeWord(string Subject, params string[] Settings)
{
    /// <summary>
    /// Static fields are set in the order they are written, so these lists must stay above All,
    /// which spreads them.
    /// </summary>
    private static readonly string[] Placed = ["at", "size", "rot"];
    private static readonly string[] Painted = ["gloss", "glow", "mirror"];
    private static readonly string[] Solid = [.. Placed, .. Painted, "line", "edge", "flat", "ends"];
    /// <summary>
    /// No placement and no outline settings: both depend on the ball.
    /// </summary>
    private static readonly string[] OnBall = [.. Painted, "lift"];

    /// <summary>
    /// A setting that a shape reads must be listed here, or its line is refused before the shape is
    /// built.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, RecipeWord> All = new Dictionary<string, RecipeWord>
    {
        // Solid shapes
        ["ball"] = new("colour", [.. Solid, "seg", "cut"]),
        ["lathe"] = new("colour", [.. Solid, "seg", "prof"]),
        ["cone"] = new("colour", [.. Solid, "seg"]),
        ["capsule"] = new("colour", [.. Solid, "seg"]),
        ["ring"] = new("colour", [.. Solid, "seg", "tube", "arc"]),
        ["box"] = new("colour", [.. Solid, "bevel"]),
        ["plate"] = new("colour", [.. Solid, "poly", "bevel"]),

        // Colour on the ball above them
        ["cap"] = new("colour", [.. OnBall, "dir", "wide", "seg", "rings", "turn"]),
        ["patch"] = new("colour", [.. OnBall, "dir", "poly"]),
        ["belt"] = new("colour", [.. OnBall, "off", "wide", "seg", "turn", "reach"]),

        // Everything else
        ["use"] = new("recipe", [.. Placed, "line"]),
        ["mark"] = new("name", [.. Placed, "mirror"]),
        ["colours"] = new("colour"),
    };

    // How many numbers a setting takes; what isn't listed takes one.
    private static readonly Dictionary<string, int[]> Counts = new()
    {
        ["at"] = [3],
        ["rot"] = [3],
        ["dir"] = [3],
        ["size"] = [1, 3],
        ["wide"] = [1, 2],
        ["seg"] = [1, 2],
        ["mirror"] = [0],
        ["flat"] = [0],
    };

    // Shapes that are nothing without their outline.
    private static readonly Dictionary<string, string> Needed =
        new() { ["plate"] = "poly", ["patch"] = "poly", ["lathe"] = "prof" };

    /// <summary>The setting that a shape lacks, or nothing.</summary>
    public static string? MissingIn(string shape, IReadOnlyDictionary<string, float[]> settings) =>
        Needed.TryGetValue(shape, out var needed) && !settings.ContainsKey(needed) ? needed : null;

    /// <summary>Says what is wrong with a setting's numbers, or nothing.</summary>
    public static string? Objection(string setting, IReadOnlyList<float> numbers)
    {
        if (setting is "poly" or "prof")
        {
            // A polygon needs three corners, a profile two points: "poly" with 4 numbers fails,
            // "prof" with 4 passes.
            int least = setting == "poly" ? 3 : 2;
            return numbers.Count % 2 == 0 && numbers.Count >= least * 2 ? null : $"'{setting}' takes pairs, at least {least}";
        }

        var counts = Counts.GetValueOrDefault(setting, [1]);
        // Comes before the range checks, so that they can read numbers[0]; a setting without its
        // number ends here too.
        if (!counts.Contains(numbers.Count)) return $"'{setting}' takes {string.Join(" or ", counts)} numbers, not {numbers.Count}";
        // One zero among three is enough, as a box divides its bevel by each of them.
        if (setting == "size" && numbers.Contains(0)) return "'size' can't be 0";
        // A zero vector has no direction to normalize, and the points painted along it would be
        // NaN.
        if (setting == "dir" && numbers.All(n => n == 0)) return "'dir' points nowhere";
        // Holds for both numbers, limits included. Fractions pass and are cut off later: 2.5
        // counts as 2.
        if (setting == "seg" && numbers.Any(n => n is < 2 or > 64)) return "'seg' goes from 2 to 64";
        if (setting == "rings" && numbers[0] is < 1 or > 16) return "'rings' goes from 1 to 16";
        return null;
    }
}
