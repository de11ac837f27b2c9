using SkiaSharp;

namespace Engine.Lettering;

/// <summary>
/// The fonts that the machine has. Asking the system takes long, so every answer is kept for the whole process.
/// </summary>
internal static class SystemFonts
{
    private static readonly Lock Gate = new();
    private static readonly Dictionary<(string Family, int Weight), SKTypeface?> Families = [];
    private static readonly Dictionary<int, SKTypeface?> Others = [];

    /// <summary>A family in the weight that comes closest, or none.</summary>
    public static SKTypeface? Find(string family, int weight)
    {
        lock (Gate)
        {
            if (!Families.TryGetValue((family, weight), out var found))
            {
                found = SKFontManager.Default.MatchFamily(family, StyleOf(weight));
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
