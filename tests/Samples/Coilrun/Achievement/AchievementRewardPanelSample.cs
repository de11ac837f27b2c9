/*
 * Shows the reward panel, which asks for its track through a callback instead of getting it as a
 * value.
 */
using Coilrun.Achievement;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementRewardPanelSample() : Sample<AchievementRewardPanel>("Achievement/AchievementRewardPanel")
{
    protected override void Fill(AchievementRewardPanel view) => view.Init(static () => SampleAchievements.Track, static () => { });
}
