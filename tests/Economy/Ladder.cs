using System.Numerics;
using Coilrun.StepUp;
using Ostrel.LaunchOps.Ads;

namespace Economy;

/// <summary>Climbs the ladder of gifts.</summary>
internal static class Ladder
{
    public static void Visit(GiftDiary diary, bool watchesVideos)
    {
        var manager = StepUpManager.Instance;
        // On the ladder each step counts, so its own videos mustn't.
        AdsHelper.RewardedVideo.RemoveListner(manager.OnSuccessRV);
        while (manager.RefreshData() is { } ladder && manager.SubStepUpProgression < ladder.SubInstList.Count)
        {
            var step = ladder.SubInstList[manager.SubStepUpProgression];
            if (step.RVCount > 0 && !watchesVideos) break;
            diary.Meet($"ladder, step {manager.SubStepUpProgression + 1}");
            if (step.RVCount == 0) diary.Note("ladder", 0, () => manager.GetSubStepUp(step, Vector3.Zero));
            else diary.Note("ladder", 1, () => ScreenlessGame.Watch(() => manager.ShowSubStepUpRV(step, Vector3.Zero, static () => { })));
        }

        if (manager.RefreshData()?.MainInst is { } large && manager.MainStepUpProgression >= large.RVCount)
        {
            diary.Meet($"ladder, large {large.RewardType}");
            diary.Note("ladder", 0, () => manager.GetMainStepUpReward(large, Vector3.Zero));
        }

        AdsHelper.RewardedVideo.AddListner(manager.OnSuccessRV);
    }
}
