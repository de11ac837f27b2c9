using Engine;

namespace Ostrel.Core;

/// <summary>The language in which the game speaks.</summary>
public sealed partial class App
{
    private const string KeyLanguage = "sa_l";
    private const string KeyChanged = "sa_cl";

    public static ELanguage Language
    {
        get => Host.Current.Get<Speech>().Language;
        set
        {
            if (value == Language) return;
            Host.Current.Get<Speech>().Language = value;
            Host.Current.Preferences.Set(KeyLanguage, (int)value);
            IsChangedLanguage = true;
        }
    }

    /// <summary>Whether the language was chosen and not only assumed.</summary>
    public static bool IsChangedLanguage
    {
        get => Host.Current.Preferences.GetInt(KeyChanged) == 1;
        set
        {
            Host.Current.Preferences.Set(KeyChanged, value ? 1 : 0);
            Host.Current.Preferences.Flush();
        }
    }

    private sealed class Speech
    {
        public Speech()
        {
            var saved = (ELanguage)Host.Current.Preferences.GetInt(KeyLanguage, (int)ELanguage.English);
            Language = Enum.IsDefined(saved) ? saved : ELanguage.English;
        }

        public ELanguage Language { get; set; }
    }
}
