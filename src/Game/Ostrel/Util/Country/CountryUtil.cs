/*
 * Fetches a JSON answer over HTTP, takes the country code from it and turns that into an
 * enumeration value. The public request asks only if an address is set, and posts the callback to
 * the host instead of calling it from wherever the download ended. Failures foreseen on the way
 * are logged and become unknown. Codes are matched by position, which ties the order of the code
 * list to that of the enumeration.
 */
using System.Text.Json;
using Engine;
using Ostrel.BuildTools;

namespace Ostrel.Util;

/// <summary>Asks a web service in which country the player is.</summary>
public static class CountryUtil
{
    /// <summary>
    /// Must keep the order of the enumeration from its second member on: JP is at index 2, and 2 +
    /// 1 is Japan. Insert a country at the same place in both, and keep the space where the two
    /// pieces join.
    /// </summary>
    private const string Codes =
        "US KR JP CN GB FR DE IT ES RU BR MX CA AU SG MY ID TH VN PH HK TW IN PK BD NP LK MM IR IQ SA AE OM QA BH KW LB IL EG NG "
        + "KE ZA TR GR";

    public enum ECountry
    {
        /// <summary>
        /// Has to stay at zero: a code that isn't listed gives index -1, and -1 + 1 leads here.
        /// </summary>
        Unknown,
        UnitedStates,
        Korea,
        Japan,
        China,
        UnitedKingdom,
        France,
        Germany,
        Italy,
        Spain,
        Russia,
        Brazil,
        Mexico,
        Canada,
        Australia,
        Singapore,
        Malaysia,
        Indonesia,
        Thailand,
        Vietnam,
        Philippines,
        HongKong,
        Taiwan,
        India,
        Pakistan,
        Bangladesh,
        Nepal,
        SriLanka,
        Myanmar,
        Iran,
        Iraq,
        SaudiArabia,
        UnitedArabEmirates,
        Oman,
        Qatar,
        Bahrain,
        Kuwait,
        Lebanon,
        Israel,
        Egypt,
        Nigeria,
        Kenya,
        SouthAfrica,
        Turkey,
        Greece,
    }

    /// <summary>Calls back once, in a later frame: unknown when nobody answers, or nobody is asked.</summary>
    public static async void TryGetCurrentCountry(Action<ECountry> doneCallback)
    {
        // Taken before the await, so that the log and the callback go to the host that was current
        // at the call.
        var host = Host.Current;
        var country = BuildSetting.IP_INFO_URL.Length > 0 ? await Ask(BuildSetting.IP_INFO_URL, host.Log) : ECountry.Unknown;
        host.Post(() => doneCallback(country));
    }

    /// <summary>Of a code of two letters. Without one it is the United States.</summary>
    public static ECountry ParseCountryCode(string? countryCode) =>
        string.IsNullOrEmpty(countryCode)
            ? ECountry.UnitedStates
            : (ECountry)(Array.IndexOf(Codes.Split(' '), countryCode.ToUpperInvariant()) + 1);

    /// <summary>
    /// Catches here because the caller is async void: nobody could await it or catch what escapes.
    /// </summary>
    private static async Task<ECountry> Ask(string address, Log log)
    {
        try
        {
            using var client = new HttpClient();
            using var answer = JsonDocument.Parse(await client.GetStringAsync(address).ConfigureAwait(false));
            // An empty code must not reach the parser, which would make it the United States. A
            // value that isn't text throws InvalidOperationException, caught below.
            if (answer.RootElement.TryGetProperty("country", out var code) && code.GetString() is { Length: > 0 } known)
                return ParseCountryCode(known);
            log.Warning("IP 정보에서 국가 코드를 찾을 수 없습니다.");
            return ECountry.Unknown;
        }
        catch (Exception e)
            when (e is HttpRequestException or JsonException or TaskCanceledException or InvalidOperationException
                or UriFormatException)
        {
            log.Error($"IP 정보 조회 실패: {e.Message}");
            return ECountry.Unknown;
        }
    }
}
