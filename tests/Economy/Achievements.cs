/*
 * Pays a simulated player for achievements in two rounds. Take first grants the steps that his
 * progress has reached, which adds points, then the rewards that the new total of points unlocks.
 * What was taken is remembered only here, so one instance has to last for a player's whole life.
 */
using Coilrun.GlobalReward;
using Coilrun.UserData;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;

namespace Economy;

/// <summary>Takes each step of an achievement when it is reached, and what all their points earn.</summary>
internal sealed class Achievements
{
    private readonly Dictionary<int, int> _steps = [];
    private int _rewards;

    public int Points { get; private set; }

    private static bool IsOpen =>
        UserDataManager.Stage.StageNumber >= RemoteConfig.AC_UNLOCK_STAGE.RemoteConfigAsInt()
        && UserDataManager.Stage.TotalAttempt >= RemoteConfig.AC_UNLOCK_ATTEMPT.RemoteConfigAsInt();

    /// <param name="progressOf">How far the player has come.</param>
    /// <returns>How many steps he took.</returns>
    public int Take(Func<EAchievementEvent, long> progressOf)
    {
        if (!IsOpen) return 0;
        int taken = 0;
        foreach (var (group, rows) in AchievementData.Datas)
        {
            // Goes on at the first step not yet taken and stops at the first one out of reach.
            // With conditions 10, 20, 50 and one step taken, a progress of 30 pays the second and
            // stores 2.
            for (int step = _steps.GetValueOrDefault(group); step < rows.Count && progressOf(rows[step].EventType) >= rows[step].ConditionValue; step++)
            {
                taken++;
                _steps[group] = step + 1;
                Points += rows[step].RewardAchvPoint;
                Pay(GlobalRewardInst.CreateCommonReward(rows[step].RewardType, rows[step].RewardValue));
            }
        }

        // Points are compared, not spent. The first row that needs more ends the loop, so rows
        // must stand in rising order of need_point.
        foreach (var row in AchievementReward.Datas.Values.Skip(_rewards).TakeWhile(row => row.need_point <= Points))
        {
            // Counted even if neither branch below pays, or the row would come up again.
            _rewards++;
            if (row.RewardType == EGlobalRewardType.TargetSkin) Pay(GlobalRewardInst.CreateSkinReward(1, row.reward_value));
            else if (row.RewardType <= EGlobalRewardType.Gem) Pay(GlobalRewardInst.CreateCommonReward(row.RewardType, row.reward_value));
        }

        return taken;
    }

    private static void Pay(GlobalRewardInst reward) =>
        GlobalRewardManager.Instance.GetReward(reward, new SourceInfo(ECurrencySource.Achievement));
}
