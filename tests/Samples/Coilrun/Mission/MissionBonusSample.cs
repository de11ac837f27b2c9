using Coilrun.Mission;
using Ostrel.Statics;

namespace Samples.Coilrun.Mission;

/// <summary>After the last chapter: its heading has no number, but more letters.</summary>
internal sealed class MissionBonusSample() : Sample<MissionView>("Mission/MissionView")
{
    protected override void Fill(MissionView view)
    {
        view.Init(static () => { }, null);
        view.Refresh(new MissionViewContext(
            MissionSamples.Chapter(null), 12, 2, 3,
            [MissionSamples.Mission(EGlobalEventType.Get_Gold, LocaleKey.MISSION_GET_GOLD, 30_000, 12_345)],
            static (_, _) => { }));
    }
}
