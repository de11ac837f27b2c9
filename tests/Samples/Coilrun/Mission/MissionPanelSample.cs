/*
 * Shows a mission panel that is just short of its goal.
 */
using Coilrun.Mission;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

internal sealed class MissionPanelSample() : Sample<MissionPanel>("Mission/MissionPanel")
{
    protected override void Fill(MissionPanel view)
    {
        // 49,999 of 50,000 keeps it unfinished, in line with the Progress state below.
        view.Init(MissionSamples.Mission(EGlobalEventType.Use_Gold, LocaleKey.MISSION_USE_GOLD, 50_000, 49_999), static (_, _) => { }, canCheat: false);
        view.SetState(EMissionPanelState.Progress);
    }
}
