using Engine;
using Ostrel.Core;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>What a key stands for right now: a remote value, or a text in the player's language.</summary>
public static class ExtensionMethod
{
    public static string RemoteConfigAsString(this string key) => DataBase.Get<RemoteConfig>(key)?.value ?? "";

    public static int RemoteConfigAsInt(this string key) => key.RemoteConfigAsString().IntValue();

    public static long RemoteConfigAsLong(this string key) => key.RemoteConfigAsString().LongValue();

    public static float RemoteConfigAsFloat(this string key) => key.RemoteConfigAsString().FloatValue();

    public static double RemoteConfigAsDouble(this string key) => key.RemoteConfigAsString().DoubleValue();

    /// <summary>A date as "yyyy/MM/dd/HH/mm"; the smallest one where there is none.</summary>
    public static DateTime RemoteConfigAsDateTime(this string key) => TimeUtil.ParseDateTime(key.RemoteConfigAsString());

    /// <summary>The text of a key, or the key itself where there is none.</summary>
    public static string Locale(this string? key)
    {
        if (string.IsNullOrEmpty(key)) return "";
        if (DataBase.Get<Locale>(key) is not { } row)
        {
            Host.Current.Log.Info($"<color=#FF0000>Not Found : {key}</color>");
            return key;
        }

        return TextOf(row, App.Language).Replace("\\n", "\n");
    }

    /// <summary>The text of a key with the parameters in the places of {0}, {1} and so on.</summary>
    public static string Locale(this string? key, params object[] parameters) =>
        Host.Current.Texts.Fill(key ?? "", key.Locale(), parameters);

    private static string TextOf(Locale row, ELanguage language) => language switch
    {
        ELanguage.Arabic => row.ar,
        ELanguage.English => row.en,
        ELanguage.French => row.fr,
        ELanguage.German => row.de,
        ELanguage.Indonesian => row.id_,
        ELanguage.Italian => row.it,
        ELanguage.Japanese => row.ja,
        ELanguage.Korean => row.ko,
        ELanguage.Portuguese => row.po,
        ELanguage.Russian => row.ru,
        ELanguage.Spanish => row.es,
        ELanguage.Thai => row.th,
        ELanguage.Turkish => row.tu,
        ELanguage.ChineseSimplified => row.zh_simp,
        ELanguage.ChineseTraditional => row.zh_trad,
        _ => row.key,
    };
}
