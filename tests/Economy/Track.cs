using Coilrun.GlobalReward;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Takes the boxes on the way to a stage's boss as soon as they open, and the rest with the victory.</summary>
internal sealed class Track
{
    private int _taken;

    /// <returns>How many boxes there were.</returns>
    public int Take(int stage, bool isWon)
    {
        var boxes = ProgressData.GetDataList(stage) ?? [];
        int boss = StageData.GetData(stage)!.boss_level;
        int open = isWon ? boxes.Count
            : boxes.Take(boxes.Count - 1).TakeWhile(box => UserDataManager.Stage.StageMaxLevel >= box.LevelFor(boss)).Count();
        int fresh = Math.Max(0, open - _taken);
        foreach (var reward in boxes.Skip(_taken).Take(fresh).SelectMany(static box => box.Rewards))
        {
            GlobalRewardManager.Instance.GetReward(
                GlobalRewardInst.CreateCommonReward(reward.GlobalRewardType, reward.global_reward_value),
                new SourceInfo(ECurrencySource.Progress));
        }

        _taken = isWon ? 0 : Math.Max(_taken, open);
        return fresh;
    }
}
