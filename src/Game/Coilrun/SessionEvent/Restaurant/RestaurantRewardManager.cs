using Coilrun.GlobalReward;
using Ostrel.Core;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant;

/// <summary>What the places of the race win. Coins that grow with the player are settled when it begins.</summary>
public sealed class RestaurantRewardManager
{
    private const string FILE_NAME = "rest_re_sa_da";

    private static readonly LogClassPrinter Printer = new("RestaurantRewardManager", "#111111");
    private static readonly SaveFile<List<GlobalRewardInst>> Saved = new(FILE_NAME, ESaveStyle.Plain);

    // One for each row of the table, in its order.
    private List<GlobalRewardInst> _rewardInst = Saved.Load(static rewards => rewards.Count >= RestaurantRewardData.GetDatas.Count);

    /// <summary>Forgets the last race.</summary>
    public void ResetData()
    {
        var rows = RestaurantRewardData.GetDatas.Values.OrderBy(static row => row.rank);
        _rewardInst = [.. rows.Select(static row => Create(row.RewardType, row.reward_value))];
        if (RestaurantEventManager.EnableSave) Saved.Save(_rewardInst);
    }

    /// <summary>What a place shows that it wins. None for most.</summary>
    public RewardUIModel? GetRewardData(int rank)
    {
        if (RestaurantRewardData.GetRewardData(rank) is not { } row) return null;
        var reward = GetReward(rank);
        long value = reward.RewardType == EGlobalRewardType.TargetSkin ? reward.Identifier : reward.Value;
        return new RewardUIModel(ERewardState.CanReceived, row.RewardType, value, 0);
    }

    /// <summary>Shows and grants what a place wins. Should the game end before, the next start does both.</summary>
    /// <param name="rank">The place.</param>
    /// <param name="doneCallback">Called once: when the player has it, or at once when there is nothing.</param>
    public void OnClaim(int rank, Action doneCallback)
    {
        var source = new SourceInfo(ECurrencySource.RestaurantEvent);
        if (RestaurantRewardData.GetRewardData(rank) is not { } row) doneCallback();
        else if (row.RewardType != EPublicRewardType.Box)
            GlobalRewardManager.Instance.ShowRewardView([GetReward(rank)], source, doneCallback);
        else if (PublicBoxRewardData.GetRewards(row.reward_value) is { Length: > 0 } contents)
            GlobalRewardManager.Instance.ShowBoxOpenView(
                ERewardBoxType.Bronze, [.. contents.Select(static one => Create(one.RewardType, one.RewardValue))], source, doneCallback);
        else
        {
            Printer.Error("OnClaim", $"{row.reward_value} 그룹의 보상 데이터가 없습니다.");
            doneCallback();
        }
    }

    private static GlobalRewardInst Create(EPublicRewardType type, long value) => type switch
    {
        EPublicRewardType.TargetSkin_ID => GlobalRewardInst.CreateSkinReward(1, (int)value),
        EPublicRewardType.RandomSkin_All =>
            GlobalRewardInst.CreateRawReward(EGlobalRewardType.TargetSkin_Random, 1, ATDSkinRewardData.GetAllRandomSkinID()),
        // It stands in the list by its number.
        EPublicRewardType.Box => GlobalRewardInst.CreateRawReward(EGlobalRewardType.Unknown, value, 0),
        _ => GlobalRewardInst.CreateCommonReward(GlobalRewardUtil.GetGlobalRewardType(type), value),
    };

    private GlobalRewardInst GetReward(int rank)
    {
        if (_rewardInst.Count < rank) ResetData();
        return _rewardInst[rank - 1];
    }
}
