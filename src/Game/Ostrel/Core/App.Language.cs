using Engine;

namespace Ostrel.Core;

/// <summary>The language in which the game speaks.</summary>
public sealed partial class App
{
    public static ELanguage Language
    {
        get => Host.Current.Get<Speech>().Language;
        set => Host.Current.Get<Speech>().Language = value;
    }

    private sealed class Speech
    {
        public ELanguage Language { get; set; } = ELanguage.English;
    }
}
