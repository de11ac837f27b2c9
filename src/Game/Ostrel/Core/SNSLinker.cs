/*
 * Builds remote config keys from a network's base key: the key itself holds the address, and with
 * _RA appended the reward.
 */
using Engine;
using Ostrel.Statics;

namespace Ostrel.Core;

/// <summary>Opens the maker's pages on social networks.</summary>
public static class SNSLinker
{
    private const string KEY_ENABLED = "SNS_A_ON";

    public enum ESNSType
    {
        Instagram = 0,
        Youtube = 1,
        TikTok = 2,
    }

    /// <summary>
    /// A missing row counts as on; an existing one turns it off with any value but 1.
    /// </summary>
    public static bool Enabled => DataBase.Get<RemoteConfig>(KEY_ENABLED) is not { } row || row.value == "1";

    public static bool TryOpenSNS(ESNSType type)
    {
        string address = KeyOf(type).RemoteConfigAsString();
        if (address.Length > 0) return Host.Current.Device.OpenLink(address);
        Host.Current.Log.Warning($"[Ostrel.SNSLinker.TryOpenSNS] Not found {type} url.");
        return false;
    }

    /// <summary>
    /// A negative setting gives 0; for Instagram the key is SNS_A_I_RA.
    /// </summary>
    public static int GetRewardAmount(ESNSType type) => Math.Max(0, $"{KeyOf(type)}_RA".RemoteConfigAsInt());

    private static string KeyOf(ESNSType type) => type switch
    {
        ESNSType.Instagram => "SNS_A_I",
        ESNSType.Youtube => "SNS_A_Y",
        _ => "SNS_A_T",
    };
}
