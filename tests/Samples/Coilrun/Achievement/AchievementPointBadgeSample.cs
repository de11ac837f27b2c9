/*
 * Shows the point badge with a fixed number of two digits, without any achievements behind it.
 */
using Coilrun.Achievement;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementPointBadgeSample() : Sample<AchievementPointBadge>("Achievement/AchievementPointBadge")
{
    protected override void Fill(AchievementPointBadge view) => view.SetPoint(88);
}
