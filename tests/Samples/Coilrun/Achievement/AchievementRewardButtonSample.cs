/*
 * Shows the reward button on a copy of the sample track with CanClaim turned on, as the track
 * itself has it off.
 */
using Coilrun.Achievement;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementRewardButtonSample() : Sample<AchievementRewardButton>("Achievement/AchievementRewardButton")
{
    protected override void Fill(AchievementRewardButton view)
    {
        view.Init(static () => { });
        view.Refresh(SampleAchievements.Track with { CanClaim = true });
    }
}
