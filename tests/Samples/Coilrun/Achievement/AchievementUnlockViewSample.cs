/*
 * Shows the unlock view and hands it its own transform, so that no other view has to be open.
 */
using Coilrun.Achievement;

namespace Samples.Coilrun.Achievement;

internal sealed class AchievementUnlockViewSample() : Sample<AchievementUnlockView>("Achievement/AchievementUnlockView")
{
    protected override void Fill(AchievementUnlockView view) => view.Show(view.Transform, static () => { });
}
