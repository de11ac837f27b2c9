/*
 * Turns a text of faults into a lookup that an ad network asks by format. Parse cuts the text at
 * commas and hands each word to TryTake, which sets the load time or one format's fault, or
 * refuses the word so that Parse complains and goes on. Later words overwrite earlier ones.
 */
using System.Globalization;

namespace Services.Ads;

/// <summary>The faults that somebody wants to see, written like <c>rewarded=never,load=3</c>.</summary>
public sealed class AdFaults
{
    private const string LoadWord = "load";

    private static readonly Dictionary<string, EAdFormat> Formats = new()
    {
        ["rewarded"] = EAdFormat.Rewarded,
        ["interstitial"] = EAdFormat.Interstitial,
        ["app-open"] = EAdFormat.AppOpen,
        ["banner"] = EAdFormat.Banner,
        ["native"] = EAdFormat.Native,
    };

    private static readonly Dictionary<string, EAdFault> Faults = new()
    {
        ["not-ready"] = EAdFault.NotReady,
        ["fails"] = EAdFault.Fails,
        ["closed"] = EAdFault.Closed,
        ["never"] = EAdFault.Never,
    };

    private readonly Dictionary<EAdFormat, EAdFault> _faults = [];

    /// <summary>Seconds that a load takes.</summary>
    public float LoadTime { get; private set; } = 1;

    /// <summary>
    /// A format that no word named gives None, the enum's zero.
    /// </summary>
    public EAdFault this[EAdFormat format] => _faults.GetValueOrDefault(format);

    /// <param name="complain">Told of each word that means nothing.</param>
    public static AdFaults Parse(string text, Action<string> complain)
    {
        var faults = new AdFaults();
        foreach (string word in text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            if (!faults.TryTake(word)) complain($"Ads: nobody knows what \"{word}\" means");
        return faults;
    }

    private bool TryTake(string word)
    {
        // Needs exactly one equals sign: "load" and "load=1=2" are both refused.
        if (word.Split('=') is not [var name, var value]) return false;
        // A negative or unreadable time falls through to the formats, where "load" is unknown, so
        // "load=-1" is refused and LoadTime stays as it was.
        if (name == LoadWord && float.TryParse(value, CultureInfo.InvariantCulture, out float seconds) && seconds >= 0)
        {
            LoadTime = seconds;
            return true;
        }

        if (!Formats.TryGetValue(name, out var format) || !Faults.TryGetValue(value, out var fault)) return false;
        _faults[format] = fault;
        return true;
    }
}
