/*
 * Takes the steps of the ladder that need no video one after another, offers one video for the
 * first that does, and then collects the main gift if its progression has reached the count. The
 * manager's own listener is off during all of this and comes back last.
 */
using System.Numerics;
using Coilrun.StepUp;
using Ostrel.LaunchOps.Ads;

namespace Economy;

/// <summary>Climbs the ladder of gifts.</summary>
internal static class Ladder
{
    public static void Visit(Videos videos)
    {
        var manager = StepUpManager.Instance;
        // On the ladder each step counts, so its own videos mustn't.
        AdsHelper.RewardedVideo.RemoveListner(manager.OnSuccessRV);
        // The ladder is read anew each round, and the bound is checked before the step is indexed,
        // so a finished ladder ends the loop.
        while (manager.RefreshData() is { } ladder && manager.SubStepUpProgression < ladder.SubInstList.Count)
        {
            var step = ladder.SubInstList[manager.SubStepUpProgression];
            if (step.RVCount == 0)
            {
                manager.GetSubStepUp(step, Vector3.Zero);
                continue;
            }

            videos.Watch(ERewardedPlacement.StepUp, () => manager.ShowSubStepUpRV(step, Vector3.Zero, static () => { }));
            break;
        }

        if (manager.RefreshData()?.MainInst is { } large && manager.MainStepUpProgression >= large.RVCount) manager.GetMainStepUpReward(large, Vector3.Zero);
        AdsHelper.RewardedVideo.AddListner(manager.OnSuccessRV);
    }
}
