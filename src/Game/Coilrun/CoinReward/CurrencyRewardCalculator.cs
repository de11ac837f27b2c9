using System.Text.Json.Serialization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.CoinReward;

/// <summary>
/// What a match pays by the rules that are being tried out. The first failures are rewarded better than later ones.
/// </summary>
public static class CurrencyRewardCalculator
{
    private static readonly SaveFile<Failures> Saved = new("cu_r_c_da");

    private static State Current => Host.Current.Get<State>();

    public static void Init() => Current.Failures = Saved.Load();

    public static long GetResultViewCoin(EGameOverReason reason, int playerLevel, int bossLevel) =>
        reason == EGameOverReason.Success ? GetBaseCoinClear(playerLevel, bossLevel) : GetBaseCoinFail(playerLevel, bossLevel);

    public static long GetBaseCoinClear(int playerLevel, int bossLevel) =>
        AtLeastMinimum((Percent(RemoteConfig.CT_COIN_PERCENT_CLEAR) * (playerLevel - bossLevel)) + bossLevel);

    // By way of the boss's level: without that detour it would be rounded differently.
    public static long GetBaseCoinFail(int playerLevel, int bossLevel) =>
        AtLeastMinimum((float)playerLevel / bossLevel * bossLevel * Percent(RemoteConfig.CT_COIN_PERCENT_FAIL));

    /// <param name="multiplier">What bonuses add, as a share.</param>
    /// <param name="bonusCoin">What they add on top.</param>
    public static long GetFinalRewardCoin(
        EGameOverReason reason, int playerLevel, int bossLevel, float multiplier, long bonusCoin) =>
        (long)(((multiplier + 1) * GetResultViewCoin(reason, playerLevel, bossLevel)) + bonusCoin);

    /// <summary>Counts a failure: to be asked once for each match.</summary>
    public static long GetFinalRewardGem(EGameOverReason reason, long bonusGem)
    {
        long gem = reason == EGameOverReason.Success ? GetBaseGemClear() : GetBaseGemFail();
        return gem <= 0 ? gem : gem + bonusGem;
    }

    public static long GetBaseGemClear() => RemoteConfig.CT_GEM_AMOUNT_CLEAR.RemoteConfigAsInt();

    private static long GetBaseGemFail()
    {
        var failures = Current.Failures;
        if (!failures.IsAlreadyCare)
        {
            failures.Count++;
            failures.IsAlreadyCare = failures.Count > RemoteConfig.CT_GEM_FTUE_COUNT.RemoteConfigAsInt();
            Saved.Save(failures);
        }

        return (failures.IsAlreadyCare ? RemoteConfig.CT_GEM_AMOUNT_FAIL : RemoteConfig.CT_GEM_FTUE_AMOUNT).RemoteConfigAsInt();
    }

    private static float Percent(string key) => key.RemoteConfigAsInt() * 0.01f;

    private static long AtLeastMinimum(float amount) => Math.Max(RemoteConfig.CT_COIN_MIN.RemoteConfigAsInt(), (long)amount);

    private sealed class State
    {
        public Failures Failures { get; set; } = new();
    }

    private sealed class Failures
    {
        /// <summary>He has had the extra gems of his first failures.</summary>
        [JsonPropertyName("is_already_care")]
        public bool IsAlreadyCare { get; set; }

        [JsonPropertyName("fail_count")]
        public int Count { get; set; }
    }
}
