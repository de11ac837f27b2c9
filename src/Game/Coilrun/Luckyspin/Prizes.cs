/*
 * Translates a prize of a wheel into the reward and the source that the list of owed rewards
 * takes, both for a fresh spin and for prizes left in the saved state. The three kinds of coins
 * become one fixed amount, worked out when ToReward is called, so what is promised no longer
 * changes with the player's progress. A skin is passed as the third argument with a count of one;
 * a random skin of a grade other than Epic or Rare counts as Common.
 */
using Coilrun.GlobalReward;
using Coilrun.Luckyspin.UI;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Coilrun.Luckyspin;

/// <summary>What the prizes of the wheels are elsewhere.</summary>
internal static class Prizes
{
    /// <summary>
    /// The caller says whether a video paid, as the prize itself doesn't tell. Prize 7 gives
    /// RVReward, "Luckyspin", 7 after a video, and LuckySpin, "Free", 7 otherwise.
    /// </summary>
    public static SourceInfo GetSource(ILuckyspinItemInst prize, bool isRV) => isRV
        ? new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Luckyspin), prize.ID)
        : new SourceInfo(ECurrencySource.LuckySpin, "Free", prize.ID);

    /// <summary>Coins that grow with the player are settled by it.</summary>
    public static GlobalRewardInst ToReward(ILuckyspinItemInst prize) => prize.RewardType switch
    {
        ELuckyspinReward.Skin => GlobalRewardInst.CreateRawReward(EGlobalRewardType.TargetSkin_Random, 1, prize.RewardValue),
        ELuckyspinReward.Skin_Random => GlobalRewardInst.CreateRawReward(
            (ESkinGachaGrade)prize.RewardValue switch
            {
                ESkinGachaGrade.Epic => EGlobalRewardType.RandomSkin_Epic,
                ESkinGachaGrade.Rare => EGlobalRewardType.RandomSkin_Rare,
                _ => EGlobalRewardType.RandomSkin_Common,
            },
            1,
            0),
        ELuckyspinReward.Coin_Fixed or ELuckyspinReward.Coin_UpgradeBased or ELuckyspinReward.Coin_StageBased =>
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.Coin_Fixed, ViewUtil.GetCoins(prize), 0),
        ELuckyspinReward.Gem => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Gem, prize.RewardValue, 0),
        ELuckyspinReward.NoAds => GlobalRewardInst.CreateRawReward(EGlobalRewardType.NoAds_Days, prize.RewardValue, 0),
        ELuckyspinReward.Upgrade_Level => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Upgrade_Level, prize.RewardValue, 0),
        ELuckyspinReward.Upgrade_Speed => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Upgrade_Speed, prize.RewardValue, 0),
        ELuckyspinReward.Upgrade_Item => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Upgrade_Item, prize.RewardValue, 0),
        _ => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Unknown, 0, 0),
    };
}
