using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.CoinReward;

/// <summary>
/// What a match pays by the rules that are being tried out. The first failures are rewarded better than later ones.
/// </summary>
public static class CurrencyRewardCalculator
{
    private const string FILE_NAME = "cu_r_c_da";
    private const string KEY_IS_ALREADY_CARE = "is_already_care";
    private const string KEY_FAIL_COUNT = "fail_count";

    private static State Current => Host.Current.Get<State>();

    public static void Init() => FileSaveUtil.Load(FILE_NAME, true, true, text => SaveText.Read(text, Current.Exchange));

    public static long GetResultViewCoin(EGameOverReason reason, int playerLevel, int bossLevel) =>
        reason == EGameOverReason.Success ? GetBaseCoinClear(playerLevel, bossLevel) : GetBaseCoinFail(playerLevel, bossLevel);

    public static long GetBaseCoinClear(int playerLevel, int bossLevel) =>
        AtLeastMinimum((Percent(RemoteConfig.CT_COIN_PERCENT_CLEAR) * (playerLevel - bossLevel)) + bossLevel);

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
        long gem = reason == EGameOverReason.Success ? RemoteConfig.CT_GEM_AMOUNT_CLEAR.RemoteConfigAsInt() : GetBaseGemFail();
        return gem <= 0 ? gem : gem + bonusGem;
    }

    private static long GetBaseGemFail()
    {
        var state = Current;
        if (!state.IsAlreadyCare)
        {
            state.FailCount++;
            state.IsAlreadyCare = state.FailCount > RemoteConfig.CT_GEM_FTUE_COUNT.RemoteConfigAsInt();
            FileSaveUtil.Save(FILE_NAME, SaveText.Write(state.Exchange), true, true);
        }

        return (state.IsAlreadyCare ? RemoteConfig.CT_GEM_AMOUNT_FAIL : RemoteConfig.CT_GEM_FTUE_AMOUNT).RemoteConfigAsInt();
    }

    private static float Percent(string key) => key.RemoteConfigAsInt() * 0.01f;

    private static long AtLeastMinimum(float amount) => Math.Max(RemoteConfig.CT_COIN_MIN.RemoteConfigAsInt(), (long)amount);

    private sealed class State
    {
        /// <summary>The first failures are over.</summary>
        public bool IsAlreadyCare { get; set; }

        public int FailCount { get; set; }

        public void Exchange(SaveText text)
        {
            IsAlreadyCare = text.Flag(KEY_IS_ALREADY_CARE, IsAlreadyCare);
            FailCount = text.Whole(KEY_FAIL_COUNT, FailCount);
        }
    }
}
