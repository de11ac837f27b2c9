/*
 * Fills the achievement panel with the face that SampleAchievements makes for killing enemies,
 * after Init has given it handlers that do nothing.
 */
using Coilrun.Achievement;
using Ostrel.Statics;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementPanelSample() : Sample<AchievementPanel>("Achievement/AchievementPanel")
{
    protected override void Fill(AchievementPanel view)
    {
        view.Init(static _ => { }, static _ => { });
        view.Refresh(SampleAchievements.Of(EAchievementEvent.KillEnemy));
    }
}
