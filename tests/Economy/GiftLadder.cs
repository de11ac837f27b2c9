/*
 * Takes the steps of the gift ladder that are still open, then its large gift if enough progress
 * is made, and notes each in the diary with its cost in videos.
 */
using System.Numerics;
using Coilrun.StepUp;

namespace Economy;

/// <summary>Climbs the day's ladder of gifts, as far as it is free or all the way.</summary>
internal static class GiftLadder
{
    private const double VideoTime = 2; // seconds

    public static void Visit(GiftDiary diary, bool takesAll)
    {
        var manager = StepUpManager.Instance;
        if (manager.RefreshData() is not { } ladder) return;
        diary.Meet("ladder");
        foreach (var step in ladder.SubInstList.Skip(manager.SubStepUpProgression))
        {
            // Ends the climb instead of skipping the step: with costs 0, 1, 0 only the first is
            // taken without videos.
            if (step.RVCount > 0 && !takesAll) break;
            diary.Meet($"ladder, {step.RewardType}");
            diary.Note("ladder", step.RVCount, () =>
            {
                if (step.RVCount == 0) manager.GetSubStepUp(step, Vector3.Zero);
                else manager.ShowSubStepUpRV(step, Vector3.Zero, static () => throw new TimeoutException("The video never came."));
                // Waits inside the measured action, so that a reward arriving within this time
                // still counts towards the gift's worth.
                ScreenlessGame.Wait(VideoTime);
            });
        }

        // Read after the climb, so it includes what the steps above have added.
        if (manager.MainStepUpProgression < ladder.MainInst.RVCount) return;
        diary.Meet($"ladder, large {ladder.MainInst.RewardType}");
        diary.Note("large gift", 0, () =>
        {
            manager.GetMainStepUpReward(ladder.MainInst, Vector3.Zero);
            ScreenlessGame.Wait(VideoTime);
        });
    }
}
