using Engine;
using Engine.Content;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Ostrel.Localize;

/// <summary>The languages of the game. Texts and fonts on the screen follow a change at once.</summary>
public sealed class FontManager : SingletonBase<FontManager>
{
    private static readonly ELanguage[] Supported =
    [
        ELanguage.English, ELanguage.Korean, ELanguage.Japanese, ELanguage.Portuguese, ELanguage.German, ELanguage.French,
        ELanguage.ChineseTraditional, ELanguage.ChineseSimplified, ELanguage.Russian,
    ];

    private readonly HashSet<FontChangeListener> _listenerSet = [];

    public static ELanguage CurrentLanguage => App.Language;

    /// <summary>For texts that are put together in code: called after each change.</summary>
    public static void RegisteListener(Action callback) => Host.Current.Texts.Changed += callback;

    public static void UnregisteListener(Action callback) => Host.Current.Texts.Changed -= callback;

    /// <summary>For texts whose look depends on the language.</summary>
    public static void RegisterListener(FontChangeListener listener) => Instance._listenerSet.Add(listener);

    public static void UnregisterListener(FontChangeListener listener) => Instance._listenerSet.Remove(listener);

    /// <summary>Gives a text the look that it has in the language.</summary>
    public static void ApplyFont(FontChangeListener? listener)
    {
        if (listener.IsGone()) return;
        var theme = Host.Current.Content.Theme;
        string key = listener.MaterialKey;
        if ((theme.Find<TextStyle>($"{key}-{CurrentLanguage}") ?? theme.Find<TextStyle>(key)) is { } style) listener.Apply(style);
        else Host.Current.Log.Warning($"[FontManager.ApplyFont] {listener.Name} 오브젝트가 필요로 하는 Material 을 찾지 못했습니다. materialName: {key}");
    }

    /// <summary>A new player finds the language of his device, if the game speaks it.</summary>
    public void Init()
    {
        Host.Current.Texts.Translator = static key => key.Locale();
        Host.Current.Texts.Finder = static key => Helper.PlaceOf(nameof(Statics.Locale), key);
        var device = Host.Current.Device.Language;
        if (!App.IsChangedLanguage && Supported.Contains(device)) App.Language = device;
        Apply();
    }

    public void ChangeLanguage(ELanguage language)
    {
        if (language == App.ChosenLanguage) return;
        if (!Supported.Contains(language))
        {
            Host.Current.Log.Error($"[FontManager.ChangeLanguage] 지원하지 않는 언어 입니다. {language}");
            return;
        }

        App.Language = language;
        Apply();
    }

    // Without its letters a language would show as rows of boxes. They may be there at the next start, so the choice stays.
    private void Apply()
    {
        var texts = Host.Current.Texts;
        if (!Supported.Contains(App.Language) || !texts.CanWrite(LocaleKey.START.Locale()))
        {
            Host.Current.Log.Warning($"[FontManager] 해당 언어를 지원하지 않습니다. 영어를 사용하도록 합니다. 언어: {App.Language}");
            App.SubstituteLanguage(ELanguage.English);
        }

        foreach (var listener in _listenerSet) ApplyFont(listener);
        LocaleHelper.OnChangeLanguage();
        texts.Language = App.Language;
    }
}
