using System.Diagnostics.CodeAnalysis;
using Engine.Content;

namespace Engine.Models;

/// <summary>
/// The colours that a recipe's names stand for, with the gloss and the width of outlines that go with them. It never changes:
/// changing gives a new one.
/// </summary>
public sealed class Palette
{
    private const string GlossName = "gloss";
    private const string LineName = "line";

    // The same in every palette unless it says otherwise.
    private static readonly Dictionary<string, Color> Usual = new()
    {
        ["white"] = Color.White,
        ["ink"] = Color.Parse("#1C2450"),
        ["pink"] = Color.Parse("#FF8FA3"),
        ["gold"] = Color.Parse("#FFC83D"),
        ["red"] = Color.Parse("#FF5247"),
        ["black"] = Color.Parse("#2B2A45"),
    };

    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, float> _numbers = [];

    private Palette()
    {
    }

    private Palette(Palette other)
    {
        _colors = new Dictionary<string, Color>(other._colors);
        _numbers = new Dictionary<string, float>(other._numbers);
    }

    public static Palette Empty { get; } = new();

    /// <summary>The gloss of every shape that names none.</summary>
    public float Gloss => _numbers.GetValueOrDefault(GlossName, 0);

    /// <summary>Multiplies the width of every outline; 0 leaves them out.</summary>
    public float Line => _numbers.GetValueOrDefault(LineName, 1);

    /// <summary>Reads pairs such as "main #FF5B4D light #FFE3B0 gloss .7".</summary>
    public static bool TryParse(string text, [NotNullWhen(true)] out Palette? palette, out string reason)
    {
        palette = null;
        reason = "";
        var read = new Palette();
        var words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < words.Length && reason == ""; i += 2)
            reason = i + 1 < words.Length ? read.Add(words[i], words[i + 1]) : $"'{words[i]}' has no colour";
        if (reason == "") palette = read;
        return palette is not null;
    }

    /// <summary>This palette with everything that <paramref name="other"/> gives in place of its own.</summary>
    public Palette With(Palette other)
    {
        var merged = new Palette(this);
        foreach (var (name, color) in other._colors) merged._colors[name] = color;
        foreach (var (name, number) in other._numbers) merged._numbers[name] = number;
        return merged;
    }

    /// <summary>Finds a colour by its name, by "#RRGGBB", or mixed: "main+white:35" holds 35 % white.</summary>
    public bool TryFind(string text, out Color color)
    {
        int plus = text.IndexOf('+');
        if (plus < 0) return text.StartsWith('#') ? Color.TryParse(text, out color) : TryName(text, out color);

        color = default;
        int colon = text.IndexOf(':', plus);
        if (colon < 0 || !WrittenNumber.TryParse(text.AsSpan(colon + 1), out float percent)) return false;
        if (!TryFind(text[..plus], out var first) || !TryFind(text[(plus + 1)..colon], out var second)) return false;
        color = Color.Lerp(first, second, percent / 100);
        return true;
    }

    private bool TryName(string name, out Color color) =>
        _colors.TryGetValue(name, out color) || Usual.TryGetValue(name, out color);

    // Gives what is wrong, or nothing.
    private string Add(string name, string value)
    {
        if (name is GlossName or LineName)
        {
            if (!WrittenNumber.TryParse(value, out float number))
                return $"'{name}' takes a number, not '{value}'";
            _numbers[name] = number;
        }
        else
        {
            if (!TryFind(value, out var color)) return $"no colour '{value}'";
            _colors[name] = color;
        }

        return "";
    }
}
