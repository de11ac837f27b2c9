/*
 * Shows the whole achievement page, whose groups and faces all come from SampleAchievements.Page.
 */
using Coilrun.Achievement;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementViewSample() : Sample<AchievementView>("Achievement/AchievementView")
{
    protected override void Fill(AchievementView view) => view.Init(SampleAchievements.Page, static () => { }, static _ => { });
}
