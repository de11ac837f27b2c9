using System.Globalization;
using System.Text;
using Engine.Content;
using SkiaSharp;

namespace Engine.Lettering;

/// <summary>Finds the font of each letter.</summary>
internal sealed class FaceTable
{
    // From here on the letters belong to one script, and several languages may write them in their own way.
    private const int FirstOwnLetter = 0x370;

    private readonly List<Face> _faces = [];
    private readonly Dictionary<SKTypeface, Face> _others = [];
    private readonly Dictionary<(int Letter, ELanguage Language), Face?> _found = [];

    /// <param name="fonts">Those of the theme, in their order.</param>
    /// <param name="isQuiet">In their lighter weight.</param>
    public FaceTable(IReadOnlyList<FontStyle> fonts, bool isQuiet)
    {
        foreach (var font in fonts)
            if (Typefaces.Find(font.Name, isQuiet ? font.QuietWeight : font.Weight) is { } typeface)
                _faces.Add(new Face(typeface, font));
    }

    /// <param name="letter">The code point.</param>
    /// <param name="language">Decides between fonts that have the same letters.</param>
    /// <param name="before">The font of the letter before, with which blanks and marks stay.</param>
    /// <returns>None when the machine has no font at all.</returns>
    public Face? Find(int letter, ELanguage language, Face? before)
    {
        if (Joins(letter)) return before ?? _faces.FirstOrDefault();
        if (_found.TryGetValue((letter, language), out var found)) return found;
        found = Search(letter, language);
        return _found[(letter, language)] = IsDense(letter) ? found?.Dense : found;
    }

    // Marks, joiners and signs that turn a letter into its coloured form can't leave the letter before them.
    private static bool Joins(int letter) => Rune.TryCreate(letter, out var rune) && Rune.GetUnicodeCategory(rune) switch
    {
        UnicodeCategory.SpaceSeparator or UnicodeCategory.Control or UnicodeCategory.Format => true,
        UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpacingCombiningMark => true,
        UnicodeCategory.ModifierSymbol => letter >= FirstOwnLetter,
        _ => false,
    };

    private static bool IsDense(int letter) =>
        letter is >= 0x3400 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0x20000 and <= 0x3FFFF;

    private Face? Search(int letter, ELanguage language)
    {
        if (letter >= FirstOwnLetter && _faces.Find(face => face.Style.Languages.Contains(language) && face.Has(letter)) is { } own)
            return own;
        if (_faces.Find(face => face.Has(letter)) is { } first) return first;
        if (Typefaces.FindFor(letter) is not { } typeface) return _faces.FirstOrDefault();
        // One for all letters of a font, or they couldn't join.
        if (!_others.TryGetValue(typeface, out var other)) _others[typeface] = other = new Face(typeface, new FontStyle());
        return other;
    }
}
