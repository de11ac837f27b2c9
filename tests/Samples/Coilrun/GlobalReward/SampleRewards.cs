/*
 * Supplies reward faces to the samples. Take lists eight fixed rewards and then one skin for each
 * grade, cuts the list to the count and turns what is left into faces. Samples that ask for few
 * therefore see the coins first.
 */
using Coilrun.GlobalReward;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.GlobalReward;

internal static class SampleRewards
{
    /// <summary>Up to twelve different ones.</summary>
    public static IReadOnlyList<RewardFace> Take(int count)
    {
        SkinManager.Instance.Init();
        // The last skin of each grade, in the order in which the grades first turn up.
        int[] skins = [.. SkinManager.Instance.GetAllSkinItems().GroupBy(static skin => skin.Grade).Select(static grade => grade.Last().ID)];
        GlobalRewardInst[] rewards =
        [
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.Coin_StageBased, 88_800, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.Gem, 250, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.RandomSkin_Epic, 1, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.BoostItem_Magnet, 3, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.BoostItem_Speed, 3, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.BoostItem_Level, 3, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.Skin_Slot, 1, 0),
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.RandomSkin_Rare, 2, 0),
            .. skins.Select(static skin => GlobalRewardInst.CreateSkinReward(1, skin)),
        ];
        // A count above the length gives the whole list, without an error.
        return [.. rewards.Take(count).Select(static reward => GlobalRewardUtil.GetFace(reward, hideValue: false))];
    }
}
