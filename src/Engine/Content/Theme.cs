namespace Engine.Content;

/// <summary>
/// The colours and styles of all screens, by name. A name can be refined word by word: "chip-epic" is the chip in
/// the colours of "epic", "heading-sky" a heading as it stands on "sky", "card-raised" a card that throws a shadow.
/// </summary>
public sealed class Theme
{
    public const string FileName = "theme.xml";

    private const string RaisedWord = "raised";

    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<(Type Kind, string Name), IThemeStyle?> _styles = [];
    private readonly List<FontStyle> _fonts = [];

    /// <summary>The fonts in the order in which a letter looks for one.</summary>
    public IReadOnlyList<FontStyle> Fonts => _fonts;

    /// <summary>The shadow of what stands over the world.</summary>
    public Color Shadow => FindColor("shadow") ?? Color.Black.WithAlpha(0.16f);

    /// <summary>A colour by token ("ink"), token and opacity ("ink 0.5") or value ("#22305A"), or none.</summary>
    public Color? FindColor(string text)
    {
        if (_colors.TryGetValue(text, out var known)) return known;
        if (Color.TryParse(text, out var color)) return color;
        int blank = text.LastIndexOf(' ');
        if (blank < 0 || !WrittenNumber.TryParse(text.AsSpan(blank), out float opacity))
            return null;
        return FindColor(text[..blank].TrimEnd())?.WithAlpha(opacity);
    }

    /// <summary>The style of that name, or none.</summary>
    public T? Find<T>(string name)
        where T : class, IThemeStyle => (T?)Find(typeof(T), name);

    internal IThemeStyle? Find(Type kind, string name)
    {
        if (_styles.TryGetValue((kind, name), out var known)) return known;
        var refined = Refine(kind, name);
        _styles[(kind, name)] = refined;
        return refined;
    }

    internal void Add(string name, Color color) => _colors[name] = color;

    internal void Add(IThemeStyle style)
    {
        _styles[(style.GetType(), style.Name)] = style;
        if (style is FontStyle font) _fonts.Add(font);
    }

    private IThemeStyle? Refine(Type kind, string name)
    {
        int dash = name.LastIndexOf('-');
        if (dash < 0) return null;
        string word = name[(dash + 1)..];
        return Find(kind, name[..dash]) switch
        {
            SurfaceStyle surface => Refine(surface, word) is { } refined ? refined with { Name = name } : null,
            ButtonStyle { Surface: { } surface } button when word == RaisedWord =>
                button with { Name = name, Surface = surface with { IsRaised = true }, Off = button.Off! with { IsRaised = true } },
            TextStyle text when Find<Paint>(word) is { } paint => text with { Name = name, Color = paint.Text, Rim = paint.TextRim },
            _ => null,
        };
    }

    private SurfaceStyle? Refine(SurfaceStyle surface, string word)
    {
        if (word == RaisedWord) return surface with { IsRaised = true };
        return Find<Paint>(word) is { } paint ? surface with { Paint = paint } : null;
    }
}
