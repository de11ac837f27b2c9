using SkiaSharp;

namespace Engine.Lettering;

/// <summary>
/// The fonts that a published game brings along, and those of the machine. Asking the system takes long, so every answer
/// is kept for the whole process.
/// </summary>
internal static class Typefaces
{
    // Holds a file for each family and weight: "Noto Sans 900.otf".
    private static readonly string OwnFolder = Path.Combine(AppContext.BaseDirectory, "fonts");

    private static readonly Lock Gate = new();
    private static readonly Dictionary<(string Family, int Weight), SKTypeface?> Families = [];
    private static readonly Dictionary<int, SKTypeface?> Others = [];

    /// <summary>A family in the weight that comes closest, or none. The game's own fonts come first: they look the same everywhere.</summary>
    public static SKTypeface? Find(string family, int weight)
    {
        lock (Gate)
        {
            if (!Families.TryGetValue((family, weight), out var found))
            {
                found = SKFontManager.Default.CreateTypeface(Path.Combine(OwnFolder, $"{family} {weight}.otf"))
                    ?? SKFontManager.Default.MatchFamily(family, StyleOf(weight));
                // An unknown family may come back without a name.
                if (found is { FamilyName.Length: 0 }) found = null;
                Families[(family, weight)] = found;
            }

            return found;
        }
    }

    /// <summary>Any font that has a letter, for those that the theme's fonts lack.</summary>
    public static SKTypeface? FindFor(int letter)
    {
        lock (Gate)
        {
            if (!Others.TryGetValue(letter, out var found))
                Others[letter] = found = SKFontManager.Default.MatchCharacter(null, StyleOf(900), null, letter);
            return found;
        }
    }

    private static SKFontStyle StyleOf(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
}
