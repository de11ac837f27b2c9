using Engine;

namespace Ostrel.Core;

/// <summary>The language in which the game speaks.</summary>
public sealed partial class App
{
    private const string KeyLanguage = "sa_l";
    private const string KeyChanged = "sa_cl";

    public static ELanguage Language
    {
        get => Host.Current.Get<Speech>().Substitute ?? ChosenLanguage;
        set
        {
            if (value == ChosenLanguage) return;
            (Host.Current.Get<Speech>().Chosen, Host.Current.Get<Speech>().Substitute) = (value, null);
            Host.Current.Preferences.Set(KeyLanguage, (int)value);
            IsChangedLanguage = true;
        }
    }

    /// <summary>What the player wants to read, also while this computer can't write it.</summary>
    public static ELanguage ChosenLanguage => Host.Current.Get<Speech>().Chosen;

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

    /// <summary>Speaks another language until the player chooses one, or the next start. Nothing of it is saved.</summary>
    public static void SubstituteLanguage(ELanguage language) => Host.Current.Get<Speech>().Substitute = language;

    private sealed class Speech
    {
        public Speech()
        {
            var saved = (ELanguage)Host.Current.Preferences.GetInt(KeyLanguage, (int)ELanguage.English);
            Chosen = Enum.IsDefined(saved) ? saved : ELanguage.English;
        }

        public ELanguage Chosen { get; set; }

        public ELanguage? Substitute { get; set; }
    }
}
