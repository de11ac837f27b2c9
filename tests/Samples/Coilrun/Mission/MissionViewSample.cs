/*
 * Shows the mission view for a chapter with a skin reward, its missions at different stages and
 * the panel guide on.
 */
using Coilrun.Mission;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

internal sealed class MissionViewSample() : Sample<MissionView>("Mission/MissionView")
{
    protected override void Fill(MissionView view)
    {
        view.Init(static () => { }, null);
        // 11 % 3 is 2, hence the skin. The first mission is complete at 10 of 10, the other two
        // are under way.
        view.Refresh(new MissionViewContext(
            MissionSamples.Chapter(11), 12, 2, 5,
            [
                MissionSamples.Mission(EGlobalEventType.Upgrade_Item, LocaleKey.MISSION_UPGRADE_POWER_ACCUM, 10, 10),
                MissionSamples.Mission(EGlobalEventType.Get_Gold, LocaleKey.MISSION_GET_GOLD, 30_000, 12_345),
                MissionSamples.Mission(EGlobalEventType.Kill_Enemy, LocaleKey.MISSION_KILL_ENEMY, 20, 13),
            ],
            static (_, _) => { }));
        view.ActivePanelGuide(true);
    }
}
