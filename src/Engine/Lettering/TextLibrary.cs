using System.Globalization;
using Engine.Content;

namespace Engine.Lettering;

/// <summary>Sets texts in every script, in the fonts of the theme.</summary>
public sealed class TextLibrary
{
    private readonly Func<Theme> _theme;
    private readonly GlyphAtlas _atlas;
    private readonly Log _log;
    private readonly HashSet<string> _unfilled = [];
    private TextSetter? _setter;
    private ELanguage _language = ELanguage.English;
    private Func<string, string>? _translator;

    /// <param name="theme">Names the fonts.</param>
    /// <param name="log">Hears of texts that are wrong.</param>
    /// <param name="other">Shares the letters that it has drawn.</param>
    internal TextLibrary(Func<Theme> theme, Log log, TextLibrary? other = null) =>
        (_theme, _log, _atlas) = (theme, log, other?._atlas ?? new GlyphAtlas());

    /// <summary>Every text may read differently now.</summary>
    public event Action? Changed;

    /// <summary>Decides between fonts where languages write the same letters differently.</summary>
    public ELanguage Language
    {
        get => _language;
        set
        {
            if (_language == value) return;
            _language = value;
            Refresh();
        }
    }

    /// <summary>Gives the text of a key in the language; without it a key shows as it is.</summary>
    public Func<string, string>? Translator
    {
        get => _translator;
        set
        {
            _translator = value;
            Refresh();
        }
    }

    /// <summary>Tells where the text of a key is written, for whoever has to mend it.</summary>
    public Func<string, string>? Finder { get; set; }

    /// <summary>Grows when every text has to be set anew.</summary>
    public int Version { get; private set; }

    private TextSetter Setter => _setter ??= new TextSetter(_theme(), _atlas);

    public string Translate(string key) => Translator?.Invoke(key) ?? key;

    /// <summary>
    /// Puts arguments in the places of {0}, {1} and so on. A text that they don't fit stays as it is written, which is told once:
    /// better than a screen that never comes.
    /// </summary>
    public string Fill(string key, string text, params object[] arguments)
    {
        if (arguments.Length == 0) return text;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, text, arguments);
        }
        catch (FormatException)
        {
            if (_unfilled.Add(key)) _log.Error(
                $"{Finder?.Invoke(key) ?? "A text"}: {key} has no sound places for its arguments, {{0}} to {{{arguments.Length - 1}}}: {text}");
            return text;
        }
    }

    /// <summary>To be called when keys may mean other texts than before.</summary>
    public void Refresh()
    {
        Version++;
        Changed?.Invoke();
    }

    /// <summary>Whether the machine has fonts for every letter.</summary>
    public bool CanWrite(string text) => Setter.CanWrite(text, _language);

    public TextLayout Set(in TextRequest request) => Setter.Set(request, _language);

    /// <summary>Where a cursor stands on a text of one line that is aligned to its start, seen from there.</summary>
    /// <param name="request">The text.</param>
    /// <param name="at">So many places of it are before the cursor.</param>
    public float FindCursor(in TextRequest request, int at) => Setter.FindCursor(request, at, _language);

    /// <summary>What stands on each line of a text when it is set, with the blank or break at its end.</summary>
    public string[] ReadLines(in TextRequest request) => Setter.ReadLines(request, _language);

    /// <summary>Lets go of all letters for good.</summary>
    internal void Release() => _atlas.Release();
}
